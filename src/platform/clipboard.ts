import { Capacitor } from '@capacitor/core'
import { handOver } from './hand-over'

export const clipboard = {
  /** Answers whether the text can be pasted now. */
  write(text: string): Promise<boolean> {
    const copy = async () => {
      const { Clipboard } = await import('@capacitor/clipboard')
      await Clipboard.write({ string: text })
    }
    if (!Capacitor.isNativePlatform()) copy().catch(() => {})
    return handOver('clipboard', { text }, copy)
  },
}
