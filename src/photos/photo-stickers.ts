import { draw, html } from '../core/drawing'
import { plain } from '../core/texts/text'
import { download } from '../device/http'
import type { Gesture } from './fingers'
import { loadImage } from './picture'
import type { Sticker } from './stickers'

/** A sticker on the photo: its middle and width are fractions of the frame, its turn is in radians. */
export type PlacedSticker = {
  element: HTMLElement
  image: HTMLImageElement
  x: number
  y: number
  width: number
  turn: number
}

/** Loads a sticker and puts it near the middle of the photo, on which `earlier` stickers are already. */
export async function placeSticker(sticker: Sticker, earlier: number): Promise<PlacedSticker> {
  // Downloaded first, because a canvas with a picture from another server can't be saved.
  const address = URL.createObjectURL(await download(sticker.image))
  const image = await loadImage(address).finally(() => URL.revokeObjectURL(address))
  image.draggable = false
  const element = document.createElement('div')
  element.className = 'placed-sticker'
  element.tabIndex = 0
  element.role = 'group'
  element.ariaLabel = sticker.name
  draw(
    element,
    html`${image}
      <button data-remove aria-label=${plain('photo_remove')}><i class="icon-x"></i></button>
      <span data-turn><i class="icon-rotate-cw"></i></span>`,
  )
  // Each new sticker is shifted a little, so that it doesn't hide the one before.
  const place = 0.5 + (earlier % 4) * 0.06
  const placed = { element, image, x: place, y: place, width: 0.35, turn: 0 }
  showSticker(placed)
  return placed
}

/** Moves a sticker by fractions of the frame, resizes and turns it. */
export function moveSticker(sticker: PlacedSticker, { x, y, scale, turn }: Gesture): void {
  const within = (place: number) => Math.min(1, Math.max(0, place))
  sticker.x = within(sticker.x + x)
  sticker.y = within(sticker.y + y)
  sticker.width = Math.min(0.7, Math.max(0.12, sticker.width * scale))
  sticker.turn += turn
  showSticker(sticker)
}

function showSticker({ element, x, y, width, turn }: PlacedSticker): void {
  const percent = (share: number) => `${share * 100}%`
  Object.assign(element.style, { left: percent(x), top: percent(y), width: percent(width) })
  element.style.rotate = `${turn}rad`
}

const still: Gesture = { x: 0, y: 0, scale: 1, turn: 0 }
const keys: Record<string, Partial<Gesture>> = {
  ArrowLeft: { x: -0.02 },
  ArrowRight: { x: 0.02 },
  ArrowUp: { y: -0.02 },
  ArrowDown: { y: 0.02 },
  '+': { scale: 1.1 },
  '-': { scale: 1 / 1.1 },
  '<': { turn: -0.1 },
  '>': { turn: 0.1 },
}

/** The gesture for which a key stands. */
export const gestureOfKey = (key: string): Gesture | undefined =>
  keys[key] && { ...still, ...keys[key] }
