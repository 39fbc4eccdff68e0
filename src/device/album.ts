import { succeeds } from './hand-over'

export const album = {
  /** Saves a picture, given by its URL or data URL, in the device's photos. */
  save: (picture: string): Promise<boolean> => succeeds(save(picture)),
}

async function save(path: string): Promise<void> {
  const { Media } = await import('@capacitor-community/media')
  await Media.savePhoto({ path })
}
