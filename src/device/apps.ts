import { AppLauncher } from '@capacitor/app-launcher'
import { Capacitor } from '@capacitor/core'

/** Other apps on this device. */
export const apps = {
  async isInstalled(app: { scheme: string; package: string }): Promise<boolean> {
    // A desktop browser calls each address one that it can open.
    if (!Capacitor.isNativePlatform()) return false
    const url = Capacitor.getPlatform() === 'android' ? app.package : app.scheme
    const answer = await AppLauncher.canOpenUrl({ url }).catch(() => undefined)
    return answer?.value === true
  },
}
