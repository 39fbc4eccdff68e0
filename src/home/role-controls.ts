import { appCfg } from '../core/config'
import { showIf } from '../core/drawing'
import { backEnd, backEndCan } from '../core/edition/back-end'
import { isEdition, isSchoolEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { offerFundraiseTabs } from './check-processing'

const hasTeam = () => Boolean(PL.responses.getUserInfo?.team)

/** Shows the controls that the event's back end and the participant's role allow, on all pages. */
export function offerByRole(): void {
  const { team_captain: isCaptain, company_coordinator: isCoordinator } = appCfg

  showIf(backEndCan('changeGoals'), '#my_progress_bar_goal_combo')
  const mayChangeTeam = isCaptain && backEndCan('changeTeams')
  showIf(
    mayChangeTeam,
    '#team_progress_bar_goal_combo, #home_edit_team_fundraising_page, .custom_recruit_team_button',
  )
  // This button changes the activity goal of the team, which teams in the edition "zevabe" don't have.
  showIf(mayChangeTeam && !isEdition('zevabe'), '#motion_team_progress_lower')
  showIf(isCoordinator, '#home_edit_company_fundraising_page, .company_activity_goal_combo')

  // In schools, `PL.showTeam` has decided for people without a team of their own: only coordinators get this tab.
  if (!isSchoolEdition() || hasTeam()) {
    showIf(
      isCaptain && backEndCan('listTeamDonations'),
      '#mobile_base_fundraise_selection_team_donations',
    )
  }
  // The bar with the tabs of the donations page shows only if there is more than one.
  offerFundraiseTabs()

  // On Rallybound people only edit their own page.
  const hasOtherPages = (isCaptain || isCoordinator) && backEnd() !== 'RallyboundClass'
  showIf(hasOtherPages, '#general_pages_selection_table')
  showIf(isCaptain && backEndCan('changeTeamPages'), '#mobile_general_pages_selection_team')
  showIf(isCoordinator && PL.enable_company, '#mobile_general_pages_selection_company')
  showIf(backEndCan('changePageLinks'), '#personalPageURLSubSection')
}
