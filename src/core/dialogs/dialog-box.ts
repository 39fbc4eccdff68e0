import { all, type Content, draw, find, html, nothing } from '../drawing'
import { holdFocus } from '../focus'
import { untilEnd } from '../period'
import { noteChange } from '../second-taps'
import { plain, text } from '../texts/text'
import { writtenLine } from './written-line'

export type DialogButton = {
  id?: string
  text: Content
  class?: string
  /** What follows once the box has closed. */
  onclick?(): unknown
  /** In place of `onclick`: checks or saves while the box stays, and ends it by `closeBox`. */
  act?(box: HTMLDialogElement): unknown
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
  /** It asks for nothing: whoever leaves it loses nothing. */
  onlyTells?: boolean
  /** What follows once one of its controls has closed it. */
  goOn?(): void
  /** Runs once the box is gone, also with its page or period. */
  gone?(): void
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

export const isDialogOpen = (): boolean => boxes().length > 0

/** Those in which people have something to finish: a form, a question. */
export const unfinishedBoxes = (): HTMLDialogElement[] =>
  boxes().filter((box) => !box.matches('.only-tells'))

/** As the device's back and Escape do; answers whether there was a box. */
export function leaveLatestBox(): boolean {
  const latest = all('.modal, .beside').at(-1)
  latest?.dispatchEvent(new Event('cancel', { cancelable: true }))
  return latest !== undefined
}

/** What rests in a box until its entry is answered: not the way out, nor a notice that has come. */
export const contentOf = (box?: HTMLDialogElement): HTMLElement[] =>
  all(box?.children).filter((part) => !part.matches('.modal__close, .beside'))

/** Closes it, if it is still open, and no other. */
export function closeBox(box?: HTMLDialogElement): void {
  if (!box?.isConnected) return
  box.close()
  box.dispatchEvent(new Event('close'))
  noteChange()
}

/** Closes all of them. */
export const closeModal = (): void => boxes().forEach(closeBox)

/** The fields in which people write: a wheel or a slider is none. */
const written =
  'input:not([type=checkbox], [type=radio], [type=button], [type=range], [inputmode=none]), textarea, [contenteditable]'
/** The box or page in which people write, until they press something. */
let writingPlace: Element | null = null
/** The field in which they write now: a key may have led them to the next one of that place. */
const field = () =>
  (writingPlace?.contains(document.activeElement) && document.activeElement?.closest(written)) ||
  undefined

/** A press elsewhere than in a field ends the writing: what opens then is about that, and takes the focus. */
export function noteWriting(press?: Event): void {
  const target = press?.target as Element | undefined
  writingPlace = target?.closest(written)?.closest('.modal, .page') ?? null
}

const place = () => find('.environment') ?? document.body

let opened = 0

/** Opens a box over the page: the browser keeps focus, keys and screen readers in the topmost one. */
export function open(options: DialogOptions): HTMLDialogElement {
  const id = `box-${++opened}`
  const box = document.createElement('dialog')
  box.className = `modal ${options.className ?? ''}`
  box.classList.toggle('only-tells', options.onlyTells === true)
  box.classList.toggle('raised', options.positionTop === true)
  if (options.role) box.role = options.role
  box.setAttribute('aria-labelledby', `${id}-title`)
  box.setAttribute('aria-describedby', `${id}-message`)

  const end = () => {
    closeBox(box)
    options.goOn?.()
  }
  const leave = () => {
    if (!options.stays) end()
  }
  const press = ({ act, onclick }: DialogButton) => {
    if (act) return act(box)
    end()
    onclick?.()
  }
  draw(box, markup(id, options, leave, press))
  leaveOnRequest(box, leave)
  // In a form without a button of its own Enter presses the first one.
  box.addEventListener('submit', ({ submitter }) => {
    if (!submitter) box.querySelector<HTMLElement>('.modal__buttons .btn')?.click()
  })
  const forget = untilEnd(() => closeBox(box))
  const giveBackFocus = holdFocus()
  const clearUp = () => {
    forget()
    const above = boxes().slice(boxes().indexOf(box)).at(1)
    const notices = box.querySelectorAll('.beside')
    box.remove()
    front().append(...notices)
    if (above) above.addEventListener('close', giveBackFocus, { capture: true, once: true })
    else giveBackFocus()
    options.gone?.()
  }
  box.addEventListener('close', clearUp, { once: true })
  // Somebody is writing, so the box comes by itself: the focus and the keys stay with them.
  if (field()) return showBeside(box)
  place().append(box)
  box.showModal()
  // Beneath it no notice could be seen or closed.
  box.append(...all('.beside'))
  box.querySelector<HTMLElement>(options.focus ? '.modal__title' : '.modal__close')?.focus()
  noteChange()
  return box
}

function markup(
  id: string,
  options: DialogOptions,
  leave: () => void,
  press: (button: DialogButton) => void,
): Content {
  const leaveByControl = () => {
    options.close?.()
    leave()
  }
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
    ${
      options.buttons?.length
        ? html`<div class="modal__buttons">
            ${options.buttons.map((button) => buttonMarkup(button, () => press(button)))}
          </div>`
        : nothing
    }
  `
}

const front = () => boxes().at(-1) ?? place()

/** Within the box in front, if there is one: around that nothing could be seen or tapped. */
function showBeside(box: HTMLDialogElement): HTMLDialogElement {
  box.classList.replace('modal', 'beside')
  box.role = 'alert'
  front().append(box)
  // `show` would take the focus.
  box.setAttribute('open', '')
  keepFieldFree()
  field()?.scrollIntoView({ block: 'nearest' })
  return box
}

/** A notice never covers what is written: on a page it lies over the other half of the screen, in a box above all else. */
export function keepFieldFree(): void {
  for (const notice of all('.beside')) {
    const written = field()
    if (written) notice.classList.toggle('below', writtenLine(written) < innerHeight / 2)
  }
}

/** By Escape, the device's back, or a tap beside the box. */
function leaveOnRequest(box: HTMLDialogElement, leave: () => void): void {
  box.addEventListener('cancel', (event) => {
    // A film or a list of choices within may be cancelled, too.
    if (event.target !== box) return
    event.preventDefault()
    leave()
  })
  // Who selects text may let go outside.
  let beganWithin = false
  box.addEventListener('pointerdown', (event) => {
    beganWithin = !isBeside(event, box)
  })
  box.addEventListener('click', (event) => {
    if (event.target === box && isBeside(event, box) && !beganWithin) leaveLatestBox()
  })
}

function isBeside({ clientX: x, clientY: y }: MouseEvent, box: HTMLElement): boolean {
  const { left, right, top, bottom } = box.getBoundingClientRect()
  return x < left || x > right || y < top || y > bottom
}

function buttonMarkup(button: DialogButton, onclick: () => void): Content {
  return html`<button
    id=${button.id ?? nothing}
    class=${button.class ? `btn ${button.class}` : 'btn'}
    @click=${onclick}
  >${button.text}</button>`
}
