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
  /** The edition to which the event belongs, if it is another one. */
  event?: { linked_db?: string | null }
}

/** Changes the session's event, then opens its home. Nothing changes until the platform has agreed. */
export const goToEvent = (choice: EventChoice): Promise<void> =>
  leave(() => changeEvent(() => activate(choice)))

async function activate(choice: EventChoice, wasLost = false): Promise<void> {
  const period = currentPeriod()
  const { outcome, reply } = await showLoaderUntil(setCurrentEvent(choice))
  if (period.aborted) return
  if (reply?.status === 'success') {
    // The login form stays blocked while the event opens, so that another tap can't sign in again.
    return whilePeriod(enterEvent(choice, reply)).finally(rest('#login > *'))
  }
  // After a missing answer it is unknown at which event the platform's session is.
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
  // After a sign-out the request would change the event of the next person's session.
  if (period.aborted) return { outcome: 'dropped' }
  return fetchReply(activation(choice), { silent: true, signal: inTime() })
}

/**
 * Sends a small request first. If the network is dead, the change isn't sent at all, and people can stay in their
 * event.
 */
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

/**
 * Signs out if people are back on the login page without a list of events, since nothing else leads on from
 * there.
 */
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
 * Activates the event of the last visit while the list of events loads, because people will most likely choose it. A
 * different choice waits for the answer, since the platform's session is at the event that it hears of last.
 */
export const activateAhead = (ids: Ids): Promise<unknown> =>
  sendInEvent(() => askAhead(activation(ids), inTime()))

async function enterEvent(choice: EventChoice, reply: SetCurrentEventReply): Promise<void> {
  resetEvent()
  const formerPage = currentPage()
  // The open page still shows the former event.
  hide('.page:not(#login)')
  forgetWay()
  takeChoice(choice)
  if (reply.hash) appCfg.hash = reply.hash
  showLoader()
  const period = currentPeriod()
  // If the settings take longer, home shows them later.
  await within(5000, followEdition(reply.event?.linked_db))
  // People may have signed out or chosen another event while the settings loaded.
  if (period.aborted) return
  leadToTeam()
  PL.readFile()
  if (reply.message) displayMsg(reasonOf(reply), text('error_text'), text('ok_text'))
  // People may have opened another page meanwhile.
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
 * Switches to the event's edition, to which all requests go from now on, except those for events and their
 * activation. Without a linked edition it is the one to which people signed in.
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
