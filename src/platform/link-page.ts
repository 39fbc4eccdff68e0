import { Capacitor, registerPlugin } from '@capacitor/core'
import { browsers } from './browsers'
import { emit } from './events'

type LinkPagePlugin = {
  /**
   * Shows a page without a location bar until it begins to load an address that starts with
   * `returnTo`, which may lead nowhere. Answers with that address, or without one when the participant
   * closes the page.
   */
  open(page: { url: string; returnTo: string }): Promise<{ address?: string }>
}

const plugin = registerPlugin<LinkPagePlugin>('LinkPage', {
  web: () => import('./browser-side').then((side) => side.linkPage),
})

/** Pages of other services, on which people allow the app to use their account there. */
export const linkPage = {
  open: async (url: string, returnTo: string): Promise<string | undefined> =>
    (await plugin.open({ url, returnTo })).address,
  /** Opens it in the system's browser, from which it returns by the app's own address. */
  async openOutside(url: string, returnTo: string): Promise<void> {
    if (Capacitor.isNativePlatform()) return browsers.openSystem(url)
    const address = await linkPage.open(url, returnTo)
    if (address) emit('address', address)
  },
}
