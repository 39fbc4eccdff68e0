import { handOver } from './hand-over'

/** The device's own page with what this app may do. */
export const openSettingsPage = (): Promise<boolean> =>
  handOver('settingsPage', {}, async () => {
    const { AndroidSettings, IOSSettings, NativeSettings } = await import(
      'capacitor-native-settings'
    )
    await NativeSettings.open({
      optionAndroid: AndroidSettings.ApplicationDetails,
      optionIOS: IOSSettings.App,
    })
  })
