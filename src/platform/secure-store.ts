import { registerPlugin } from '@capacitor/core'

export type SecureStorePlugin = {
  get(entry: { key: string }): Promise<{ value?: string }>
  set(entry: { key: string; value: string }): Promise<void>
  remove(entry: { key: string }): Promise<void>
}

const plugin = registerPlugin<SecureStorePlugin>('SecureStore', {
  web: () => import('./browser-side').then((side) => side.secureStore),
})

/** The device's protected store for secrets: the keychain on iOS, the keystore on Android. */
export const secureStore = {
  async get(key: string): Promise<string | undefined> {
    return (await plugin.get({ key }).catch(() => undefined))?.value
  },
  async set(key: string, value: string): Promise<void> {
    await plugin.set({ key, value }).catch(() => {})
  },
  async remove(key: string): Promise<void> {
    await plugin.remove({ key }).catch(() => {})
  },
}
