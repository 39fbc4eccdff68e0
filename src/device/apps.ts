import { AppLauncher } from '@capacitor/app-launcher'
import { Capacitor } from '@capacitor/core'

/** Other apps on this device. */
export const apps = {
  async isInstalled(app: { scheme: string; package: string }): Promise<boolean> {
    if (!Capacitor.isNativePlatform()) {
      const { standIn } = await import('../../demo/device/stand-in')
      return standIn.hasOtherApps
    }
    const url = Capacitor.getPlatform() === 'android' ? app.package : app.scheme
    const answer = await AppLauncher.canOpenUrl({ url }).catch(() => undefined)
    return answer?.value === true
  },
}
