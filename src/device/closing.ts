import { Capacitor } from '@capacitor/core'

/**
 * Waits until an iPhone's scanner, film camera, photo library or sign-in at Facebook has closed. They return their
 * result before that, and iOS opens nothing else over a closing screen. Nothing tells when the animation ends, so
 * this waits a little longer than it takes.
 */
export async function untilClosed(): Promise<void> {
  if (Capacitor.getPlatform() === 'ios') await new Promise((resolve) => setTimeout(resolve, 700))
}
