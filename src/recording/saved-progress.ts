import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { tellPlatform } from '../core/server/request'
import { stored } from '../core/store'
import { plain, text } from '../core/texts/text'
import { within } from '../core/time'
import { isBehindOthers } from '../device/lifecycle'
import { notifications } from '../device/notifications'
import { position } from '../device/position'
import { screen } from '../device/screen'

/**
 * Moves the recorded time on to now, and answers it. By the clock, so that nothing is lost while the app
 * sleeps; set back, it takes nothing away.
 */
export function advanceTime(): number {
  const now = Date.now()
  if (!PL.motionPause) PL.motionTimeTracked += Math.max(now - PL.startTime, 0)
  PL.startTime = now
  return PL.motionTimeTracked
}

export type Progress = { amount: number; time: number }
const none: Progress = { amount: 0, time: 0 }
const onDevice = stored('recording_', 'registration', none)
/** Whether anybody has a recording to continue: whose it is shows only with their sign-in. */
const isBegun = stored<boolean>('recording', 'device')

function keep(time: number): void {
  onDevice.keep({ amount: PL.motionAmountTracked, time })
  isBegun.keep(time > 0)
}

/** What somebody finds again if the app should end during a recording. */
export const keepProgress = () => keep(advanceTime())
export const keptProgress = (): Progress => onDevice.read() ?? none
/** Clears the time alone: how far it went keeps places on that way from being offered again. */
export const forgetProgress = () => keep(0)

/** Tells at the start, which may be an iPhone's own, that the phone has ended the app during a recording. */
export async function tellInterrupted(): Promise<void> {
  if (isBegun.read()) {
    const title = 'use_farthest_milestone_prompt_title'
    const forget = () => isBegun.keep(false)
    displayMsg(text('recording_interrupted'), text(title), text('ok_text'), forget)
    // The recording kept it on.
    screen.keepAwake(false)
    // Whoever has the phone in a pocket hears it, while what was watched still keeps the app awake.
    const notice = () => notifications.show(plain(title), plain('recording_interrupted'))
    if (isBehindOthers()) await within(5000, notice())
  }
  position.endFormerWatches()
}

/** Keeps at the platform how far somebody has come, where the event has places on the way. */
export function setFarthestMilestone(milestone: number, duration = advanceTime()): void {
  const { user_esid, event_esid } = appCfg
  tellPlatform('setFarthestMilestone', { user_esid, event_esid, milestone, duration })
}

export function forgetMilestone(): void {
  if (PL.motion_prompt_continue_on_crash) setFarthestMilestone(0, 0)
}
