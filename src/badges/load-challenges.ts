import { PL } from '../core/pl'
import { address, fetchReply, type Outcome } from '../core/server/request'
import type { ChallengeBadgeSet } from './challenge'
import { drawChallenges } from './challenge-lists'
import { showOrHideBadges } from './tabs'

export async function getChallenges(): Promise<Outcome> {
  const url = address('getActiveMotionBadges')
  const options = { silent: true, onlyLatest: 'challenges' }
  const { outcome, reply } = await fetchReply<ChallengeBadgeSet>(url, options)
  // A refused request has no lists, so the former ones stay.
  if (reply?.status === 'success') keepChallenges(reply)
  return outcome
}

function keepChallenges(challenges: ChallengeBadgeSet): void {
  PL.motion_badges_response = challenges
  const { data, active, available, upcoming } = challenges
  PL.areChallengesAvailable = [data, active, available, upcoming].some((list) => list?.length)
  PL.offerHubTabs()
  // Home shows badges and challenges in the same card.
  showOrHideBadges()
  drawChallenges()
}
