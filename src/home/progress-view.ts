import { hasOneLeaderboard, isEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { showTab, tabTaps } from './tabs'

/** Shows the team's progress, with the leaderboard of teams. */
function viewTeamProgress(): void {
  showTab('fundraisingBasicDataSelectionTeamProgressClick')
  view(true)
}

function viewPersonalProgress(): void {
  showTab('fundraisingBasicDataSelectionMyProgressClick')
  view(false)
}

function view(isTeam: boolean): void {
  PL.isTeamInView = isTeam
  PL.offerLeaderboards()
}

/** Resets the tabs for the next visit, which begins with the participant, or in some editions with the team. */
export function closeProgress(): void {
  viewPersonalProgress()
  PL.defaultTeamProgress = true
  openTeamView()
}

/** Opens the team's tab in the editions that begin with it, once at each visit of home. */
export function openTeamView(): void {
  const opensOnTeam = PL.isOnTeam && isEdition('kylop')
  if (!opensOnTeam || !PL.defaultTeamProgress) return
  viewTeamProgress()
  PL.defaultTeamProgress = false
}

export const progressTaps = {
  ...tabTaps,
  fundraisingBasicDataSelectionMyProgressClick(): void {
    PL.defaultTeamProgress = false
    tabTaps.fundraisingBasicDataSelectionMyProgressClick()
    if (hasOneLeaderboard()) viewPersonalProgress()
  },
  fundraisingBasicDataSelectionTeamProgressClick(): void {
    tabTaps.fundraisingBasicDataSelectionTeamProgressClick()
    if (hasOneLeaderboard()) viewTeamProgress()
  },
}
