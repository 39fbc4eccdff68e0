import { Capacitor } from '@capacitor/core'
import {
  DefaultSystemBrowserOptions,
  DefaultWebViewOptions,
  InAppBrowser,
} from '@capacitor/inappbrowser'

const plainPage = { ...DefaultWebViewOptions, showURL: false }

/** Pages outside the app. */
export const browsers = {
  openInApp(url: string): void {
    if (Capacitor.isNativePlatform()) InAppBrowser.openInWebView({ url, options: plainPage })
    else window.open(url, '_blank', 'noopener')
  },
  openSystem(url: string): void {
    if (Capacitor.isNativePlatform()) InAppBrowser.openInExternalBrowser({ url })
    else window.open(url, '_blank', 'noopener')
  },
  /** Answers false where the device has no such view. */
  async openSafariView(url: string, readerMode: boolean): Promise<boolean> {
    if (Capacitor.getPlatform() !== 'ios') return false
    const { iOS, android } = DefaultSystemBrowserOptions
    const options = { android, iOS: { ...iOS, enableReadersMode: readerMode } }
    return InAppBrowser.openInSystemBrowser({ url, options }).then(
      () => true,
      () => false,
    )
  },
  /** Opens a page and reports each address that has loaded in it, until it is closed. */
  async watchInApp(url: string, onLoaded: (address: string) => void): Promise<void> {
    if (!Capacitor.isNativePlatform()) {
      const { openStandIn } = await import('./browser-side')
      return openStandIn(url, onLoaded)
    }
    InAppBrowser.removeAllListeners()
    await InAppBrowser.addListener('browserPageNavigationCompleted', ({ url: address }) => {
      if (address) onLoaded(address)
    })
    await InAppBrowser.openInWebView({ url, options: plainPage })
  },
  async close(): Promise<void> {
    if (Capacitor.isNativePlatform()) return InAppBrowser.close()
    const { closeStandIn } = await import('./browser-side')
    closeStandIn()
  },
}
