import { type CameraPart, camera } from '../../device/camera'
import { type LocationAccess, position } from '../../device/position'
import { appCfg } from '../config'
import { whilePeriod } from '../period'
import { text } from '../texts/text'
import { ask } from './ask'
import { displayMsg } from './dialogs'

/**
 * Asks for permission to use the camera or the photos. If it is denied, a dialog points to the device's settings.
 * Returns false also if people have signed out or changed the event meanwhile.
 */
export async function mayUse(part: CameraPart): Promise<boolean> {
  const isAllowed = await whilePeriod(camera.mayUse(part))
  const name = part === 'camera' ? 'camera' : 'cameraroll'
  if (isAllowed === false) {
    displayMsg(
      text(`mobile_permissions_${name}_message`),
      text(`mobile_permissions_${name}_title`),
      text('ok_text'),
    )
  }
  return isAllowed === true
}

/**
 * Returns the permission to use the location; asks for it if it is undecided, after a dialog that gives the
 * reason.
 */
export async function locationAccess(): Promise<LocationAccess> {
  const access = await position.access()
  if (access.permission !== 'notAsked') return access
  // iOS shows the reason in its own question.
  if (appCfg.mobileOS !== 'ios') {
    await ask({
      title: text('notice'),
      message: text('motion_google_location_permission_prompt', { '[appname]': appCfg.app_title }),
      answers: [['ok_text', true]],
    })
  }
  return position.askForAccess()
}
