import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/server/request'

/** By the clock, so that nothing is lost while the app sleeps. */
export const timeRecorded = (): number =>
  PL.motionTimeTracked + (PL.motionPause ? 0 : Date.now() - PL.startTime)

/** What somebody finds again if the app should end during a recording. */
export function setFarthestMilestone(milestone: number, duration = timeRecorded()): void {
  const { user_esid, event_esid } = appCfg
  ajaxRequest({
    url: address('setFarthestMilestone', { user_esid, event_esid, milestone, duration }),
    type: 'POST',
    silent: true,
  })
}
