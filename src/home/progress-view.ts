import { hasOneLeaderboard, isEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { showTab, tabTaps } from './tabs'

/** Turns the progress, with its leaderboard, to the team: some editions open on it. */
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

/** The next visit begins with the participant's own progress, or where its edition opens. */
export function closeProgress(): void {
  viewPersonalProgress()
  PL.defaultTeamProgress = true
  openTeamView()
}

/** Some editions open on the team's card, until somebody turns to their own or changes its goal. */
export function openTeamView(): void {
  const opensOnTeam = PL.isOnTeam && isEdition('kylop')
  if (opensOnTeam && PL.defaultTeamProgress) viewTeamProgress()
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
