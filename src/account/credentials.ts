import { platformUrl } from '../core/config'
import { keyValueStore } from '../platform/key-value-store'
import { secureStore } from '../platform/secure-store'

export type Credentials = { username: string; password: string }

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

  hasBiometrics: (): boolean => keyValueStore.get('bioAuth') !== undefined,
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

  /** The latest accepted sign-in, which iOS keeps in its keychain for the platform's host. */
  async latest(): Promise<Credentials | undefined> {
    const saved = await secureStore.get(platformHost())
    if (!saved) return undefined
    const [username, password] = JSON.parse(saved)
    return { username, password }
  },
  saveLatest({ username, password }: Credentials): void {
    secureStore.set(platformHost(), JSON.stringify([username, password]))
  },
}

function platformHost(): string {
  return new URL(platformUrl('')).hostname
}
