import { appCfg } from '../core/config'
import { closeModal, displayMsg, displayMsgTwo } from '../core/dialogs/dialogs'
import { draw, hide } from '../core/drawing'
import { editionSettled, loadEdition } from '../core/edition/load'
import { switchEdition } from '../core/edition/switch'
import { currentPeriod, PL, resetEvent } from '../core/pl'
import { deviceIdentity } from '../core/server/device-identity'
import { hideLoader, noTimeoutShowLoader } from '../core/server/loader'
import { reasonOf, tellRefusal } from '../core/server/refusal'
import {
  address,
  ajaxRequest,
  hasFailed,
  type ServerReply,
  signInAddress,
} from '../core/server/request'
import { finishEvent } from '../core/sign-out'
import { setLocalStorageObj } from '../core/store'
import { text } from '../core/texts/text'
import { push } from '../device/push'
import type { EventChoice } from './event-choice'
import { leadToTeam } from './team-link'

type SetCurrentEventReply = ServerReply & {
  /** The edition that serves the event, when it is another one. */
  event?: { linked_db?: string | null }
}

let isUnderWay = false

/** Makes a choice the session's event, then opens the page. Until the platform agrees nothing changes. */
export async function ajaxRedirectPage(choice: EventChoice, page = '#home'): Promise<void> {
  // Of two quick taps on different events, the app and the platform could each keep another one.
  if (isUnderWay) return
  isUnderWay = true
  if (!(await finishEvent())) {
    isUnderWay = false
    return
  }
  noTimeoutShowLoader()
  const { event_esid, user_esid } = choice
  const ids = [event_esid, user_esid].filter(Boolean).map(encodeURIComponent)
  let accepted: SetCurrentEventReply | undefined
  const outcome = await ajaxRequest<SetCurrentEventReply>({
    url: signInAddress(`setCurrentEvent/${ids.join('/')}`, { deviceUUID: deviceIdentity().uuid }),
    type: 'GET',
    dataType: 'json',
    // The usual box for a missing network would take the list of events with it.
    silent: true,
    success(reply) {
      if (reply.status === 'success') accepted = reply
      else tellRefusal(reply)
    },
  }).finally(() => {
    isUnderWay = false
  })
  if (hasFailed(outcome)) showFailed()
  if (accepted) await enterEvent(choice, accepted, page)
  else hideLoader()
}

/** Lies over the list of events, from which another one can be chosen. */
function showFailed(): void {
  displayMsgTwo(text('time_out'), text('connection_error'), text('close_text'))
}

async function enterEvent(
  choice: EventChoice,
  reply: SetCurrentEventReply,
  page: string,
): Promise<void> {
  closeModal()
  noTimeoutShowLoader()
  PL.streamChat?.disconnectUser()
  resetEvent()
  // It is still a page of the event before.
  hide('.page:not(#login)')
  takeChoice(choice)
  if (reply.hash) appCfg.hash = reply.hash
  const period = currentPeriod()
  await followEdition(reply.event?.linked_db)
  // Somebody signed out, or chose again, while the other edition's settings were on their way.
  if (period !== currentPeriod()) return
  leadToTeam()
  PL.readFile()
  if (reply.message) displayMsg(reasonOf(reply), text('error_text'), text('ok_text'))
  await PL.openAfterWelcome(page)
  hideLoader()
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
async function followEdition(linked: string | null | undefined): Promise<void> {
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
  const channel_id = await push.channelId().catch(() => '')
  if (!channel_id) return
  ajaxRequest({
    url: address('insertDevice'),
    type: 'POST',
    data: { ...deviceIdentity(), channel_id },
    silent: true,
  })
}
