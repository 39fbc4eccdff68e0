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

/**
 * The tabs of the donations page, which also switch its title. The shell and home show the second and third to
 * people who may use them.
 */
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

/** The actions of the tabs, which also change the subtitle and load the list. */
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
    ${tabs.tabBar(bar, { hiddenAtFirst: 'bar and later tabs' })}
    <p id="mobile_base_fundraise_subtitle" class="sub"></p>
    ${segments}`,
  beforeShow() {
    // Loads the help about check deposits in advance: its page loads nothing itself.
    PL.loadCheckHelpContent()
    markSection('Fundraise')
    offerTeamGoal()
    openTab()
    // Asks for a rating in the app store, if that is due.
    PL.reviewApp()
  },
  show: () => PL.gaTrackEvent('mobile nav', 'bar', 'donations'),
}

/** Opens the first tab, or the one for entering gifts if the screen before has asked for it. */
function openTab(): void {
  const isEntering = PL.routeEnterDonations
  PL.routeEnterDonations = false
  if (isEntering) tabTaps.baseFundraiseSelectionEnterDonationsClick()
  else tabTaps.baseFundraiseSelectionMyDonationsClick()
}

/** Loads the latest donors when people return to the app and this page is open. */
export const renewDonations = (): Promise<void> =>
  isShown('#base_fundraise_team_donations_segment') ? showTeamDonors() : showDonors()

/** Shows captains the button that changes the team's goal. With Rallybound behind the event they have none. */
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
