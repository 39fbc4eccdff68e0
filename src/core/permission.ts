import { type CameraPart, camera } from '../platform/camera'
import { displayMsg } from './dialogs'
import { text } from './text'

/** Asks for the camera or the photos; where they are denied, only the device's settings help. */
export async function mayUse(part: CameraPart): Promise<boolean> {
  const isAllowed = await camera.mayUse(part)
  const name = part === 'camera' ? 'camera' : 'cameraroll'
  if (!isAllowed) {
    displayMsg(
      text(`mobile_permissions_${name}_message`),
      text(`mobile_permissions_${name}_title`),
      text('ok_text'),
    )
  }
  return isAllowed
}
