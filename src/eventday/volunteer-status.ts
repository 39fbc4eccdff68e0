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

const lastStatus = stored<VolunteerCheckinStatus>('volunteer_', 'registration', { type: 'record' })

/**
 * Asks whether the participant is a volunteer and which card is due, and then chooses the card at the top of
 * home. The last answer is stored on the device, because volunteers need their card most where the network is
 * weak.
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
  // A refusal, such as "failed", changes nothing. Any other status but "success" hides the volunteers' cards.
  if (reply && !isRefused(reply)) lastStatus.keep(reply.status === 'success' ? reply : {})
  offerVolunteerCards()
  const { volunteer_user, volunteer_sync_frequency_minutes: minutes } = PL.volunteer_checkin_status
  if (volunteer_user) {
    PL.volunteer_sync_frequency_minutes = minutes
    startSyncTimer()
  }
  PL.determineHomePageTopCard()
}

/** Shows the volunteers' cards by the stored answer, so that they don't replace another card later. */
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
  // These cards come before all others, so the choice needn't wait for those.
  if (PL.show_volunteer_before_event_day || PL.show_volunteer_on_event_day) {
    PL.determineHomePageTopCard()
  }
}

/** Starts the regular sync of the participants' list, in which volunteers check people in. */
function startSyncTimer(): void {
  if (PL.volunteerTimerStarted) return
  PL.volunteerTimerStarted = true
  // Unsent check-ins of the app's last run are sent at once.
  if (PL.admin_checkin_participants?.some(isUnsent)) syncParticipants()
  syncRegularly()
}

/**
 * Syncs the participants' list until the event is left, because other volunteers check people in as well. After
 * each sync the app asks again which of the volunteers' cards is due.
 */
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
