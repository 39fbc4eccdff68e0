import { camera } from '../device/camera'
import { files } from '../device/files'
import { registrationHere } from './store'

const file = 'begun.json'

/**
 * Android, short of memory, may end the app behind the camera. Until the picture is there, what it is
 * for waits on the device.
 */
export async function whileAway<Picture>(
  purpose: object,
  take: () => Promise<Picture>,
): Promise<Picture> {
  await files.write(file, JSON.stringify({ owner: registrationHere(), purpose }))
  return take().finally(forgetPurpose)
}

/** Also before the camera takes a picture for anything else. */
export const forgetPurpose = (): Promise<void> => files.remove(file)

/** What the camera has given such an app, and what it is for: once, for who was there. */
export async function takeUp<Purpose>(): Promise<
  { picture: string; purpose: Purpose } | undefined
> {
  const picture = camera.restored
  if (picture === undefined) return
  const kept = JSON.parse((await files.read(file)) ?? '{}')
  if (kept.owner !== registrationHere()) return
  camera.restored = undefined
  forgetPurpose()
  return { picture, purpose: kept.purpose }
}
