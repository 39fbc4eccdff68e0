import { appCfg } from '../core/config'
import { displayMsg, tellProblem } from '../core/dialogs'
import { showLoaderUntil } from '../core/loader'
import { PL } from '../core/pl'
import { fetchFeed } from '../core/share-feeds'
import { text } from '../core/text'
import { type CameraPart, camera, type Recording } from '../platform/camera'
import { type SnapPreview, snapchat } from '../platform/snapchat'
import type { TextKey } from '../strings'

export type CaptureKind = 'photo' | 'video' | 'cameraRoll' | 'cameraRollvideo'

type Capture = {
  part: CameraPart
  contentType: SnapPreview['contentType']
  record(): Promise<Recording | undefined>
}

const captures: Record<CaptureKind, Capture> = {
  photo: { part: 'camera', contentType: 'photo', record: () => camera.takePicture(50) },
  video: { part: 'camera', contentType: 'video', record: camera.takeVideo },
  cameraRoll: { part: 'photos', contentType: 'photo', record: camera.choosePicture },
  cameraRollvideo: { part: 'photos', contentType: 'video', record: camera.chooseVideo },
}

const denied: Record<CameraPart, [message: TextKey, title: TextKey]> = {
  camera: ['mobile_permissions_camera_message', 'mobile_permissions_camera_title'],
  photos: ['mobile_permissions_cameraroll_message', 'mobile_permissions_cameraroll_title'],
}

/** Takes or picks what goes to Snapchat; giving up ends the share without a word. */
export async function snap(kind: CaptureKind, button = PL.element): Promise<void> {
  if (!button || !Object.hasOwn(captures, kind)) return
  const { part, contentType, record } = captures[kind]
  if (!(await camera.mayUse(part))) {
    const [message, title] = denied[part]
    return displayMsg(text(message), text(title), text('close_text'))
  }
  const recording = await record()
  if (!recording) return
  const media = contentType === 'video' ? await fitVideo(recording, kind) : recording.path
  if (!media) return tellProblem('cannot_post_snapchat_length_error')
  await openSnapchatLink(media, contentType, button)
}

const mostBytes = 15_000_000
const tooLong = 15

/** Where the video lies once it suits Snapchat, if it can; on iOS Snapchat's side sees to that. */
async function fitVideo(
  { path, bytes = 0, seconds = 0 }: Recording,
  kind: CaptureKind,
): Promise<string | undefined> {
  if (appCfg.mobileOS === 'ios') return path
  if (kind === 'cameraRollvideo' && seconds >= tooLong) return
  return bytes > mostBytes ? showLoaderUntil(snapchat.shrinkVideo(path)) : path
}

/** Adds the message of the button to a picture or video. */
export async function openSnapchatLink(
  media: string,
  contentType: SnapPreview['contentType'],
  button = PL.element,
): Promise<void> {
  if (!button) return
  await fetchFeed(button, 'snapchat', ({ description = '', url = '', snapchat_image = '' }) =>
    sendSnap({
      media,
      caption: description.slice(0, 250),
      URL: url,
      sticker: snapchat_image,
      contentType,
    }),
  )
}

const refusals: Record<string, TextKey> = {
  'android size error': 'cannot_post_snapchat_size_error',
  'android length error': 'cannot_post_snapchat_length_error',
}

export async function sendSnap(preview: SnapPreview): Promise<void> {
  await snapchat.preview(preview).catch(({ message }: Error) => {
    tellProblem(refusals[message] ?? 'cannot_post_message_snapchat')
  })
}
