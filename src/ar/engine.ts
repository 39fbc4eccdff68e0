import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { mayUse } from '../core/dialogs/permission'
import { PL } from '../core/pl'
import { unlessRunning } from '../core/server/one-step'
import { text } from '../core/texts/text'
import { pause } from '../core/time'
import { arEngine } from '../device/ar-engine'

/**
 * Opens the engine and sends `scene` to a method of one of its objects. `unlessRunning` and the pause ignore a
 * second tap while the engine starts.
 */
export const requestCameraOpenAr = (
  gameObject: string,
  method: string,
  scene: string,
): Promise<void> =>
  unlessRunning('scene', async () => {
    if (!(await mayUse('camera'))) return
    tellUnless(await arEngine.openWithMessage(gameObject, method, scene))
    await pause(500)
  })

/** Opens a scene by the engine's object "SceneChange", whose method has the same name. */
export const openScene = (scene: string): Promise<void> =>
  requestCameraOpenAr('SceneChange', 'SceneChange', scene)

/**
 * Opens a scene by the engine's older call, after which the engine can send messages to the app. Its callers have
 * already asked for the camera.
 */
export async function launch(scene: string): Promise<void> {
  tellUnless(await arEngine.open(scene))
}

function tellUnless(isOpen: boolean): void {
  if (isOpen) return
  displayMsg(
    text('mobile_qmr_ar_disabled_message'),
    text('mobile_qmr_ar_disabled_title'),
    text('ok_text'),
  )
}

/** Opens the scene that recognises printed markers. */
export const openScanner = (): Promise<void> => openScene('Vumarkscene')

/** Opens the scanner from the login page. "Glimmerbox" is the name of the app's games. */
export function tryAugmentedReality(): Promise<void> {
  PL.gaTrackEvent('mobile login', 'click', 'what is the glimmerbox')
  return openScanner()
}

/** Opens the filters for faces, a scene that the engine has by another name on each system. */
export const openFaceFilters = (): Promise<void> =>
  openScene(appCfg.mobileOS === 'android' ? 'FaceFilters2022' : 'FaceBlendShapes')
