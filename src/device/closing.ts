import { Capacitor } from '@capacitor/core'

/**
 * An iPhone's scanner, film camera and photo library answer while they still close. Over a screen that
 * closes iOS presents no other one, so the next scan or share sheet waits for this.
 */
export async function untilClosed(): Promise<void> {
  if (Capacitor.getPlatform() === 'ios') await new Promise((resolve) => setTimeout(resolve, 700))
}
