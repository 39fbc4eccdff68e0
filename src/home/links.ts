import { PL } from '../core/pl'

// What the links of home report and prepare; where they lead stands in the markup.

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

export function openEventWebsite(): void {
  if (PL.eventsLength > 1) PL.gaTrackEvent('mobile home', 'click', 'event name link')
  else PL.gaTrackEvent('home', 'event progress', 'visit website')
  PL.openChildBrowser(PL.headerEventLink, true)
}
