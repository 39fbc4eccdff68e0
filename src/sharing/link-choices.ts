import { createOLMbox } from '../core/dialogs/dialogs'
import { fillLink, openLink } from '../core/links/links'
import { fetchFeed } from '../core/parts/share-feeds'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { stored } from '../core/store'
import { text } from '../core/texts/text'
import { clipboard } from '../device/clipboard'
import type { TextKey } from '../strings'
import { hasContext, reportChoice } from './context'
import { openFacebookLink } from './facebook'
import { openChoices, tellUnsent } from './outcome'
import { type CaptureKind, snap } from './snapchat'
import { openTwitterLink } from './twitter'

/** LinkedIn's share page, whose address ends with the shared link. */
const linkedInShare = 'https://www.linkedin.com/shareArticle?mini=true&url='

/** Begins a share by a button, even one of a charity's own script. Later steps find it in `PL.element`. */
export function openLinkChoices(button: HTMLElement): unknown {
  PL.element = button
  return linkChoicesFunctionality(button)
}

export function linkChoicesFunctionality(button: HTMLElement): unknown {
  const isOf = (channel: string) => button.classList.contains(`${channel}-share`)
  if (isOf('facebook')) return choosePicture(button)
  if (isOf('linkedin')) return shareOnLinkedIn(button)
  if (isOf('twitter')) return shareOnTwitter(button)
  if (isOf('snapchat')) return chooseSnap(button)
}

/**
 * Asks for a picture for Facebook. Only scripts in an app's `custom` folder lead here: the app's own Facebook
 * buttons call `openFacebookLink` directly.
 */
function choosePicture(button: HTMLElement): void {
  createOLMbox({
    title: text('mobile_share_options_title'),
    message: [text('mobile_share_landscape_mode'), ' ', text('mobile_share_options_message')],
    buttons: [
      {
        text: text('mobile_share_options_picture'),
        onclick: () => PL.cameraPictureAuthorization('linkChoices'),
      },
      {
        text: text('mobile_share_options_cameraroll'),
        onclick: () => PL.cameraRollAuthorization('linkChoices'),
      },
      { text: text('mobile_share_options_logo'), onclick: () => openFacebookLink(button) },
    ],
  })
}

/** Copies the text, since LinkedIn's page only takes a link: people paste the text there. */
function shareOnLinkedIn(button: HTMLElement): Promise<void> {
  // Odd, but kept: the platform's setting is overwritten. Only posts by a charity's own script depend on it.
  PL.mobile_custom_dialog_linkedin = true
  return fetchFeed(button, 'linkedin', async ({ description = '', url = '' }) => {
    const isCopied = await whilePeriod(clipboard.write(description))
    // After the end of the session `isCopied` is undefined, and nothing is told.
    if (isCopied === false) tellUnsent()
    if (!isCopied) return
    // A charity's own button may lack the class that names its place (`context.ts`); it only copies the text.
    if (!hasContext(button, 'linkedin')) return
    const post = linkedInShare + encodeURIComponent(fillLink(url))
    openChoices('linkedin_custom_post_title', 'linkedin_custom_post_message', [
      {
        text: 'ok_text',
        onclick() {
          reportChoice(button, 'linkedin', 'linkedin lightbox')
          openLink(post)
        },
      },
    ])
  })
}

const notice = stored<1>('promptedLandscape', 'edition')

/** Shares on Twitter. Before an edition's first tweet on this device a notice recommends photos in landscape. */
function shareOnTwitter(button: HTMLElement): unknown {
  // While the app runs, people don't get the notice again in another edition.
  const isNoticed = notice.read() !== undefined || !PL.twitterClickFirsttime
  if (isNoticed) return openTwitterLink(button)
  notice.keep(1)
  PL.twitterClickFirsttime = false
  openChoices('notice', 'mobile_share_landscape_mode', [
    { text: 'ok_text', onclick: () => openTwitterLink(button) },
  ])
}

const snaps: [label: TextKey, kind: CaptureKind, report: string][] = [
  ['mobile_share_snapchat_options_take_video', 'video', 'snapchat take video'],
  ['mobile_share_snapchat_options_select_video', 'cameraRollvideo', 'snapchat upload video'],
  ['mobile_share_snapchat_options_take_picture', 'photo', 'snapchat take photo'],
  ['mobile_share_snapchat_options_select_picture', 'cameraRoll', 'snapchat upload photo'],
]

function chooseSnap(button: HTMLElement): void {
  // A charity's own button may lack the class that names its place (`context.ts`); it does nothing.
  if (!hasContext(button, 'snapchat')) return
  const choices = snaps.map(([label, kind, report]) => ({
    text: label,
    onclick() {
      snap(kind, button)
      reportChoice(button, 'snapchat', report)
    },
  }))
  openChoices('mobile_share_snapchat_title', 'mobile_share_snapchat_message', choices)
}
