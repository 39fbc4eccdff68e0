import { activityCategory } from '../core/analytics'
import { tellProblem } from '../core/dialogs/dialogs'
import { all, draw, find, hide, isShown, show } from '../core/drawing'
import { currentPage, type Page, whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { beginAt, holdPlace } from '../core/place'
import { showFailure } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { type Challenge, type ChallengeKind, challengeIn } from './challenge'
import { getChallenges } from './load-challenges'
import './challenge-details.css'
import { displayGetActiveBadgeSocialChannels } from './challenge-sharing'
import { challengeView } from './challenge-view'

type Id = Challenge['badge_id']

const ownPanel = '#challenge-badge-details > div'

/** The panel in which each page shows one challenge; the styles hide the page's other content meanwhile. */
const panels: Record<string, string | undefined> = {
  'get-active': '#mobile_get_active_badge_details',
  'achieved-challenges': '#mobile_achieved_challenges_badge_details',
  'recent-activity': '#mobile_recent_activity_badge_details',
  'community-profile': '#community_profile_badge_details',
  // From home, a challenge opens on a page of its own.
  home: ownPanel,
  'challenge-badge-details': ownPanel,
}

/** The page of a challenge that was opened from home; closed until one was. */
export const challengePage: Page = {
  id: 'challenge-badge-details',
  markup: '<div></div>',
  mayOpen: () => find(`${ownPanel} h1`) !== undefined,
}

let goBack = () => {}

/** Opens the details of a challenge; does nothing if it isn't in the list of this kind. */
export function showBadgeDetails(badge_id: Id, kind: ChallengeKind): void {
  const place = panels[currentPage()]
  const panel = place && find(place)
  const challenge = challengeIn(kind, badge_id)
  if (!panel || !challenge) return
  PL.gaTrackEvent(activityCategory, `challenges ${kind}`, challenge.title)
  PL.current_badgename = challenge.title
  PL.current_badgetype = kind
  // After a tap on "Join" the open panel is drawn again, and must keep its first way back.
  if (!isShown(panel)) goBack = holdPlace()
  panel.classList.add('challenge-details')
  panel.dataset.challenge = String(badge_id)
  draw(panel, challengeView(challenge, kind))
  show(panel)
  displayGetActiveBadgeSocialChannels(badge_id, kind)
  if (currentPage() === 'home') return PL.changePage('#challenge-badge-details')
  beginAt(panel.querySelector<HTMLElement>('.back'))
}

/**
 * Opens the achieved challenge of a tapped notification. A loaded list without that challenge may be older than
 * the notification, so it is loaded again.
 */
export async function openNotifiedChallenge(id: Id): Promise<void> {
  if (challengeIn('achieved', id)) return showBadgeDetails(id, 'achieved')
  const isOpen = whileOpen()
  const former = PL.motion_badges_response
  await showLoaderUntil(getChallenges())
  if (!isOpen()) return
  const hasLoaded = PL.motion_badges_response !== former
  if (challengeIn('achieved', id)) showBadgeDetails(id, 'achieved')
  else if (hasLoaded) tellProblem('mobile_get_active_challenge_gone')
  else showFailure(() => openNotifiedChallenge(id))
}

export const showActiveBadgeDetails = (id: Id) => showBadgeDetails(id, 'active')
export const showAchievedBadgeDetails = (id: Id) => showBadgeDetails(id, 'achieved')
export const showAvailableBadgeDetails = (id: Id) => showBadgeDetails(id, 'available')
export const showUpcomingBadgeDetails = (id: Id) => showBadgeDetails(id, 'upcoming')

/** Closes the details, and returns to where people were before. */
export function leaveChallengeDetails(): void {
  pauseLightBoxVideos()
  if (currentPage() === 'challenge-badge-details') return PL.changePage('#home')
  PL.gaTrackEvent(
    activityCategory,
    `challenges ${PL.current_badgetype}`,
    `${PL.current_badgename} back`,
  )
  hide(panels[currentPage()])
  // On the activity page the tab with the challenges opens again.
  if (currentPage() === 'get-active') PL.getActiveSelectionChallengesClick()
  goBack()
}

/** Pauses the videos in the details of challenges. */
export function pauseLightBoxVideos(): void {
  for (const film of all('.challenge-details video')) (film as HTMLVideoElement).pause()
}
