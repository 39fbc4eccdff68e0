import { showIf } from '../core/drawing'
import { PL } from '../core/pl'
import {
  address,
  fetchReply,
  isRefused,
  isUnsentOrDropped,
  type Outcome,
  type ServerReply,
} from '../core/server/request'
import { drawActivities } from './my-activity'

/** Asks whether the event's activity period is open; after a failure the former answer stays. */
export async function loadActivityPeriod(): Promise<Outcome> {
  const url = address('getMotionActivityStartAndEnd')
  type Reply = ServerReply & { motion_enabled?: boolean | number }
  const { outcome, reply } = await fetchReply<Reply>(url, { silent: true })
  if (isUnsentOrDropped(outcome)) return outcome
  if (reply && !isRefused(reply)) {
    // Both are false before the first answer.
    PL.motion_inside_range = Number(reply.motion_enabled) === 1
    PL.isActivityPeriodClosed = !PL.motion_inside_range
  }
  showIf(PL.isActivityPeriodClosed, '.mobile_get_active_outside_range_banner')
  offerByActivityPeriod()
  return outcome
}

/** Whether the event lets people record. The setting is text, but a charity's script may set it to `true`. */
const canRecord = (): boolean => String(PL.motion_tracking_record_disabled) !== 'true'

/** Shows the controls that only work during the activity period: to record, enter activities and change goals. */
export function offerByActivityPeriod(): void {
  const isOpen = PL.motion_inside_range
  const leadsToRecording = (isOpen && canRecord()) || PL.isRecording()
  showIf(leadsToRecording, '.get_active_motion_tracking_start, #my_activity_start_tracking')
  showIf(isOpen, '#motion_personal_progress_lower, .teamActivityIconEdit')
  // The listed activities, too, can only be changed during the period.
  drawActivities()
}
