import { openChildBrowser } from '../core/links/links'
import { donationForm } from '../core/links/source'

/** Lets participants give to their own page. */
export function openPersonalDonationFormUrl(): void {
  openChildBrowser(donationForm('Self'), true)
}
