import { donationForm } from '../core/links/links'
import { PL } from '../core/pl'

/** Lets participants give to their own page. */
export function openPersonalDonationFormUrl(): void {
  PL.openChildBrowser(donationForm('Self'), true)
}
