import { appCfg } from '../core/config'
import { find, html } from '../core/drawing'
import { whileOpen } from '../core/pages'
import { picture } from '../core/parts/picture'
import { loadFeed, orBlank } from '../core/parts/share-feeds'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { fetchReply } from '../core/server/request'
import type { Answer } from '../core/server/save'
import { bare, text } from '../core/texts/text'
import { facebook } from '../device/facebook'
import type { TextKey } from '../strings'
import { byPlatform, isOnDevice, openComposer, publish } from './composer'
import type { FacebookShareRequest } from './facebook'
import { loadFBjs, signInToFacebook } from './facebook-account'
import { tellUnsent } from './outcome'

/** Who can see the post. The platform gets the place in this list, Facebook the name. */
const audiences: [label: TextKey, facebookName: string][] = [
  ['mobile_facebook_friends', 'ALL_FRIENDS'],
  ['mobile_facebook_public', 'EVERYONE'],
  ['mobile_facebook_only_me', 'SELF'],
]

/** Posts a picture from the library, with the platform's text about the participant's page. */
export async function filtersPostFacebookPickPicture(): Promise<void> {
  const photo = await whilePeriod(PL.getPhoto('cameraRoll'))
  if (!photo) return
  PL.filtersPath = photo
  await filtersFacebookPost()
}

async function filtersFacebookPost(): Promise<void> {
  const query = { feedname: 'share_my_page', product: appCfg.app_mode }
  const feed = await loadFeed(query, filtersFacebookPost)
  if (!feed) return
  const { url, description, caption } = feed
  // Odd, but kept: placeholders such as ":event_name" aren't filled in this post.
  const post = { href: url, quote: orBlank(description), description: orBlank(caption) }
  await shareFacebookFeedFilters(post)
}

/**
 * Opens the composer with a text and the picture in `PL.filtersPath`, which the photo editor sets, too. People
 * sign in to Facebook first.
 */
export async function shareFacebookFeedFilters(request: FacebookShareRequest): Promise<void> {
  const isOpen = whileOpen()
  if ((await isFacebookReady()) && isOpen()) openPhotoPost(request, PL.filtersPath)
}

async function isFacebookReady(): Promise<boolean> {
  const period = currentPeriod()
  await loadFBjs()
  if (!appCfg.FBjsloaded) {
    tellUnsent()
    return false
  }
  const known = await facebook.accessToken()
  const isAllowed = known && (await facebook.hasGranted('email', known))
  const token = isAllowed ? known : await signInToFacebook(['public_profile', 'email'])
  if (!token || period.aborted) return false
  // With this token the platform can post for the participant.
  const url = `${appCfg.server_url}/setFacebookToken`
  fetchReply(url, { type: 'POST', data: { token, dataAjax: 1 }, silent: true })
  return true
}

function openPhotoPost(request: FacebookShareRequest, photo: string): void {
  const { href = '', quote = '', description = '' } = request
  openComposer({
    title: 'mobile_social_channels_labels_facebook',
    field: 'facebook-comment',
    comment: `${quote}\n${description}`,
    below: html`<label>
        ${bare('mobile_facebook_label')}
        <select id="facebook-privacy">
          ${audiences.map(([label]) => html`<option>${text(label)}</option>`)}
        </select>
      </label>
      ${picture(photo)}`,
    button: 'share_text',
    post: () => shareFacebookCustomDialog({ picture: photo, href }),
  })
}

/** Posts a picture with the text and audience of the open composer. */
export function shareFacebookCustomDialog(post: {
  picture: string
  href?: string
}): Promise<boolean> {
  const { picture, href = '' } = post
  const comment = find<HTMLTextAreaElement>('#facebook-comment')?.value ?? ''
  const privacy = find<HTMLSelectElement>('#facebook-privacy')?.selectedIndex ?? 0
  const caption = `${comment} ${href}`
  const send = isOnDevice(picture)
    ? () => postFiltersImageFacebook(picture, caption, privacy)
    : byPlatform('postFacebookFeedAndImage', {
        comment: href ? caption : comment,
        imageURL: picture,
        privacy,
      })
  return publish(comment.trim() || caption, 'facebook_post_message', send)
}

/** Posts a picture of this device straight to Facebook, because the platform couldn't load it. */
async function postFiltersImageFacebook(
  photo: string,
  caption: string,
  audience: number,
): Promise<Answer> {
  const privacy = audiences[audience]?.[1] ?? 'ALL_FRIENDS'
  try {
    await facebook.postPhoto({ photo, caption, privacy })
    return { outcome: 'taken' }
  } catch (error) {
    return { outcome: (error as Error).message === 'refused' ? 'refused' : 'unanswered' }
  }
}
