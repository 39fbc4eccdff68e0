import { Capacitor } from '@capacitor/core'
import { emit } from './events'

/**
 * Returns whether this is a phone. In a desktop browser it emits "phoneNeeded", which explains the missing
 * feature.
 */
export function checkPhone(): boolean {
  const isPhone = Capacitor.isNativePlatform()
  if (!isPhone) emit('phoneNeeded', undefined)
  return isPhone
}

export const otherApps = {
  /**
   * Gives data to another app or service of the phone by `toDevice`; rejects if that fails. The demo replaces
   * this function and shows the data.
   */
  async give(_kind: string, _details: object, toDevice: () => Promise<unknown>): Promise<void> {
    if (!checkPhone()) throw new Error('no phone')
    await toDevice()
  },
}

/** Calls `otherApps.give`; returns whether it succeeded. */
export const handOver = (...delivery: Parameters<typeof otherApps.give>): Promise<boolean> =>
  succeeds(otherApps.give(...delivery))

export const succeeds = (call: Promise<unknown>): Promise<boolean> =>
  call.then(
    () => true,
    () => false,
  )
