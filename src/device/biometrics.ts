import type { BiometryType, CheckBiometryResult } from '@aparajita/capacitor-biometric-auth'
import { Capacitor } from '@capacitor/core'
import { succeeds } from './hand-over'
import { openSettingsPage } from './settings-page'
import { words } from './words'

export type BiometricKind = 'face' | 'finger' | 'biometric'
/** The error "-101" is this app's own: the device has biometrics, but doesn't let the app use them yet. */
export type BiometricAvailability = { kind?: BiometricKind; error?: string }

const plugin = () => import('@aparajita/capacitor-biometric-auth')

export const biometrics = {
  async availability(): Promise<BiometricAvailability> {
    const { BiometricAuth } = await plugin()
    return BiometricAuth.checkBiometry().then(asAvailability, () => ({ error: 'unavailable' }))
  },
  /** Returns whether the device has recognised the person by biometrics, not by its passcode. */
  async prompt(description: string): Promise<boolean> {
    const { BiometricAuth } = await plugin()
    const onAndroid = Capacitor.getPlatform() === 'android'
    const question = onAndroid ? { androidTitle: description } : { reason: description }
    return succeeds(BiometricAuth.authenticate({ ...question, cancelTitle: words.cancel() }))
  },
  openSettings: (): void => void openSettingsPage(),
}

/** The kinds by the plugin's numbers. */
const kinds: Partial<Record<BiometryType, BiometricKind>> = {
  1: 'finger',
  2: 'face',
  3: 'finger',
  4: 'face',
  5: 'biometric',
}

function asAvailability(found: CheckBiometryResult): BiometricAvailability {
  const kind = kinds[found.biometryType]
  if (found.isAvailable) return { kind }
  const lacksPermission = kind && found.code === 'biometryNotAvailable'
  return { error: lacksPermission ? '-101' : found.code }
}
