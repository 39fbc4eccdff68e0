/*
 * Draws the lists of challenges from the response held in `PL.motion_badges_response`, and sets up
 * the tabs between three of them. Nothing is kept here: whoever changes the lists, as
 * `challenge-membership.ts` does after joining or leaving, calls `drawChallenges` to draw them all
 * anew. Rows and cells carry the name of an action and the id of a challenge, by which a tap opens
 * its details.
 */
import { type Content, draw, drawEach, html, showIf } from '../core/drawing'
import { picture } from '../core/parts/picture'
import { tabSet } from '../core/parts/tabs'
import { type ActionName, PL } from '../core/pl'
import { cleaned } from '../core/texts/outside-markup'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { badgeItem } from './badge-item'
import { achievedChallenges, type Challenge } from './challenge'
import { daysLine } from './challenge-days'

const bar = 'get_active_my_challenges_selection_table'

/** The tabs within the Challenges tab of the activity page, one for each list. */
export const challengeTabs = tabSet({
  getActiveMyChallengesSelectionActiveClick: {
    bar,
    id: 'mobile_get_active_my_challenges_selection_active',
    label: 'mobile_get_active_my_challenges_selection_active',
    panel: '#mobile_get_active_challenges_active_container',
    report: ['mobile get active', 'click', 'challenges active tab'],
  },
  getActiveMyChallengesSelectionAvailableClick: {
    bar,
    id: 'mobile_get_active_my_challenges_selection_available',
    label: 'mobile_get_active_my_challenges_selection_available',
    panel: '#mobile_get_active_challenges_available_container',
    report: ['mobile get active', 'click', 'challenges available tab'],
  },
  getActiveMyChallengesSelectionUpcomingClick: {
    bar,
    id: 'mobile_get_active_my_challenges_selection_upcoming',
    label: 'mobile_get_active_my_challenges_selection_upcoming',
    panel: '#mobile_get_active_challenges_upcoming_container',
    report: ['mobile get active', 'click', 'challenges upcoming tab'],
  },
})

/** Draws the challenges on the activity page, on the page of achieved challenges and on home. */
export function drawChallenges(): void {
  drawAchieved()
  for (const kind of ['active', 'available', 'upcoming'] as const) drawList(kind)
}

/**
 * Draws one set of items in three places. Of 8 achieved challenges the activity page gets the
 * first 3, the page of achieved challenges all 8, and home the first 6. Without any, the activity
 * page hides the whole section.
 */
function drawAchieved(): void {
  const items = drawEach(achievedChallenges(), achievedItem)
  draw('#mobile_get_active_challenges_achieved_list', items.slice(0, 3))
  showIf(items.length > 0, '#mobile_get_active_challenges_achieved')
  draw('#mobile_achieved_challenges_main', items)
  draw('#home_challenges_list', items.slice(0, 6))
}

const achievedItem = ({ badge_id, title, image_url, image_alt_text }: Challenge): Content =>
  badgeItem(picture(image_url, image_alt_text), title, {
    action: 'showAchievedBadgeDetails',
    value: badge_id,
  })

type ListKind = 'active' | 'available' | 'upcoming'

/**
 * The details look up a challenge in the list of their own kind and do nothing if it isn't there,
 * so each list needs its matching action.
 */
const openings: Record<ListKind, ActionName> = {
  active: 'showActiveBadgeDetails',
  available: 'showAvailableBadgeDetails',
  upcoming: 'showUpcomingBadgeDetails',
}

/**
 * Before the first load there is no response, which counts as an empty list and shows the text for
 * none. `kind` is part of both the container's id and the text's key; `satisfies` makes the
 * compiler check that all three keys exist.
 */
function drawList(kind: ListKind): void {
  const challenges = PL.motion_badges_response?.[kind] ?? []
  const none = text(`mobile_get_active_challenges_${kind}_no_badges` satisfies TextKey)
  draw(
    `#mobile_get_active_challenges_${kind}_container`,
    challenges.length > 0
      ? html`<div class="rows">${drawEach(challenges, (challenge) => drawRow(challenge, kind))}</div>`
      : html`<p class="card empty">${none}</p>`,
  )
}

/**
 * Draws one row, with a small line for each detail that exists. An active challenge counts as
 * joined, an upcoming one only if `user_opted_in` is exactly true. The last line joins what there
 * is: the word for joined and the days with " | " between them, either one alone without it, and
 * no line if both are empty.
 */
function drawRow(challenge: Challenge, kind: ListKind): Content {
  const { badge_id, title, description, image_url, image_alt_text, sponsor } = challenge
  const isJoined = kind === 'active' || (kind === 'upcoming' && challenge.user_opted_in === true)
  const joined = isJoined ? plain('mobile_get_active_challenges_joined') : ''
  // An upcoming challenge hasn't begun: if the platform says that it starts in 0 days, the row says 1 day.
  const days = daysLine(challenge, { zeroIsOne: kind === 'upcoming' })
  // Some challenges have the text "null" as their sponsor.
  const lines = [
    description && cleaned(description),
    sponsor &&
      sponsor !== 'null' &&
      text('mobile_get_active_challenges_sponsor', { '<sponsor>': sponsor }),
    [joined, days].filter(Boolean).join(' | '),
  ].filter((line) => line)
  // The arguments are written as a JSON array, which keeps the type of the id: 12 becomes `[12]`,
  // but "12" becomes `["12"]`.
  return html`<button data-action=${openings[kind]} data-args=${JSON.stringify([badge_id])}>
    <b class="tile ${isJoined ? 'joined' : ''}">${picture(image_url, image_alt_text)}</b>
    <span>
      ${cleaned(title)}
      ${lines.map((line) => html`<small>${line}</small>`)}
    </span>
    <i class="icon-chevron-right"></i>
  </button>`
}
