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
  /** Whether the card has a button that starts a recording. */
  allow_tracking?: boolean
  /** A picture, in some editions. */
  event_day_banner_badge?: string
  /** The code by which family and friends follow the participant on a map, if the event has one. */
  participant_tracking_pin?: string
  map_exists?: boolean
}

/** The card at the top of home on the day of the event. */
export const eventDay: Card = {
  markup: `<section class="card home_page_event_day"></section>`,
  prepare: drawTitle,
  needsParticipant: true,
}

/** The edition "vog" shows the greeting in the card of the last badge, instead of in one of its own. */
const greetsInBadgeCard = () => isEdition('vog')
/** The class by which the room `badges` knows that its card shows the greeting, and leaves that in place. */
const marker = 'last_earned_badge_event_day'
const lastBadge = '.last_earned_badge_section'

/** Writes the title with the participant's name; home does it again when the name loads after the message. */
function drawTitle(): void {
  const titles = `#home_page_event_day_card_title, .${marker} ${lastBadge}_title`
  draw(titles, greetByName(PL.eventDayGreeting))
}

const loadMessage = () =>
  fetchReply<EventDayMessage>(address('displayEventDayMessage'), { silent: true })
let message: ReturnType<typeof loadMessage> | undefined

/** Whether home offers to link a fitness service. Without a link there is no greeting. */
const isInvitedToLink = () => isShown('.home_page_motion_div')

/** Loads the message at the start of each visit, because a late greeting would push the other cards down. */
export const eventDayMessage: HomeStep = {
  prepare() {
    message = isInvitedToLink() ? undefined : loadMessage()
    untilEnd(() => {
      message = undefined
    })
    return message
  },
}

/** Shows the greeting once it is known whether a fitness service is linked. */
export async function displayEventDayHomePage(): Promise<void> {
  if (isInvitedToLink()) {
    PL.show_event_day = false
    return
  }
  message ??= loadMessage()
  const { reply } = await message
  if (!reply) {
    // After a failure the next call loads the message again.
    message = undefined
    return
  }
  const wasDue = PL.show_event_day
  const isDue = succeeded(reply) && reply.display_event_day_message === true
  PL.show_event_day = isDue && !greetsInBadgeCard()
  const tile = find('#home_page_badges_whats_next')
  const hasGreeted = tile?.classList.contains(marker)
  const isInBadgeCard = isDue && greetsInBadgeCard()
  tile?.classList.toggle(marker, isInBadgeCard)
  // Lets home show the card of the last badge, unless people have closed the greeting there.
  if (isInBadgeCard && !hasGreeted) PL.show_whats_next = true
  // The day is over, so the card shows the last badge again, if there is one.
  if (hasGreeted && !isDue) {
    PL.show_whats_next = false
    PL.getBadges()
  }
  if (isDue) showGreeting(reply)
  // Otherwise the top card stays as it is, because the flags of the other cards may still be loading.
  if (isDue || wasDue) PL.determineHomePageTopCard()
}

/**
 * Whether `drawMessage` offers a recording even without `allow_tracking`. The name of the button for analytics
 * depends on the same editions, and "vog" is only among them for that.
 */
const alwaysRecords = () => isKylmarEdition() || isEdition('nuv', 'gestal', 'marvok', 'vog')

function showGreeting(message: EventDayMessage): void {
  const hasOwnWords = isEdition('prynulo')
  if (greetsInBadgeCard()) drawInBadgeCard(message)
  else {
    const drawing = hasOwnWords ? drawWalkDay : isEdition('kylbra') ? drawFollowMe : drawMessage
    draw('.home_page_event_day', drawing(message))
  }
  PL.eventDayGreeting = hasOwnWords
    ? plain('home_prynulo_page_event_day_card_title')
    : (message.event_day_title ?? '')
  drawTitle()
}

function drawInBadgeCard({ event_day_description }: EventDayMessage): void {
  draw(`${lastBadge}_img`, html`<img class="whole" src=${greetingPicture} alt="" />`)
  draw(`${lastBadge}_description`, event_day_description ?? '')
  draw(`${lastBadge}_button`, startButton())
}

function drawMessage(message: EventDayMessage): Content {
  const { event_day_description, event_day_banner_badge } = message
  // These editions show a picture instead of the heading.
  const isPictured = isEdition('gestal', 'marvok')
  const banner = isPictured ? greetingPicture : event_day_banner_badge
  return html`
    ${picture(banner, '', 'cover')}
    ${isPictured ? nothing : html`<h2 id="home_page_event_day_card_title"></h2>`}
    <p id="home_page_event_day_card_description">${event_day_description ?? ''}</p>
    ${message.allow_tracking || alwaysRecords() ? startButton() : nothing}`
}

/** The card of an edition with its own texts and a starting line in AR. */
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
  // The platform sends this setting as text, and an app's own script may set it to true.
  if (String(PL.motion_tracking_record_disabled) === 'true') return nothing
  // Odd, but kept: analytics knows `last_earned_badge_section` as "event day tile", and has no name for
  // `home_page_event_day_card`, though both stand for this button.
  const place = alwaysRecords() ? 'last_earned_badge_section' : 'home_page_event_day_card'
  return html`<button class="btn" data-action="startTracking" data-args=${JSON.stringify([place])}>
    <i class="icon-play"></i><span class="motion_tracking_control_time"></span>
    <span>${text('home_page_event_day_card_start_tracking')}</span>
  </button>`
}

/** Shows the code by which others can follow the participant on the course, instead of a greeting. */
function drawFollowMe({ participant_tracking_pin: pin, map_exists }: EventDayMessage): Content {
  if (!pin || map_exists === false) return startButton()
  return html`<p id="home_event_day_share_div">
      <b>${text('home_event_day_share_progress_heading')}</b><br />
      ${text('home_event_day_share_progress_details', { '<pin>': pin })}
    </p>
    ${startButton()}`
}
