import { Capacitor } from '@capacitor/core'
import { handOver, succeeds } from './hand-over'

export const clipboard = {
  /** Answers whether the text can be pasted now. */
  write(text: string): Promise<boolean> {
    const copy = async () => {
      const { Clipboard } = await import('@capacitor/clipboard')
      await Clipboard.write({ string: text })
    }
    // A browser has one, too; a played device also notes the text, and may refuse it.
    if (import.meta.env.MODE === 'production') return succeeds(copy())
    if (!Capacitor.isNativePlatform()) copy().catch(() => {})
    return handOver('clipboard', { text }, copy)
  },
}
