import { appCfg } from '../core/config'
import { draw, isShown, showIf } from '../core/drawing'
import { backEnd } from '../core/edition/back-end'
import type { Page } from '../core/pages'
import { markSection } from '../core/parts/sections'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import segments from './base-fundraise.html?raw'
import { showDonors, showTeamDonors } from './donor-lists'

const bar = 'base_fundraise_selection_table'

/** With its segment, each tab also shows a title of its own. */
const tabs = tabSet({
  baseFundraiseSelectionMyDonationsClick: {
    bar,
    id: 'mobile_base_fundraise_selection_my_donations',
    label: 'mobile_base_fundraise_selection_my_donations',
    panel: '#base_fundraise_my_donations_segment, #mobile_base_fundraise_title',
    report: ['mobile fundraise', 'click', 'my donations tab'],
  },
  baseFundraiseSelectionTeamDonationsClick: {
    bar,
    id: 'mobile_base_fundraise_selection_team_donations',
    label: 'mobile_base_fundraise_selection_team_donations',
    panel: '#base_fundraise_team_donations_segment, #mobile_team_donations_title',
    report: ['mobile fundraise', 'click', 'team donations tab'],
  },
  baseFundraiseSelectionEnterDonationsClick: {
    bar,
    id: 'mobile_base_fundraise_selection_enter_donations',
    label: 'mobile_base_fundraise_selection_enter_donations',
    panel: '#base_fundraise_enter_donations_segment, #mobile_process_donations_cash_check_title',
    report: ['mobile fundraise', 'click', 'enter donations tab'],
  },
})

/** Each tab explains itself, and asks for its list anew. */
export const tabTaps = {
  baseFundraiseSelectionMyDonationsClick(): void {
    tabs.tabTaps.baseFundraiseSelectionMyDonationsClick()
    explain('mobile_donations_subtitle')
    showDonors()
  },
  baseFundraiseSelectionTeamDonationsClick(): void {
    tabs.tabTaps.baseFundraiseSelectionTeamDonationsClick()
    explain('mobile_team_donations_subtitle')
    showTeamDonors()
  },
  baseFundraiseSelectionEnterDonationsClick(): void {
    tabs.tabTaps.baseFundraiseSelectionEnterDonationsClick()
    explain('mobile_process_donations_cash_check_subtitle')
  },
}

function explain(subtitle: TextKey): void {
  draw('#mobile_base_fundraise_subtitle', text(subtitle))
}

export const baseFundraise: Page = {
  id: 'base-fundraise',
  markup: `
    <h1 id="mobile_base_fundraise_title" langId="mobile_donations_title"></h1>
    <h1 id="mobile_team_donations_title" class="hidden" langId="mobile_team_donations_title"></h1>
    <h1 id="mobile_process_donations_cash_check_title" class="hidden"
      langId="mobile_process_donations_cash_check_title"></h1>
    ${tabs.tabBar(bar, 'others')}
    <p id="mobile_base_fundraise_subtitle" class="sub"></p>
    ${segments}`,
  beforeShow() {
    PL.loadCheckHelpContent()
    markSection('Fundraise')
    offerTeamGoal()
    openTab()
    PL.reviewApp()
  },
  show: () => PL.gaTrackEvent('mobile nav', 'bar', 'donations'),
}

/** Some screens lead here to enter a gift: that holds for one visit. */
function openTab(): void {
  const isEntering = PL.routeEnterDonations
  PL.routeEnterDonations = false
  if (isEntering) tabTaps.baseFundraiseSelectionEnterDonationsClick()
  else tabTaps.baseFundraiseSelectionMyDonationsClick()
}

/** For who comes back to the open page, perhaps from thanking somebody. */
export const renewDonations = (): Promise<void> =>
  isShown('#base_fundraise_team_donations_segment') ? showTeamDonors() : showDonors()

/** Only captains set the team's goal. */
function offerTeamGoal(): void {
  showIf(appCfg.team_captain && backEnd() !== 'RallyboundClass', '.team_page_team_total button')
}

export function depositCheck(): unknown {
  PL.gaTrackEvent('mobile fundraise', 'enter donations check', 'enter check deposit')
  return PL.InitializeDeposit()
}

export function enterCashGift(): void {
  PL.gaTrackEvent('mobile fundraise', 'enter donations cash', 'enter cash')
  PL.changePage('#general-cash-donation')
}
