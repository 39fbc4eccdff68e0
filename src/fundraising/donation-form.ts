import { openInBrowser } from '../core/links/links'
import { donationForm } from '../core/links/source'

/** Opens the donation form to enter a gift from somebody else ("Clct": collected). */
export function enterDonation(): void {
  openInBrowser(donationForm('Clct'))
}

/** Opens the donation form for a gift to the participant's own page. */
export function openPersonalDonationFormUrl(): void {
  openInBrowser(donationForm('Self'))
}
