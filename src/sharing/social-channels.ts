import { displayMsgTwo } from '../core/dialogs/dialogs'
import { all, find, showIf } from '../core/drawing'
import type { Page } from '../core/pages'
import {
  channelIcon,
  type ShareChannel,
  type SocialChannelSettings,
  sendsSms,
} from '../core/parts/share-buttons'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { plain, text } from '../core/texts/text'
import { keepSocialChannels, loadSocialChannels } from './channels'

/** All channels, in the order in which they are shown. */
export const channelChoices: ShareChannel[] = [
  'linkedin',
  'twitter',
  'facebook',
  'whatsapp',
  'sms',
  'email',
  'snapchat',
]

const idPrefix = '#mobile_social_channels_icons_'
const switchOf = (channel: ShareChannel) => find(`${idPrefix}${channel}`)

/** The markup of a switch. Without `aria-pressed` it doesn't react, until the settings are loaded. */
const drawSwitch = (channel: ShareChannel) => `
  <button id="mobile_social_channels_icons_${channel}" class="mobile_social_channels_icons"
    aria-busy="true" data-action="switchSocialChannel" data-args='["${channel}"]'>
    <i class="icon-${channelIcon(channel)}"></i>
    <span langId="mobile_social_channels_labels_${channel}"></span>
  </button>`

/** The page on which participants choose their channels. */
export const socialChannels: Page = {
  id: 'social-channels',
  markup: `
    <header class="page-header">
      <button class="back" data-action="changePage" data-args='["#my-account"]'
        langLabel="back_to_settings"></button>
      <h1 id="mobile_social_channels_title" langId="mobile_social_channels_title"></h1>
    </header>
    <p id="mobile_social_channels_subtitle" class="sub" langId="mobile_social_channels_subtitle"></p>
    <div id="mobile_social_channels_icons_div" class="card actions">
      ${channelChoices.map(drawSwitch).join('')}
    </div>`,
  beforeShow() {
    offerSwitches(PL.currentSocialChannels)
    // The settings may have been changed on another device, and a tap saves all of them.
    reloadSwitches()
  },
}

/** Hides the channels that the event or the device doesn't have. */
function offerSwitches(settings: SocialChannelSettings | undefined): void {
  for (const channel of channelChoices) {
    const isOffered = settings?.enabled_feeds?.[`${channel}_enabled`] !== 'No'
    showIf(isOffered && (channel !== 'sms' || sendsSms()), `${idPrefix}${channel}`)
  }
}

export async function getUserSocialChannels(): Promise<void> {
  const outcome = await loadSocialChannels(drawSettings)
  const areWaiting = find(`${idPrefix}div button:not([aria-pressed])`) !== undefined
  if (areWaiting && outcome !== 'dropped') showFailure(getUserSocialChannels)
}

/** Draws the switches. For people who have never chosen they are all off, and are read by their labels alone. */
function drawSettings(settings: SocialChannelSettings): void {
  offerSwitches(settings)
  const hasChosen = settings.user_configured_social_channels === 'true'
  for (const channel of channelChoices) {
    const control = switchOf(channel)
    if (!control) continue
    control.ariaPressed = String(hasChosen && Number(settings[channel]) === 1)
    control.ariaBusy = null
  }
  if (hasChosen) nameSwitches({ snapchat: 'SnapChat', whatsapp: 'Whatsapp' })
}

/**
 * Sets what screen readers read, such as "Facebook Enabled". `spoken` has the names that are spelled otherwise
 * than on the switches. Odd, but kept: the spellings after a tap differ from those before it.
 */
function nameSwitches(spoken: Partial<Record<ShareChannel, string>>): void {
  for (const channel of channelChoices) {
    const control = switchOf(channel)
    if (!control) continue
    const name = spoken[channel] ?? plain(`mobile_social_channels_labels_${channel}`)
    const state =
      control.ariaPressed === 'true' ? 'social_channel_enabled' : 'social_channel_disabled'
    control.ariaLabel = plain(state, { ':channel': name })
  }
}

/** Flips a switch. It isn't blocked while it is saved, and after several taps the last state counts. */
export function switchSocialChannel(channel: ShareChannel): void {
  const control = switchOf(channel)
  if (!control?.ariaPressed) return
  const isOn = control.ariaPressed === 'true'
  if (isOn && all(`${idPrefix}div [aria-pressed=true]`).length === 1) return tellOneIsNeeded()
  control.ariaPressed = String(!isOn)
  reportSwitch('mobile settings', 'my account', channel, !isOn)
  setUserSocialChannels()
  nameSwitches({ linkedin: 'Linked In', snapchat: 'SnapChat' })
}

/** Saves all switches; if the platform doesn't take them, they show its former settings again. */
function setUserSocialChannels(): Promise<void> {
  return keepSocialChannels((channel) => switchOf(channel)?.ariaPressed === 'true', reloadSwitches)
}

function reloadSwitches(): void {
  for (const control of all(`${idPrefix}div button`)) {
    control.ariaPressed = null
    control.ariaBusy = 'true'
  }
  getUserSocialChannels()
}

/** Tells people who switch off their last channel that they need one. */
export function tellOneIsNeeded(): void {
  displayMsgTwo(
    text('mobile_social_channels_error_popup_message'),
    text('mobile_social_channels_error_popup_title'),
    text('ok_text'),
  )
}

export function reportSwitch(
  category: string,
  action: string,
  channel: ShareChannel,
  isOn: boolean,
): void {
  const name = channel === 'sms' ? 'text' : channel
  PL.gaTrackEvent(category, action, `${name} ${isOn ? 'on' : 'off'}`)
}
