import { Capacitor } from '@capacitor/core'
import { handOver } from './hand-over'

export const album = {
  /** Saves a picture, by its address or its data, among the device's photos. */
  save: (picture: string): Promise<boolean> =>
    handOver('album', { picture }, async () => {
      const { Media } = await import('@capacitor-community/media')
      const onAndroid = Capacitor.getPlatform() === 'android'
      const albumIdentifier = onAndroid ? (await Media.getAlbumsPath()).path : undefined
      await Media.savePhoto({ path: picture, albumIdentifier })
    }),
}
