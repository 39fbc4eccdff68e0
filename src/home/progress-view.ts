import { hasLeaderboardPerTab, isEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { showTab, tabTaps } from './tabs'

/** Shows the leaderboard of teams or of participants, in editions where that depends on the tab. */
function showLeaderboardOf(side: 'teams' | 'participants'): void {
  if (!hasLeaderboardPerTab()) return
  PL.isTeamInView = side === 'teams'
  PL.offerLeaderboards()
}

/** Resets the tabs for the next visit, which begins with the participant, or in some editions with the team. */
export function closeProgress(): void {
  showTab('fundraisingBasicDataSelectionMyProgressClick')
  showLeaderboardOf('participants')
  PL.defaultTeamProgress = true
  openTeamView()
}

/**
 * Opens the team's tab in the editions that begin with it, once for each visit of home. `PL.defaultTeamProgress`
 * tells whether that is still to happen, because the team may not be known before its data have loaded.
 */
export function openTeamView(): void {
  const opensOnTeam = PL.isOnTeam && isEdition('kylop')
  if (!opensOnTeam || !PL.defaultTeamProgress) return
  showTab('fundraisingBasicDataSelectionTeamProgressClick')
  showLeaderboardOf('teams')
  PL.defaultTeamProgress = false
}

export const progressTaps = {
  ...tabTaps,
  fundraisingBasicDataSelectionMyProgressClick(): void {
    // Otherwise data that arrive after the tap would open the team's tab.
    PL.defaultTeamProgress = false
    tabTaps.fundraisingBasicDataSelectionMyProgressClick()
    showLeaderboardOf('participants')
  },
  fundraisingBasicDataSelectionTeamProgressClick(): void {
    tabTaps.fundraisingBasicDataSelectionTeamProgressClick()
    showLeaderboardOf('teams')
  },
}
