import { openChildBrowser } from '../core/links/links'
import { donationForm } from '../core/links/source'

/** Opens the donation form to enter a gift from somebody else. */
export function enterDonation(): void {
  openChildBrowser(donationForm('Clct'), true)
}

/** Opens the donation form for a gift to the participant's own page. */
export function openPersonalDonationFormUrl(): void {
  openChildBrowser(donationForm('Self'), true)
}
