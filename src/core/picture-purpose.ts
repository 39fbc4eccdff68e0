import { camera } from '../device/camera'
import { files } from '../device/files'
import { registrationHere } from './store'

const file = 'begun.json'

/**
 * Takes a picture, and stores its purpose on the device meanwhile: Android may end the app behind the camera to
 * free memory, and delivers the picture after the next start.
 */
export async function takeWithPurpose<Picture>(
  purpose: object,
  take: () => Promise<Picture>,
): Promise<Picture> {
  await files.write(file, JSON.stringify({ owner: registrationHere(), purpose }))
  return take().finally(forgetPurpose)
}

/**
 * Deletes the stored purpose. Code that takes a picture without `takeWithPurpose` calls this first: otherwise, if
 * Android ends the app, the picture would be used for an earlier purpose.
 */
export const forgetPurpose = (): Promise<void> => files.remove(file)

/** Returns the delivered picture and its purpose, once, and only to the person who has taken it. */
export async function takeRestoredPicture<Purpose>(): Promise<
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
