import type { TextKey } from '../../strings'
import { all, type Content, html } from '../drawing'
import { text } from '../texts/text'
import { closeModal, type DialogButton, type DialogOptions, open, remove } from './dialog-box'

export {
  boxContent,
  closeBox,
  closeModal,
  closeModalTwo,
  type DialogButton,
  isDialogOpen,
} from './dialog-box'

// Which box when:
// - a word that people just close: `displayMsg`, over another box `displayMsgTwo`;
// - what went well or wrong: `tellSuccess`, `tellProblem`; a missing answer: `failureBox` of `server/connection`;
// - a question with an answer to wait for: `ask`;
// - a small form: `createOLMsg`; all else: `createOLMbox`.
// The others differ in their looks, and in where the focus goes.

/** A button that closes the box, then acts. */
export const closing = (label: Content, act: () => unknown): DialogButton => ({
  text: label,
  onclick() {
    closeModal()
    act()
  },
})

/** The standard message box. */
export function createOLMbox(options: DialogOptions): void {
  open(options, { role: 'dialog', notice: true })
}

/** A box over a box: it closes alone. */
export function createOLMboxTwo(options: DialogOptions): void {
  open(options, {
    layer: 2,
    role: 'alertdialog',
    notice: true,
    focus: 'title',
    silentClose: true,
  })
}

/** A box with a small form. It replaces an open one, whose fields carry the same ids. */
export function createOLMsg(options?: DialogOptions): false | undefined {
  if (!options) return false
  for (const box of all('.form-box')) remove(box)
  open(
    { ...options, message: options.content, className: 'form-box' },
    { role: options.positionTop ? 'alertdialog' : undefined },
  )
  options.callback?.()
}

export function createOLMboxDetailsPopUps(options: DialogOptions): void {
  open({ ...options, className: 'spacious' }, { role: 'alertdialog', notice: true, focus: 'title' })
}

/** A question that only its own buttons end. */
export function createOLMboxToAnswer(options: DialogOptions): void {
  open({ ...options, className: 'to-answer' }, { role: 'alertdialog', focus: 'title', stays: true })
}

export function createOLMboxWarning(options: DialogOptions): void {
  open(
    { ...options, image: html`<span class="icon-attention"></span>` },
    { role: 'alertdialog', notice: true, focus: 'none' },
  )
}

export function showModal(options: DialogOptions): void {
  open(options, { role: 'alertdialog' })
}

export function showSuccessModal(options: DialogOptions): void {
  open({ ...options, noHeading: true }, { role: 'alertdialog', focus: 'title', silentClose: true })
}

export function showChallengesModal(options: DialogOptions): void {
  const box = open({ ...options, className: 'challenge-box' }, { role: 'dialog', focus: 'none' })
  setTimeout(() => box.querySelector<HTMLElement>('.modal__close')?.focus(), 2000)
}

export function showModalTwo(options: DialogOptions): void {
  open(options, { role: 'alertdialog', focus: 'title', silentClose: true })
}

export function loginFailureModal(options: DialogOptions): void {
  open(options, { role: 'dialog' })
}

export function connectionFailureModal(options: DialogOptions): void {
  const buttons = [{ text: text('ok_text'), onclick: closeModal }]
  open({ ...options, buttons }, { role: 'alertdialog', focus: 'title' })
}

/** A short notice with one button, which may lead on. */
const notice =
  (create: typeof createOLMbox) =>
  (message: Content, title: Content, button: Content, goOn?: () => void): void =>
    create({ title, message, buttons: [{ text: button }], closesAlone: true, goOn })

export const displayMsg = notice(createOLMbox)
/** The same on the layer of boxes over a box. */
export const displayMsgTwo = notice(createOLMboxTwo)

export function tellProblem(message: TextKey, goOn?: () => void): void {
  displayMsg(text(message), text('error_text'), text('close_text'), goOn)
}

export function tellSuccess(message: TextKey, goOn?: () => void): void {
  displayMsg(text(message), text('success_text'), text('close_text'), goOn)
}
