import { showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { address, ajaxRequest, isRefused, type Outcome, type ServerReply } from '../core/request'
import { drawActivities } from './my-activity'

/** Asks whether the event's activity period is open; without a clear answer it counts as closed. */
export async function loadActivityPeriod(): Promise<Outcome> {
  let isOpen = false
  let isClosed = false
  const outcome = await ajaxRequest<ServerReply & { motion_enabled?: boolean | number }>({
    url: address('getMotionActivityStartAndEnd'),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success(reply) {
      isOpen = Number(reply.motion_enabled) === 1
      isClosed = !isOpen && !isRefused(reply)
    },
  })
  if (outcome === 'not sent' || outcome === 'dropped') return outcome
  PL.motion_inside_range = isOpen
  PL.isActivityPeriodClosed = isClosed
  // A server in trouble is no reason to say that the event has ended.
  showIf(isClosed, '.mobile_get_active_outside_range_banner')
  offerByPeriod()
  return outcome
}

export const canRecord = (): boolean => String(PL.motion_tracking_record_disabled) !== 'true'

/** Activities are recorded, logged and changed during the period, and goals set; also after drawing. */
export function offerByPeriod(): void {
  const isOpen = PL.motion_inside_range
  showIf(isOpen && canRecord(), '.get_active_motion_tracking_start, #my_activity_start_tracking')
  showIf(isOpen, '#motion_personal_progress_lower, .teamActivityIconEdit')
  drawActivities()
}
