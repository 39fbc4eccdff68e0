import { Capacitor } from '@capacitor/core'

export type SecureStore = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
}

/** A plugin can't be the answer of a promise, which would take it for another promise. */
const side = async (): Promise<{ SecureStorage: SecureStore }> =>
  Capacitor.isNativePlatform()
    ? import('@aparajita/capacitor-secure-storage')
    : import('../../demo/device/secrets')

/** The device's protected store for secrets: the keychain on iOS, the keystore on Android. */
export const secureStore = {
  async get(key: string): Promise<string | undefined> {
    const { SecureStorage } = await side()
    return (await SecureStorage.getItem(key).catch(() => undefined)) ?? undefined
  },
  async set(key: string, value: string): Promise<void> {
    const { SecureStorage } = await side()
    await SecureStorage.setItem(key, value).catch(() => {})
  },
  async remove(key: string): Promise<void> {
    const { SecureStorage } = await side()
    await SecureStorage.removeItem(key).catch(() => {})
  },
}
