import { App } from '@capacitor/app'
import type { MediaResult } from '@capacitor/camera'
import { Capacitor } from '@capacitor/core'
import { chosenFile } from './chosen-file'
import { untilClosed } from './closing'

export type CameraPart = 'camera' | 'photos'
export type Permission = 'granted' | 'denied' | 'notAsked'

/** A picture or video from the device. */
export type MediaFile = {
  /** The file's address for plugins and other apps, or the data URL of a photo just taken, which has no file. */
  path: string
  /** The file's address for this app's pages and `fetch`. */
  address: string
  /** A small picture as a data URL, even of formats that the web view can't show. */
  preview?: string
  isVideo: boolean
  seconds?: number
}

export const camera = {
  /**
   * The data URL of a photo taken while Android had ended the app, empty if people took none; `undefined` after
   * any other start.
   */
  restored: undefined as string | undefined,
  async permission(part: CameraPart): Promise<Permission> {
    if (!Capacitor.isNativePlatform()) return 'granted'
    const { Camera } = await import('@capacitor/camera')
    const state = (await Camera.checkPermissions().catch(() => undefined))?.[part]
    if (state === 'granted' || state === 'limited') return 'granted'
    return state === 'denied' ? 'denied' : 'notAsked'
  },
  /** Asks for the permission if it is undecided; returns whether it is granted. */
  async mayUse(part: CameraPart): Promise<boolean> {
    // Checked first, because Android never answers a request for the photos, which need no permission there.
    if ((await camera.permission(part)) === 'granted') return true
    const { Camera } = await import('@capacitor/camera')
    const answer = await Camera.requestPermissions({ permissions: [part] }).catch(() => undefined)
    return answer?.[part] === 'granted' || answer?.[part] === 'limited'
  },
  /** Like the functions below, returns `undefined` if people cancel or access is denied. */
  takePicture: ({ quality, longestSide } = usual): Promise<MediaFile | undefined> =>
    fetchMedia('image/*', async () => {
      const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera')
      // Android may end the app meanwhile. Only this call of the plugin tells the next start its result.
      const { dataUrl } = await Camera.getPhoto({
        source: CameraSource.Camera,
        resultType: CameraResultType.DataUrl,
        quality,
        width: longestSide,
        height: longestSide,
      })
      return dataUrl
        ? { type: mediaTypes.photo, uri: dataUrl, webPath: dataUrl, saved: false }
        : undefined
    }),
  takeVideo: (): Promise<MediaFile | undefined> =>
    fetchMedia('video/*', async () => {
      const { Camera } = await import('@capacitor/camera')
      // Without `isPersistent` the film is in the cache, which the phone empties itself.
      const film = await Camera.recordVideo({ includeMetadata: true, isPersistent: false })
      // An iPhone answers before its film camera or library has closed, and opens no share sheet until then.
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

/** The longest side of photos in pixels: a phone's full size would make each step slow. */
export const longestSide = 2048
const usual = { quality: 90, longestSide }

/** The plugin's numbers for the kinds of media. */
const mediaTypes = { photo: 0, video: 1 }

const choose = (type: string, kind: 'Photo' | 'Video' | 'All') =>
  fetchMedia(type, async () => {
    const { Camera, MediaTypeSelection } = await import('@capacitor/camera')
    const mediaType = MediaTypeSelection[kind]
    // With metadata Android's plugin fails for photos that it can't read.
    const includeMetadata = kind === 'Video'
    const { results } = await Camera.chooseFromGallery({ mediaType, includeMetadata })
    await untilClosed()
    return results[0]
  })

/**
 * Returns what `onDevice` takes or chooses; in a desktop browser, people choose a file of this type instead.
 */
async function fetchMedia(
  fileType: string,
  onDevice: () => Promise<MediaResult | undefined>,
): Promise<MediaFile | undefined> {
  if (!Capacitor.isNativePlatform()) {
    const file = await chosenFile.ask(fileType)
    if (!file) return
    const address = URL.createObjectURL(file)
    return { path: address, address, isVideo: file.type.startsWith('video/') }
  }
  const result = await onDevice().catch(() => undefined)
  if (!result?.uri) return
  return {
    // Android returns a path without "file://".
    path: result.uri.replace(/^\//, 'file:///'),
    address: result.webPath ?? Capacitor.convertFileSrc(result.uri),
    preview: result.thumbnail && `data:image/jpeg;base64,${result.thumbnail}`,
    isVideo: result.type === mediaTypes.video,
    seconds: result.metadata?.duration,
  }
}
