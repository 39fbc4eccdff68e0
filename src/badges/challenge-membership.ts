import { activityCategory } from '../core/analytics'
import { isShown } from '../core/drawing'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { tellRefusal } from '../core/server/refusal'
import { address, fetchReply, hasFailed } from '../core/server/request'
import { type Challenge, type ChallengeKind, challengeIn, panelOf } from './challenge'
import { showBadgeDetails } from './challenge-details'
import { getChallenges } from './load-challenges'

type Id = Challenge['badge_id']

export async function mobileGetAvailableJoinChallenge(id: Id, kind: ChallengeKind): Promise<void> {
  PL.gaTrackEvent(activityCategory, 'challenges available', `${PL.current_badgename} join`)
  if (await change('motionJoinChallenge', id)) {
    showAgain(id, kind === 'upcoming' ? 'upcoming' : 'active')
  }
}

export async function mobileGetActiveLeaveChallenge(id: Id): Promise<void> {
  if (await change('motionLeaveChallenge', id)) {
    const isUpcoming = !challengeIn('available', id) && challengeIn('upcoming', id)
    showAgain(id, isUpcoming ? 'upcoming' : 'available')
  }
}

/** Joins or leaves, and fetches how the challenges stand then; answers whether both went well. */
async function change(endpoint: string, badge_id: Id): Promise<boolean> {
  const { reply, outcome } = await fetchReply(address(endpoint, { badge_id }), {
    error: () => failureBox(),
  })
  if (reply?.status !== 'success') {
    if (outcome === 'success') tellRefusal(reply)
    return false
  }
  const loaded = await getChallenges()
  if (hasFailed(loaded)) failureBox()
  return loaded === 'success'
}

/** Whoever has gone on to something else meanwhile is left there. */
export function showAgain(id: Id, kind: ChallengeKind): void {
  if (isShown(`.page:not(.hidden) > ${panelOf(id)}`)) showBadgeDetails(id, kind)
}
