import { activityCategory } from '../core/analytics'
import { isShown } from '../core/drawing'
import { PL } from '../core/pl'
import { address } from '../core/server/request'
import { inTurn, save, toPlatform } from '../core/server/save'
import { textOf } from '../core/texts/text'
import { type Challenge, type ChallengeKind, challengeIn, panelOf } from './challenge'
import { showBadgeDetails } from './challenge-details'
import { drawChallenges } from './challenge-lists'
import { getChallenges } from './load-challenges'

type Id = Challenge['badge_id']

/** Joins an available or upcoming challenge. Odd, but kept: analytics counts both as available. */
export function mobileGetAvailableJoinChallenge(id: Id): Promise<void> {
  PL.gaTrackEvent(activityCategory, 'challenges available', `${PL.current_badgename} join`)
  return change('motionJoinChallenge', id)
}

/** Leaves a challenge. Odd, but kept: analytics only counts those who join. */
export const mobileGetActiveLeaveChallenge = (id: Id): Promise<void> =>
  change('motionLeaveChallenge', id)

/** Joins or leaves a challenge, then shows it as the platform has it, even after a missing answer. */
async function change(endpoint: string, badge_id: Id): Promise<void> {
  const call = toPlatform(address(endpoint, { badge_id }), {
    type: 'GET',
    isTaken: (reply) => reply?.status === 'success',
  })
  const send = inTurn(`challenge ${badge_id}`, call)
  const { outcome, isTaken } = await save({ name: textOf(PL.current_badgename), send })
  if (outcome === 'dropped') return
  if (isTaken) moveTo(endpoint === 'motionJoinChallenge' ? 'active' : 'available', badge_id)
  await getChallenges()
  const kind = (['available', 'upcoming'] as const).find((one) => challengeIn(one, badge_id))
  showAgain(badge_id, kind ?? 'active')
}

/**
 * Moves the challenge between the loaded lists, since loading them again may fail. An upcoming challenge stays in
 * its list.
 */
function moveTo(kind: 'active' | 'available', badge_id: Id): void {
  const isJoined = kind === 'active'
  const upcoming = challengeIn('upcoming', badge_id)
  if (upcoming) {
    upcoming.user_opted_in = isJoined
    return drawChallenges()
  }
  const former = isJoined ? 'available' : 'active'
  const challenge = challengeIn(former, badge_id)
  const lists = PL.motion_badges_response
  if (!lists || !challenge) return
  const others = (list: Challenge[] = []) =>
    list.filter((one) => String(one.badge_id) !== String(badge_id))
  lists[former] = others(lists[former])
  lists[kind] = [...others(lists[kind]), challenge]
  // `data` has all joined challenges, including the achieved ones.
  lists.data = isJoined ? [...others(lists.data), challenge] : others(lists.data)
  drawChallenges()
}

/** Draws the details of a challenge again, if they are still open. */
export function showAgain(id: Id, kind: ChallengeKind): void {
  if (isShown(`.page:not(.hidden) > ${panelOf(id)}`)) showBadgeDetails(id, kind)
}
