import type { TextKey } from '../../strings'
import { type Content, find, html } from '../drawing'
import { text } from '../texts/text'
import { closeDialog, type DialogOptions, open } from './dialog-box'

export {
  closeDialog,
  closeModal,
  contentOf,
  type DialogButton,
  isDialogOpen,
  keepFieldFree,
  noteWriting,
} from './dialog-box'

// Which function opens which dialog:
// - a message with one button: `displayMsg`, over another dialog `displayMsgTwo`;
// - a success or an error: `tellSuccess`, `tellProblem`; a missing answer: `showFailure` of `server/connection`;
// - a question whose answer the caller waits for: `ask`;
// - a small form: `createOLMsg`; a long text or list: `createOLMboxDetailsPopUps`;
// - a question before something is deleted: `createOLMboxWarning`; a film or picture: `showModal`;
// - all others: `createOLMbox`.

const dialogWith =
  (usual: DialogOptions) =>
  ({ className = '', ...options }: DialogOptions): HTMLDialogElement =>
    open({ ...usual, ...options, className: `${usual.className ?? ''} ${className}` })

// Odd, but kept: only some dialogs have the role `alertdialog`, or get the focus at their title.
// `notice` gives a dialog without a title the title "Notice". `closeByPointerOnly` hides the close button from screen
// readers and keyboards, since the dialog has another button that closes it.
export const createOLMbox = dialogWith({ notice: true })
/** Opens over another dialog. */
export const createOLMboxTwo = dialogWith({
  className: 'modaltwo',
  role: 'alertdialog',
  notice: true,
  focus: 'title',
  closeByPointerOnly: true,
})
export const createOLMboxDetailsPopUps = dialogWith({
  role: 'alertdialog',
  notice: true,
  focus: 'title',
  className: 'spacious',
})
export const createOLMboxWarning = dialogWith({
  role: 'alertdialog',
  notice: true,
  focus: 'title',
  image: html`<i class="icon-triangle-alert"></i>`,
})
export const showModal = dialogWith({ role: 'alertdialog' })

/** The open dialog with a form. There is only one at a time, because the forms use the same ids. */
export const formDialog = () => find<HTMLDialogElement>('.form-box')

type FormOptions = Omit<DialogOptions, 'className'> & { content: Content }

/**
 * Opens a dialog with a small form, in place of an open one. With `positionTop` its first field gets the focus,
 * which opens the keyboard, and the dialog stays above that.
 */
export function createOLMsg({ content, ...options }: FormOptions): HTMLDialogElement {
  closeDialog(formDialog())
  // Odd, but kept: only a form at the top of the screen has this role.
  const role = options.positionTop ? 'alertdialog' : undefined
  const dialog = open({ role, className: 'form-box', ...options, message: content })
  if (options.positionTop) dialog.querySelector('input')?.focus()
  return dialog
}

/** Makes a function that shows a message with one button; `goOn` runs after people have closed it. */
const messageBy =
  (create: typeof createOLMbox) =>
  (message: Content, title: Content, button: Content, goOn?: () => void): void =>
    void create({ title, message, buttons: [{ text: button }], onlyTells: true, goOn })

export const displayMsg = messageBy(createOLMbox)
/** `displayMsg` over another dialog. */
export const displayMsgTwo = messageBy(createOLMboxTwo)

export function tellProblem(message: TextKey): void {
  displayMsg(text(message), text('error_text'), text('close_text'))
}

export function tellSuccess(message: TextKey): void {
  displayMsg(text(message), text('success_text'), text('close_text'))
}
