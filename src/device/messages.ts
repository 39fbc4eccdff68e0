import { AppLauncher } from '@capacitor/app-launcher'
import { Capacitor } from '@capacitor/core'
import { handOver } from './hand-over'

/** Opens the app for an address; throws if there is none. */
export async function openApp(url: string): Promise<void> {
  const { completed } = await AppLauncher.openUrl({ url })
  if (!completed) throw new Error('no app for this address')
}

/** Opens another app with a message, which people send there; returns whether the app has opened. */
export const messages = {
  sms(text: string, to: string[] = []): Promise<boolean> {
    // On iOS the text follows an "&", though the address has no "?".
    const separator = Capacitor.getPlatform() === 'ios' ? '&' : '?'
    // Before iOS 17, addresses with spaces don't open.
    const numbers = to.join(',').replace(/\s/g, '')
    const address = `sms:${numbers}${separator}body=${encodeURIComponent(text)}`
    return handOver('sms', { text, to }, () => openApp(address))
  },
  whatsApp: (text: string): Promise<boolean> =>
    handOver('whatsApp', { text }, () =>
      openApp(`whatsapp://send?text=${encodeURIComponent(text)}`),
    ),
}
