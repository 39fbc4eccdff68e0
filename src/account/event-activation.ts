import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { displayMsg } from '../core/dialogs/dialogs'
import { draw, find, hide } from '../core/drawing'
import { editionSettled, loadEdition } from '../core/edition/load'
import { switchEdition } from '../core/edition/switch'
import { currentPage, forgetWay, reopenPage } from '../core/pages'
import { rest } from '../core/parts/forms'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL, resetEvent } from '../core/pl'
import { deviceIdentity } from '../core/server/device-identity'
import { changeEvent, haveArrived, sendInEvent } from '../core/server/event-change'
import { hideLoader, showLoader, showLoaderUntil } from '../core/server/loader'
import { reasonOf, tellRefusal } from '../core/server/refusal'
import {
  askAhead,
  fetchReply,
  type Outcome,
  type ServerReply,
  signInAddress,
  tellPlatform,
} from '../core/server/request'
import { entryName, underWay } from '../core/server/save'
import { leave } from '../core/sign-out'
import { setLocalStorageObj } from '../core/store'
import { text } from '../core/texts/text'
import { within } from '../core/time'
import { push } from '../device/push'
import type { EventChoice } from './event-choice'
import { leadToTeam } from './team-link'

type Ids = { event_esid?: string; user_esid?: string }

type SetCurrentEventReply = ServerReply & {
  /** The edition that serves the event, when it is another one. */
  event?: { linked_db?: string | null }
}

/** Makes a choice the session's event, then opens its home. Until the platform agrees nothing changes. */
export const goToEvent = (choice: EventChoice): Promise<void> =>
  leave(() => changeEvent(() => activate(choice)))

async function activate(choice: EventChoice, wasLost = false): Promise<void> {
  const period = currentPeriod()
  const { outcome, reply } = await showLoaderUntil(setCurrentEvent(choice))
  if (period.aborted) return
  if (reply?.status === 'success') {
    // A sign-in that is tapped once more would open over the event. The page itself wakes with the end of `leave`.
    return whilePeriod(enterEvent(choice, reply)).finally(rest('#login > *'))
  }
  // Once an answer got lost nobody knows at which event the platform is, or will be.
  const isLost = wasLost || (!reply && outcome !== 'not sent')
  if (reply && !isLost) return tellRefusal(reply, 'close_text', leaveWithoutEvent)
  const isToRetry = await askToRetry(!isLost, reasonOf(reply))
  if (period.aborted) return
  if (isToRetry ?? isLost) return activate(choice, isLost)
  if (isLost) PL.logout()
  else leaveWithoutEvent()
}

async function setCurrentEvent(
  choice: EventChoice,
): Promise<{ outcome: Outcome; reply?: SetCurrentEventReply }> {
  const period = currentPeriod()
  if (!(await haveArrived()) || !(await isReached())) return { outcome: 'not sent' }
  // Sent now it would move the next person's session.
  if (period.aborted) return { outcome: 'dropped' }
  return fetchReply(activation(choice), { silent: true, signal: inTime() })
}

/** A dead network puts nobody out of the event they are in: something small has to arrive first. */
async function isReached(): Promise<boolean> {
  if (!appCfg.event_esid) return true
  const asking = fetchReply(signInAddress('myEvents'), { silent: true, signal: inTime() })
  return (await asking).outcome === 'success'
}

function askToRetry(mayStay: boolean, reason: string) {
  const waits = [...underWay.values()].map(entryName)
  return ask({
    className: `connection-box ${mayStay ? '' : 'to-answer'}`,
    title: text(reason ? 'error_text' : 'connection_error'),
    message: reason || (waits.length > 0 ? [...waits, ' ', text('event_waits')] : text('time_out')),
    answers: [
      ['retry_text', true],
      [mayStay ? 'close_text' : 'mobile_my_account_log_out', false],
    ],
  })
}

export const nameOf = ({ entry, person }: EventChoice): string =>
  entry.name + (person && ` - ${person}`)

/** Who stays on the login page without a list of events to choose from has left: there is no other way out. */
export function leaveWithoutEvent(): void {
  const isLeft = appCfg.isSignedIn && currentPage() === 'login'
  if (isLeft && !find('.modal .choices')) PL.logout()
}

function activation({ event_esid, user_esid }: Ids): string {
  const ids = [event_esid, user_esid].filter(Boolean).map((id) => encodeURIComponent(String(id)))
  return signInAddress(`setCurrentEvent/${ids.join('/')}`, { deviceUUID: deviceIdentity().uuid })
}

const inTime = () => AbortSignal.timeout(15_000)

/**
 * Activates the event that will most likely be chosen, while the list of all is on its way. Another one
 * waits for the answer: the platform keeps the event that it hears of last.
 */
export const activateAhead = (ids: Ids): Promise<unknown> =>
  sendInEvent(() => askAhead(activation(ids), inTime()))

async function enterEvent(choice: EventChoice, reply: SetCurrentEventReply): Promise<void> {
  resetEvent()
  const formerPage = currentPage()
  // It is still a page of the event before.
  hide('.page:not(#login)')
  forgetWay()
  takeChoice(choice)
  if (reply.hash) appCfg.hash = reply.hash
  showLoader()
  const period = currentPeriod()
  // Later settings come with home.
  await within(5000, followEdition(reply.event?.linked_db))
  // Somebody signed out, or chose again, while the other edition's settings were on their way.
  if (period.aborted) return
  leadToTeam()
  PL.readFile()
  if (reply.message) displayMsg(reasonOf(reply), text('error_text'), text('ok_text'))
  // Somebody who has gone on meanwhile stays there.
  await (currentPage() === formerPage ? PL.openAfterWelcome('#home') : reopenPage())
  if (!period.aborted) hideLoader()
}

function takeChoice({ event_esid, user_esid, entry }: EventChoice): void {
  appCfg.event_esid = event_esid
  appCfg.user_esid = user_esid
  appCfg.event_dfid = entry.dfid
  appCfg.event_name = entry.name
  appCfg.event_app = entry.app_name
  PL.current_event = entry.name
  setLocalStorageObj('event_esid', event_esid)
  setLocalStorageObj('user_esid', user_esid)
  draw('#topnavbar_event_name_text', entry.display_name || entry.name)
}

/**
 * From here on all but the events and their activation is asked of the event's edition: without a
 * linked one, that to which people signed in.
 */
export async function followEdition(linked?: string | null): Promise<void> {
  const isLinked = linked && /^\w+$/.test(linked)
  const edition = isLinked ? linked : appCfg.original_app
  if (edition === appCfg.app_name) {
    PL.updateUrls()
    return editionSettled()
  }
  switchEdition(edition)
  if (isLinked) registerDevice()
  await loadEdition()
}

async function registerDevice(): Promise<void> {
  const channel_id = await whilePeriod(push.channelId().catch(() => ''))
  if (!channel_id) return
  tellPlatform('insertDevice', {}, { ...deviceIdentity(), channel_id })
}
