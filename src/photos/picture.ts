import { tellProblem } from '../core/dialogs/dialogs'
import { showLoaderUntil } from '../core/server/loader'
import { camera, longestSide, type MediaFile } from '../device/camera'

export type PictureSource = 'camera' | 'cameraRoll'

/** A new picture or one of the device's; nothing when the participant gives up or it can't be read. */
export async function getPicture(source: PictureSource): Promise<HTMLCanvasElement | undefined> {
  const picture = await (source === 'camera' ? camera.takePicture() : camera.choosePicture())
  if (!picture) return
  const readable = await showLoaderUntil(readPicture(picture))
  if (!readable) tellProblem('photo_unreadable')
  return readable
}

/** The same as data, for who hands it on: drawn anew, it no longer tells where it was taken. */
export async function getPhoto(source: PictureSource): Promise<string | undefined> {
  const picture = await getPicture(source)
  return picture && asJpeg(picture)
}

/** Nothing where it is no picture. */
export async function readPicture({
  address,
}: Pick<MediaFile, 'address'>): Promise<HTMLCanvasElement | undefined> {
  const image = await loadImage(address).catch(() => undefined)
  return image?.naturalWidth ? scaled(image) : undefined
}

export async function loadImage(address: string): Promise<HTMLImageElement> {
  const image = new Image()
  image.src = address
  await image.decode()
  return image
}

function scaled(image: HTMLImageElement): HTMLCanvasElement {
  const { naturalWidth, naturalHeight } = image
  const scale = Math.min(1, longestSide / Math.max(naturalWidth, naturalHeight))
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
export const asJpeg = (picture: HTMLCanvasElement): string => picture.toDataURL('image/jpeg', 0.85)
