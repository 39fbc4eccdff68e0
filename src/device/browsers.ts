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
/** Gets the addresses that the page opened by `watchInApp` loads, until it is closed. */
let watcher: Watcher | undefined

/** The browsers that show pages from outside the app. */
export const browsers = {
  /** Opens an "https:" page over the app; the system opens all other addresses, such as "mailto:". */
  openInApp(url: string): void {
    if (!Capacitor.isNativePlatform() || !/^https:/i.test(url)) return browsers.openSystem(url)
    InAppBrowser.openInWebView({ url, options: plainPage() }).catch(() => {})
  },
  openSystem(url: string): void {
    if (Capacitor.isNativePlatform()) AppLauncher.openUrl({ url }).catch(() => {})
    else window.open(url, '_blank', 'noopener')
  },
  /**
   * On an iPhone, opens a page over the app in Safari's own view; returns false if it can't. Odd, but kept: pages
   * such as help open here, and others by `openInApp`.
   */
  async openSafariView(url: string): Promise<boolean> {
    if (Capacitor.getPlatform() !== 'ios') return false
    const options = DefaultSystemBrowserOptions
    return InAppBrowser.openInSystemBrowser({ url, options }).then(
      () => true,
      () => false,
    )
  },
  /** Opens a page over the app and reports the address of each page loaded there, until it is closed. */
  async watchInApp(url: string, onLoaded: Watcher, onClosed = () => {}): Promise<void> {
    if (!Capacitor.isNativePlatform()) {
      // A desktop browser opens another tab, of which the app hears nothing.
      browsers.openSystem(url)
      return onClosed()
    }
    watcher = onLoaded
    // The listeners stay, so `end` also runs when a later page of `openInApp` closes; that does no harm.
    const end = () => {
      watcher = undefined
      onClosed()
    }
    InAppBrowser.removeAllListeners()
    await InAppBrowser.addListener('browserPageNavigationCompleted', ({ url: address }) => {
      if (address) watcher?.(address)
    })
    await InAppBrowser.addListener('browserClosed', end)
    await InAppBrowser.openInWebView({ url, options: plainPage() }).catch(end)
  },
  /** Opens a page over the app; resolves once people have closed it. */
  openUntilClosed: (url: string): Promise<void> =>
    new Promise((resolve) => {
      browsers.watchInApp(url, () => {}, resolve)
    }),
  async close(): Promise<void> {
    watcher = undefined
    await InAppBrowser.close().catch(() => {})
  },
}
