import { appCfg, platformUrl } from '../core/config'
import { keyValueStore } from '../device/key-value-store'
import { type Credentials, phonePasswords } from '../device/phone-passwords'
import { secureStore } from '../device/secure-store'

/**
 * What this device remembers of a sign-in: user names and markers in the key-value store, passwords
 * only in the secure store.
 */
export const credentials = {
  rememberedName: (): string | undefined =>
    keyValueStore.get('autologin') && keyValueStore.get('username'),
  rememberName(username: string): void {
    keyValueStore.set('username', username)
    keyValueStore.set('autologin', 'true')
  },
  forgetName(): void {
    keyValueStore.remove('username')
    keyValueStore.remove('autologin')
  },

  /** Whose sign-in waits for the device to recognise them. */
  biometricName: (): string | undefined =>
    keyValueStore.get('bioAuth') && keyValueStore.get('bioAuthUser'),
  async biometrics(): Promise<Credentials> {
    const password = (await secureStore.get('bioAuth')) ?? ''
    return { username: keyValueStore.get('bioAuthUser') ?? '', password }
  },
  saveBiometrics({ username, password }: Credentials): void {
    keyValueStore.set('bioAuthUser', username)
    keyValueStore.set('bioAuth', 'true')
    secureStore.set('bioAuth', password)
  },
  forgetBiometrics(): void {
    keyValueStore.remove('bioAuthUser')
    keyValueStore.remove('bioAuth')
    secureStore.remove('bioAuth')
  },

  /** An iPhone asks its owner whether to keep it among their own passwords. */
  offerToPhone(entry: Credentials): void {
    if (appCfg.mobileOS === 'ios') phonePasswords.offer(new URL(platformUrl('')).hostname, entry)
  },
}
