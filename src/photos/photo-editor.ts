import { closeDialog, displayMsgTwo, showModal } from '../core/dialogs/dialogs'
import { type Content, find, html, nothing } from '../core/drawing'
import { dialogInFront } from '../core/focus'
import { showLoaderUntil } from '../core/server/loader'
import { plain, text } from '../core/texts/text'
import { within } from '../core/time'
import { followFingers, type Gesture } from './fingers'
import './photo-editor.css'
import { mostZoom, moveFrame, type PhotoFrame, shapeOf, visiblePart } from './photo-frame'
import { gestureOfKey, moveSticker, type PlacedSticker, placeSticker } from './photo-stickers'
import { asJpeg, drawn } from './picture'
import type { Sticker } from './stickers'

type Work = {
  frame: PhotoFrame
  placed: PlacedSticker[]
  /** Stickers that are still loading; "Save" waits for them. */
  coming: Promise<void>[]
}

/** The longer side of the finished picture, in pixels. */
const longestSide = 1024

/** Opens the editor, in which people crop a photo and put stickers on it. */
export function openPhotoEditor(
  photo: HTMLCanvasElement,
  stickers: Sticker[],
  onSaved: (picture: string) => void,
): void {
  const frame = { photo, isSquare: false, zoom: 1, x: 0.5, y: 0.5 }
  const work: Work = { frame, placed: [], coming: [] }
  const save = async (dialog: HTMLDialogElement) => {
    await showLoaderUntil(Promise.all(work.coming))
    // A message about a sticker that didn't load lies over the editor: people may then save again.
    if (dialogInFront() !== dialog) return
    const picture = asJpeg(composed(work))
    closeDialog(dialog)
    onSaved(picture)
  }
  showModal({
    className: 'photo-editor',
    title: text('update_photo_title'),
    message: html`
      <div class="stage" tabindex="0" role="group" aria-label=${plain('update_photo_title')}>${photo}</div>
      ${frameControls(work.frame)}${stickers.length ? tray(work, stickers) : nothing}`,
    buttons: [{ text: text('save_text'), act: save }, { text: text('cancel_text') }],
  })
  listen(work)
  showFrame(work.frame)
}

const stage = () => find('.photo-editor .stage') as HTMLElement

function frameControls(frame: PhotoFrame): Content {
  const zoom = ({ target }: Event) => {
    const { value } = target as HTMLInputElement
    moveFrame(frame, { x: 0, y: 0, scale: Number(value) / frame.zoom })
    showFrame(frame)
  }
  const changeShape = ({ currentTarget }: Event) => {
    frame.isSquare = !frame.isSquare
    ;(currentTarget as HTMLElement).ariaPressed = String(frame.isSquare)
    // Without a movement this only makes the photo fill the new shape.
    moveFrame(frame, { x: 0, y: 0, scale: 1 })
    showFrame(frame)
  }
  return html`<div class="frame-controls">
    <label>
      ${text('photo_zoom')}
      <input type="range" min="1" max=${mostZoom} step="0.01" value="1" @input=${zoom} />
    </label>
    <button class="btn small ghost" aria-pressed="false" @click=${changeShape}>
      <i class="icon-crop"></i>${text('photo_crop_square')}
    </button>
  </div>`
}

function tray({ placed, coming }: Work, stickers: Sticker[]): Content {
  const add = async (sticker: Sticker, button: HTMLElement) => {
    if (button.ariaBusy === 'true') return
    button.ariaBusy = 'true'
    const placing = placeSticker(sticker, placed.length).catch(() => undefined)
    const added = await within(15_000, placing)
    button.ariaBusy = null
    // People may have closed the editor while the sticker loaded.
    if (!button.isConnected) return
    if (!added) return displayMsgTwo(text('time_out'), text('connection_error'), text('ok_text'))
    placed.push(added)
    stage().append(added.element)
    added.element.focus({ preventScroll: true })
  }
  return html`<p class="sub">${text('photo_sticker_help')}</p>
    <div class="sticker-tray">
      ${stickers.map(
        (sticker) => html`<button
          aria-label=${sticker.name}
          @click=${({ currentTarget }: Event) =>
            void coming.push(add(sticker, currentTarget as HTMLElement))}
        ><img src=${sticker.preview} alt="" /></button>`,
      )}
    </div>`
}

/** Fingers and keys move the sticker that has the focus, or else the photo within its frame. */
function listen({ frame, placed }: Work): void {
  const stickerAt = (element: Element | null) =>
    placed.find((sticker) => sticker.element.contains(element))
  const move = (gesture: Gesture) => {
    const sticker = stickerAt(document.activeElement)
    if (sticker) return moveSticker(sticker, gesture)
    moveFrame(frame, gesture)
    showFrame(frame)
  }
  const remove = (sticker: PlacedSticker) => {
    placed.splice(placed.indexOf(sticker), 1)
    sticker.element.remove()
    stage().focus({ preventScroll: true })
  }

  followFingers(
    stage(),
    (touched) => {
      const element = stickerAt(touched)?.element ?? stage()
      element.focus({ preventScroll: true })
      // One finger at the sticker's handle turns it around its middle, which this returns.
      if (!touched.closest('[data-turn]')) return
      const { left, top, width, height } = element.getBoundingClientRect()
      return { x: left + width / 2, y: top + height / 2 }
    },
    ({ x, y, ...gesture }) => {
      // Stickers and the photo move by fractions of the stage, not by pixels.
      const { clientWidth, clientHeight } = stage()
      move({ ...gesture, x: x / clientWidth, y: y / clientHeight })
    },
  )
  stage().addEventListener('click', ({ target }) => {
    const sticker = stickerAt(target as Element)
    if (sticker && (target as Element).closest('[data-remove]')) remove(sticker)
  })
  stage().addEventListener('keydown', (event) => {
    const sticker = stickerAt(event.target as Element)
    const gesture = gestureOfKey(event.key)
    if (sticker && ['Delete', 'Backspace'].includes(event.key)) remove(sticker)
    else if (gesture) move(gesture)
    else return
    event.preventDefault()
  })
}

function showFrame(frame: PhotoFrame): void {
  const { photo, zoom } = frame
  const { left, top, width, height } = visiblePart(frame)
  stage().style.setProperty('--shape', String(shapeOf(frame)))
  Object.assign(photo.style, {
    width: `${(photo.width / width) * 100}%`,
    left: `${(-left / width) * 100}%`,
    top: `${(-top / height) * 100}%`,
  })
  const slider = find<HTMLInputElement>('.frame-controls input')
  if (slider) slider.value = String(zoom)
}

/** Draws the finished picture: the visible part of the photo, with the stickers on it. */
function composed({ frame, placed }: Work): HTMLCanvasElement {
  const shape = shapeOf(frame)
  const part = visiblePart(frame)
  const size = [longestSide * Math.min(1, shape), longestSide / Math.max(1, shape)] as const
  return drawn(...size, (context, width, height) => {
    const scale = width / part.width
    context.setTransform(scale, 0, 0, scale, -part.left * scale, -part.top * scale)
    context.drawImage(frame.photo, 0, 0)
    for (const { image, ...sticker } of placed) {
      const stickerWidth = sticker.width * width
      const stickerHeight = (stickerWidth * image.naturalHeight) / image.naturalWidth
      context.setTransform(1, 0, 0, 1, sticker.x * width, sticker.y * height)
      context.rotate(sticker.turn)
      context.drawImage(image, -stickerWidth / 2, -stickerHeight / 2, stickerWidth, stickerHeight)
    }
  })
}
