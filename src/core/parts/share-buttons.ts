import type { TextKey } from '../../strings'
import { appCfg } from '../config'
import { all, type Content, draw, html, nothing } from '../drawing'
import type { IconName } from '../icon-names'
import { PL } from '../pl'
import { plain, text } from '../texts/text'

export const shareChannels = [
  'facebook',
  'twitter',
  'email',
  'sms',
  'linkedin',
  'whatsapp',
  'snapchat',
] as const
export type ShareChannel = (typeof shareChannels)[number]

/** The order of the channels for challenges, which the event's own order doesn't change. */
const challengeChannels: ShareChannel[] = [
  'facebook',
  'email',
  'sms',
  'linkedin',
  'twitter',
  'snapchat',
  'whatsapp',
]

/** The channels that the participant uses (1 or "1"), and those that the event offers. */
export type SocialChannelSettings = Partial<Record<ShareChannel, string | number>> & {
  success?: boolean
  /** Whether the participant has ever chosen their channels. */
  user_configured_social_channels?: 'true' | 'false'
  enabled_feeds?: Partial<Record<`${ShareChannel}_enabled`, 'Yes' | 'No'>>
}

/** The classes by which `shell/share-taps.ts` recognises the channel of a tapped button. */
const marks: Record<ShareChannel, string> = {
  facebook: 'facebook-share',
  twitter: 'twitter-share',
  email: 'emailComposer',
  sms: 'sms-share',
  linkedin: 'linkedin-share',
  whatsapp: 'whatsapp-share',
  snapchat: 'snapchat-share',
}
export const channelIcon = (channel: ShareChannel): IconName =>
  channel === 'email' ? 'mail' : channel === 'sms' ? 'message-circle' : channel

/** Channels whose buttons have a class for the context, too, such as "facebook-team". */
const withContext: ShareChannel[] = ['facebook', 'twitter', 'linkedin', 'snapchat']
/** Channels with separate texts to thank the donors of a team. */
const withTeamFeed: ShareChannel[] = ['facebook', 'twitter', 'sms', 'linkedin']

export type Sharing = {
  /** The platform's names for the message's texts, by channel; a channel without one isn't offered. */
  feeds: Partial<Record<ShareChannel, string | null>>
  /** The key of the message in `PL.feeds`, which keeps its loaded texts. */
  hash: string
  /** What is shared or who is thanked, perhaps different by channel; the buttons' accessible names end with it. */
  about: string | Partial<Record<ShareChannel, string>>
  /** What the message is for: "motion" shares a challenge. */
  context: 'fundraise' | 'recruit' | 'personal' | 'team' | 'motion'
  /** Returns the analytics event of a tap: category, action and label. */
  report(channel: string): [string, string, string]
  /** The donor who is thanked. */
  donor?: { name: string; email?: string }
}

/** A row of a list that unfolds the share buttons of its message. */
export function shareRow(summary: Content, sharing: Sharing): Content {
  const drawButtons = ({ currentTarget }: Event) => {
    const row = currentTarget as HTMLDetailsElement
    if (!row.open) return
    // `redrawShareButtons` adds the buttons once the channels have loaded.
    if (!PL.currentSocialChannels) return PL.askForSocialChannels()
    const buttons = shareButtons(sharing)
    draw(row.querySelector('.actions'), buttons.length > 0 ? buttons : text('no_channel'))
  }
  // The row's name contains all that its buttons use, so that a changed message makes a new row.
  const row = JSON.stringify(sharing)
  return html`<details class="messages__item" data-row=${row} @toggle=${drawButtons}>
    <summary>${summary}<i class="icon-chevron-down"></i></summary>
    <div class="actions"></div>
  </details>`
}

/** Draws the share buttons of open rows again, after a change of the participant's channels. */
export function redrawShareButtons(): void {
  for (const row of all('.messages__item[open]')) row.dispatchEvent(new Event('toggle'))
}

/** The buttons for the channels that the participant uses and for which the message has a text. */
export function shareButtons(sharing: Sharing): Content[] {
  const offered = (channel: ShareChannel) =>
    Boolean(sharing.feeds[channel]) &&
    Number(PL.currentSocialChannels?.[channel]) === 1 &&
    (channel !== 'sms' || sendsSms())
  const channels = sharing.context === 'motion' ? challengeChannels : channelOrder()
  return channels.filter(offered).map((channel) => shareButton(channel, sharing))
}

/** Whether the device sends text messages; of the tablets only iPads do, even in their browser (`Device`). */
export const sendsSms = (): boolean =>
  appCfg.app_mode === 'mobile' || appCfg.mobileOS === 'ios' || appCfg.Device?.[0] === 'iPad'

/** The order of the channels, which the event can set. */
export function channelOrder(): readonly ShareChannel[] {
  const order = PL.social_channel_order
  if (!order || order === '0') return shareChannels
  const names = order.split(',').map((name) => name.trim())
  return names.filter((name): name is ShareChannel => Object.hasOwn(marks, name))
}

function shareButton(channel: ShareChannel, sharing: Sharing): Content {
  const { feeds, hash, about, context, report, donor } = sharing
  const name = plain(`mobile_social_channels_labels_${channel}` satisfies TextKey)
  // For challenges the button for text messages has another word.
  const isTexted = channel === 'sms' && context === 'motion'
  const caption = isTexted ? plain('mobile_general_team_sms_icon_label') : name
  const subject = typeof about === 'string' ? about : about[channel]
  const [category, action, label] = report(channel === 'sms' ? 'text' : channel)
  const isForTeam = donor && context === 'team' && withTeamFeed.includes(channel)
  // By these classes `shell/share-taps.ts` knows what is shared, and by which app.
  const classes = [
    marks[channel],
    withContext.includes(channel) ? `${channel}-${context}` : '',
    donor ? 'donations' : '',
    channel === 'email' && context === 'motion' ? 'email_motion_messages' : '',
  ]
  return html`<button
    class=${classes.filter(Boolean).join(' ')}
    hash=${hash}
    feedname=${feeds[channel]}
    donor-name=${donor?.name ?? nothing}
    data-email=${donor?.email ?? nothing}
    data-team-feed=${isForTeam ? 'true' : nothing}
    gaCategory=${category}
    gaAction=${action}
    gaLabel=${label}
    aria-label="${name} ${subject}"
  ><i class="icon-${channelIcon(channel)}"></i>${caption}</button>`
}
