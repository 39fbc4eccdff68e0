import { tellProblem } from '../core/dialogs/dialogs'
import { currentPeriod } from '../core/period'
import { forgetPurpose } from '../core/picture-purpose'
import { showLoaderUntil } from '../core/server/loader'
import { camera, longestSide, type MediaFile } from '../device/camera'

export type PictureSource = 'camera' | 'cameraRoll'
/** Where the usual one doesn't do. */
type Size = Parameters<typeof camera.takePicture>[0]

/** A new picture or one of the device's; nothing when who wants it gives up or leaves, or it can't be read. */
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

/** A picture as data, to be handed on: drawn anew, it no longer tells where it was taken. */
export async function getPhoto(source: PictureSource, size?: Size): Promise<string | undefined> {
  forgetPurpose()
  const picture = await getPicture(source, size)
  return picture && asJpeg(picture, size?.quality)
}

/** Nothing where it is no picture. */
export async function readPicture(
  { address, preview = '' }: Pick<MediaFile, 'address' | 'preview'>,
  mostPixels = longestSide,
): Promise<HTMLCanvasElement | undefined> {
  // Many phones take photos of a kind (HEIC) that Android's web view doesn't know.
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

/** Neither of its sides has more than so many pixels. */
function scaled(image: HTMLImageElement, mostPixels: number): HTMLCanvasElement {
  const { naturalWidth, naturalHeight } = image
  const scale = Math.min(1, mostPixels / Math.max(naturalWidth, naturalHeight))
  return drawn(naturalWidth * scale, naturalHeight * scale, (context, width, height) =>
    context.drawImage(image, 0, 0, width, height),
  )
}

/** A canvas with what is drawn on it, on white where that is transparent. */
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

/** The picture's data, as it is sent and kept. */
export const asJpeg = (picture: HTMLCanvasElement, quality = 85): string =>
  picture.toDataURL('image/jpeg', quality / 100)
