import { camera } from '../device/camera'
import { files } from '../device/files'
import { appCfg } from './config'

const file = 'begun.json'
const owner = () => `${appCfg.user_esid} ${appCfg.event_esid}`

/**
 * Android, short of memory, may end the app behind the camera. Until the picture is there, what it is
 * for waits on the device.
 */
export async function whileAway<Picture>(
  state: object,
  take: () => Promise<Picture>,
): Promise<Picture> {
  await files.write(file, JSON.stringify({ owner: owner(), state }))
  return take().finally(forgetBegun)
}

export const forgetBegun = (): Promise<void> => files.remove(file)

/** What the camera has given such an app, and what it is for: once, for who was there. */
export async function takeUp<State>(): Promise<{ picture: string; state: State } | undefined> {
  const picture = camera.restored
  if (picture === undefined) return
  const begun = JSON.parse((await files.read(file)) ?? '{}')
  if (begun.owner !== owner()) return
  camera.restored = undefined
  forgetBegun()
  return { picture, state: begun.state }
}
