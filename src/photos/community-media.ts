import { appCfg } from '../core/config'
import { tellProblem } from '../core/dialogs/dialogs'
import { type Content, draw, html } from '../core/drawing'
import { film } from '../core/parts/film'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { plain } from '../core/texts/text'
import { camera, type Recording } from '../device/camera'
import { moderate } from './community-photo'
import { tellFailure } from './outcome'
import { asJpeg, readPicture } from './picture'
import type { CommunityAttachment, MessageArea } from './state'
import { objectName, store } from './storage'

const areas: Record<MessageArea, string> = {
  topic: '#community_topic_uploaded_thumbnails',
  response: '#community_response_uploaded_thumbnails',
  private: '#community_private_uploaded_thumbnails',
  privateNew: '#community_create_private_uploaded_thumbnails',
}

/** Lets the participant add one picture or video to the message being written. */
export async function setCommunityUploadPhoto({
  communityType,
}: {
  communityType: MessageArea
}): Promise<void> {
  const chosen = await camera.choosePictureOrVideo()
  if (chosen) await showLoaderUntil(attach(chosen, communityType))
}

async function attach(chosen: Recording, area: MessageArea): Promise<void> {
  const { app_name, user_esid } = appCfg
  const name = `${app_name}/${PL.current_event_id}/${user_esid}/${objectName()}`
  const source = chosen.isVideo ? chosen.address : await smallPicture(chosen)
  if (!source) return tellProblem('photo_unreadable')
  const type = chosen.isVideo ? 'video/mp4' : 'image/png'
  const { outcome, url = '' } = await store('community', name, source, type)
  if (outcome === 'dropped') return
  await displayCommunityUploadedPhoto(url, chosen.isVideo ? 'video' : 'image', area, name)
}

async function smallPicture(chosen: Recording): Promise<string | undefined> {
  const picture = await readPicture(chosen)
  return picture && asJpeg(picture)
}

/** Adds what is stored at an address to the message; a picture only when nothing is wrong with it. */
async function displayCommunityUploadedPhoto(
  asset_url: string,
  type: CommunityAttachment['type'],
  area: MessageArea,
  name = '',
): Promise<void> {
  PL.community_upload_page = area
  if (!asset_url) return tellProblem('community_media_upload_error')
  if (type === 'image') {
    const { outcome, reply } = await moderate(name)
    if (outcome === 'dropped') return
    if (!reply) return tellProblem('community_media_upload_error')
    if (reply.flagged) return tellFailure({ outcome, reply })
  }
  PL.community_upload_files.push({ type, asset_url })
  displayCommunityUploadedMedia()
}

export function displayCommunityUploadedMedia(): void {
  const area = PL.community_upload_page
  if (area) draw(areas[area], PL.community_upload_files.map(attachment))
}

function attachment({ type, asset_url }: CommunityAttachment): Content {
  const medium =
    type === 'image'
      ? picture(asset_url, '', 'community_thumbnail_image')
      : film(asset_url, {
          name: 'community_thumbnail_video',
          controls: appCfg.mobileOS === 'ios',
        })
  return html`<div class="community_media_item">
    ${medium}
    <button
      class="remove_community_media"
      aria-label=${plain('photo_remove')}
      @click=${() => PL.removeCommunityImage(asset_url)}
    ><i class="icon-x"></i></button>
  </div>`
}
