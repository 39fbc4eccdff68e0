import { Capacitor } from '@capacitor/core'
import { handOver } from './hand-over'

export type Credentials = { username: string; password: string }

const browserSide = () => import('../../demo/device/stand-in')
const plugin = () => import('@capgo/capacitor-autofill-save-password')

/** An iPhone's own passwords: it asks its owner before it keeps one, and before it gives one. */
export const phonePasswords = {
  async offer(host: string, { username, password }: Credentials): Promise<void> {
    const entry = { url: host, username, password }
    await handOver('password', entry, async () => (await plugin()).SavePassword.promptDialog(entry))
  },
  async ask(): Promise<Credentials | undefined> {
    if (!Capacitor.isNativePlatform()) return (await browserSide()).standIn.password
    return (await plugin()).SavePassword.readPassword().catch(() => undefined)
  },
}
