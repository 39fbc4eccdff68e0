import { appCfg } from '../core/config'
import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { isLinkedInReady, isTwitterReady } from './accounts'
import { markChanged } from './schedule-list'

/** The networks on which the platform posts by itself. */
const channels = ['twitter', 'linkedin'] as const
type Channel = (typeof channels)[number]

/** The saved choice: 1 is on, 0 is off; without one the platform says "null". */
export type ScheduledChannels = 'null' | Partial<Record<`${Channel}_enabled`, number | string>>

const switchOf = (channel: Channel) => find(`#mobile_scheduled_posts_social_${channel}`)

export const isChosen = (channel: Channel): boolean => switchOf(channel)?.ariaPressed === 'true'

export function drawChannels(saved: ScheduledChannels | null = 'null'): void {
  if (!saved || saved === 'null') return
  for (const channel of channels) {
    const value = String(saved[`${channel}_enabled`])
    if (value === '0' || value === '1') turn(channel, value === '1')
  }
}

function turn(channel: Channel, isOn: boolean): void {
  const control = switchOf(channel)
  if (control) control.ariaPressed = String(isOn)
}

/** The platform needs the participant's consent before it posts for them, not to stop. */
export async function switchScheduleChannel(channel: Channel): Promise<void> {
  markChanged()
  if (isChosen(channel)) return turn(channel, false)
  PL.gaTrackEvent('mobile send messages', 'schedule', `select ${channel}`)
  if (channel === 'linkedin') await validateLinkedInPermsSchedule()
  else await validateTwitterPermsSchedule()
}

async function validateTwitterPermsSchedule(): Promise<void> {
  if (appCfg.TwitterConnected || (await isTwitterReady())) turn('twitter', true)
}

export async function validateLinkedInPermsSchedule(): Promise<void> {
  if (await isLinkedInReady()) turn('linkedin', true)
}
