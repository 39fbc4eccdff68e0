import { handOver } from './hand-over'

/** Opens the device's settings of this app, or on Android those of the location for all apps. */
export const openSettingsPage = (
  page: 'ApplicationDetails' | 'Location' = 'ApplicationDetails',
): Promise<boolean> =>
  handOver('settingsPage', { page }, async () => {
    const { AndroidSettings, IOSSettings, NativeSettings } = await import(
      'capacitor-native-settings'
    )
    await NativeSettings.open({
      optionAndroid: AndroidSettings[page],
      optionIOS: IOSSettings.App,
    })
  })
