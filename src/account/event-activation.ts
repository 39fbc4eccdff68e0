import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { displayMsg } from '../core/dialogs/dialogs'
import { draw, find, hide } from '../core/drawing'
import { awaitEdition, loadEdition } from '../core/edition/load'
import { switchEdition } from '../core/edition/switch'
import { currentPage, forgetWay, reopenPage } from '../core/pages'
import { block } from '../core/parts/forms'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL, resetEvent } from '../core/pl'
import { deviceIdentity } from '../core/server/device-identity'
import { changeEvent, haveEntriesArrived, sendInEvent } from '../core/server/event-change'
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
import type { EventChoice } from './state'
import { leadToTeam } from './team-link'

type Ids = { event_esid?: string; user_esid?: string }

type SetCurrentEventReply = ServerReply & {
  /** The edition to which the event belongs, if it is another one. */
  event?: { linked_db?: string | null }
}

/**
 * Changes the session's event, then opens its home. `leave` first sends everything unsent, and nothing changes
 * until the platform has agreed.
 */
export const goToEvent = (choice: EventChoice): Promise<void> =>
  leave(() => changeEvent(() => activate(choice)))

async function activate(choice: EventChoice, wasLost = false): Promise<void> {
  const period = currentPeriod()
  const { outcome, reply } = await showLoaderUntil(setCurrentEvent(choice))
  if (period.aborted) return
  if (reply?.status === 'success') {
    // `enterEvent` begins the new event's period first; `whilePeriod` stops waiting if people leave that event.
    const entering = whilePeriod(enterEvent(choice, reply))
    // The login form stays blocked while the event opens, so that another tap can't sign in again.
    const unblock = block('#login > *')
    return entering.finally(unblock)
  }
  // After a missing answer it is unknown at which event the platform's session is, even if a retry is refused.
  const isLost = wasLost || (!reply && outcome !== 'not sent')
  if (reply && !isLost) return tellRefusal(reply, 'close_text', leaveWithoutEvent)
  const isToRetry = await askToRetry(!isLost, reasonOf(reply))
  if (period.aborted) return
  // Back closes the question without an answer. If the event is lost, that means Retry, as people can't stay.
  if (isToRetry ?? isLost) return activate(choice, isLost)
  if (isLost) PL.logout()
  else leaveWithoutEvent()
}

async function setCurrentEvent(
  choice: EventChoice,
): Promise<{ outcome: Outcome; reply?: SetCurrentEventReply }> {
  const period = currentPeriod()
  if (!(await haveEntriesArrived()) || !(await isPlatformReached())) return { outcome: 'not sent' }
  // After a sign-out the request would change the event of the next person's session.
  if (period.aborted) return { outcome: 'dropped' }
  return fetchReply(activationAddress(choice), { silent: true, signal: timeLimit() })
}

/**
 * Sends a small request first. If the network is dead, the change isn't sent at all, and people can stay in their
 * event.
 */
async function isPlatformReached(): Promise<boolean> {
  // Before the first choice people have no event in which they could stay.
  if (!appCfg.event_esid) return true
  const asking = fetchReply(signInAddress('myEvents'), { silent: true, signal: timeLimit() })
  return (await asking).outcome === 'success'
}

function askToRetry(mayStay: boolean, reason: string) {
  const beingSent = [...underWay.values()].map(entryName)
  return ask({
    // "to-answer" hides the close button.
    className: `connection-box ${mayStay ? '' : 'to-answer'}`,
    title: text(reason ? 'error_text' : 'connection_error'),
    message:
      reason ||
      (beingSent.length > 0 ? [...beingSent, ' ', text('event_waits')] : text('time_out')),
    answers: [
      ['retry_text', true],
      [mayStay ? 'close_text' : 'mobile_my_account_log_out', false],
    ],
  })
}

export const nameOf = ({ event, person }: EventChoice): string =>
  event.name + (person && ` - ${person}`)

/**
 * Signs out if people are back on the login page without a list of events, since nothing else leads on from
 * there.
 */
export function leaveWithoutEvent(): void {
  const isBackOnLogin = appCfg.isSignedIn && currentPage() === 'login'
  const hasListOfEvents = find('.modal .choices') !== undefined
  if (isBackOnLogin && !hasListOfEvents) PL.logout()
}

function activationAddress({ event_esid, user_esid }: Ids): string {
  const ids = [event_esid, user_esid].filter(Boolean).map((id) => encodeURIComponent(String(id)))
  return signInAddress(`setCurrentEvent/${ids.join('/')}`, { deviceUUID: deviceIdentity().uuid })
}

const timeLimit = () => AbortSignal.timeout(15_000)

/**
 * Activates the event of the last visit while the list of events loads, because people will most likely choose it. A
 * different choice waits for the answer, since the platform's session is at the event that it hears of last.
 */
export const activateAhead = (ids: Ids): Promise<unknown> =>
  sendInEvent(() => askAhead(activationAddress(ids), timeLimit()))

async function enterEvent(choice: EventChoice, reply: SetCurrentEventReply): Promise<void> {
  resetEvent()
  const formerPage = currentPage()
  // The open page still shows the former event, and so do those to which Back would lead.
  hide('.page:not(#login)')
  forgetWay()
  takeChoice(choice)
  // Requests to the platform carry this token.
  if (reply.hash) appCfg.hash = reply.hash
  showLoader()
  const period = currentPeriod()
  // If the settings take longer, home shows them later.
  await within(5000, followEdition(reply.event?.linked_db))
  // People may have signed out or chosen another event while the settings loaded.
  if (period.aborted) return
  // In the bottom bar "Team" opens another page for schools.
  leadToTeam()
  // Loads the list of participants with which volunteers check people in.
  PL.readFile()
  // The platform can send a warning with its agreement.
  if (reply.message) displayMsg(reasonOf(reply), text('error_text'), text('ok_text'))
  // People may have opened another page meanwhile.
  if (currentPage() === formerPage) await PL.openAfterWelcome('#home')
  else {
    PL.fillBars()
    reopenPage()
  }
  if (!period.aborted) hideLoader()
}

function takeChoice({ event_esid, user_esid, event }: EventChoice): void {
  appCfg.event_esid = event_esid
  appCfg.user_esid = user_esid
  appCfg.event_dfid = event.dfid
  appCfg.event_name = event.name
  appCfg.event_app = event.app_name
  PL.current_event = event.name
  setLocalStorageObj('event_esid', event_esid)
  setLocalStorageObj('user_esid', user_esid)
  draw('#topnavbar_event_name_text', event.display_name || event.name)
}

/**
 * Switches to the event's edition, to which all requests go from now on, except those for events and their
 * activation. Without a linked edition it is the one to which people signed in.
 */
export async function followEdition(linked?: string | null): Promise<void> {
  const isLinked = linked && /^\w+$/.test(linked)
  const edition = isLinked ? linked : appCfg.original_app
  if (edition === appCfg.app_name) {
    // Some links differ by event, such as that of its website.
    PL.updateUrls()
    // The settings of the sign-in may still be loading.
    return awaitEdition()
  }
  switchEdition(edition)
  if (isLinked) registerDevice()
  await loadEdition()
}

/** Tells the event's edition where it can send push messages. */
async function registerDevice(): Promise<void> {
  const channel_id = await whilePeriod(push.channelId().catch(() => ''))
  if (!channel_id) return
  tellPlatform('insertDevice', {}, { ...deviceIdentity(), channel_id })
}
