import { browsers } from './browsers'
import { checkPhone } from './hand-over'

export const linkPage = {
  /**
   * Opens a page of another service, on which people allow the app to use their account there. It opens
   * in the system's browser, where they may be signed in, and returns by the app's own address.
   */
  open(url: string): void {
    if (checkPhone()) browsers.openSystem(url)
  },
}
