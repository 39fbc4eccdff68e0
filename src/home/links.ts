import { isKylmarEdition } from '../core/edition/editions'
import { openInBrowser } from '../core/links/links'
import { PL } from '../core/pl'
import { plain } from '../core/texts/text'

// The actions of links on home: they report the tap and prepare the page that the link's `href` opens. Odd, but
// kept: for checks and recruiting, analytics gets the label in the language of the app, otherwise a fixed name.

export function editMyPage(): void {
  PL.gaTrackEvent('home', 'my progress', 'edit personal page')
}

export function editTeamPage(): void {
  PL.gaTrackEvent('home', 'team progress', 'edit team page')
  PL.routeTeamPage = true
}

export function editCompanyPage(): void {
  PL.gaTrackEvent('home', 'company progress', 'edit company page')
  PL.routeCompanyPage = true
}

/** The button is on all cards with raised money, but analytics has a single name for its taps. */
export function askForDonations(): void {
  PL.gaTrackEvent('home', 'company progress', 'ask for donations')
}

export function openDonations(): void {
  PL.gaTrackEvent('mobile home', 'fundraising progress', plain('home_deposit_checks'))
  PL.routeEnterDonations = true
}

/** Makes the messages page open its tab for recruiting, if it has one. */
export function tryShowRecruitMessages(): void {
  PL.gaTrackEvent('home', 'team progress', plain('home_recruit_team'))
  PL.routeRecruit = PL.offersRecruiting()
}

export function openEventWebsite(): void {
  // Odd, but kept: analytics has another name for this tap if people have several events, but not in
  // Kylmar's editions.
  if (PL.eventsLength > 1 && !isKylmarEdition())
    PL.gaTrackEvent('mobile home', 'click', 'event name link')
  else PL.gaTrackEvent('home', 'event progress', 'visit website')
  openInBrowser(PL.headerEventLink)
}
