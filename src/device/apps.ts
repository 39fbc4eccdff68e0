import { AppLauncher } from '@capacitor/app-launcher'
import { Capacitor } from '@capacitor/core'

/** Other apps on this device. */
export const apps = {
  async isInstalled(app: { scheme: string; package: string }): Promise<boolean> {
    // In a desktop browser the plugin answers true for every address.
    if (!Capacitor.isNativePlatform()) return false
    // Android's plugin takes the name of a package here.
    const url = Capacitor.getPlatform() === 'android' ? app.package : app.scheme
    const answer = await AppLauncher.canOpenUrl({ url }).catch(() => undefined)
    return answer?.value === true
  },
}
