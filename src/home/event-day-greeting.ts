import { type Content, draw, find, html, isShown, nothing } from '../core/drawing'
import { isEdition, isKylmarEdition } from '../core/edition/editions'
import { picture } from '../core/parts/picture'
import { untilEnd } from '../core/period'
import { type Card, type HomeStep, PL } from '../core/pl'
import { address, fetchReply, type ServerReply, succeeded } from '../core/server/request'
import { greetByName } from '../core/texts/greet-by-name'
import { plain, text } from '../core/texts/text'
import greetingPicture from './event-day-greeting.svg'

type EventDayMessage = ServerReply & {
  display_event_day_message?: boolean
  event_day_title?: string
  event_day_description?: string
  /** A recording can be started from the card. */
  allow_tracking?: boolean
  /** A picture that some editions have. */
  event_day_banner_badge?: string
  /** By which family and friends follow somebody, where the event has a map for that. */
  participant_tracking_pin?: string
  map_exists?: boolean
}

/** At the top of home on the day itself. */
export const eventDay: Card = {
  markup: `<section class="card home_page_event_day"></section>`,
  prepare: drawGreeting,
  needsParticipant: true,
}

/** These editions greet in the card of the last badge: a sponsor's message goes before it. */
const greetsLater = () => isEdition('vog')
const marker = 'last_earned_badge_event_day'
const lastBadge = '.last_earned_badge_section'

/** The message may be there before the participant's name. */
function drawGreeting(): void {
  const titles = `#home_page_event_day_card_title, .${marker} ${lastBadge}_title`
  draw(titles, greetByName(PL.eventDayGreeting))
}

const loadMessage = () =>
  fetchReply<EventDayMessage>(address('displayEventDayMessage'), { silent: true })
let message: ReturnType<typeof loadMessage> | undefined

/** Only those whose activity counts are greeted; the others see how to link what counts it. */
const isInvitedToLink = () => isShown('.home_page_motion_div')

/** Each visit asks at once: a greeting that comes after the other cards pushes them down. */
export const eventDayMessage: HomeStep = {
  prepare() {
    message = isInvitedToLink() ? undefined : loadMessage()
    untilEnd(() => {
      message = undefined
    })
    return message
  },
}

/** Runs each time that it is known whether somebody's activity is counted. */
export async function displayEventDayHomePage(): Promise<void> {
  if (isInvitedToLink()) return
  message ??= loadMessage()
  const { reply } = await message
  if (!reply) {
    // What did not arrive is asked for again the next time.
    message = undefined
    return
  }
  const wasDue = PL.show_event_day
  const isDue = succeeded(reply) && reply.display_event_day_message === true
  PL.show_event_day = isDue && !greetsLater()
  const tile = find('#home_page_badges_whats_next')
  const hasGreeted = tile?.classList.contains(marker)
  tile?.classList.toggle(marker, isDue && greetsLater())
  // The badge has waited for the end of that day.
  if (hasGreeted && !isDue) PL.getBadges()
  if (isDue) greet(reply)
  // Without a message the choice is left to those who know what else is due.
  if (isDue || wasDue) PL.determineHomePageTopCard()
}

/** In these editions the day always starts with a recording; the others say whether it can. */
const alwaysRecords = () => isKylmarEdition() || isEdition('nuv', 'gestal', 'marvok', 'vog')

function greet(message: EventDayMessage): void {
  const hasOwnWords = isEdition('prynulo')
  if (greetsLater()) greetForBadge(message)
  else {
    const drawing = hasOwnWords ? drawWalkDay : isEdition('kylbra') ? drawFollowMe : drawMessage
    draw('.home_page_event_day', drawing(message))
  }
  PL.eventDayGreeting = hasOwnWords
    ? plain('home_prynulo_page_event_day_card_title')
    : (message.event_day_title ?? '')
  drawGreeting()
}

function greetForBadge({ event_day_description }: EventDayMessage): void {
  PL.show_whats_next = true
  draw(`${lastBadge}_img`, html`<img class="whole" src=${greetingPicture} alt="" />`)
  draw(`${lastBadge}_description`, event_day_description ?? '')
  draw(`${lastBadge}_button`, startButton())
}

function drawMessage(message: EventDayMessage): Content {
  const { event_day_description, event_day_banner_badge } = message
  // In these editions a picture stands for the greeting.
  const isPictured = isEdition('gestal', 'marvok')
  const banner = isPictured ? greetingPicture : event_day_banner_badge
  return html`
    ${picture(banner, '', 'cover')}
    ${isPictured ? nothing : html`<h2 id="home_page_event_day_card_title"></h2>`}
    <p id="home_page_event_day_card_description">${event_day_description ?? ''}</p>
    ${message.allow_tracking || alwaysRecords() ? startButton() : nothing}`
}

/** This edition greets in words of its own, and shows its starting line in AR. */
const drawWalkDay = (): Content => html`
    <h2 id="home_page_event_day_card_title"></h2>
    <p id="home_page_event_day_card_description">
      ${text('home_prynulo_page_event_day_card_description')}
    </p>
    <p id="home_page_event_day_card_explanation">
      ${text('home_prynulo_page_event_day_card_explanation')}
    </p>
    <button class="btn ghost" data-action="viewStartingLine">
      ${text('home_prynulo_page_event_day_card_trigger_ar')}
    </button>
    ${startButton()}`

function startButton(): Content {
  if (String(PL.motion_tracking_record_disabled) === 'true') return nothing
  const place = alwaysRecords() ? 'last_earned_badge_section' : 'home_page_event_day_card'
  return html`<button class="btn" data-action="startTracking" data-args=${JSON.stringify([place])}>
    <i class="icon-play"></i><span class="motion_tracking_control_time"></span>
    <span>${text('home_page_event_day_card_start_tracking')}</span>
  </button>`
}

/** In place of a greeting: what somebody can pass on, so that others see where they are on the course. */
function drawFollowMe({ participant_tracking_pin: pin, map_exists }: EventDayMessage): Content {
  if (!pin || map_exists === false) return startButton()
  return html`<p id="home_event_day_share_div">
      <b>${text('home_event_day_share_progress_heading')}</b><br />
      ${text('home_event_day_share_progress_details', { '<pin>': pin })}
    </p>
    ${startButton()}`
}
