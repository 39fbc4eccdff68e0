import { appCfg } from '../core/config'
import { createOLMbox } from '../core/dialogs/dialogs'
import { type Content, drawEach, html, nothing } from '../core/drawing'
import { openOverApp } from '../core/links/links'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { hideLoader, showLoader } from '../core/server/loader'
import {
  fetchReply,
  hasFailed,
  isRefused,
  type Outcome,
  signInAddress,
} from '../core/server/request'
import { getLocalStorageObj } from '../core/store'
import { localDate } from '../core/texts/dates'
import { fullName } from '../core/texts/full-name'
import { text } from '../core/texts/text'
import { goToEvent, leaveWithoutEvent, nameOf } from './event-activation'
import { choosesEventFirst } from './sign-in'
import type { EventChoice, ListedEvent, MyEventsReply } from './state'

/** Loads the participant's events, and opens one or lets people choose. */
export async function getEvents(options: { showDialog?: boolean } = {}): Promise<void> {
  showLoader()
  const events = await loadEvents(() => getEvents(options))
  hideLoader()
  if (events) await getEventsCb(events, options.showDialog)
}

/** Returns the events. The first call takes the list that the sign-in has loaded; later calls load it anew. */
export async function loadEvents(retry: () => void): Promise<MyEventsReply | undefined> {
  if (!PL.myEventsResponse && hasFailed(await loadEventsIntoPL())) showFailure(retry)
  const events = PL.myEventsResponse
  PL.myEventsResponse = undefined
  if (!events || !isListRefused(events)) return events
  showFailure(retry)
}

/** Requests a list of events: "myevents" has those that some editions offer before the sign-in. */
export const askForEvents = (endpoint = choosesEventFirst() ? 'myevents' : 'myEvents') =>
  fetchReply<MyEventsReply>(signInAddress(endpoint))

/** Whether a reply is a refusal. With the text "false" as `success` it means that there are no events. */
export const isListRefused = (reply: MyEventsReply) =>
  isRefused(reply) && reply.success !== 'false' && !reply.data

/** Loads a list of events into `PL`. The sign-in passes "myEvents", to get the participant's in every edition. */
export async function loadEventsIntoPL(endpoint?: 'myEvents'): Promise<Outcome> {
  const { outcome, reply } = await askForEvents(endpoint)
  if (reply) PL.myEventsResponse = reply
  if (reply && !isListRefused(reply)) PL.eventsLength = eventsIn(reply).length
  return outcome
}

export function eventsIn(reply: MyEventsReply): ListedEvent[] {
  const data = Array.isArray(reply.data) && reply.success !== 'false' ? reply.data : []
  return data.map((event) => ({ ...event, name: event.name ?? '' }))
}

export function choices(events: ListedEvent[]): EventChoice[] {
  return events.flatMap((event) => {
    const event_esid = String(event.esid || event.id)
    const people = event.subUsers ?? []
    if (people.length === 0) {
      // `appCfg.user_esid` could be another family member, who takes part in the current event.
      const user_esid = String(event.user_esid || PL.account_esid || '')
      return [{ event_esid, user_esid, event, person: '' }]
    }
    return people.map((one) => ({
      event_esid,
      user_esid: String(one.id),
      event,
      person: fullName(one),
    }))
  })
}

async function getEventsCb(reply: MyEventsReply, showDialog = false): Promise<void> {
  const events = eventsIn(reply)
  // My Account lets staff with events of their own switch to these.
  PL.checkAdminAndNormal = appCfg.checkAdmin && events.length > 0
  if (appCfg.checkAdmin) return
  if (events.length === 0) return showNoEvents()

  const all = choices(events)
  // An only event, or that of the last visit, opens without a question.
  const obvious = all.length === 1 ? all[0] : all.find(isRemembered)
  if (obvious && !showDialog) return goToEvent(obvious)
  showChoices(all)
}

/** The event of the last visit, unless people have signed out. */
export function latestChoice(): Pick<EventChoice, 'event_esid' | 'user_esid'> | undefined {
  const [event_esid, user_esid] = ['event_esid', 'user_esid'].map(getLocalStorageObj)
  if (event_esid === undefined || user_esid === undefined) return
  return { event_esid: String(event_esid), user_esid: String(user_esid) }
}

function isRemembered({ event_esid, user_esid }: EventChoice): boolean {
  const latest = latestChoice()
  return latest?.event_esid === event_esid && latest.user_esid === user_esid
}

function showNoEvents(): void {
  const register = {
    text: text('register_text'),
    act: () => openOverApp(appCfg.urls.register ?? ''),
  }
  createOLMbox({
    title: text('no_event_title'),
    message: text('no_valid_event', { ':app_title': appCfg.app_title }),
    buttons: [
      { text: text('close_text') },
      // On phones people register on the login page, to which this dialog leads back.
      ...(appCfg.app_mode === 'tablet' && appCfg.urls.register ? [register] : []),
    ],
    gone: leaveWithoutEvent,
  })
}

export function showChoices(
  all: EventChoice[],
  take: (choice: EventChoice) => unknown = goToEvent,
): HTMLDialogElement {
  const button = (choice: EventChoice) => choiceButton(choice, take, hasNamesake(choice, all))
  return createOLMbox({
    title: text('select_an_event'),
    message: html`<div class="choices">${drawEach(all, button)}</div>`,
    // Signs out if people close the list on the login page. `gone` would also run after a choice.
    goOn: leaveWithoutEvent,
  })
}

/** Whether another event has the same name, such as last year's; then the date shows, too. */
const hasNamesake = ({ event_esid, event }: EventChoice, all: EventChoice[]) =>
  all.some((other) => other.event.name === event.name && other.event_esid !== event_esid)

function choiceButton(
  choice: EventChoice,
  take: (choice: EventChoice) => unknown,
  isDated: boolean,
): Content {
  const date = isDated && html`<small>${localDate(choice.event.prettyDate ?? '')}</small>`
  return html`<button
    class="select-event-html-a btn ghost"
    aria-current=${isCurrent(choice) ? 'true' : nothing}
    @click=${() => take(choice)}
  >
    ${nameOf(choice)}${date || nothing}${isCurrent(choice) ? html`<i class="icon-check"></i>` : nothing}
  </button>`
}

export const isCurrent = ({ event_esid, user_esid }: EventChoice): boolean =>
  event_esid === appCfg.event_esid && user_esid === appCfg.user_esid
