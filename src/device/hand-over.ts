import { Capacitor } from '@capacitor/core'

/**
 * Gives something to another app or service of the device, and fails when that does. A desktop
 * browser has none: there it is noted for developers, tests and the demo.
 */
export async function handOverOrFail(
  kind: string,
  details: object,
  toDevice: () => Promise<unknown>,
): Promise<void> {
  if (Capacitor.isNativePlatform()) {
    await toDevice()
    return
  }
  const { note } = await import('../../demo/device/stand-in')
  note({ kind, ...details })
}

/** Does the same, and answers whether it went well. */
export const handOver = (...delivery: Parameters<typeof handOverOrFail>): Promise<boolean> =>
  succeeds(handOverOrFail(...delivery))

export const succeeds = (call: Promise<unknown>): Promise<boolean> =>
  call.then(
    () => true,
    () => false,
  )
