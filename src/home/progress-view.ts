import { appCfg } from '../core/config'
import { draw, showIf } from '../core/drawing'
import { text } from '../core/text'

/** Shows the team's side of the progress, in the editions whose home switches between the two. */
export function viewTeamProgress(): void {
  view(true)
}

export function viewPersonalProgress(): void {
  view(false)
}

function view(isTeam: boolean): void {
  showIf(
    isTeam,
    '#team_progress_bar, #fundraising_progress_kylmar_team_rankings, .home_page_team_leaderboard_card',
  )
  showIf(
    !isTeam,
    '#my_progress_bar, #fundraising_progress_kylmar_my_rankings, .home_page_leaderboard_card',
  )
  if (!['kylop', 'kylopsa', 'kylbra', 'kylzo'].includes(appCfg.app_name)) return
  draw(
    '#request_donations_button',
    text(isTeam ? 'request_team_donations' : 'home_ask_for_donations'),
  )
}
