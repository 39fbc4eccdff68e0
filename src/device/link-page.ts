import { browsers } from './browsers'
import { checkPhone } from './hand-over'

export const linkPage = {
  /**
   * Opens a service's page on which people link their account. It opens in the system's browser, where they may
   * be signed in, and returns to the app by the app's URL scheme.
   */
  open(url: string): void {
    if (checkPhone()) browsers.openSystem(url)
  },
}
