import { appCfg } from '../core/config'
import { find, html } from '../core/drawing'
import { picture } from '../core/parts/picture'
import { fetchFeed, nameDonor } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { reasonOf } from '../core/server/refusal'
import type { ServerReply } from '../core/server/request'
import type { Answer } from '../core/server/save'
import { plain } from '../core/texts/text'
import { isLinkedInReady } from './accounts'
import { byPlatform, isOnDevice, openComposer, publish } from './composer'
import { linkChoicesFunctionality } from './link-choices'

/** Asks for the permission to post on LinkedIn, and then continues the share. */
async function authLinkedIn(button: HTMLElement): Promise<void> {
  if (!(await isLinkedInReady())) return
  // Odd, but kept: with this setting people go on to LinkedIn's own page, which needs no permission.
  await (PL.mobile_custom_dialog_linkedin
    ? linkChoicesFunctionality(button)
    : openLinkedInLink(button))
}

/** Opens the composer with the message of a share button, by default of the one tapped last. */
export async function openLinkedInLink(button = PL.element): Promise<void> {
  if (!button) return
  if (!appCfg.LinkedInConnected) return authLinkedIn(button)
  await fetchFeed(button, 'linkedin', ({ title, description = '', linkedin_image }) => {
    // An app's own script can have made a picture, for one post only.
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

/** The message named by the button's `hash`, with the donor's name; the platform fills in other placeholders. */
function postOf(button: HTMLElement): LinkedInShare {
  const feed = PL.feeds[button.getAttribute('hash') ?? '']?.linkedin ?? {}
  return {
    title: nameDonor(feed.title ?? '', button),
    description: nameDonor(feed.description ?? '', button),
    link: feed.url,
  }
}

export async function shareLinkedInButton(
  share: LinkedInShare,
  button = PL.element,
): Promise<void> {
  const nameInMessages =
    share.comment || share.title || plain('mobile_social_channels_labels_linkedin')
  const send = () => shareLinkedIn(share, button)
  await publish(nameInMessages, 'linkedin_post_message', send, reasonOf)
}

/** `auth` means that the participant has to allow posts on LinkedIn again. */
type LinkedInReply = ServerReply & { auth?: boolean }

async function shareLinkedIn(
  share: LinkedInShare,
  button?: HTMLElement,
): Promise<Answer<LinkedInReply>> {
  const post = { ...share }
  // LinkedIn can't load a picture from this device, so it is uploaded first.
  if (isOnDevice(post.image ?? '')) {
    const { outcome, reply } = await PL.PostS3Image(post.image ?? '')
    if (outcome !== 'taken') return { outcome }
    post.image = reply?.data
  }
  const send = byPlatform<LinkedInReply>('postLinkedIn', post)
  const answer = await send()
  if (!answer.reply?.auth) return answer
  appCfg.LinkedInConnected = false
  // `isLinkedInReady` asks for the permission again. An open composer keeps its text for the next try.
  if (find('#linkedin-comment')) isLinkedInReady()
  else if (button) authLinkedIn(button)
  return { outcome: 'dropped' }
}
