import { registerPlugin } from '@capacitor/core'

export type BiometricKind = 'face' | 'finger' | 'biometric'
/** The code "-101": the device knows biometrics, but the app may not use them yet. */
export type BiometricAvailability = { kind?: BiometricKind; error?: string }

export type BiometricsPlugin = {
  availability(): Promise<BiometricAvailability>
  /** Fails when the person is not recognised or gives up; a passcode does not count. */
  prompt(options: { description: string }): Promise<void>
  openSettings(): Promise<void>
}

const plugin = registerPlugin<BiometricsPlugin>('Biometrics', {
  web: () => import('./browser-side').then((side) => side.biometrics),
})

export const biometrics = {
  availability: (): Promise<BiometricAvailability> =>
    plugin.availability().catch(() => ({ error: 'unavailable' })),
  prompt: (description: string): Promise<boolean> =>
    plugin.prompt({ description }).then(
      () => true,
      () => false,
    ),
  openSettings: (): void => void plugin.openSettings().catch(() => {}),
}
