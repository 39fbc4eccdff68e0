import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { find, html } from '../core/drawing'
import { picture } from '../core/parts/picture'
import { fetchFeed, nameDonor } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { reasonOf } from '../core/server/refusal'
import type { ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import { isLinkedInReady } from './accounts'
import { isOnDevice, openComposer, postToPlatform } from './composer'
import { linkChoicesFunctionality } from './link-choices'
import { tellUnsent } from './outcome'

/** Once the platform may post on LinkedIn, the share goes on the way that the event has chosen. */
async function authLinkedIn(button = PL.element): Promise<void> {
  if (!(await isLinkedInReady())) return
  await (PL.mobile_custom_dialog_linkedin
    ? linkChoicesFunctionality(button)
    : openLinkedInLink(button))
}

/** Lets the platform post the message of a button, after the participant has added their words. */
export async function openLinkedInLink(button = PL.element): Promise<void> {
  if (!button) return
  if (!appCfg.LinkedInConnected) return authLinkedIn(button)
  await fetchFeed(button, 'linkedin', ({ title, description = '', linkedin_image }) => {
    const image = PL.localPicturePath || linkedin_image
    PL.localPicturePath = ''
    openComposer({
      title: 'mobile_social_channels_labels_linkedin',
      field: 'linkedin-comment',
      comment: description,
      below: html`${picture(image)}<strong>${title}</strong>`,
      button: 'share_text',
      post: (comment) => shareLinkedInButton({ ...postOf(button), image, comment }, button),
    })
  })
}

export type LinkedInShare = {
  title?: string
  description?: string
  link?: string
  image?: string
  comment?: string
}

/** The platform fills the placeholders of the post itself, all but the donor's name. */
function postOf(button: HTMLElement): LinkedInShare {
  const feed = PL.feeds[button.getAttribute('hash') ?? '']?.linkedin ?? {}
  return {
    title: nameDonor(feed.title ?? '', button),
    description: nameDonor(feed.description ?? '', button),
    link: feed.url,
  }
}

/** A picture of this device goes to the storage first, where LinkedIn finds it. */
export async function shareLinkedInButton(
  share: LinkedInShare,
  button = PL.element,
): Promise<unknown> {
  const { image = '' } = share
  if (!isOnDevice(image)) return shareLinkedIn(share, button)
  const { outcome, url } = await showLoaderUntil(PL.PostS3Image(image))
  if (outcome !== 'dropped') return shareLinkedIn({ ...share, image: url }, button)
}

function shareLinkedIn(share: LinkedInShare, button = PL.element): Promise<unknown> {
  const refuse = (reply: ServerReply & { auth?: boolean }) => {
    const reason = reasonOf(reply)
    if (!reply.auth) {
      return reason ? displayMsg(reason, text('error_text'), text('close_text')) : tellUnsent()
    }
    appCfg.LinkedInConnected = false
    // An open composer keeps the participant's words: once allowed, they share them from there.
    if (find('#linkedin-comment')) isLinkedInReady()
    else authLinkedIn(button)
  }
  return postToPlatform('postLinkedIn', { ...share }, 'linkedin_post_message', refuse)
}
