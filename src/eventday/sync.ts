import { ask } from '../core/dialogs/ask'
import { displayMsgTwo } from '../core/dialogs/dialogs'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, fetchReply, type ServerReply, succeeded } from '../core/server/request'
import { type Answer, inTurn } from '../core/server/save'
import { text } from '../core/texts/text'
import { within } from '../core/time'
import { showNewList } from './find-participant'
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

/** Sends what was changed on this device, then loads the list again; answers whether that worked. */
export function syncParticipants(): Promise<boolean> {
  const period = currentPeriod()
  const sync = running.get(period) ?? sendAndLoad(period).finally(() => running.delete(period))
  running.set(period, sync)
  return sync
}

/** For who may have registered since the list was asked for. */
export async function syncAnew(): Promise<boolean> {
  await running.get(currentPeriod())
  return syncParticipants()
}

async function sendAndLoad(period: AbortSignal): Promise<boolean> {
  if (!PL.admin_checkin_participants) await readFile()
  const sent = await sendUnsent()
  // Another event has a list of its own, which this one must not replace.
  if (period.aborted) return false
  const url = address('getAdminCheckinParticipants')
  const { reply } = await fetchReply<ServerReply<VolunteerParticipant[]>>(url, { silent: true })
  const list = succeeded(reply) && Array.isArray(reply?.data) ? reply.data : undefined
  if (list) {
    takeList(list)
    showNewList()
  } else if (reply) PL.admin_checkin_participants ??= []
  if (list || sent.length > 0) await writeFile()
  return list !== undefined && !period.aborted
}

const unsent = () => PL.admin_checkin_participants?.filter(isUnsent) ?? []
const sendUnsent = () => Promise.all(unsent().map(send))

/**
 * Whoever takes over the device may be no volunteer here: what waits goes out first. Answers whether the
 * volunteer leaves though some of it stays.
 */
export async function sendCheckins(): Promise<boolean> {
  // What somebody else has left here waits for a volunteer.
  if (!isVolunteer() || unsent().length === 0) return true
  await showLoaderUntil(within(5000, sendUnsent()))
  writeFile()
  if (unsent().length === 0) return true
  // What a full device can’t store is lost once its volunteer leaves.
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

/** What a full device can't keep is lost with the app: it goes out at once, or its volunteer hears of it. */
export async function sendUnkept(): Promise<void> {
  const period = currentPeriod()
  await sendUnsent()
  if (period.aborted || PL.toldUnkept || unsent().length === 0) return
  PL.toldUnkept = true
  displayMsgTwo(text('volunteer_unkept'), text('notice'), text('ok_text'))
}

/** A check-in must not arrive after it was taken back. */
const send = (record: VolunteerParticipant) =>
  inTurn(`check-in ${registrationKey(record)}`, () => sendNow(record))()

async function sendNow(record: VolunteerParticipant): Promise<Answer> {
  const sent = { ...record }
  if (!isUnsent(sent)) return { outcome: 'dropped' }
  const url = address('updateAdminCheckinParticipant', {
    user: sent.user_esid,
    event: sent.event_esid,
    checkin: isCheckedIn(sent),
    checkin_type: sent.checkin_type === 'VOLUNTEERQR' ? 'VOLUNTEERQR' : 'VOLUNTEER',
  })
  const { reply } = await fetchReply(url, { type: 'POST', silent: true })
  const isTaken = succeeded(reply)
  // Somebody may have changed it again meanwhile.
  if (isTaken && record.checked_in === sent.checked_in) record.modified = '0'
  return { outcome: isTaken ? 'taken' : 'unanswered' }
}

/** The platform decides who is listed; what it has not got yet stays as it is on this device. */
function takeList(rows: VolunteerParticipant[]): void {
  const held = new Map(unsent().map((one) => [registrationKey(one), one]))
  PL.admin_checkin_participants = rows.map((row) => {
    const changed = held.get(registrationKey(row))
    if (!changed) return { ...row, modified: '0' as const }
    const { checked_in, checkin_type, modified } = changed
    return { ...row, checked_in, checkin_type, modified }
  })
}
