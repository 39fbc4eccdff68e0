import type { Gesture } from './fingers'

/** The part of a photo that its frame shows. */
export type PhotoFrame = {
  photo: HTMLCanvasElement
  isSquare: boolean
  /** 1 shows as much as the frame can hold. */
  zoom: number
  /** The middle of what shows, as shares of the photo's width and height. */
  x: number
  y: number
}

export const mostZoom = 4

/** Width by height. */
export const shapeOf = ({ photo, isSquare }: PhotoFrame): number =>
  isSquare ? 1 : photo.width / photo.height

/** What shows, in the photo's own pixels. */
export function visiblePart(frame: PhotoFrame) {
  const { photo, zoom, x, y } = frame
  const shape = shapeOf(frame)
  const width = Math.min(photo.width, photo.height * shape) / zoom
  const height = width / shape
  return { left: x * photo.width - width / 2, top: y * photo.height - height / 2, width, height }
}

/** Moves the photo beneath its frame, never past its edges. */
export function moveFrame(frame: PhotoFrame, { x, y, scale }: Omit<Gesture, 'turn'>): void {
  const { photo } = frame
  frame.zoom = Math.min(mostZoom, Math.max(1, frame.zoom * scale))
  const { width, height } = visiblePart(frame)
  const within = (middle: number, share: number) =>
    Math.min(1 - share / 2, Math.max(share / 2, middle))
  frame.x = within(frame.x - (x * width) / photo.width, width / photo.width)
  frame.y = within(frame.y - (y * height) / photo.height, height / photo.height)
}
