import { appCfg } from '../core/config'
import { mayUse } from '../core/permission'
import { PL } from '../core/pl'
import { arEngine } from '../platform/ar-engine'

/** Opens a scene, named by the text that the engine's object gets. */
export async function requestCameraOpenAr(
  gameObject: string,
  method: string,
  scene: string,
): Promise<void> {
  if (await mayUse('camera')) await arEngine.openWithMessage(gameObject, method, scene)
}

type Destination = { report?: [string, string, string]; opens: string }

/** Places that the app knows by a name of its own; any other name is that of a scene. */
const destinations: Record<string, Destination> = {
  gamesMenuButton: { report: ['mobile games', 'games', 'face filters'], opens: 'Face Filters' },
  augmentedReality: { report: ['mobile login', 'click', 'ar scanning'], opens: '' },
  Kylmar1: { opens: 'ARScene_1StartLine' },
}

/** Opens a place that can send pictures back: on iOS these go to the photos. */
export async function arCameraPictureAuthorization(destination: string): Promise<void> {
  if (!(await mayUse('camera'))) return
  if (appCfg.mobileOS === 'ios' && !(await mayUse('photos'))) return
  if (Object.hasOwn(destinations, destination)) {
    const { report, opens } = destinations[destination]
    if (report) PL.gaTrackEvent(...report)
    await arEngine.open(opens)
  } else {
    await arEngine.open(destination)
    await arEngine.send('openScene', destination)
  }
}
