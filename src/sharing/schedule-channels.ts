import { appCfg } from '../core/config'
import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { isLinkedInReady, isTwitterReady } from './accounts'
import { markChanged } from './schedule-list'

/** The networks on which the platform can post by schedule. */
const channels = ['twitter', 'linkedin'] as const
type Channel = (typeof channels)[number]

/** The saved choice, with 1 for on and 0 for off; the text "null" if there is none. */
export type ScheduledChannels = 'null' | Partial<Record<`${Channel}_enabled`, number | string>>

const switchOf = (channel: Channel) => find(`#mobile_scheduled_posts_social_${channel}`)

export const isChosen = (channel: Channel): boolean => switchOf(channel)?.ariaPressed === 'true'

/** Shows the saved choice. Without one the switches stay off, as `refreshScheduleChoices` has set them. */
export function drawChannels(saved?: ScheduledChannels): void {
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

/** Switches a network on or off. To switch it on, the participant has to allow posts there. */
export async function switchScheduleChannel(channel: Channel): Promise<void> {
  markChanged()
  if (isChosen(channel)) return turn(channel, false)
  PL.gaTrackEvent('mobile send messages', 'schedule', `select ${channel}`)
  if (channel === 'linkedin') await validateLinkedInPermsSchedule()
  else await validateTwitterPermsSchedule()
}

async function validateTwitterPermsSchedule(): Promise<void> {
  // `isTwitterReady` would ask the platform again about an account that is known to be connected.
  if (appCfg.TwitterConnected || (await isTwitterReady())) turn('twitter', true)
}

/** Switches LinkedIn on, once the platform may post there. */
export async function validateLinkedInPermsSchedule(): Promise<void> {
  if (await isLinkedInReady()) turn('linkedin', true)
}
