import { handOver } from './hand-over'

export type Credentials = { username: string; password: string }

const plugin = () => import('@capgo/capacitor-autofill-save-password')

/** An iPhone's saved passwords. The system asks people before it saves or returns one. */
export const phonePasswords = {
  async offer(host: string, { username, password }: Credentials): Promise<void> {
    const entry = { url: host, username, password }
    // The demo shows the entry instead of saving it.
    await handOver('password', entry, async () => (await plugin()).SavePassword.promptDialog(entry))
  },
  ask: async (): Promise<Credentials | undefined> =>
    (await plugin()).SavePassword.readPassword().catch(() => undefined),
}
