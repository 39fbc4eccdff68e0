import { hasOneLeaderboard, isEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { showTab, tabTaps } from './tabs'

/** Offers the leaderboard of teams or that of participants, in the editions where home shows only one of them. */
function offerLeaderboardOf(side: 'teams' | 'participants'): void {
  PL.isTeamInView = side === 'teams'
  PL.offerLeaderboards()
}

/** Resets the tabs for the next visit, which begins with the participant, or in some editions with the team. */
export function closeProgress(): void {
  showTab('fundraisingBasicDataSelectionMyProgressClick')
  // In editions with several leaderboards this shows each of them again, unless it is empty.
  offerLeaderboardOf('participants')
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
  offerLeaderboardOf('teams')
  PL.defaultTeamProgress = false
}

export const progressTaps = {
  ...tabTaps,
  fundraisingBasicDataSelectionMyProgressClick(): void {
    // Otherwise data that arrive after the tap would open the team's tab.
    PL.defaultTeamProgress = false
    tabTaps.fundraisingBasicDataSelectionMyProgressClick()
    if (hasOneLeaderboard()) offerLeaderboardOf('participants')
  },
  fundraisingBasicDataSelectionTeamProgressClick(): void {
    tabTaps.fundraisingBasicDataSelectionTeamProgressClick()
    if (hasOneLeaderboard()) offerLeaderboardOf('teams')
  },
}
