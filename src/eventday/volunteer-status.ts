import { appCfg } from '../core/config'
import { draw } from '../core/drawing'
import { picture } from '../core/parts/picture'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { deviceIdentity } from '../core/server/device-identity'
import { address, fetchReply, isRefused, type ServerReply } from '../core/server/request'
import { stored } from '../core/store'
import { plain } from '../core/texts/text'
import { pause } from '../core/time'
import { network } from '../device/network'
import { isUnsent } from './offline-list'
import { syncParticipants } from './sync'

export type VolunteerCheckinStatus = ServerReply & {
  volunteer_user?: unknown
  volunteer_sync_frequency_minutes?: number
  volunteer_checkin_pre_event_display?: unknown
  volunteer_checkin_pre_event_last_sync?: string
  volunteer_checkin_event_day_display?: unknown
  volunteer_checkin_event_day_qrcode_url?: string
}

const lastStatus = stored<VolunteerCheckinStatus>('volunteer_', 'registration', {})

/**
 * Whether somebody is a volunteer, and which of their cards is due; then home chooses its top card.
 * Until the platform says otherwise its last answer holds, also in an app that starts anew: the card is
 * needed most where the network is weak.
 */
export async function displayVolunteerCheckinLogic(): Promise<void> {
  const { user_esid, event_esid } = appCfg
  const device_id = deviceIdentity().uuid
  const url = address('displayVolunteerCheckin', { device_id, user_esid, event_esid })
  const { outcome, reply } = await fetchReply<VolunteerCheckinStatus>(url, {
    silent: true,
    onlyLatest: 'displayVolunteerCheckin',
  })
  if (outcome === 'dropped') return
  if (reply && !isRefused(reply)) lastStatus.keep(reply.status === 'success' ? reply : {})
  offerVolunteerCards()
  const { volunteer_user, volunteer_sync_frequency_minutes: minutes } = PL.volunteer_checkin_status
  if (volunteer_user) {
    PL.volunteer_sync_frequency_minutes = minutes
    startSyncTimer()
  }
  PL.determineHomePageTopCard()
}

/** Each visit of home begins with what is known: a card that came later would take the place of another. */
export function offerVolunteerCards(): void {
  const status = lastStatus.read() ?? {}
  PL.volunteer_checkin_status = status
  PL.show_volunteer_before_event_day = Boolean(status.volunteer_checkin_pre_event_display)
  PL.show_volunteer_on_event_day = Boolean(status.volunteer_checkin_event_day_display)
  if (PL.show_volunteer_before_event_day) {
    draw('.volunteer_last_sync', status.volunteer_checkin_pre_event_last_sync ?? '')
  }
  draw(
    '.volunteer_qr_code',
    picture(status.volunteer_checkin_event_day_qrcode_url, plain('checkin_code')),
  )
  // It goes before all others, which need not be waited for.
  if (PL.show_volunteer_before_event_day || PL.show_volunteer_on_event_day) {
    PL.determineHomePageTopCard()
  }
}

/** From now on this device and the platform tell each other who has come, in time for the next ones. */
function startSyncTimer(): void {
  if (PL.volunteerTimerStarted) return
  PL.volunteerTimerStarted = true
  // Check-ins of an earlier run have waited long enough.
  if (PL.admin_checkin_participants?.some(isUnsent)) syncParticipants()
  syncRegularly()
}

/** Until the volunteer leaves the event: other desks check people in, too, and some register only now. */
async function syncRegularly(): Promise<void> {
  const period = currentPeriod()
  for (await nextSync(); !period.aborted; await nextSync()) {
    if (network.type !== 'none' && (await syncParticipants())) displayVolunteerCheckinLogic()
  }
}

function nextSync(): Promise<unknown> {
  const minutes = Math.max(Number(PL.volunteer_sync_frequency_minutes) || 15, 1)
  return pause(minutes * 60_000)
}
