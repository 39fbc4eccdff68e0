import type { Gesture } from './fingers'

/** A photo, and which part of it its frame shows. */
export type PhotoFrame = {
  photo: HTMLCanvasElement
  isSquare: boolean
  /** At 1 as much of the photo shows as fits into the frame. */
  zoom: number
  /** The middle of the visible part, as fractions of the photo's width and height. */
  x: number
  y: number
}

export const mostZoom = 4

/** The width of the frame divided by its height. */
export const shapeOf = ({ photo, isSquare }: PhotoFrame): number =>
  isSquare ? 1 : photo.width / photo.height

/** The visible part, in pixels of the photo. */
export function visiblePart(frame: PhotoFrame) {
  const { photo, zoom, x, y } = frame
  const shape = shapeOf(frame)
  const width = Math.min(photo.width, photo.height * shape) / zoom
  const height = width / shape
  return { left: x * photo.width - width / 2, top: y * photo.height - height / 2, width, height }
}

/** Moves the photo by fractions of its frame, and zooms it; the frame stays filled. */
export function moveFrame(frame: PhotoFrame, { x, y, scale }: Omit<Gesture, 'turn'>): void {
  const { photo } = frame
  frame.zoom = Math.min(mostZoom, Math.max(1, frame.zoom * scale))
  const { width, height } = visiblePart(frame)
  const within = (middle: number, visible: number) =>
    Math.min(1 - visible / 2, Math.max(visible / 2, middle))
  frame.x = within(frame.x - (x * width) / photo.width, width / photo.width)
  frame.y = within(frame.y - (y * height) / photo.height, height / photo.height)
}
