import { donationForm, openChildBrowser } from '../core/links/links'

/** Lets participants give to their own page. */
export function openPersonalDonationFormUrl(): void {
  openChildBrowser(donationForm('Self'), true)
}
