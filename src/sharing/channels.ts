import {
  redrawShareButtons,
  type ShareChannel,
  type SocialChannelSettings,
} from '../core/parts/share-buttons'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import {
  address,
  dropOlderAnswers,
  fetchReply,
  hasFailed,
  type Outcome,
  succeeded,
} from '../core/server/request'
import { inTurn, save, toPlatform } from '../core/server/save'
import { plain } from '../core/texts/text'

const onlyLatest = 'social channels'

/** Loads which channels the participant uses; a refused or failed load leaves what is known. */
export async function loadSocialChannels(
  onLoaded: (settings: SocialChannelSettings) => void = () => {},
): Promise<Outcome> {
  await PL.savingSocialChannels
  const url = address('getUserSocialChannels')
  const options = { silent: true, onlyLatest }
  const { reply, outcome } = await fetchReply<SocialChannelSettings>(url, options)
  if (reply && succeeded(reply)) {
    PL.currentSocialChannels = reply
    redrawShareButtons()
    onLoaded(reply)
  }
  return outcome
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

/** All rows follow at once. Where the platform has not taken the choice, `reload` shows what it has. */
export async function keepSocialChannels(
  isOn: (channel: ShareChannel) => boolean,
  reload: () => unknown = loadSocialChannels,
): Promise<void> {
  if (!PL.currentSocialChannels) return
  const chosen = Object.fromEntries(channels.map((channel) => [channel, isOn(channel) ? 1 : 0]))
  Object.assign(PL.currentSocialChannels, chosen)
  redrawShareButtons()
  // What is being loaded has them as they were.
  dropOlderAnswers(onlyLatest)
  const send = toPlatform(address('setUserSocialChannels'), { data: chosen })
  const saving = save({
    name: plain('mobile_social_channels_title'),
    send: inTurn('social channels', send),
  })
  PL.savingSocialChannels = saving
  const { isTaken } = await saving
  // The list of messages is loaded anew with the new choice.
  PL.donationsPagePreloaded = false
  if (!isTaken && PL.savingSocialChannels === saving) reload()
}
