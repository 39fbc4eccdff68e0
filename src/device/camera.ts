import { App } from '@capacitor/app'
import type { MediaResult } from '@capacitor/camera'
import { Capacitor } from '@capacitor/core'
import { chosenFile } from './chosen-file'
import { untilClosed } from './closing'

export type CameraPart = 'camera' | 'photos'
export type Permission = 'granted' | 'denied' | 'notAsked'

/** A picture or video from the device. */
export type MediaFile = {
  /** Where it lies, for the device's other apps. */
  path: string
  /** Where it lies for the pages of this app, and for `fetch`. */
  address: string
  /** A small picture of it, which pages can always show. */
  preview?: string
  isVideo: boolean
  seconds?: number
}

export const camera = {
  /** What was photographed while Android had ended the app, as data; empty for who gave up. */
  restored: undefined as string | undefined,
  async permission(part: CameraPart): Promise<Permission> {
    if (!Capacitor.isNativePlatform()) return 'granted'
    const { Camera } = await import('@capacitor/camera')
    const state = (await Camera.checkPermissions().catch(() => undefined))?.[part]
    if (state === 'granted' || state === 'limited') return 'granted'
    return state === 'denied' ? 'denied' : 'notAsked'
  },
  /** Asks the participant where that is still open; answers whether the part may be used. */
  async mayUse(part: CameraPart): Promise<boolean> {
    // Android never answers a request for the photos, which need no permission there.
    if ((await camera.permission(part)) === 'granted') return true
    const { Camera } = await import('@capacitor/camera')
    const answer = await Camera.requestPermissions({ permissions: [part] }).catch(() => undefined)
    return answer?.[part] === 'granted' || answer?.[part] === 'limited'
  },
  /** These answer nothing when the participant gives up or access is denied. */
  takePicture: ({ quality, longestSide } = usual): Promise<MediaFile | undefined> =>
    record('image/*', async () => {
      const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera')
      // Of all its calls only this one answers also an app that Android has ended meanwhile.
      const { dataUrl } = await Camera.getPhoto({
        source: CameraSource.Camera,
        resultType: CameraResultType.DataUrl,
        quality,
        width: longestSide,
        height: longestSide,
      })
      return dataUrl ? { type: 0, uri: dataUrl, webPath: dataUrl, saved: false } : undefined
    }),
  takeVideo: (): Promise<MediaFile | undefined> =>
    record('video/*', async () => {
      const { Camera } = await import('@capacitor/camera')
      // A film that is not persistent lies in the cache, which the phone empties by itself.
      const film = await Camera.recordVideo({ includeMetadata: true, isPersistent: false })
      await untilClosed()
      return film
    }),
  choosePicture: (): Promise<MediaFile | undefined> => choose('image/*', 'Photo'),
  chooseVideo: (): Promise<MediaFile | undefined> => choose('video/*', 'Video'),
  choosePictureOrVideo: (): Promise<MediaFile | undefined> => choose('image/*,video/*', 'All'),
}

// Android's plugin keeps this event until somebody listens.
App.addListener('appRestoredResult', ({ pluginId, data }) => {
  if (pluginId === 'Camera') camera.restored = data?.dataUrl ?? ''
})

/** More than any screen shows: a phone's own pictures would slow each step down. */
export const longestSide = 2048
const usual = { quality: 90, longestSide }

/** How the plugin marks a video. */
const videoType = 1

const choose = (type: string, kind: 'Photo' | 'Video' | 'All') =>
  record(type, async () => {
    const { Camera, MediaTypeSelection } = await import('@capacitor/camera')
    const mediaType = MediaTypeSelection[kind]
    // Of photos that Android can't read it would refuse the choice.
    const includeMetadata = kind === 'Video'
    const { results } = await Camera.chooseFromGallery({ mediaType, includeMetadata })
    await untilClosed()
    return results[0]
  })

async function record(
  type: string,
  onDevice: () => Promise<MediaResult | undefined>,
): Promise<MediaFile | undefined> {
  if (!Capacitor.isNativePlatform()) {
    const file = await chosenFile.ask(type)
    if (!file) return
    const address = URL.createObjectURL(file)
    return { path: address, address, isVideo: file.type.startsWith('video/') }
  }
  const result = await onDevice().catch(() => undefined)
  if (!result?.uri) return
  return {
    // Android names just the place.
    path: result.uri.replace(/^\//, 'file:///'),
    address: result.webPath ?? Capacitor.convertFileSrc(result.uri),
    preview: result.thumbnail && `data:image/jpeg;base64,${result.thumbnail}`,
    isVideo: result.type === videoType,
    seconds: result.metadata?.duration,
  }
}
