import { isSchoolEdition } from '../core/config'
import { isConfinedToEventDay } from '../core/connection'
import { type Content, draw, hide, html, isShown, show, showIf } from '../core/drawing'
import { reopenPage } from '../core/pages'
import { PL } from '../core/pl'
import { ajaxRedirectPage } from './event-activation'
import { choices, type EventChoice, entries, loadEvents } from './event-choice'

/** Fills the list under the top bar with the events that the participant can switch to. */
export async function getEventsHomePage(): Promise<void> {
  // What failed with the events may have failed for the rest of home too.
  const reply = await loadEvents(reopenPage)
  if (!reply) return
  const all = choices(entries(reply))
  if (all.length < 2 || isSchoolEdition()) return hideEvents()
  show('#mobile_home_header_switch_events')
  draw('#eventList', [all.map(row), backdrop])
}

/** The bar outlives the session: the next person must not find the former one's events. */
export function hideEvents(): void {
  hide('#mobile_home_header_switch_events')
  draw('#eventList', [])
}

const backdrop = html`<div class="switch_events_backdrop"></div>`

function row(choice: EventChoice): Content {
  const name = choice.entry.display_name || choice.entry.name
  return html`<button
    class="event_list_item"
    style=${PL.background_color ? `background-color: ${PL.background_color}` : ''}
    @click=${() => switchTo(choice)}
  >
    <span class="eventname">${name}${choice.person && ` - ${choice.person}`}</span>
    <span class="eventdate">${choice.entry.prettyDate ?? ''}</span>
  </button>`
}

function switchTo(choice: EventChoice): Promise<void> {
  PL.collapseMyEvents()
  return ajaxRedirectPage(choice)
}

export function toggleMyEvents(): void {
  if (isConfinedToEventDay()) return
  const isOpen = isShown('#eventList')
  showIf(!isOpen, '#eventList, #myEventsArrowUp')
  showIf(isOpen, '#myEventsArrowDown')
}
