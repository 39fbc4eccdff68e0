import {
  redrawShareButtons,
  type ShareChannel,
  type SocialChannelSettings,
} from '../core/parts/share-buttons'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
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

/** Loads which channels the participant uses; after a failure the former settings stay. */
export async function loadSocialChannels(
  onLoaded: (settings: SocialChannelSettings) => void = () => {},
): Promise<Outcome> {
  // Before a change is saved, the answer would have the former channels.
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

/** Loads the channels for share buttons that wait for them; after a failure people can retry. */
export async function askForSocialChannels(): Promise<void> {
  const outcome = await loadSocialChannels()
  const isMissing = outcome === 'success' && !PL.currentSocialChannels
  if (hasFailed(outcome) || isMissing) showFailure(askForSocialChannels)
}

/** All channels, in the order in which they are sent to the platform. */
const channels: ShareChannel[] = [
  'facebook',
  'linkedin',
  'twitter',
  'email',
  'sms',
  'snapchat',
  'whatsapp',
]

/** Saves the chosen channels, and redraws all share buttons at once; `reload` runs unless they are taken. */
export async function keepSocialChannels(
  isOn: (channel: ShareChannel) => boolean,
  reload: () => unknown = loadSocialChannels,
): Promise<void> {
  if (!PL.currentSocialChannels) return
  const chosen = Object.fromEntries(channels.map((channel) => [channel, isOn(channel) ? 1 : 0]))
  Object.assign(PL.currentSocialChannels, chosen)
  redrawShareButtons()
  // A request that is still running brings the former channels.
  dropOlderAnswers(onlyLatest)
  const send = toPlatform(address('setUserSocialChannels'), { data: chosen })
  const saving = save({
    name: plain('mobile_social_channels_title'),
    send: inTurn('social channels', send),
  })
  PL.savingSocialChannels = saving
  const { isTaken } = await saving
  // Despite its name, this field makes the next visit of the messages page load its list for the new channels.
  PL.donationsPagePreloaded = false
  if (!isTaken && PL.savingSocialChannels === saving) reload()
}
