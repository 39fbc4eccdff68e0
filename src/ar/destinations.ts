import { appCfg } from '../core/config'
import { mayUse } from '../core/dialogs/permission'
import { PL } from '../core/pl'
import { arEngine } from '../device/ar-engine'
import { launch } from './engine'
import { loggedInARButton, loggedInColorARButton, openGameARButton } from './records'

const reported = (report: [string, string, string], scene: string) => (): Promise<void> => {
  PL.gaTrackEvent(...report)
  return launch(scene)
}

/** The destinations that the app opens in a way of their own; any other name is that of a scene. */
const destinations: Record<string, () => Promise<void>> = {
  // These three give the engine the participant's record in place of a scene's name.
  loggedInARButton,
  loggedInColorARButton,
  openGameAR: openGameARButton,
  gamesMenuButton: reported(['mobile games', 'games', 'face filters'], 'Face Filters'),
  // Without a name the engine opens its scanner.
  augmentedReality: reported(['mobile login', 'click', 'ar scanning'], ''),
}

/** Opens a destination after asking for the camera, and on iOS for the photos, where the scenes save pictures. */
export async function arCameraPictureAuthorization(destination: string): Promise<void> {
  if (!(await mayUse('camera'))) return
  const isOnIos = appCfg.mobileOS === 'ios'
  if (isOnIos && !(await mayUse('photos'))) return
  if (Object.hasOwn(destinations, destination)) return destinations[destination]()
  // On iOS the engine knows this scene by another name, and needs no call after it.
  if (isOnIos && destination === 'Kylmar1') return launch('ARScene_1StartLine')
  // All other scenes are named twice: when the engine opens, and by a call to it.
  await launch(destination)
  await arEngine.send('openScene', destination)
}
