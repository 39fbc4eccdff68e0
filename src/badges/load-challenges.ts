import { isShown, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { address, fetchReply, type Outcome } from '../core/server/request'
import type { ChallengeBadgeSet } from './challenge'
import { drawChallenges } from './challenge-lists'
import { showOrHideBadges } from './tabs'

export async function getChallenges(): Promise<Outcome> {
  const url = address('getActiveMotionBadges')
  const { outcome, reply } = await fetchReply<ChallengeBadgeSet>(url, { silent: true })
  // A refusal is no list: the former one stays.
  if (reply?.status === 'success') keepChallenges(reply)
  return outcome
}

function keepChallenges(challenges: ChallengeBadgeSet): void {
  PL.motion_badges_response = challenges
  const { data, active, available, upcoming } = challenges
  PL.areChallengesAvailable = [data, active, available, upcoming].some((list) => list?.length)
  offerHubTab()
  showOrHideBadges()
  drawChallenges()
}

/** A lone tab of the activity hub needs no bar. */
function offerHubTab(): void {
  const tabs = ['team_activity', 'company_activity', 'challenges'].map(
    (name) => `#mobile_get_active_selection_${name}`,
  )
  showIf(PL.areChallengesAvailable, tabs[2])
  showIf(isShown(tabs.join()), '#get_active_selection_table')
}
