import { openChildBrowser } from '../core/links/links'
import { donationForm } from '../core/links/source'

/** On the same form participants enter what others have given them. */
export function enterDonation(): void {
  openChildBrowser(donationForm('Clct'), true)
}

/** Lets participants give to their own page. */
export function openPersonalDonationFormUrl(): void {
  openChildBrowser(donationForm('Self'), true)
}
