import { tellProblem } from '../core/dialogs/dialogs'
import { currentPeriod } from '../core/period'
import { forgetPurpose } from '../core/picture-purpose'
import { showLoaderUntil } from '../core/server/loader'
import { camera, longestSide, type MediaFile } from '../device/camera'

export type PictureSource = 'camera' | 'cameraRoll'
/** Only needed if the picture shall be larger or smaller than usual. */
type Size = Parameters<typeof camera.takePicture>[0]

/** Takes a new picture or lets people choose one; undefined if they cancel or leave, or if it can't be read. */
export async function getPicture(
  source: PictureSource,
  size?: Size,
): Promise<HTMLCanvasElement | undefined> {
  const period = currentPeriod()
  const picture = await (source === 'camera' ? camera.takePicture(size) : camera.choosePicture())
  if (!picture || period.aborted) return
  const readable = await showLoaderUntil(readPicture(picture, size?.longestSide))
  if (period.aborted) return
  if (!readable) tellProblem('photo_unreadable')
  return readable
}

/** A picture as a data URL. Drawing it anew has removed its metadata, such as the place where it was taken. */
export async function getPhoto(source: PictureSource, size?: Size): Promise<string | undefined> {
  // Forgets what an earlier picture was for: if Android ends the app behind the camera, the next start would use
  // the new picture for that.
  forgetPurpose()
  const picture = await getPicture(source, size)
  return picture && asJpeg(picture, size?.quality)
}

/** Reads a picture, scaled down; undefined if the file is no picture. */
export async function readPicture(
  { address, preview = '' }: Pick<MediaFile, 'address' | 'preview'>,
  mostPixels = longestSide,
): Promise<HTMLCanvasElement | undefined> {
  // Android's web view can't read HEIC photos, so they are replaced by the phone's own preview.
  const image = await loadImage(address)
    .catch(() => loadImage(preview))
    .catch(() => undefined)
  return image?.naturalWidth ? scaled(image, mostPixels) : undefined
}

export async function loadImage(address: string): Promise<HTMLImageElement> {
  const image = new Image()
  image.src = address
  await image.decode()
  return image
}

/** Scales a picture down until neither side has more than `mostPixels`. */
function scaled(image: HTMLImageElement, mostPixels: number): HTMLCanvasElement {
  const { naturalWidth, naturalHeight } = image
  const scale = Math.min(1, mostPixels / Math.max(naturalWidth, naturalHeight))
  return drawn(naturalWidth * scale, naturalHeight * scale, (context, width, height) =>
    context.drawImage(image, 0, 0, width, height),
  )
}

/** Returns a canvas on which `fill` has drawn, with a white background. */
export function drawn(
  width: number,
  height: number,
  fill: (context: CanvasRenderingContext2D, width: number, height: number) => void,
): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width)
  canvas.height = Math.round(height)
  const context = canvas.getContext('2d') as CanvasRenderingContext2D
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  fill(context, canvas.width, canvas.height)
  return canvas
}

/** The picture as a data URL. */
export const asJpeg = (picture: HTMLCanvasElement, quality = 85): string =>
  picture.toDataURL('image/jpeg', quality / 100)
