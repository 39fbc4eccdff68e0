import { appCfg } from '../core/config'
import { type Content, draw, find, html } from '../core/drawing'
import { film } from '../core/parts/film'
import { block } from '../core/parts/forms'
import { picture } from '../core/parts/picture'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { reasonOf } from '../core/server/refusal'
import { type Answer, save } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import { camera, type MediaFile } from '../device/camera'
import { publish } from './community-photo'
import { asJpeg, readPicture } from './picture'
import type { PhotoReply } from './picture-sending'
import type { CommunityAttachment, MessageArea } from './state'
import { objectName, store } from './storage'

const areas: Record<MessageArea, string> = {
  topic: '#community_topic_uploaded_thumbnails',
  response: '#community_response_uploaded_thumbnails',
  private: '#community_private_uploaded_thumbnails',
  privateNew: '#community_create_private_uploaded_thumbnails',
}

/**
 * The attachments of the message that is being written, and their place in its form. The next message gets a new
 * form element, so a late upload never shows there.
 */
const ofMessage = () => ({
  files: PL.community_upload_files,
  place: find(areas[PL.community_upload_page ?? 'topic']),
})

/**
 * Lets people attach a picture or video to the message they are writing. The file belongs to that message, even
 * if they write another one before the upload has finished; until then the message can't be sent.
 */
export async function setCommunityUploadPhoto(communityType: MessageArea): Promise<void> {
  PL.community_upload_page = communityType
  const message = ofMessage()
  // The buttons that send or attach, but not Cancel.
  const form = message.place?.closest('form')
  const buttons = form?.querySelectorAll<HTMLElement>('.btn:not(.ghost), [data-action=attachMedia]')
  // Phones hand over large files a moment after their gallery has closed: until then the message would go without.
  const unblock = block(buttons)
  const chosen = await whilePeriod(camera.choosePictureOrVideo()).finally(unblock)
  if (!chosen) return
  begin(message.place)
  const type = chosen.isVideo ? 'video' : 'image'
  const { isTaken, reply } = await save({
    name: plain('community_upload_attachment_label'),
    from: buttons,
    send: upload(chosen),
    explain: (reply) =>
      reply?.flagged
        ? text('photo_upload_flagged')
        : reasonOf(reply) || text('community_media_upload_error'),
    button: 'close_text',
  })
  if (!isTaken) return
  message.files.push({ type, asset_url: reply?.data ?? '' })
  displayCommunityUploadedMedia(message)
}

/** Uploads a file. Pictures are checked for offensive content, videos aren't. */
function upload(chosen: MediaFile): () => Promise<Answer<PhotoReply>> {
  const { app_name, user_esid } = appCfg
  const name = `${app_name}/${PL.current_event_id}/${user_esid}/${objectName()}`
  if (chosen.isVideo) return () => store('community', name, chosen.address, 'video/mp4')
  return async () => {
    const picture = await whilePeriod(readPicture(chosen))
    if (picture) return publish(name, asJpeg(picture))
    return { outcome: 'refused', reply: { message: plain('photo_unreadable') } }
  }
}

/** Marks the form as begun, because an added or removed attachment is part of the message. */
function begin(place?: HTMLElement): void {
  const form = place?.closest('form')
  if (form) form.dataset.entry ??= 'begun'
}

export function displayCommunityUploadedMedia({ files, place } = ofMessage()): void {
  const removeCommunityImage = (file: CommunityAttachment) => {
    files.splice(files.indexOf(file), 1)
    begin(place)
    displayCommunityUploadedMedia({ files, place })
  }
  draw(
    place,
    files.map((file) => attachment(file, () => removeCommunityImage(file))),
  )
}

function attachment({ type, asset_url }: CommunityAttachment, remove: () => void): Content {
  const medium =
    type === 'image'
      ? picture(asset_url, '', 'community_thumbnail_image')
      : film(asset_url, {
          className: 'community_thumbnail_video',
          // Odd, but kept: only on an iPhone can people play the video before they send it.
          controls: appCfg.mobileOS === 'ios',
        })
  return html`<div class="community_media_item">
    ${medium}
    <button
      class="remove_community_media"
      aria-label=${plain('photo_remove')}
      @click=${remove}
    ><i class="icon-x"></i></button>
  </div>`
}
