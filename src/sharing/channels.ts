import {
  redrawShareButtons,
  type ShareChannel,
  type SocialChannelSettings,
} from '../core/parts/share-buttons'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { loadQuietly } from '../core/server/load-record'
import { address, fetchReply, hasFailed, isRefused, type Outcome } from '../core/server/request'

/** Loads which channels the participant uses; a refused or failed load leaves what is known. */
export async function loadSocialChannels(
  onLoaded: (settings: SocialChannelSettings) => void = () => {},
): Promise<Outcome> {
  const lastChange = PL.savingSocialChannels
  await lastChange
  return loadQuietly<SocialChannelSettings>('getUserSocialChannels', (settings) => {
    // What has been switched since is newer than this reply.
    if (settings.success !== true || PL.savingSocialChannels !== lastChange) return
    PL.currentSocialChannels = settings
    redrawShareButtons()
    onLoaded(settings)
  })
}

/** Somebody waits for the buttons that depend on them. */
export async function askForSocialChannels(): Promise<void> {
  const outcome = await loadSocialChannels()
  const isMissing = outcome === 'success' && !PL.currentSocialChannels
  if (hasFailed(outcome) || isMissing) failureBox(askForSocialChannels)
}

/** In the order in which they are sent. */
const channels: ShareChannel[] = [
  'facebook',
  'linkedin',
  'twitter',
  'email',
  'sms',
  'snapchat',
  'whatsapp',
]

/** All rows follow at once; the platform hears of one change after the other. */
export function keepSocialChannels(isOn: (channel: ShareChannel) => boolean): Promise<void> {
  for (const channel of channels) {
    if (PL.currentSocialChannels) PL.currentSocialChannels[channel] = isOn(channel) ? 1 : 0
  }
  redrawShareButtons()
  const period = currentPeriod()
  PL.savingSocialChannels = PL.savingSocialChannels.then(() => {
    if (!period.aborted) return sendSocialChannels()
  })
  return PL.savingSocialChannels
}

async function sendSocialChannels(): Promise<void> {
  if (!PL.currentSocialChannels) return
  const known = PL.currentSocialChannels
  const { reply, outcome } = await fetchReply(address('setUserSocialChannels'), {
    type: 'POST',
    data: Object.fromEntries(channels.map((channel) => [channel, known[channel]])),
    // The list of messages is loaded anew with the new choice.
    complete() {
      PL.donationsPagePreloaded = false
    },
  })
  const isSettled = outcome === 'success' && (!isRefused(reply) || hasSessionEnded(reply))
  if (!isSettled && outcome !== 'dropped') failureBox(sendSocialChannels)
}
