import { closeDialog, createOLMbox } from '../core/dialogs/dialogs'
import { all, type Content, find, html } from '../core/drawing'
import { currentPage } from '../core/pages'
import { channelIcon, type ShareChannel, sendsSms } from '../core/parts/share-buttons'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { keepSocialChannels, loadSocialChannels } from './channels'
import { channelChoices, reportSwitch, tellOneIsNeeded } from './social-channels'

const idPrefix = 'mobile_social_channels_icons_popup_'

/** Loads the channels at each visit of home; people who have never chosen theirs are asked. */
export const prepareSocialChannels = () =>
  loadSocialChannels(({ user_configured_social_channels }) => {
    const isDue = user_configured_social_channels === 'false'
    if (isDue && currentPage() === 'home') createOLMboxSocialChannels()
  })

/** Opens the dialog with the channels of the event, all switched on, unless it is open already. */
export function createOLMboxSocialChannels(): void {
  const offered = channelChoices.filter(isOffered)
  if (offered.length === 0 || find(`#${idPrefix}div`)) return
  createOLMbox({
    className: 'to-answer',
    role: 'alertdialog',
    focus: 'title',
    closesOnlyByButtons: true,
    title: text('mobile_social_channels_title_popup'),
    message: html`<p>${text('mobile_social_channels_subtitle_popup')}</p>
      <div id="${idPrefix}div" class="actions">${offered.map(drawSwitch)}</div>`,
    buttons: [{ text: text('mobile_social_channels_save_popup'), act: saveSocialChannelsPopup }],
  })
}

const isOffered = (channel: ShareChannel) =>
  PL.currentSocialChannels?.enabled_feeds?.[`${channel}_enabled`] === 'Yes' &&
  (channel !== 'sms' || sendsSms())

function drawSwitch(channel: ShareChannel): Content {
  const flip = ({ currentTarget }: Event) => {
    const control = currentTarget as HTMLButtonElement
    const isOn = control.ariaPressed !== 'true'
    control.ariaPressed = String(isOn)
    reportSwitch('mobile home', 'social lightbox', channel, isOn)
  }
  return html`<button id="${idPrefix}${channel}" aria-pressed="true" @click=${flip}>
    <i class="icon-${channelIcon(channel)}"></i>
    <span>${text(`mobile_social_channels_labels_${channel}`)}</span>
  </button>`
}

function saveSocialChannelsPopup(dialog: HTMLDialogElement): void {
  const chosen = all(`#${idPrefix}div [aria-pressed=true]`).map(({ id }) => id)
  if (chosen.length === 0) return tellOneIsNeeded()
  keepSocialChannels((channel) => chosen.includes(`${idPrefix}${channel}`))
  closeDialog(dialog)
}
