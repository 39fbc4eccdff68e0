import type { TextKey } from '../../strings'
import { all, type Content, find, html } from '../drawing'
import { text } from '../texts/text'
import { closeBox, closeModal, type DialogButton, type DialogOptions, open } from './dialog-box'

export {
  boxContent,
  closeBox,
  closeModal,
  closeModalTwo,
  type DialogButton,
  isDialogOpen,
  noteWriting,
} from './dialog-box'

// Which box when:
// - a word that people just close: `displayMsg`, over another box `displayMsgTwo`;
// - what went well or wrong: `tellSuccess`, `tellProblem`; a missing answer: `failureBox` of `server/connection`;
// - a question with an answer to wait for: `ask`;
// - a small form: `createOLMsg`; all else: `createOLMbox`.

const way = (usual: DialogOptions) => (options: DialogOptions) =>
  void open({ ...usual, ...options })

export const createOLMbox = way({ notice: true })
/** Over another box, and closes without it. */
export const createOLMboxTwo = way({
  layer: 2,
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

type FormOptions = DialogOptions & { content: Content }

/**
 * A box with a small form. It replaces an open one, whose fields carry the same ids. Raised for the keyboard,
 * it lets people write at once.
 */
export function createOLMsg({ content, ...options }: FormOptions): void {
  for (const box of all('.form-box')) closeBox([...box.children] as HTMLElement[])
  const role = options.positionTop ? 'alertdialog' : undefined
  open({ role, className: 'form-box', ...options, message: content })
  if (options.positionTop) find('.form-box input')?.focus()
}

/** A button that closes the box, then acts. */
export const closing = (label: Content, act: () => unknown): DialogButton => ({
  text: label,
  onclick() {
    closeModal()
    act()
  },
})

/** A short notice with one button, which may lead on. */
const notice =
  (create: typeof createOLMbox) =>
  (message: Content, title: Content, button: Content, goOn?: () => void): void =>
    create({ title, message, buttons: [{ text: button }], closesAlone: true, goOn })

export const displayMsg = notice(createOLMbox)
/** The same on the layer of boxes over a box. */
export const displayMsgTwo = notice(createOLMboxTwo)

export function tellProblem(message: TextKey): void {
  displayMsg(text(message), text('error_text'), text('close_text'))
}

export function tellSuccess(message: TextKey): void {
  displayMsg(text(message), text('success_text'), text('close_text'))
}
