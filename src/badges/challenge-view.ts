import { type Content, html, nothing } from '../core/drawing'
import { film } from '../core/parts/film'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { fresh } from '../core/server/request'
import { cleaned } from '../core/texts/outside-markup'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { type Challenge, type ChallengeKind, isAchieved } from './challenge'
import { dateRange, dayCount, daysLine } from './challenge-days'

/**
 * The details of a challenge. `challenge-sharing.ts` adds the buttons to share it, and `activity/period.ts` shows or
 * hides the notice that the event's activity period is closed.
 */
export function challengeView(challenge: Challenge, kind: ChallengeKind): Content {
  const { description, image_url, image_alt_text } = challenge
  return html`
    <button
      class="back"
      data-action="leaveChallengeDetails"
      aria-label=${plain('mobile_get_active_badge_details_back_button')}
    ></button>
    <header class="emblem">
      <span>${picture(image_url, image_alt_text)}</span>
      ${isAchieved(challenge) ? congratulation(challenge) : heading(challenge, kind)}
    </header>
    <p
      class="notice mobile_get_active_outside_range_banner ${PL.isActivityPeriodClosed ? '' : 'hidden'}"
    >${text('mobile_get_active_outside_range_banner', { '<eventname>': PL.current_event })}</p>
    <section class="card hero">
      ${isAchieved(challenge) ? result(challenge) : standing(challenge, kind)}
    </section>
    <section class="card">
      ${description ? html`<div class="prose">${cleaned(description)}</div>` : nothing}
      <dl class="facts">${facts(challenge, kind).map(drawFact)}</dl>
    </section>
    ${media(challenge)}
    <section class="card mobile_badge_details_social_channels hidden"></section>
    ${mayLeave(challenge, kind) ? leaveButton(challenge) : nothing}`
}

/** The heading of a challenge that isn't achieved. */
function heading(challenge: Challenge, kind: ChallengeKind): Content {
  const isIn = kind === 'active'
  const youAreIn = text('mobile_get_active_badge_details_youre_in')
  // Odd, but kept: 0 days until the start show as 1.
  const days = daysLine(challenge, { zeroIsOne: true })
  return html`
    <h1>${cleaned(challenge.title)}</h1>
    <p class="sub">
      ${isIn ? html`<i class="icon-circle-check"></i> <b>${youAreIn}</b>` : nothing}
      ${days}
    </p>`
}

function congratulation({ title }: Challenge): Content {
  const name = PL.getUserInfoFirstName.toUpperCase()
  const youDidIt = plain('mobile_get_active_badge_details_fulfilled_heading', { '<name>': name })
  // Without a name the text begins with its comma.
  return html`
    <h1>${youDidIt.replace(/^, /, '')}</h1>
    <p>
      ${text('mobile_get_active_badge_details_fulfilled_completed_subheading', { '<badgeName>': title })}
    </p>`
}

/** The text without its final colon, because the layout already separates label and value. */
const label = (key: TextKey): string => plain(key).replace(/[\s:]+$/, '')

const amount = ({ badge_type }: Challenge, value: Challenge['goal']): string =>
  badge_type === 'daily_streak' ? dayCount(value || 0) : String(value ?? '')

const figure = (key: TextKey, value: Content, className = ''): Content =>
  html`<div><small>${label(key)}</small><strong class=${className}>${value}</strong></div>`

/** The goal of an achieved challenge, with a full bar: without a width of its own it fills the line. */
function result(challenge: Challenge): Content {
  const canPost = PL.community_enabled
  return html`
    ${figure('mobile_get_active_badge_details_fulfilled_goal_reached', amount(challenge, challenge.goal))}
    <div class="bar"><div></div></div>
    ${
      canPost
        ? html`<button
            class="btn light"
            data-action="badgeDetailsPost"
            data-args=${JSON.stringify([challenge.title])}
          >${text('mobile_get_active_badge_details_fulfilled_post_community')}</button>`
        : nothing
    }`
}

/** The goal of a challenge that isn't achieved, with the progress of those who take part. */
function standing(challenge: Challenge, kind: ChallengeKind): Content {
  const progress = kind === 'active' ? progressOf(challenge) : undefined
  const goal = figure(
    'mobile_get_active_badge_details_goal',
    amount(challenge, challenge.goal),
    progress ? 'dim' : '',
  )
  return html`
    ${progress ? html`<div class="row">${progress}${goal}</div>` : goal}
    ${progress ? progressBar(challenge) : nothing}
    ${mayJoin(challenge, kind) ? joinButton(challenge) : nothing}`
}

function progressOf(challenge: Challenge): Content | undefined {
  // Odd, but kept: this kind shows its goal, but no progress.
  if (challenge.badge_type === 'distance_and_time') return undefined
  if (challenge.badge_type === 'self_reported') return reportedStatus(challenge)
  return figure(
    'mobile_get_active_badge_details_progress',
    amount(challenge, challenge.progress_to_goal),
  )
}

/** The status of a challenge that people report themselves: "Pending" until they change it with the pencil. */
const reportedStatus = ({ badge_id }: Challenge): Content =>
  figure(
    'mobile_get_active_badge_details_challenge_status',
    html`<button
      class="editable"
      data-action="challengeStatusIconEditClicked"
      data-args=${JSON.stringify([badge_id])}
    >
      ${text('mobile_get_active_badge_details_challenge_status_pending')}
      <i
        class="icon-pencil"
        role="img"
        aria-label=${plain('mobile_get_active_badge_details_edit_status')}
      ></i>
    </button>`,
  )

function progressBar({ badge_type, goal, progress_to_goal }: Challenge): Content {
  const share = Number(progress_to_goal) / Number(goal)
  if (badge_type === 'self_reported' || !(share >= 0)) return nothing
  return html`<div class="bar"><div style="width: ${Math.min(share, 1) * 100}%"></div></div>`
}

const mayJoin = ({ opt_in, user_opted_in }: Challenge, kind: ChallengeKind): boolean =>
  kind === 'available' || (kind === 'upcoming' && opt_in === true && user_opted_in === false)

const mayLeave = (challenge: Challenge, kind: ChallengeKind): boolean =>
  !isAchieved(challenge) &&
  challenge.opt_in === true &&
  (kind === 'active' || (kind === 'upcoming' && challenge.user_opted_in === true))

const joinButton = ({ badge_id }: Challenge): Content => html`<button
  class="btn light"
  data-action="mobileGetAvailableJoinChallenge"
  data-args=${JSON.stringify([badge_id])}
>${text('mobile_get_active_badge_details_join_challenge')}</button>`

const leaveButton = ({ badge_id }: Challenge): Content => html`<button
  class="quiet"
  data-action="mobileGetActiveLeaveChallenge"
  data-args=${JSON.stringify([badge_id])}
>${text('mobile_get_active_badge_details_leave_challenge')}</button>`

type Fact = [TextKey, string | number | undefined]

function facts(challenge: Challenge, kind: ChallengeKind): Fact[] {
  const dates = dateRange(challenge)
  if (isAchieved(challenge)) {
    return [
      ['mobile_get_active_badge_details_fulfilled_challenge_duration', dates],
      [
        'mobile_get_active_badge_details_fulfilled_participants',
        challenge.participants_completed_challenge,
      ],
    ]
  }
  const openEnd = plain('mobile_get_active_badge_details_challenge_duration_none')
  const showsParticipants = kind === 'active' || kind === 'available'
  return [
    ['mobile_get_active_badge_details_challenge_duration', dates ?? openEnd],
    [
      'mobile_get_active_badge_details_participants',
      showsParticipants ? challenge.participants_in_challenge : undefined,
    ],
  ]
}

const drawFact = ([name, value]: Fact): Content =>
  value === undefined ? nothing : html`<div><dt>${label(name)}</dt><dd>${value}</dd></div>`

function media(challenge: Challenge): Content {
  const { lightbox_image_url, lightbox_content, image_alt_text } = challenge
  if (!lightbox_image_url && !lightbox_content) return nothing
  return html`<section class="card">
    ${lightbox_image_url ? pictureOrFilm(challenge, lightbox_image_url, image_alt_text) : nothing}
    ${lightbox_content ? html`<div class="prose">${cleaned(lightbox_content)}</div>` : nothing}
  </section>`
}

/** The media of a challenge, past the browser's cache: a charity may replace a file under the same address. */
function pictureOrFilm(
  challenge: Challenge,
  url: string,
  description: string | null | undefined,
): Content {
  const media = fresh(url)
  if (!url.endsWith('.mp4')) return picture(media, description, 'cover')
  const state = isAchieved(challenge) ? 'fulfilled' : 'not_fulfilled'
  // The classes are for a charity's own styles and scripts; the app itself doesn't use them.
  return film(media, { className: `cover badge_details_${state}_lightbox_video` })
}
