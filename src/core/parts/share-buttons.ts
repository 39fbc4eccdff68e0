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

/** The event's order is for messages: a challenge offers all channels in this one. */
const challengeChannels: ShareChannel[] = [
  'facebook',
  'email',
  'sms',
  'linkedin',
  'twitter',
  'snapchat',
  'whatsapp',
]

/** Which channels the participant uses (1 or "1"), and which of them the event offers. */
export type SocialChannelSettings = Partial<Record<ShareChannel, string | number>> & {
  success?: boolean
  user_configured_social_channels?: 'true' | 'false'
  enabled_feeds?: Partial<Record<`${ShareChannel}_enabled`, 'Yes' | 'No'>>
}

/** How taps find out which channel a button is of. */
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

/** What these channels do next depends on where their button stands. */
const withContext: ShareChannel[] = ['facebook', 'twitter', 'linkedin', 'snapchat']
/** These have texts of their own for thanking a team's donors. */
const withTeamFeed: ShareChannel[] = ['facebook', 'twitter', 'sms', 'linkedin']

export type Sharing = {
  /** The name of the message's text for each channel; a channel without one is not offered. */
  feeds: Partial<Record<ShareChannel, string | null>>
  /** Where the message's texts are kept in `PL.feeds`. */
  hash: string
  /** What is shared or who is thanked, where it differs for each channel: it ends the accessible names. */
  about: string | Partial<Record<ShareChannel, string>>
  context: 'fundraise' | 'recruit' | 'personal' | 'team' | 'motion'
  /** How a tap is reported: category, action and label. */
  report(channel: string): [string, string, string]
  /** Who is thanked. */
  donor?: { name: string; email?: string }
}

/** A row of a list that opens to the buttons for its message. */
export function shareRow(summary: Content, sharing: Sharing): Content {
  const drawButtons = ({ currentTarget }: Event) => {
    const row = currentTarget as HTMLDetailsElement
    if (!row.open) return
    if (!PL.currentSocialChannels) return PL.askForSocialChannels()
    const buttons = shareButtons(sharing)
    const missing = text('mobile_social_channels_error_popup_message')
    draw(row.querySelector('.actions'), buttons.length > 0 ? buttons : missing)
  }
  // Named by all that its buttons are made of: what stays in place can't offer a former message.
  const row = JSON.stringify(sharing)
  return html`<details class="messages__item" data-row=${row} @toggle=${drawButtons}>
    <summary>${summary}<i class="icon-chevron-down"></i></summary>
    <div class="actions"></div>
  </details>`
}

/** Once the participant's channels have changed, also rows that are open show them. */
export function redrawShareButtons(): void {
  for (const row of all('.messages__item[open]')) row.dispatchEvent(new Event('toggle'))
}

/** One button for each channel that the message has a text for and the participant uses. */
export function shareButtons(sharing: Sharing): Content[] {
  const offered = (channel: ShareChannel) =>
    Boolean(sharing.feeds[channel]) &&
    Number(PL.currentSocialChannels?.[channel]) === 1 &&
    (channel !== 'sms' || sendsSms())
  const channels = sharing.context === 'motion' ? challengeChannels : channelOrder()
  return channels.filter(offered).map((channel) => shareButton(channel, sharing))
}

/** Of the tablets only an iPad sends text messages. */
export const sendsSms = (): boolean =>
  appCfg.app_mode === 'mobile' || appCfg.mobileOS === 'ios' || appCfg.Device?.[0] === 'iPad'

/** An event may name its channels in an order of its own. */
export function channelOrder(): readonly ShareChannel[] {
  const order = PL.social_channel_order
  if (!order || order === '0') return shareChannels
  const names = order.split(',').map((name) => name.trim())
  return names.filter((name): name is ShareChannel => Object.hasOwn(marks, name))
}

function shareButton(channel: ShareChannel, sharing: Sharing): Content {
  const { feeds, hash, about, context, report, donor } = sharing
  const name = plain(`mobile_social_channels_labels_${channel}` satisfies TextKey)
  // Below a challenge the button says what people do.
  const isTexted = channel === 'sms' && context === 'motion'
  const caption = isTexted ? plain('mobile_general_team_sms_icon_label') : name
  const subject = typeof about === 'string' ? about : about[channel]
  const [category, action, label] = report(channel === 'sms' ? 'text' : channel)
  const isForTeam = donor && context === 'team' && withTeamFeed.includes(channel)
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
