import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { within } from '../core/time'
import { network } from '../device/network'
import { showNewList } from './find-participant'
import {
  isCheckedIn,
  isUnsent,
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

async function sendAndLoad(period: AbortSignal): Promise<boolean> {
  if (!PL.admin_checkin_participants) await readFile()
  const changed = PL.admin_checkin_participants?.filter(isUnsent) ?? []
  await Promise.all(changed.map(send))
  // Another event has a list of its own, which this one must not replace.
  if (period.aborted) return false
  const url = address('getAdminCheckinParticipants')
  const { reply } = await fetchReply<ServerReply<VolunteerParticipant[]>>(url, { silent: true })
  const list = reply?.success === true && Array.isArray(reply.data) ? reply.data : undefined
  if (list) {
    takeList(list)
    showNewList()
  } else if (reply) PL.admin_checkin_participants ??= []
  if (list || changed.length > 0) await writeFile()
  return list !== undefined
}

/** Whoever takes over the device may be no volunteer here: what waits goes out first. */
export async function sendCheckins(): Promise<void> {
  const waiting = PL.admin_checkin_participants?.filter(isUnsent) ?? []
  if (waiting.length === 0 || network.type === 'none') return
  await showLoaderUntil(within(5000, Promise.all(waiting.map(send))))
  writeFile()
}

async function send(record: VolunteerParticipant): Promise<void> {
  const sent = { ...record }
  const url = address('updateAdminCheckinParticipant', {
    user: sent.user_esid,
    event: sent.event_esid,
    checkin: isCheckedIn(sent),
    checkin_type: sent.checkin_type === 'VOLUNTEERQR' ? 'VOLUNTEERQR' : 'VOLUNTEER',
  })
  const { reply } = await fetchReply(url, { type: 'POST', silent: true })
  // Somebody may have changed it again meanwhile.
  if (reply?.success === true && record.checked_in === sent.checked_in) record.modified = '0'
}

/** The platform decides who is listed; what it has not got yet stays as it is on this device. */
function takeList(rows: VolunteerParticipant[]): void {
  const held = PL.admin_checkin_participants?.filter(isUnsent) ?? []
  const unsent = new Map(held.map((one) => [registrationKey(one), one]))
  PL.admin_checkin_participants = rows.map((row) => {
    const changed = unsent.get(registrationKey(row))
    if (!changed) return { ...row, modified: '0' as const }
    const { checked_in, checkin_type, modified } = changed
    return { ...row, checked_in, checkin_type, modified }
  })
}
