import { appCfg } from '../core/config'
import { draw, find } from '../core/drawing'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { face } from './message'
import { enterCommunity } from './status'

/** A detour on the way to the community, after its terms: participants can add their picture. */
export const photoPage: Page = {
  id: 'community-photo',
  isDetour: true,
  markup: `
    <h1 langId="mobile_base_community_photo_title"></h1>
    <section class="card done">
      <h2 id="community_photo_heading"></h2>
      <p langId="community_photo_subtitle"></p>
      <img id="community_photo_main_image" class="photo" alt=""><b class="avatar"></b>
      <div class="actions">
        <button data-action="takeCommunityPhoto" data-args='["Camera", "take photo"]'><i
            class="icon-camera"></i><span langId="community_photo_take_photo"></span></button>
        <button data-action="takeCommunityPhoto" data-args='["CameraRoll", "upload photo"]'><i
            class="icon-image"></i><span langId="community_photo_upload_photo"></span></button>
      </div>
      <button class="btn" data-action="saveCommunityPhoto" langId="community_photo_save_photo"></button>
      <button class="quiet" data-action="uploadCommunityPhotoLater"
        langId="community_photo_upload_later"></button>
    </section>`,
  beforeShow() {
    // In spite of its name, `getUserInfoFirstName` is the first name itself.
    draw(
      '#community_photo_heading',
      text('community_photo_heading', { '<user_name>': PL.getUserInfoFirstName }),
    )
    // Without a picture, the styles show the avatar in its place.
    find('#community_photo_main_image')?.removeAttribute('src')
    draw('#community-photo .avatar', face())
  },
}

export function takeCommunityPhoto(source: 'Camera' | 'CameraRoll', label: string): unknown {
  PL.gaTrackEvent('community', 'image', label)
  return source === 'Camera'
    ? PL.cameraPictureAuthorization('communityCamera')
    : PL.cameraRollAuthorization('communityCameraRoll')
}

/** Runs after a tap on "Save Photo". The function in `PL` is that of the room `photos`, which uploads it. */
export const saveCommunityPhoto = (): Promise<void> => PL.saveCommunityPhoto()

export function uploadCommunityPhotoLater(): Promise<void> {
  PL.gaTrackEvent('community', 'image', 'later')
  // Others see the default avatar, if the app has one.
  PL.communityPhoto = appCfg.community_avatar || undefined
  return enterCommunity()
}
