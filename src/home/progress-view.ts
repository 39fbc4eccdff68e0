import { isKylmarEdition } from '../core/config'
import { draw, showIf } from '../core/drawing'
import { text } from '../core/text'
import { showTab } from './tabs'

/** Turns the progress, with its leaderboard, to the team: some editions open on it. */
export function viewTeamProgress(): void {
  showTab('fundraisingBasicDataSelectionTeamProgressClick')
  view(true)
}

export function viewPersonalProgress(): void {
  showTab('fundraisingBasicDataSelectionMyProgressClick')
  view(false)
}

function view(isTeam: boolean): void {
  showIf(isTeam, '.home_page_team_leaderboard_card')
  showIf(!isTeam, '.home_page_leaderboard_card')
  if (!isKylmarEdition()) return
  const request = isTeam ? 'request_team_donations' : 'home_ask_for_donations'
  draw('#request_donations_button', text(request))
}
