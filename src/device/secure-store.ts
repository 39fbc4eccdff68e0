const plugin = () => import('@aparajita/capacitor-secure-storage')

/**
 * The device's protected store for passwords: the keychain on iOS, the keystore on Android. Errors are ignored,
 * because people can type their password instead.
 */
export const secureStore = {
  async get(key: string): Promise<string | undefined> {
    const { SecureStorage } = await plugin()
    return (await SecureStorage.getItem(key).catch(() => undefined)) ?? undefined
  },
  async set(key: string, value: string): Promise<void> {
    const { SecureStorage } = await plugin()
    await SecureStorage.setItem(key, value).catch(() => {})
  },
  async remove(key: string): Promise<void> {
    const { SecureStorage } = await plugin()
    await SecureStorage.removeItem(key).catch(() => {})
  },
}
