import { appCfg } from '../core/config'
import { closeModal, tellSuccess } from '../core/dialogs/dialogs'
import { find, html } from '../core/drawing'
import { whileOpen } from '../core/pages'
import { facebookPost, loadFeed } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { text } from '../core/texts/text'
import { facebook } from '../device/facebook'
import type { TextKey } from '../strings'
import { openComposer, postToPlatform } from './composer'
import type { FacebookShareRequest } from './facebook'
import { checkFacebookPermsWrite } from './facebook-account'
import { tellUnsent } from './outcome'

/** Who sees the post; the platform knows them by their place in this list. */
const audiences: [label: TextKey, facebookName: string][] = [
  ['mobile_facebook_friends', 'ALL_FRIENDS'],
  ['mobile_facebook_public', 'EVERYONE'],
  ['mobile_facebook_only_me', 'SELF'],
]

/** Posts a picture from the library together with the text about the participant's page. */
export async function filtersPostFacebookPickPicture(): Promise<void> {
  const picture = await PL.getPhoto('cameraRoll')
  if (!picture) return
  PL.filtersPath = picture
  await filtersFacebookPost()
}

async function filtersFacebookPost(): Promise<void> {
  const query = { feedname: 'share_my_page', product: appCfg.app_mode }
  const feed = await loadFeed(query, filtersFacebookPost)
  if (feed) await shareFacebookFeedFilters(facebookPost(feed))
}

/** Once the participant is signed in to Facebook, they can change the text and choose who sees it. */
const shareFacebookFeedFilters = (request: FacebookShareRequest): Promise<void> =>
  checkFacebookPermsWrite({ callback: () => openPhotoPost(request, PL.filtersPath) })

function openPhotoPost(request: FacebookShareRequest, picture: string): void {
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
      <img src=${picture} alt="" />`,
    button: 'share_text',
    post(comment) {
      const audience = find<HTMLSelectElement>('#facebook-privacy')?.selectedIndex ?? 0
      const isOnDevice = /^(file|data|blob):/.test(picture)
      const post = isOnDevice ? postFiltersImageFacebook : postFacebookCustomDialog
      return post(picture, `${comment} ${href}`, audience)
    },
  })
}

/** Posts a picture of this device straight to Facebook. */
async function postFiltersImageFacebook(
  picture: string,
  caption: string,
  audience: number,
): Promise<void> {
  const isOpen = whileOpen()
  const privacy = audiences[audience]?.[1] ?? 'ALL_FRIENDS'
  if (!(await showLoaderUntil(facebook.postPhoto({ picture, caption, privacy })))) {
    return tellUnsent()
  }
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
