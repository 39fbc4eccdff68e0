import {
  type Content,
  colourStyle,
  draw,
  drawEach,
  find,
  hide,
  html,
  isDark,
  isShown,
  nothing,
  show,
  showIf,
} from '../core/drawing'
import { hasMissions } from '../core/edition/editions'
import { retryPage } from '../core/edition/load'
import { currentPage, leaveForm } from '../core/pages'
import { PL } from '../core/pl'
import { keepOnEventDayOffline } from '../core/server/connection'
import { localDate } from '../core/texts/dates'
import { goToEvent } from './event-activation'
import { choices, eventsIn, isCurrent, loadEvents } from './event-choice'
import type { EventChoice } from './state'

const switcher = '#mobile_home_header_switch_events'
/** The words "My Events" in the switcher. */
const label = '#mobile_home_header_my_events'

/**
 * Shows the event in the top bar, with the list of events to switch to. Editions with missions show neither, but
 * load the events as well, because My Account goes by their number.
 */
export async function getEventsHomePage(): Promise<void> {
  showIf(!hasMissions(), switcher)
  // A single event offers a choice only to families, between their members, which the reply tells.
  if (PL.eventsLength > 1) show(label)
  const reply = await loadEvents(retryHome)
  if (!reply) return
  const events = choices(eventsIn(reply))
  offerEvents(events.length > 1 ? events : [])
}

/** Reloads all of home, whose other requests have probably failed as well. */
function retryHome(): void {
  if (currentPage() === 'home') retryPage()
}

function offerEvents(events: EventChoice[]): void {
  const button = find<HTMLButtonElement>(switcher)
  if (button) button.disabled = events.length === 0
  showIf(events.length > 0, label)
  draw('#eventList', events.length > 0 ? [drawEach(events, row), backdrop] : [])
}

/** Removes the events from the top bar, which stays after a sign-out. */
export function hideEvents(): void {
  hide(switcher)
  offerEvents([])
}

const backdrop = html`<div
  class="switch_events_backdrop"
  @click=${() => PL.collapseMyEvents()}
></div>`

function row(choice: EventChoice): Content {
  const name = choice.event.display_name || choice.event.name
  return html`<button
    class=${isDark(PL.background_color) ? 'event_list_item on-dark' : 'event_list_item'}
    aria-current=${isCurrent(choice) ? 'true' : nothing}
    style=${colourStyle(PL.background_color)}
    @click=${() => switchTo(choice)}
  >
    <span class="eventname">${name}${choice.person && ` - ${choice.person}`}</span>
    <span class="eventdate">${localDate(choice.event.prettyDate ?? '')}</span>
  </button>`
}

function switchTo(choice: EventChoice): void {
  PL.collapseMyEvents()
  leaveForm(() => goToEvent(choice))
}

export function toggleMyEvents(): void {
  // Volunteers without a network can only use the event-day pages.
  if (keepOnEventDayOffline()) return
  const isOpen = isShown('#eventList')
  showIf(!isOpen, '#eventList, #myEventsArrowUp')
  showIf(isOpen, '#myEventsArrowDown')
  const button = find(switcher)
  if (button) button.ariaExpanded = String(!isOpen)
}
