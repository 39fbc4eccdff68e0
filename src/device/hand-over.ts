import { Capacitor } from '@capacitor/core'
import { emit } from './events'

/** What only a phone can do asks this first: in a desktop browser people read why nothing comes of it. */
export function checkPhone(): boolean {
  const isPhone = Capacitor.isNativePlatform()
  if (!isPhone) emit('phoneNeeded', undefined)
  return isPhone
}

export const otherApps = {
  /**
   * Gives something to another app or service of the phone, and fails when that does. The demo plays them,
   * and shows what they get.
   */
  async give(_kind: string, _details: object, toDevice: () => Promise<unknown>): Promise<void> {
    if (!checkPhone()) throw new Error('no phone')
    await toDevice()
  },
}

/** Like `otherApps.give`, but answers whether it went well. */
export const handOver = (...delivery: Parameters<typeof otherApps.give>): Promise<boolean> =>
  succeeds(otherApps.give(...delivery))

export const succeeds = (call: Promise<unknown>): Promise<boolean> =>
  call.then(
    () => true,
    () => false,
  )
