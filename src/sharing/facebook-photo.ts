import { appCfg } from '../core/config'
import { closeModal, tellSuccess } from '../core/dialogs/dialogs'
import { find, html } from '../core/drawing'
import { whileOpen } from '../core/pages'
import { picture } from '../core/parts/picture'
import { loadFeed, orBlank } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, ajaxRequest } from '../core/server/request'
import { text } from '../core/texts/text'
import { facebook } from '../device/facebook'
import type { TextKey } from '../strings'
import { isOnDevice, openComposer, postToPlatform } from './composer'
import type { FacebookShareRequest } from './facebook'
import { loadFBjs, signInToFacebook } from './facebook-account'
import { tellUnsent } from './outcome'

/** Who sees the post; the platform knows them by their place in this list. */
const audiences: [label: TextKey, facebookName: string][] = [
  ['mobile_facebook_friends', 'ALL_FRIENDS'],
  ['mobile_facebook_public', 'EVERYONE'],
  ['mobile_facebook_only_me', 'SELF'],
]

/** Posts a picture from the library together with the text about the participant's page. */
export async function filtersPostFacebookPickPicture(): Promise<void> {
  const photo = await PL.getPhoto('cameraRoll')
  if (!photo) return
  PL.filtersPath = photo
  await filtersFacebookPost()
}

async function filtersFacebookPost(): Promise<void> {
  const query = { feedname: 'share_my_page', product: appCfg.app_mode }
  const feed = await loadFeed(query, filtersFacebookPost)
  if (!feed) return
  const { url, description, caption } = feed
  const post = { href: url, quote: orBlank(description), description: orBlank(caption) }
  await shareFacebookFeedFilters(post)
}

/** Lets who is signed in to Facebook change the text, and choose who sees it with the picture. */
export async function shareFacebookFeedFilters(request: FacebookShareRequest): Promise<void> {
  const isOpen = whileOpen()
  if ((await isFacebookReady()) && isOpen()) openPhotoPost(request, PL.filtersPath)
}

async function isFacebookReady(): Promise<boolean> {
  await loadFBjs()
  if (!appCfg.FBjsloaded) {
    tellUnsent()
    return false
  }
  const known = await facebook.accessToken()
  const isAllowed = known && (await facebook.hasGranted('email', known))
  const token = isAllowed ? known : await signInToFacebook(['public_profile', 'email'])
  if (token) updateToken(token)
  return token !== undefined
}

/** The platform posts for the participant with it. */
function updateToken(token: string): void {
  ajaxRequest({
    url: address('setFacebookToken'),
    type: 'POST',
    data: { token, dataAjax: 1 },
    dataType: 'html',
    silent: true,
  })
}

function openPhotoPost(request: FacebookShareRequest, photo: string): void {
  const { href = '', quote = '', description = '' } = request
  openComposer({
    title: 'mobile_social_channels_labels_facebook',
    field: 'facebook-comment',
    comment: `${quote}\n${description}`,
    below: html`<label>
        ${text('mobile_facebook_label')}
        <select id="facebook-privacy">
          ${audiences.map(([label]) => html`<option>${text(label)}</option>`)}
        </select>
      </label>
      ${picture(photo)}`,
    button: 'share_text',
    post(comment) {
      const audience = find<HTMLSelectElement>('#facebook-privacy')?.selectedIndex ?? 0
      const post = isOnDevice(photo) ? postFiltersImageFacebook : postFacebookCustomDialog
      return post(photo, `${comment} ${href}`, audience)
    },
  })
}

/** Posts a picture of this device straight to Facebook. */
async function postFiltersImageFacebook(
  photo: string,
  caption: string,
  audience: number,
): Promise<void> {
  const isOpen = whileOpen()
  const privacy = audiences[audience]?.[1] ?? 'ALL_FRIENDS'
  const isPosted = await showLoaderUntil(facebook.postPhoto({ photo, caption, privacy }))
  if (!isPosted) return tellUnsent()
  if (isOpen()) closeModal()
  tellSuccess('facebook_post_message')
}

/** Lets the platform post a picture of the web. */
const postFacebookCustomDialog = (
  imageURL: string,
  comment: string,
  privacy: number,
): Promise<unknown> =>
  postToPlatform(
    'postFacebookFeedAndImage',
    { comment, imageURL, privacy },
    'facebook_post_message',
  )
