import { AppLauncher } from '@capacitor/app-launcher'
import { Capacitor } from '@capacitor/core'
import { handOver } from './hand-over'

/** Asks for a rating of the app. In a browser the demo shows what `handOver` would give to the phone. */
export const storeReview = {
  /** Whether the system asks for the rating itself, as iOS does; otherwise the app asks and opens the store. */
  canPrompt: (): boolean => Capacitor.getPlatform() === 'ios',
  prompt: (): Promise<boolean> =>
    handOver('review', {}, async () => {
      const { InAppReview } = await import('@capacitor-community/in-app-review')
      await InAppReview.requestReview()
    }),
  /** Opens this app's page in the store; `id` is the store's. */
  openStorePage(id: string): Promise<boolean> {
    const app = encodeURIComponent(id)
    const url =
      Capacitor.getPlatform() === 'ios'
        ? `itms-apps://itunes.apple.com/app/id${app}?action=write-review`
        : `market://details?id=${app}`
    return handOver('storePage', { id }, () => AppLauncher.openUrl({ url }))
  },
}
