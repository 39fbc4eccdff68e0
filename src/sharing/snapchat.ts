import { appCfg } from '../core/config'
import { displayMsg, tellProblem } from '../core/dialogs/dialogs'
import { fetchFeed } from '../core/parts/share-feeds'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { type CameraPart, camera } from '../device/camera'
import { type Snap, snapchat } from '../device/snapchat'
import type { TextKey } from '../strings'

export type CaptureKind = 'photo' | 'video' | 'cameraRoll' | 'cameraRollvideo'

type Medium = { path: string; seconds?: number }
type Capture = { part: CameraPart; record(): Promise<Medium | undefined> }

const photo = async (source: 'camera' | 'cameraRoll') => {
  const path = await PL.getPhoto(source)
  return path ? { path } : undefined
}

const captures: Record<CaptureKind, Capture> = {
  photo: { part: 'camera', record: () => photo('camera') },
  video: { part: 'camera', record: () => camera.takeVideo() },
  cameraRoll: { part: 'photos', record: () => photo('cameraRoll') },
  cameraRollvideo: { part: 'photos', record: () => camera.chooseVideo() },
}

const denied: Record<CameraPart, [message: TextKey, title: TextKey]> = {
  camera: ['mobile_permissions_camera_message', 'mobile_permissions_camera_title'],
  photos: ['mobile_permissions_cameraroll_message', 'mobile_permissions_cameraroll_title'],
}

function tellDenied(kind: CaptureKind): void {
  const [message, title] = denied[captures[kind].part]
  const isIPhone = appCfg.mobileOS === 'ios'
  // Odd, but kept: the notice closes by "OK" on an iPhone and by "Close" on Android.
  const button = text(isIPhone ? 'ok_text' : 'close_text')
  // On an iPhone the message also explains why the camera is needed.
  if (isIPhone && (kind === 'photo' || kind === 'video')) {
    displayMsg(
      text(`mobile_share_snapchat_camera_denied_${kind}`),
      text('mobile_social_channels_error_popup_title'),
      button,
    )
  } else displayMsg(text(message), text(title), button)
}

/** Snapchat's limit. Odd, but kept: the app checks it only for videos chosen on Android. */
const tooManySeconds = 15
const longestCaption = 250

/** Takes or chooses a photo or video, and sends it to Snapchat with the button's message. */
export async function snap(kind: CaptureKind, button: HTMLElement): Promise<void> {
  const { part, record } = captures[kind]
  const mayUse = await whilePeriod(camera.mayUse(part))
  if (mayUse === false) tellDenied(kind)
  const medium = mayUse && (await whilePeriod(record()))
  if (!medium) return
  const { path, seconds = 0 } = medium
  if (kind === 'cameraRollvideo' && appCfg.mobileOS !== 'ios' && seconds >= tooManySeconds) {
    return tellProblem('cannot_post_snapchat_length_error')
  }
  await fetchFeed(button, 'snapchat', ({ description = '', url = '' }) =>
    sendSnap({ media: path, caption: description.slice(0, longestCaption), link: url }),
  )
}

async function sendSnap(content: Snap): Promise<void> {
  const period = currentPeriod()
  await snapchat
    .send(content)
    .catch(() => period.aborted || tellProblem('cannot_post_message_snapchat'))
}
