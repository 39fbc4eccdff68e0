import type { TextKey } from '../../strings'
import { all, type Content, find, html } from '../drawing'
import { text } from '../texts/text'
import {
  closeBox,
  closeModal,
  type DialogButton,
  type DialogOptions,
  type Kind,
  open,
} from './dialog-box'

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

/** The other ways into the one box differ from `createOLMbox` only in what stands here. */
const kinds = {
  /** Over another box, and closes without it. */
  two: { layer: 2, role: 'alertdialog', notice: true, focus: 'title', silentClose: true },
  details: { role: 'alertdialog', notice: true, focus: 'title', className: 'spacious' },
  toAnswer: { role: 'alertdialog', focus: 'title', stays: true, className: 'to-answer' },
  warning: { role: 'alertdialog', notice: true, focus: 'title' },
  alert: { role: 'alertdialog' },
  success: { role: 'alertdialog', focus: 'title', silentClose: true },
  challenge: { focus: 'title', className: 'challenge-box' },
  connection: { role: 'alertdialog', focus: 'title' },
} satisfies Record<string, Kind>

const way = (kind: Kind) => (options: DialogOptions) => void open(options, kind)

export const createOLMbox = way({ notice: true })
export const createOLMboxTwo = way(kinds.two)
export const createOLMboxDetailsPopUps = way(kinds.details)
export const createOLMboxToAnswer = way(kinds.toAnswer)
export const showModal = way(kinds.alert)
export const showSuccessModal = way(kinds.success)
export const showModalTwo = way(kinds.success)
export const loginFailureModal = way({})

export function createOLMboxWarning(options: DialogOptions): void {
  open({ ...options, image: html`<i class="icon-triangle-alert"></i>` }, kinds.warning)
}

export function connectionFailureModal(options: DialogOptions): void {
  open({ ...options, buttons: [{ text: text('ok_text'), onclick: closeModal }] }, kinds.connection)
}

/** Who listens to the page hears of the challenge before they hear of the way out. */
export function showChallengesModal(options: DialogOptions): void {
  open(options, kinds.challenge)
  setTimeout(() => find('.challenge-box.modal .modal__close')?.focus(), 2000)
}

type FormOptions = DialogOptions & {
  content: Content
  /** Runs once the box is shown. */
  callback?(): void
}

/** A box with a small form. It replaces an open one, whose fields carry the same ids. */
export function createOLMsg({ content, callback, ...options }: FormOptions): void {
  for (const box of all('.form-box')) closeBox([...box.children] as HTMLElement[])
  const role = options.positionTop ? 'alertdialog' : undefined
  open({ ...options, message: content }, { role, className: 'form-box' })
  callback?.()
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
