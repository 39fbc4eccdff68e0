import { Capacitor } from '@capacitor/core'
import { browsers } from './browsers'

/**
 * Opens a page of another service, on which people allow the app to use their account there. It opens
 * in the system's browser, where they may be signed in, and returns by the app's own address.
 */
export async function openLinkPage(url: string, returnTo: string): Promise<void> {
  if (Capacitor.isNativePlatform()) return browsers.openSystem(url)
  const { closeStandIn, openAddress, openStandIn } = await import('../../demo/device/stand-in')
  openStandIn(url, (address) => {
    if (!address.startsWith(returnTo)) return
    closeStandIn()
    openAddress(address)
  })
}
