import { showIf } from '../core/drawing'
import { operation, PL } from '../core/pl'
import { address, ajaxRequest, type Outcome } from '../core/request'
import { drawActivities } from './my-activity'

/** Asks whether the event's activity period is open; without a clear answer it counts as closed. */
export async function loadActivityPeriod(): Promise<Outcome> {
  let isOpen = false
  const outcome = await ajaxRequest<{ motion_enabled?: boolean | number }>({
    url: address('getMotionActivityStartAndEnd'),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success({ motion_enabled }) {
      isOpen = Number(motion_enabled) === 1
    },
  })
  if (outcome === 'not sent' || outcome === 'dropped') return outcome
  PL.motion_inside_range = isOpen
  offerByPeriod()
  return outcome
}

export const canRecord = (): boolean =>
  String(PL.motion_tracking_record_disabled) !== 'true' && operation('triggerTimer') !== undefined

/** Activities are recorded, logged and changed during the period, and goals set; also after drawing. */
export function offerByPeriod(): void {
  const isOpen = PL.motion_inside_range
  showIf(isOpen && canRecord(), '.get_active_motion_tracking_start, #my_activity_start_tracking')
  showIf(!isOpen, '.mobile_get_active_outside_range_banner')
  showIf(isOpen, '#motion_personal_progress_lower, .teamActivityIconEdit')
  drawActivities()
}
