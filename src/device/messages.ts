import { AppLauncher } from '@capacitor/app-launcher'
import { Capacitor } from '@capacitor/core'
import { handOver } from './hand-over'

/** Opens the app that knows the address; fails without one. */
export async function openApp(url: string): Promise<void> {
  const { completed } = await AppLauncher.openUrl({ url })
  if (!completed) throw new Error('no app for this address')
}

/** Messages that the participant sends in another app. The answer: whether that has opened. */
export const messages = {
  sms(text: string, to: string[] = []): Promise<boolean> {
    const separator = Capacitor.getPlatform() === 'ios' ? '&' : '?'
    // Before iOS 17 `URL` takes no address with spaces.
    const numbers = to.join(',').replace(/\s/g, '')
    const address = `sms:${numbers}${separator}body=${encodeURIComponent(text)}`
    return handOver('sms', { text, to }, () => openApp(address))
  },
  whatsApp: (text: string): Promise<boolean> =>
    handOver('whatsApp', { text }, () =>
      openApp(`whatsapp://send?text=${encodeURIComponent(text)}`),
    ),
}
