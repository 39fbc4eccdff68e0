import { activityCategory } from '../core/analytics'
import { isShown } from '../core/drawing'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { address, hasFailed } from '../core/server/request'
import { inTurn, save, toPlatform } from '../core/server/save'
import { textOf } from '../core/texts/text'
import { type Challenge, type ChallengeKind, challengeIn, panelOf } from './challenge'
import { showBadgeDetails } from './challenge-details'
import { getChallenges } from './load-challenges'

type Id = Challenge['badge_id']

/** Joins a challenge from the list of those that are available. */
export function mobileGetAvailableJoinChallenge(id: Id): Promise<void> {
  PL.gaTrackEvent(activityCategory, 'challenges available', `${PL.current_badgename} join`)
  return change('motionJoinChallenge', id)
}

/** Leaves one from the list of the active ones. */
export const mobileGetActiveLeaveChallenge = (id: Id): Promise<void> =>
  change('motionLeaveChallenge', id)

/** Joins or leaves, and shows how the challenge stands then, also where no answer came. */
async function change(endpoint: string, badge_id: Id): Promise<void> {
  const call = toPlatform(address(endpoint, { badge_id }), {
    type: 'GET',
    isTaken: (reply) => reply?.status === 'success',
  })
  const send = inTurn(`challenge ${badge_id}`, call)
  const { outcome } = await save({ name: textOf(PL.current_badgename), send })
  if (outcome === 'dropped') return
  const loaded = await getChallenges()
  const kind = (['available', 'upcoming'] as const).find((one) => challengeIn(one, badge_id))
  if (loaded === 'success') showAgain(badge_id, kind ?? 'active')
  else if (outcome === 'taken' && hasFailed(loaded)) failureBox()
}

/** Whoever has gone on to something else meanwhile is left there. */
export function showAgain(id: Id, kind: ChallengeKind): void {
  if (isShown(`.page:not(.hidden) > ${panelOf(id)}`)) showBadgeDetails(id, kind)
}
