import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { tellPlatform } from '../core/server/request'
import { stored } from '../core/store'

/** By the clock, so that nothing is lost while the app sleeps; set back, it takes nothing away. */
export function timeRecorded(): number {
  const now = Date.now()
  if (!PL.motionPause) PL.motionTimeTracked += Math.max(now - PL.startTime, 0)
  PL.startTime = now
  return PL.motionTimeTracked
}

export type Progress = { amount: number; time: number }
const none: Progress = { amount: 0, time: 0 }
const onDevice = stored('recording_', 'registration', none)

/** What somebody finds again if the app should end during a recording. */
export const keepProgress = () =>
  onDevice.keep({ amount: PL.motionAmountTracked, time: timeRecorded() })
export const keptProgress = (): Progress => onDevice.read() ?? none
/** How far it went stays: a place on that way is not offered again, should the platform miss the end. */
export const forgetProgress = () => onDevice.keep({ amount: PL.motionAmountTracked, time: 0 })

/** The same at the platform, where the event has places on the way. */
export function setFarthestMilestone(milestone: number, duration = timeRecorded()): void {
  const { user_esid, event_esid } = appCfg
  tellPlatform('setFarthestMilestone', { user_esid, event_esid, milestone, duration })
}

export function forgetMilestone(): void {
  if (PL.motion_prompt_continue_on_crash) setFarthestMilestone(0, 0)
}
