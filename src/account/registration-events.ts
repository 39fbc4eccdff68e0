import { appCfg } from '../core/config'
import { type Content, draw, drawEach, fieldValue, html, showIf } from '../core/drawing'
import { type Page, whileOpen } from '../core/pages'
import { emptyForm } from '../core/parts/entry'
import { setValue } from '../core/parts/forms'
import { PL } from '../core/pl'
import { fetchHere } from '../core/server/fetch-or-tell'
import { showLoaderUntil } from '../core/server/loader'
import { address, type ServerReply, withValues } from '../core/server/request'
import { text } from '../core/texts/text'
import { position } from '../device/position'
import type { TextKey } from '../strings'
import { leaveWithoutEvent } from './event-activation'
import markup from './register-zip.html?raw'
import { placeAndDay, type RegistrationEvent, registerSelectEvent } from './registration'

export const registerZip: Page = {
  id: 'register-zip',
  withoutBars: true,
  markup,
  isPublic: true,
  hide: () => emptyForm('register-zip'),
}

/**
 * Opens the page with the events near this device; without a position, people search by ZIP code. With
 * `highAccuracy` false, which a charity's own script may pass, a rough position will do.
 */
export async function getDeviceLocation(highAccuracy: boolean): Promise<void> {
  // People who have signed in but chosen no event are signed out first.
  leaveWithoutEvent()
  const isOpen = whileOpen()
  const here = await showLoaderUntil(position.current({ highAccuracy }))
  // The position can take long, and people may be signing in meanwhile.
  if (!isOpen()) return
  if (here) await getEventsByDistance(here.latitude, here.longitude)
  else loadRegistrationEventsPage()
}

function getEventsByDistance(latitude: number, longitude: number): Promise<unknown> {
  return search(eventsNear({ latitude, longitude }), { isNearestFirst: true })
}

export function searchEventsByZip(): Promise<void> {
  return getEventsByZip(fieldValue('#registration_zip_search'))
}

async function getEventsByZip(zip: string): Promise<void> {
  const answered = search(eventsNear({ zip_code: zip }), {
    // Without a ZIP code no event is the nearest.
    isNearestFirst: zip !== '',
    nothingFound: 'registration_zip_no_events',
    zip,
  })
  // The field is emptied for the next search. After a missing answer people can repeat this one, unless they have typed.
  const field = '#registration_zip_search'
  setValue(field)
  if (!(await answered) && !fieldValue(field)) setValue(field, zip)
}

export function getAllEvents(): Promise<unknown> {
  return search(address('getAllRegistrationEvents'), { nothingFound: 'registration_no_events' })
}

/** Built without `address`, because this endpoint doesn't take the parameter that `address` adds. */
const eventsNear = (place: Record<string, unknown>) =>
  withValues(`${appCfg.server_url}/getEventsByDistance`, place)

type Search = { isNearestFirst?: boolean; nothingFound?: TextKey; zip?: string }

/** Shows what the platform finds; returns false if it hasn't answered, so that people can repeat the search. */
async function search(url: string, { nothingFound, ...list }: Search): Promise<boolean> {
  const { reply, outcome } = await fetchHere<ServerReply<RegistrationEvent[]>>(url, {
    onlyLatest: 'registration events',
  })
  if (outcome === 'dropped') return true

  const isAnswered = outcome === 'success'
  const events = reply?.data ?? []
  if (!isAnswered) showMessage('time_out')
  else showMessage(events.length === 0 ? nothingFound : undefined)
  loadRegistrationEventsPage(events, list)
  return isAnswered
}

function showMessage(message?: TextKey): void {
  showIf(message !== undefined, '#registration_zip_no_events')
  if (message) draw('#registration_zip_no_events', text(message))
}

/** Fills and opens the page with the found events: the nearest one has a card above the list. */
function loadRegistrationEventsPage(
  events: RegistrationEvent[] = [],
  { isNearestFirst = false, zip }: Search = {},
): void {
  const nearest = isNearestFirst ? events[0] : undefined
  const others = nearest ? events.slice(1) : events
  showIf(nearest !== undefined, '#registration_featured_event')
  if (nearest) draw('#registration_featured_event_details', nearestEvent(nearest))
  showIf(others.length > 0, '#registration_event_list')
  draw(
    '#registration_event_list_title',
    zip ? html`${text('registration_zip_other_zip')} ${zip}` : text('registration_other_events'),
  )
  draw('#registration_events', drawEach(others, eventRow))
  PL.changePage('#register-zip')
}

function nearestEvent(event: RegistrationEvent): Content {
  return html`<h2>${event.name}</h2>
    <p>${placeAndDay(event)}</p>
    <button class="btn small" @click=${() => registerSelectEvent(event)}>${text('registration_button')}</button>`
}

function eventRow(event: RegistrationEvent): Content {
  return html`<button @click=${() => registerSelectEvent(event)}>
    <span>${event.name}/${event.city}</span>
    <small>${text('registration_button')}</small><i class="icon-chevron-right"></i>
  </button>`
}
