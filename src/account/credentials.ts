import { appCfg, platformUrl } from '../core/config'
import { keyValueStore } from '../device/key-value-store'
import { type Credentials, phonePasswords } from '../device/phone-passwords'
import { secureStore } from '../device/secure-store'

/**
 * What this device remembers of sign-ins. Passwords are only in the secure store, all else in the key-value
 * store.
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

  /** The name of the person who can sign in by face or finger. */
  nameForBiometrics: (): string | undefined =>
    keyValueStore.get('bioAuth') && keyValueStore.get('bioAuthUser'),
  async forBiometrics(): Promise<Credentials> {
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

  /** Makes an iPhone ask whether to keep the sign-in among its own passwords, unless it knows this one. */
  async offerToPhone(entry: Credentials): Promise<void> {
    if (appCfg.mobileOS !== 'ios' || (await secureStore.get('ofPhone')) === asText(entry)) return
    credentials.noteKnownToPhone(entry)
    phonePasswords.offer(new URL(platformUrl('')).hostname, entry)
  },
  /** Remembers the sign-in that the iPhone knows. Otherwise the phone would ask about it each time. */
  noteKnownToPhone: (entry: Credentials): Promise<void> =>
    secureStore.set('ofPhone', asText(entry)),
}

const asText = ({ username, password }: Credentials) => JSON.stringify([username, password])
