import { AppLauncher } from '@capacitor/app-launcher'
import { Capacitor } from '@capacitor/core'
import { handOver } from './hand-over'

const open = async (url: string) => {
  const { completed } = await AppLauncher.openUrl({ url })
  if (!completed) throw new Error('no app for this address')
}

/** Messages that the participant sends in another app. The answer: whether that has opened. */
export const messages = {
  sms(text: string, to: string[] = []): Promise<boolean> {
    const separator = Capacitor.getPlatform() === 'ios' ? '&' : '?'
    const address = `sms:${to.join(',')}${separator}body=${encodeURIComponent(text)}`
    return handOver('sms', { text, to }, () => open(address))
  },
  whatsApp: (text: string): Promise<boolean> =>
    handOver('whatsApp', { text }, () => open(`whatsapp://send?text=${encodeURIComponent(text)}`)),
}
