import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { tellPlatform } from '../core/server/request'
import { stored } from '../core/store'
import { plain, text } from '../core/texts/text'
import { within } from '../core/time'
import { notifications } from '../device/notifications'
import { isBehindOthers } from '../device/pause'
import { position } from '../device/position'
import { screen } from '../device/screen'

/**
 * Adds the time since the last call to the recorded time and returns that. It goes by the clock, because
 * timers stop while the phone sleeps; a clock that was set back takes nothing away.
 */
export function advanceTime(): number {
  const now = Date.now()
  if (!PL.motionPause) PL.motionTimeTracked += Math.max(now - PL.startTime, 0)
  PL.startTime = now
  return PL.motionTimeTracked
}

export type Progress = { amount: number; time: number }
const none: Progress = { amount: 0, time: 0 }
const onDevice = stored<Progress>('recording_', 'registration', { type: 'record' })
/** Whether a recording is running. The next start reads this before anybody signs in, unlike `onDevice`. */
const isBegun = stored<boolean>('recording', 'device')

function keep(time: number): void {
  onDevice.keep({ amount: PL.motionAmountTracked, time })
  isBegun.keep(time > 0)
}

/** Stores the progress, so that people can continue if the phone ends the app during a recording. */
export const keepProgress = () => keep(advanceTime())
export const keptProgress = (): Progress => onDevice.read() ?? none
/**
 * Stores a time of 0, so that the next start offers nothing to continue. The amount stays, because the platform
 * may not know yet that the recording has ended: its progress is only offered if it exceeds this amount.
 */
export const forgetProgress = () => keep(0)

/**
 * Tells people that the phone has ended the app during a recording. This runs at each start of the page, which an
 * iPhone can end and load again while the app is in the background.
 */
export async function tellInterrupted(): Promise<void> {
  if (isBegun.read()) {
    const continueActivity = 'use_farthest_milestone_prompt_title'
    const forget = () => isBegun.keep(false)
    displayMsg(text('recording_interrupted'), text(continueActivity), text('ok_text'), forget)
    // The interrupted recording had kept the screen on.
    screen.keepAwake(false)
    // The notification shows before the location's watches end, because only those keep a hidden app running.
    const notice = () => notifications.show(plain(continueActivity), plain('recording_interrupted'))
    if (isBehindOthers()) await within(5000, notice())
  }
  position.endFormerWatches()
}

/** Stores at the platform the farthest milestone that the participant has reached. */
export function sendFarthestMilestone(milestone: number, duration = advanceTime()): void {
  const { user_esid, event_esid } = appCfg
  tellPlatform('setFarthestMilestone', { user_esid, event_esid, milestone, duration })
}

/** Makes the platform forget the farthest milestone, so that it isn't offered to continue. */
export function forgetMilestone(): void {
  if (PL.motion_prompt_continue_on_crash) sendFarthestMilestone(0, 0)
}
