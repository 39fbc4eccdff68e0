import { all, type Content, draw, find, html, nothing } from '../drawing'
import { holdFocus } from '../focus'
import { untilEnd } from '../period'
import { noteChange } from '../second-taps'
import { plain, text } from '../texts/text'

export type DialogButton = {
  id?: string
  /** Closes nothing by itself: an action that ends the dialog begins with `closeModal`. */
  onclick?(): void
  text: Content
  class?: string
}

export type DialogOptions = {
  title?: Content
  message?: Content
  /** A smaller text under the message. */
  caption?: Content
  image?: Content
  buttons?: DialogButton[]
  /** Raises the box, so that the keyboard leaves its fields free. */
  positionTop?: boolean
  /** Runs when the close control is tapped, before the box closes. */
  close?(): void
  className?: string
  /** A notice: each of its controls closes it, and it alone, whatever lies beneath. */
  closesAlone?: boolean
  /** What follows once a notice has closed, however that happened. */
  goOn?(): void
  /** Runs once the box is gone, also when all are closed at once. */
  gone?(): void
  /** Boxes over a box lie on layer 2. */
  layer?: 2
  role?: 'alertdialog'
  /** An empty title reads "Notice". */
  notice?: boolean
  /** Where the focus goes, if not to the close control. */
  focus?: 'title'
  /** The close control is for the eye only. */
  silentClose?: boolean
  /** Only its own buttons end it. */
  stays?: boolean
}

const boxes = () => all('.modal') as HTMLDialogElement[]

/** Closes every box of both layers. */
export const closeModal = (): void => close(boxes())

/** Closes the boxes that lie over another box. */
export const closeModalTwo = (): void => close(boxes().filter((box) => box.matches('.modaltwo')))

export const isDialogOpen = (): boolean => boxes().length > 0

/** As the device's back does; answers whether there was a box. */
export function leaveTopBox(): boolean {
  const top = boxes().at(-1)
  top?.dispatchEvent(new Event('cancel', { cancelable: true }))
  return top !== undefined
}

/** All of the topmost box but its cross, for an entry that rests there until it is answered. */
export const boxContent = (): HTMLElement[] => all(boxes().at(-1)?.children).slice(1)

/** Closes the box with this content, if it is still open, and no other. */
export function closeBox([part]: HTMLElement[]): void {
  const box = part?.closest<HTMLDialogElement>('.modal')
  if (box?.isConnected) close([box])
}

const written =
  'input:not([type=checkbox], [type=radio], [type=button]), textarea, [contenteditable]'
/** The field in which people write, until they press something. */
let field: Element | null = null

/** What opens after a press is about that, and takes the focus. */
export function noteWriting(press?: Event): void {
  field = (press?.target as Element | undefined)?.closest(written) ?? null
}

const isWriting = () => field?.contains(document.activeElement) === true

const place = () => find('.environment') ?? document.body

let opened = 0

/** Opens a box over the page: the browser keeps focus, keys and screen readers in the topmost one. */
export function open(given: DialogOptions): HTMLDialogElement {
  // It comes by itself, and leaves the focus and the keys to whoever is writing.
  const comesBeside = isWriting()
  const options = comesBeside ? { ...given, closesAlone: true } : given
  const id = `box-${++opened}`
  const box = document.createElement('dialog')
  box.className = `modal ${options.layer ? 'modaltwo' : ''} ${options.className ?? ''}`
  box.classList.toggle('alone', options.closesAlone === true)
  box.classList.toggle('raised', options.positionTop === true)
  if (options.role) box.role = options.role
  box.setAttribute('aria-labelledby', `${id}-title`)
  box.setAttribute('aria-describedby', `${id}-message`)

  const leave = () => {
    if (options.stays && !comesBeside) return
    if (options.closesAlone) close([box])
    else if (options.layer) closeModalTwo()
    else closeModal()
    options.goOn?.()
  }
  draw(box, contentOf(id, options, leave))
  leaveOnRequest(box, leave)
  const forget = untilEnd(() => close([box]))
  const giveBackFocus = holdFocus()
  const clearUp = () => {
    forget()
    const above = boxes().slice(boxes().indexOf(box)).at(1)
    place().prepend(...box.querySelectorAll('.beside'))
    box.remove()
    if (above) above.addEventListener('close', giveBackFocus, { capture: true, once: true })
    else giveBackFocus()
    options.gone?.()
  }
  box.addEventListener('close', clearUp, { once: true })
  if (comesBeside) return showBeside(box)
  place().append(box)
  box.showModal()
  box.querySelector<HTMLElement>(options.focus ? '.modal__title' : '.modal__close')?.focus()
  noteChange()
  return box
}

function contentOf(id: string, options: DialogOptions, leave: () => void): Content {
  const leaveByControl = () => {
    options.close?.()
    leave()
  }
  const buttons = options.buttons?.map((button) => {
    const onclick = () => {
      if (options.closesAlone) leave()
      button.onclick?.()
    }
    return buttonMarkup({ ...button, onclick })
  })
  const title = options.title || (options.notice ? text('notice') : nothing)
  return html`
    <button
      class="modal__close"
      aria-label=${plain('mobile_modal_close')}
      aria-hidden=${options.silentClose ? 'true' : nothing}
      tabindex=${options.silentClose ? -1 : 0}
      @click=${leaveByControl}
    ></button>
    <h2 id="${id}-title" class="modal__title" tabindex="-1">${title}</h2>
    ${options.image ? html`<div class="modal__image">${options.image}</div>` : nothing}
    ${
      options.message
        ? html`<div id="${id}-message" class="modal__message" tabindex="-1">${options.message}</div>`
        : nothing
    }
    ${options.caption ? html`<div class="modal__caption">${options.caption}</div>` : nothing}
    ${buttons?.length ? html`<div class="modal__buttons">${buttons}</div>` : nothing}
  `
}

/** In a box, all around it could neither be seen nor tapped. */
function showBeside(box: HTMLDialogElement): HTMLDialogElement {
  box.classList.replace('modal', 'beside')
  box.role = 'alert'
  // It lies over the other half of the screen than the field.
  const top = field?.getBoundingClientRect().top ?? 0
  box.classList.toggle('below', top < innerHeight / 2)
  const front = boxes().at(-1) ?? place()
  front.prepend(box)
  // `show` would take the focus.
  box.setAttribute('open', '')
  return box
}

/** By Escape, the device's back, or a tap beside the box. */
function leaveOnRequest(box: HTMLDialogElement, leave: () => void): void {
  box.addEventListener('cancel', (event) => {
    // A film or a list of choices within may be cancelled, too.
    if (event.target !== box) return
    event.preventDefault()
    leave()
  })
  box.addEventListener('click', (event) => {
    if (event.target === box && isBeside(event, box)) leave()
  })
}

function isBeside({ clientX: x, clientY: y }: MouseEvent, box: HTMLElement): boolean {
  const { left, right, top, bottom } = box.getBoundingClientRect()
  return x < left || x > right || y < top || y > bottom
}

function buttonMarkup(button: DialogButton): Content {
  return html`<button
    id=${button.id ?? nothing}
    class=${button.class ? `btn ${button.class}` : 'btn'}
    @click=${button.onclick}
  >${button.text}</button>`
}

function close(closing: HTMLDialogElement[]): void {
  if (closing.length === 0) return
  // The topmost first: it lies over the others, which have the focus from before.
  for (const box of closing.reverse()) {
    box.close()
    box.dispatchEvent(new Event('close'))
  }
  noteChange()
}
