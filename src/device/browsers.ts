import { AppLauncher } from '@capacitor/app-launcher'
import { Capacitor } from '@capacitor/core'
import {
  DefaultSystemBrowserOptions,
  DefaultWebViewOptions,
  InAppBrowser,
} from '@capacitor/inappbrowser'
import { words } from './words'

const plainPage = () => ({
  ...DefaultWebViewOptions,
  closeButtonText: words.close(),
  showURL: false,
  android: { ...DefaultWebViewOptions.android, allowZoom: true },
  iOS: { ...DefaultWebViewOptions.iOS, enableViewportScale: true },
})

type Watcher = (address: string) => void
let watcher: Watcher | undefined

const report: Watcher = (address) => watcher?.(address)

function stopWatching(): void {
  watcher = undefined
}

/** Pages outside the app. */
export const browsers = {
  /** The app's own browser loads nothing by "http:", and other addresses, such as "mailto:", belong to apps. */
  openInApp(url: string): void {
    if (!Capacitor.isNativePlatform() || !/^https:/i.test(url)) return browsers.openSystem(url)
    InAppBrowser.openInWebView({ url, options: plainPage() }).catch(() => {})
  },
  openSystem(url: string): void {
    if (Capacitor.isNativePlatform()) AppLauncher.openUrl({ url }).catch(() => {})
    else window.open(url, '_blank', 'noopener')
  },
  /** Answers false where the device has no such view. */
  async openSafariView(url: string): Promise<boolean> {
    if (Capacitor.getPlatform() !== 'ios') return false
    const options = DefaultSystemBrowserOptions
    return InAppBrowser.openInSystemBrowser({ url, options }).then(
      () => true,
      () => false,
    )
  },
  /** Opens a page and reports each address that has loaded in it, until it is closed. */
  async watchInApp(url: string, onLoaded: Watcher, onClosed = () => {}): Promise<void> {
    if (!Capacitor.isNativePlatform()) {
      // It opens beside the app, which learns nothing of it.
      browsers.openSystem(url)
      return onClosed()
    }
    watcher = onLoaded
    const end = () => {
      stopWatching()
      onClosed()
    }
    InAppBrowser.removeAllListeners()
    await InAppBrowser.addListener('browserPageNavigationCompleted', ({ url: address }) => {
      if (address) report(address)
    })
    await InAppBrowser.addListener('browserClosed', end)
    await InAppBrowser.openInWebView({ url, options: plainPage() }).catch(end)
  },
  /** For a page that the participant closes. */
  openUntilClosed: (url: string): Promise<void> =>
    new Promise((resolve) => {
      browsers.watchInApp(url, () => {}, resolve)
    }),
  async close(): Promise<void> {
    stopWatching()
    await InAppBrowser.close().catch(() => {})
  },
}
