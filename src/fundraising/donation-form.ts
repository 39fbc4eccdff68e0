import { openInBrowser } from '../core/links/links'
import { donationForm } from '../core/links/source'

/** Opens the donation form to enter a gift from somebody else ("Clct": collected). */
export function enterDonation(): void {
  openInBrowser(donationForm('Clct'))
}

/** Opens the donation form for a gift that participants make themselves, to their own page. */
export function openPersonalDonationFormUrl(): void {
  openInBrowser(donationForm('Self'))
}
