import type { TextKey } from '../../strings'
import { type Content, find, html } from '../drawing'
import { text } from '../texts/text'
import { closeBox, type DialogOptions, open } from './dialog-box'

export {
  closeBox,
  closeModal,
  contentOf,
  type DialogButton,
  isDialogOpen,
  keepFieldFree,
  noteWriting,
} from './dialog-box'

// Which box when:
// - a word that people just close: `displayMsg`, over another box `displayMsgTwo`;
// - what went well or wrong: `tellSuccess`, `tellProblem`; a missing answer: `failureBox` of `server/connection`;
// - a question with an answer to wait for: `ask`;
// - a small form: `createOLMsg`; all else: `createOLMbox`.

const way =
  (usual: DialogOptions) =>
  ({ className = '', ...options }: DialogOptions): HTMLDialogElement =>
    open({ ...usual, ...options, className: `${usual.className ?? ''} ${className}` })

export const createOLMbox = way({ notice: true })
/** Over another box. */
export const createOLMboxTwo = way({
  className: 'modaltwo',
  role: 'alertdialog',
  notice: true,
  focus: 'title',
  silentClose: true,
})
export const createOLMboxDetailsPopUps = way({
  role: 'alertdialog',
  notice: true,
  focus: 'title',
  className: 'spacious',
})
export const createOLMboxWarning = way({
  role: 'alertdialog',
  notice: true,
  focus: 'title',
  image: html`<i class="icon-triangle-alert"></i>`,
})
export const showModal = way({ role: 'alertdialog' })

/** There is one at a time: their fields carry the same ids. */
export const formBox = () => find<HTMLDialogElement>('.form-box')

type FormOptions = DialogOptions & { content: Content }

/** A box with a small form, which replaces an open one. Raised for the keyboard, it lets people write at once. */
export function createOLMsg({ content, ...options }: FormOptions): HTMLDialogElement {
  closeBox(formBox())
  const role = options.positionTop ? 'alertdialog' : undefined
  const box = open({ role, className: 'form-box', ...options, message: content })
  if (options.positionTop) box.querySelector('input')?.focus()
  return box
}

/** A short notice with one button, which may lead on. */
const notice =
  (create: typeof createOLMbox) =>
  (message: Content, title: Content, button: Content, goOn?: () => void): void =>
    void create({ title, message, buttons: [{ text: button }], onlyTells: true, goOn })

export const displayMsg = notice(createOLMbox)
/** `displayMsg` over another box. */
export const displayMsgTwo = notice(createOLMboxTwo)

export function tellProblem(message: TextKey): void {
  displayMsg(text(message), text('error_text'), text('close_text'))
}

export function tellSuccess(message: TextKey): void {
  displayMsg(text(message), text('success_text'), text('close_text'))
}
