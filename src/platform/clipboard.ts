import { Capacitor } from '@capacitor/core'
import { handOver, succeeds } from './hand-over'

export const clipboard = {
  /** Answers whether the text can be pasted now. */
  write(text: string): Promise<boolean> {
    const copy = async () => {
      const { Clipboard } = await import('@capacitor/clipboard')
      await Clipboard.write({ string: text })
    }
    if (!Capacitor.isNativePlatform()) copy().catch(() => {})
    return succeeds(handOver('clipboard', { text }, copy))
  },
}
