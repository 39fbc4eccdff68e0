import { appCfg } from '../core/config'
import { showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { backEnd } from '../core/settings'
import { offerFundraiseTabs } from './check-processing'

// What the fundraising back ends let an app do
const complete = ['ConvioClass', 'ConvioZevoskClass', 'ClassyClass']
const listTeamDonations = [...complete, 'RallyboundClass']
const changePageLinks = [...complete, 'RallyboundClass', 'RaisinClass']
const changeTeams = [...complete, 'RaisinClass', 'DonorDriveClass']
const changeTeamPages = [...changeTeams, 'ArtezClass']
const changeGoals = [...changeTeams, 'RallyboundClass']

/** Offers what the event's back end allows and the participant's role covers, on all pages. */
export function offerByRole(): void {
  const { team_captain: isCaptain, company_coordinator: isCoordinator } = appCfg
  const can = (backEnds: string[]) => backEnds.includes(backEnd() ?? '')

  showIf(can(changeGoals), '#my_progress_bar_goal_combo')
  showIf(
    isCaptain && can(changeTeams),
    `#team_progress_bar_goal_combo, #home_edit_team_fundraising_page, .custom_recruit_team_button,
     #motion_team_progress_lower`,
  )
  showIf(isCoordinator, '#home_edit_company_fundraising_page, .company_activity_goal_combo')

  showIf(isCaptain && can(listTeamDonations), '#mobile_base_fundraise_selection_team_donations')
  offerFundraiseTabs()

  const hasOtherPages = (isCaptain || isCoordinator) && backEnd() !== 'RallyboundClass'
  showIf(hasOtherPages, '#general_pages_selection_table')
  showIf(isCaptain && can(changeTeamPages), '#mobile_general_pages_selection_team')
  showIf(isCoordinator && PL.enable_company, '#mobile_general_pages_selection_company')
  showIf(can(changePageLinks), '#personalPageURLSubSection')
}
