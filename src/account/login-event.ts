import { appCfg } from '../core/config'
import { closeDialog } from '../core/dialogs/dialogs'
import { fieldValue, find } from '../core/drawing'
import { setValue } from '../core/parts/forms'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { tellRefusal } from '../core/server/refusal'
import { hasFailed } from '../core/server/request'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { askForEvents, eventsIn, isListRefused, showChoices } from './event-choice'
import type { EventChoice } from './state'

let offered: EventChoice[] = []

/** Loads the events for the login page, and chooses the one of the last visit unless people have already chosen. */
export async function offerLoginEvents(): Promise<void> {
  await loadLoginEvents()
  if (fieldValue('#eventId')) return
  const latest = String(getLocalStorageObj('event_esid'))
  const choice = offered.find(({ event_esid }) => event_esid === latest)
  // `appCfg` has had this event since the app's start.
  if (choice) fillEventField(choice)
}

async function loadLoginEvents(): Promise<void> {
  const { outcome, reply } = await askForEvents()
  if (hasFailed(outcome)) return showFailure(offerLoginEvents)
  if (!reply) return
  if (isListRefused(reply)) return tellRefusal(reply)
  // The participant is only known after the sign-in.
  offered = eventsIn(reply).map((event) => ({
    event_esid: String(event.esid || event.id),
    user_esid: '',
    event,
    person: '',
  }))
}

/** Runs after a tap on the field for the event. */
export async function selectLoginEvent(): Promise<void> {
  if (offered.length === 0) await loadLoginEvents()
  if (offered.length === 0) return
  const dialog = showChoices(offered, (choice) => {
    closeDialog(dialog)
    chooseEvent(choice)
  })
}

function chooseEvent(choice: EventChoice): void {
  fillEventField(choice)
  appCfg.event_esid = choice.event_esid
  setLocalStorageObj('event_esid', choice.event_esid)
  // The event may have its own link for forgotten passwords.
  PL.updateUrls()
}

function fillEventField({ event_esid, event }: EventChoice): void {
  setValue('#eventId', event_esid)
  setValue('#login-select-event', event.name)
  // Removes the message that an event has to be chosen.
  find('#login-select-event')?.dispatchEvent(new Event('input'))
}

/** The event that was chosen on the login page. */
export const chosenLoginEvent = (): EventChoice | undefined =>
  offered.find(({ event_esid }) => event_esid === fieldValue('#eventId'))
