import { all, type Content, draw, find, html, nothing } from '../drawing'
import { restoreDrafts } from '../parts/drafts'
import { untilEnd } from '../period'
import { PL } from '../pl'
import { plain, text } from '../texts/text'

export type DialogButton = {
  id?: string
  /** Closes nothing by itself: an action that ends the dialog begins with `closeModal`. */
  onclick?(): void
  text?: Content
  class?: string
  style?: string
}

export type DialogOptions = {
  title?: Content
  message?: Content
  /** The body of a form box and of an error box. */
  content?: Content
  /** A smaller text under the message. */
  caption?: Content
  image?: Content
  buttons?: DialogButton[]
  /** Runs when the close control is tapped, before the box closes. */
  close?(): void
  closeGaEvent?(): void
  gaCloseEvent?(): void
  /** Raises the box, so that the keyboard leaves its fields free. */
  positionTop?: boolean
  noHeading?: boolean
  /** Runs once the box is shown. */
  callback?(): void
  className?: string
  /** A notice: each of its controls closes it, and it alone, whatever lies beneath. */
  closesAlone?: boolean
  /** What follows once a notice has closed, however that happened. */
  goOn?(): void
  /** Runs once the box is gone, also when all are closed at once. */
  gone?(): void
}

export type Kind = {
  layer?: 1 | 2
  role?: 'dialog' | 'alertdialog'
  /** An empty title reads "Notice". */
  notice?: boolean
  focus?: 'title' | 'close' | 'none'
  /** The close control is for the eye only. */
  silentClose?: boolean
  /** The box stays when its close control or the page behind is tapped. */
  stays?: boolean
}

const pageRegions =
  '#top_nav_container, #top_bottom_nav_container, #main_content_div, #bottom_nav_container'

/** Closes every box of both layers. */
export function closeModal(): void {
  close(all('.modal, .modal__overlay'))
}

/** Closes the boxes that lie over another box. */
export function closeModalTwo(): void {
  close(all('.modaltwo, .modal__overlaytwo'))
}

export function isDialogOpen(): boolean {
  return find('.modal') !== undefined
}

/** All of the topmost box but its cross, for an entry that rests there until it is answered. */
export const boxContent = (): HTMLElement[] => all(all('.modal').at(-1)?.children).slice(1)

/** Closes the box with this content, if it is still open, and no other. */
export function closeBox([part]: HTMLElement[]): void {
  const box = part?.closest('.modal')
  if (box?.isConnected) close(all([box.previousElementSibling ?? box, box]))
}

let boxes = 0

/** Opens a box over the page; each kind of box is one way of opening it. */
export function open(options: DialogOptions, kind: Kind): HTMLElement {
  const id = `box-${++boxes}`
  const second = kind.layer === 2
  const box = document.createElement('div')
  box.className = `modal ${second ? 'modaltwo' : ''} ${options.className ?? ''}`
  box.classList.toggle('raised', options.positionTop === true)
  box.classList.toggle('alone', options.closesAlone === true)
  if (kind.role) {
    box.role = kind.role
    box.ariaModal = 'true'
    box.setAttribute('aria-labelledby', `${id}-title`)
    box.setAttribute('aria-describedby', `${id}-message`)
  }

  const overlay = document.createElement('div')
  overlay.className = `modal__overlay ${second ? 'modal__overlaytwo' : ''}`

  const leave = () => {
    if (options.closesAlone) close([overlay, box])
    else if (!kind.stays) (second ? closeModalTwo : closeModal)()
    options.goOn?.()
  }
  const leaveByControl = () => {
    options.closeGaEvent?.()
    options.gaCloseEvent?.()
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
  const title = options.title || (kind.notice ? text('notice') : nothing)
  draw(
    box,
    html`
      <button
        class="modal__close"
        aria-label=${plain('mobile_modal_close')}
        aria-hidden=${kind.silentClose ? 'true' : nothing}
        tabindex=${kind.silentClose ? -1 : 0}
        @click=${leaveByControl}
      ></button>
      ${
        options.noHeading
          ? html`<p id="${id}-title" class="modal__title" tabindex="-1">${title}</p>`
          : html`<h2 id="${id}-title" class="modal__title" tabindex="-1">${title}</h2>`
      }
      ${options.image ? html`<div class="modal__image">${options.image}</div>` : nothing}
      ${
        options.message
          ? html`<div id="${id}-message" class="modal__message" tabindex="-1">${options.message}</div>`
          : nothing
      }
      ${options.caption ? html`<div class="modal__caption">${options.caption}</div>` : nothing}
      ${buttons?.length ? html`<div class="modal__buttons">${buttons}</div>` : nothing}
    `,
  )

  ignoreHastyTaps(box, overlay, leave)
  if (options.gone) box.addEventListener('close', options.gone)
  box.addEventListener(
    'close',
    untilEnd(() => close([overlay, box])),
  )
  ;(find('.environment') ?? document.body).append(overlay, box)
  restoreDrafts(box)
  keepToTopmost()
  if (kind.focus !== 'none') {
    box
      .querySelector<HTMLElement>(kind.focus === 'title' ? '.modal__title' : '.modal__close')
      ?.focus()
  }
  return box
}

function ignoreHastyTaps(box: HTMLElement, overlay: HTMLElement, leave: () => void): void {
  const opened = performance.now()
  const isTooSoon = (event: Event) => event.timeStamp - opened < 400
  overlay.addEventListener('click', (event) => {
    // The second tap of a quick double tap must not close what the first one has opened.
    if (!event.isTrusted || !isTooSoon(event)) leave()
  })
  // Nor may it choose something there that nobody has read yet.
  const ignoreSecondTap = (event: MouseEvent) => {
    const isKey = event.isTrusted && event.detail === 0
    if ((event.detail > 1 || isKey) && isTooSoon(event)) event.stopPropagation()
  }
  box.addEventListener('click', ignoreSecondTap, { capture: true })
}

function buttonMarkup(button: DialogButton): Content {
  return html`<button
    id=${button.id ?? nothing}
    class=${button.class ? `btn ${button.class}` : 'btn'}
    style=${button.style ?? nothing}
    @click=${button.onclick}
  >${button.text ?? 'button'}</button>`
}

export function remove(box: Element): void {
  box.previousElementSibling?.remove()
  box.remove()
}

const focusable = 'a[href], button, input, select, textarea, [tabindex]'

/** The box beneath has the focus again; after the last one, the control that opened the dialog, else the page. */
function close(elements: Element[]): void {
  for (const element of elements) {
    element.remove()
    element.dispatchEvent(new Event('close'))
  }
  const beneath = keepToTopmost()
  if (beneath) return beneath.querySelector<HTMLElement>('.modal__title')?.focus()
  closed = performance.now()
  document.addEventListener('click', swallowSecondTap, { capture: true, once: true })
  // A tap lands on the icon or text inside a control.
  opener = PL.previousActiveElement?.closest<HTMLElement>(focusable)
  opener?.focus({ preventScroll: true })
  // The page may have turned since, or no tap had opened the box.
  if (document.activeElement === document.body) {
    find('.page:not(.hidden)')?.focus({ preventScroll: true })
  }
}

/** Keyboards and screen readers reach the topmost box alone, as the eye does. */
function keepToTopmost(): HTMLElement | undefined {
  const boxes = all('.modal, .modaltwo')
  const top = boxes.at(-1)
  for (const box of boxes) box.inert = box !== top
  for (const region of all(pageRegions)) region.inert = top !== undefined
  return top
}

let closed = 0
let opener: HTMLElement | null | undefined

/**
 * The second of two quick taps, or of two Enter keys, must not reach what lies beneath the box. An
 * Enter in another field than the one that got the focus back is meant.
 */
function swallowSecondTap(event: MouseEvent): void {
  const isKey = event.isTrusted && event.detail === 0
  const isSecondKey = isKey && document.activeElement === opener && event.timeStamp - closed < 400
  if (event.detail <= 1 && !isSecondKey) return
  event.stopPropagation()
  // A link leads on without any listener.
  event.preventDefault()
}
