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
  /** Runs after the dialog has closed. */
  onclick?(): unknown
  /** Runs instead of `onclick`, for example to save; the dialog stays open until `closeDialog`. */
  act?(dialog: HTMLDialogElement): unknown
}

export type DialogOptions = {
  title?: Content
  message?: Content
  /** A smaller text under the message. */
  caption?: Content
  image?: Content
  buttons?: DialogButton[]
  /** Moves the dialog to the top of the screen, so that the keyboard doesn't cover its fields. */
  positionTop?: boolean
  /** Runs after a tap on the close button in the corner, before the dialog closes. */
  close?(): void
  className?: string
  /** The dialog is only a message: closing it loses nothing. */
  onlyTells?: boolean
  /** Runs after people have closed the dialog in any way, except by a button with `act`. */
  goOn?(): void
  /** Runs after the dialog has closed in any way, even with its page or period. */
  gone?(): void
  role?: 'alertdialog'
  /** Shows "Notice" in place of an empty title. */
  notice?: boolean
  /** Moves the focus to the title instead of the close button. */
  focus?: 'title'
  /** Hides the close button from screen readers and keyboards, if another button closes the dialog, too. */
  closeByPointerOnly?: boolean
  /** People can close the dialog only by its `buttons`. The class `to-answer` has to hide the close button. */
  closesOnlyByButtons?: boolean
}

const dialogs = () => all('.modal') as HTMLDialogElement[]

export const isDialogOpen = (): boolean => dialogs().length > 0

/** The open dialogs in which people have something to finish, such as a form or question. */
export const unfinishedDialogs = (): HTMLDialogElement[] =>
  dialogs().filter((dialog) => !dialog.matches('.only-tells'))

/** Closes the topmost dialog, as the device's Back and Escape do; returns whether there was one. */
export function leaveLatestDialog(): boolean {
  const latest = all('.modal, .beside').at(-1)
  latest?.dispatchEvent(new Event('cancel', { cancelable: true }))
  return latest !== undefined
}

/** The parts of a dialog that are blocked while its entry is sent: all but the close button and notices. */
export const contentOf = (dialog?: HTMLDialogElement): HTMLElement[] =>
  all(dialog?.children).filter((part) => !part.matches('.modal__close, .beside'))

/** Closes this dialog, if it is still open. */
export function closeDialog(dialog?: HTMLDialogElement): void {
  if (!dialog?.isConnected) return
  dialog.close()
  // The browser sends its own `close` event later, but the dialog has to be gone at once.
  dialog.dispatchEvent(new Event('close'))
  // From now on the second tap of a double tap is ignored: it would hit what was beneath the dialog.
  noteChange()
}

/** Closes all dialogs. */
export const closeModal = (): void => dialogs().forEach(closeDialog)

/** The fields in which people type. */
const written =
  'input:not([type=checkbox], [type=radio], [type=button], [type=range], [inputmode=none]), textarea, [contenteditable]'
/** The dialog or page in which people are typing, until they press something else. */
let writingPlace: Element | null = null
/** The field in which people are typing. Tab may have moved them to another one of the same place. */
const field = () =>
  (writingPlace?.contains(document.activeElement) && document.activeElement?.closest(written)) ||
  undefined

/** Notes that people type, if the event is in a field; otherwise, or without an event, that they don't. */
export function noteWriting(event?: Event): void {
  const target = event?.target as Element | undefined
  writingPlace = target?.closest(written)?.closest('.modal, .page') ?? null
}

/** The frame around the pages, to which dialogs are added. */
const frame = () => find('.environment') ?? document.body
/** The place for notices: the topmost dialog, or else the frame. */
const front = () => dialogs().at(-1) ?? frame()

let opened = 0

/** Opens a modal dialog, within which the browser keeps the focus, keys and screen readers. */
export function open(options: DialogOptions): HTMLDialogElement {
  const id = `box-${++opened}`
  const dialog = document.createElement('dialog')
  dialog.className = `modal ${options.className ?? ''}`
  dialog.classList.toggle('only-tells', options.onlyTells === true)
  dialog.classList.toggle('raised', options.positionTop === true)
  if (options.role) dialog.role = options.role
  dialog.setAttribute('aria-labelledby', `${id}-title`)
  dialog.setAttribute('aria-describedby', `${id}-message`)

  const end = () => {
    closeDialog(dialog)
    options.goOn?.()
  }
  const leave = () => {
    if (!options.closesOnlyByButtons) end()
  }
  const press = ({ act, onclick }: DialogButton) => {
    if (act) return act(dialog)
    end()
    onclick?.()
  }
  draw(dialog, markup(id, options, leave, press))
  leaveOnRequest(dialog, leave)
  // Enter in a form without a submit button presses the dialog's first button.
  dialog.addEventListener('submit', ({ submitter }) => {
    if (!submitter) dialog.querySelector<HTMLElement>('.modal__buttons .btn')?.click()
  })
  // Push messages stay when their recipient signs in or changes the event. A sign-out, or another person's sign-in,
  // closes them by `clearDevice`.
  const forget = untilEnd(() => dialog.matches('.until-sign-out') || closeDialog(dialog))
  // Called by `clearUp` when the dialog closes: returns the focus to the control that has it now.
  const giveBackFocus = holdFocus()
  const clearUp = () => {
    forget()
    const above = dialogs().find((_, at, list) => list[at - 1] === dialog)
    const notices = dialog.querySelectorAll('.beside')
    dialog.remove()
    front().append(...notices)
    // Nothing beneath another dialog can take the focus, so the focus returns when the dialog above closes.
    // `capture` makes this run before the `giveBackFocus` of the dialog above, which only acts if the focus is lost.
    if (above) above.addEventListener('close', giveBackFocus, { capture: true, once: true })
    else giveBackFocus()
    options.gone?.()
  }
  dialog.addEventListener('close', clearUp, { once: true })
  // A dialog that opens while people type isn't their doing, since a tap or Enter ends the typing. It shows as a
  // notice, because a modal one would take the focus and the next keys.
  if (field()) return showBeside(dialog)
  // When the dialog closes, the browser itself would return the focus to a field, but Chromium without the cursor. So
  // the field loses the focus here, and `giveBackFocus` returns it. A date keeps it, because only the browser finds the
  // day, month or year at which people were.
  find(`:is(${written}):not([type=date]):focus`)?.blur()
  frame().append(dialog)
  dialog.showModal()
  // Open notices move into the dialog, because they would be covered and blocked beneath it.
  dialog.append(...all('.beside'))
  dialog.querySelector<HTMLElement>(options.focus ? '.modal__title' : '.modal__close')?.focus()
  noteChange()
  return dialog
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
      aria-hidden=${options.closeByPointerOnly ? 'true' : nothing}
      tabindex=${options.closeByPointerOnly ? -1 : 0}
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

/** Shows a dialog as a notice that doesn't block the page, within the topmost dialog if there is one. */
function showBeside(dialog: HTMLDialogElement): HTMLDialogElement {
  dialog.classList.replace('modal', 'beside')
  dialog.role = 'alert'
  front().append(dialog)
  // The attribute instead of `show`, which would take the focus.
  dialog.setAttribute('open', '')
  keepFieldFree()
  field()?.scrollIntoView({ block: 'nearest' })
  return dialog
}

/** Moves notices to the other half of the screen if they would cover the line in which people type. */
export function keepFieldFree(): void {
  for (const notice of all('.beside')) {
    const current = field()
    if (current) notice.classList.toggle('below', writtenLine(current) < innerHeight / 2)
  }
}

/** Closes the dialog on Escape, the device's Back or a tap beside it. */
function leaveOnRequest(dialog: HTMLDialogElement, leave: () => void): void {
  dialog.addEventListener('cancel', (event) => {
    // `cancel` events also come from parts of the dialog, such as a film.
    if (event.target !== dialog) return
    event.preventDefault()
    leave()
  })
  // A press that begins within the dialog and ends beside it selects text, and must not close it.
  let beganWithin = false
  dialog.addEventListener('pointerdown', (event) => {
    beganWithin = !isBeside(event, dialog)
  })
  dialog.addEventListener('click', (event) => {
    // Closes a notice within the dialog first, and the dialog at the next tap.
    if (event.target === dialog && isBeside(event, dialog) && !beganWithin) leaveLatestDialog()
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
