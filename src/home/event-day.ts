import { appCfg } from '../core/config'
import { type Content, draw, html, isShown, nothing } from '../core/drawing'
import { loadQuietly } from '../core/load-record'
import { type Card, PL } from '../core/pl'
import type { ServerReply } from '../core/request'
import { text } from '../core/text'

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
}

/** Asked each time that it is known whether somebody's activity is counted; only they are greeted. */
export function displayEventDayHomePage(): void {
  if (isShown('.home_page_motion_div')) return
  loadQuietly<EventDayMessage>('displayEventDayMessage', (message) => {
    PL.show_event_day = message.success === true && message.display_event_day_message === true
    if (PL.show_event_day) draw('.home_page_event_day', drawMessage(message))
    PL.determineHomePageTopCard()
  })
}

function drawMessage(message: EventDayMessage): Content {
  const { event_day_title, event_day_description, event_day_banner_badge: banner } = message
  return html`
    ${banner ? html`<img class="cover" src=${banner} alt="" />` : nothing}
    <h2 id="home_page_event_day_card_title">${withFirstName(event_day_title)}</h2>
    <p id="home_page_event_day_card_description">${event_day_description ?? ''}</p>
    ${followMe(message)}
    ${message.allow_tracking ? startButton() : nothing}`
}

const withFirstName = (title = '') => title.replace('[FIRSTNAME]', () => PL.getUserInfoFirstName)

const startButton =
  () => html`<button class="btn" data-action="startTracking" data-args='["home_page_event_day_card"]'>
  <i class="icon-play"></i>${text('home_page_event_day_card_start_tracking')}
</button>`

/** What somebody can pass on, so that others see where they are on the course. */
function followMe({ participant_tracking_pin: pin, map_exists }: EventDayMessage): Content {
  if (appCfg.app_name !== 'kylbra' || !pin || map_exists === false) return nothing
  return html`<p id="home_event_day_share_div">
    ${text('home_event_day_share_progress_details', { '<pin>': pin })}
  </p>`
}
