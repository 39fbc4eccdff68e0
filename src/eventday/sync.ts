import { ask } from '../core/dialogs/ask'
import { displayMsgTwo } from '../core/dialogs/dialogs'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, fetchReply, type ServerReply, succeeded } from '../core/server/request'
import { type Answer, inTurn } from '../core/server/save'
import { text } from '../core/texts/text'
import { within } from '../core/time'
import { updateListPage } from './find-participant'
import {
  areUnsentStored,
  isCheckedIn,
  isUnsent,
  isVolunteer,
  readFile,
  registrationKey,
  type VolunteerParticipant,
  writeFile,
} from './offline-list'

const running = new Map<AbortSignal, Promise<boolean>>()

/** Sends the check-ins of this device, then loads the list again; returns whether that worked. */
export function syncParticipants(): Promise<boolean> {
  const period = currentPeriod()
  const sync = running.get(period) ?? sendAndLoad(period).finally(() => running.delete(period))
  running.set(period, sync)
  return sync
}

/** Syncs again after a running sync, which may not include somebody who has just registered. */
export async function syncAnew(): Promise<boolean> {
  const period = currentPeriod()
  await running.get(period)
  return !period.aborted && syncParticipants()
}

async function sendAndLoad(period: AbortSignal): Promise<boolean> {
  if (!PL.admin_checkin_participants) await readFile()
  const answers = await sendUnsent()
  // After a change of event this list would replace that of the new event.
  if (period.aborted) return false
  const url = address('getAdminCheckinParticipants')
  const { reply } = await fetchReply<ServerReply<VolunteerParticipant[]>>(url, { silent: true })
  const list = succeeded(reply) && Array.isArray(reply?.data) ? reply.data : undefined
  if (list) {
    replaceList(list)
    updateListPage()
  }
  // After a refusal volunteers can open the pages for check-ins all the same, with an empty list.
  else if (reply) PL.admin_checkin_participants ??= []
  if (list || answers.length > 0) await writeFile()
  return list !== undefined && !period.aborted
}

const unsent = () => PL.admin_checkin_participants?.filter(isUnsent) ?? []
const sendUnsent = () => Promise.all(unsent().map(send))

/**
 * Sends the remaining check-ins before a sign-out, since the next person on this device may not be a volunteer.
 * If some can't be sent, asks whether to leave anyway, and returns the answer.
 */
export async function sendCheckins(): Promise<boolean> {
  // Check-ins that another person has left on this device are sent by the next volunteer.
  if (!isVolunteer() || unsent().length === 0) return true
  await showLoaderUntil(within(5000, sendUnsent()))
  writeFile()
  if (unsent().length === 0) return true
  // Waits until `writeFile` has stored the check-ins. On a full device it can't, and they would be lost.
  const isStored = await areUnsentStored()
  const mayLeave = await ask({
    title: text('notice'),
    message: text(isStored ? 'volunteer_unsent' : 'volunteer_unkept'),
    answers: [
      ['stay_text', false],
      ['leave_text', true],
    ],
  })
  return mayLeave === true
}

/** Sends check-ins that a full device couldn't store, or warns the volunteer once if that fails. */
export async function sendUnkept(): Promise<void> {
  const period = currentPeriod()
  await sendUnsent()
  if (period.aborted || PL.toldUnkept || unsent().length === 0) return
  PL.toldUnkept = true
  displayMsgTwo(text('volunteer_unkept'), text('notice'), text('ok_text'))
}

/** Sends one check-in; changes to the same participant are sent in order. */
const send = (record: VolunteerParticipant) =>
  inTurn(`check-in ${registrationKey(record)}`, () => sendNow(record))()

async function sendNow(record: VolunteerParticipant): Promise<Answer> {
  const sent = { ...record }
  // An earlier request for the same participant may have sent this change, too.
  if (!isUnsent(sent)) return { outcome: 'dropped' }
  // The platform's list can have other types of check-ins, but the call takes only these two.
  const checkin_type = sent.checkin_type === 'VOLUNTEERQR' ? 'VOLUNTEERQR' : 'VOLUNTEER'
  const url = address('updateAdminCheckinParticipant', {
    user: sent.user_esid,
    event: sent.event_esid,
    checkin: isCheckedIn(sent),
    checkin_type,
  })
  const { reply } = await fetchReply(url, { type: 'POST', silent: true })
  const isTaken = succeeded(reply)
  // The check-in may have been changed again since the request.
  if (isTaken && record.checked_in === sent.checked_in) record.modified = '0'
  // A refused check-in is sent again by the next sync, as one without an answer is.
  return { outcome: isTaken ? 'taken' : 'unanswered' }
}

/** Replaces the list by the platform's, but keeps the check-ins that the platform hasn't got yet. */
function replaceList(rows: VolunteerParticipant[]): void {
  const held = new Map(unsent().map((one) => [registrationKey(one), one]))
  PL.admin_checkin_participants = rows.map((row) => {
    const changed = held.get(registrationKey(row))
    if (!changed) return { ...row, modified: '0' as const }
    const { checked_in, checkin_type, modified } = changed
    return { ...row, checked_in, checkin_type, modified }
  })
}
