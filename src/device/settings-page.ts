import { handOver } from './hand-over'

/**
 * The device's page with what this app may do, or with the position for all apps; iOS opens the first
 * in both cases.
 */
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
