import { find } from '../core/drawing'
import { holdFocusIn } from '../core/focus'
import type { PL } from '../core/pl'
import { registrationHere } from '../core/store'
import { drawTexts } from '../core/texts/text'
import { isVisible } from '../core/visible'
import type { ChatUser } from './posts'

/**
 * A message that somebody is writing. Each has its own form element with text and pictures, which is kept until
 * the message is sent or cancelled, even while other pages are open and after the session has ended.
 */
export type Writing = {
  /** The registration of the writer. */
  whose: string
  /** The id of the view with the form. */
  view: string
  /** The post, chat or people that the message is for. */
  about: string
  form: HTMLElement
  files: typeof PL.community_upload_files
  /** The people of a new chat. */
  recipients: ChatUser[]
  /** The ids of messages sent without an answer, by their content: if sent again, a message keeps its id. */
  ids: Map<string, string>
  /** Runs after the message was sent or cancelled. */
  showEmptyForm(): void
}

const writings = new Set<Writing>()
const blankForms = new Map<string, Node>()

/** Returns the kept messages of a view that the participant has written, the latest last. */
const keptIn = (view: string) =>
  [...writings].filter((one) => one.view === view && one.whose === registrationHere())

/** Shows the form for a message in `view`: with the unsent message about the same thing, if there is one. */
export function showMessageForm(
  view: string,
  about = '',
  showEmptyForm = (): unknown => showMessageForm(view, about),
): Writing {
  const shown = find(`#${view} form`) as HTMLElement
  const blank = blankForms.get(view) ?? shown.cloneNode(true)
  blankForms.set(view, blank)
  const writing = keptIn(view).findLast((one) => one.about === about) ?? {
    whose: registrationHere(),
    view,
    about,
    form: blank.cloneNode(true) as HTMLElement,
    files: [],
    recipients: [],
    ids: new Map(),
    showEmptyForm,
  }
  // After the form was emptied, the same words are a new message.
  writing.form.oninput = () => isBegun(writing) || writing.ids.clear()
  // Moves the message to the end, where `findLast` looks first.
  writings.delete(writing)
  writings.add(writing)
  const refocus = holdFocusIn([shown])
  drawTexts(writing.form)
  shown.replaceWith(writing.form)
  refocus?.()
  return writing
}

/** Removes a sent or cancelled message and empties its form. */
export function endWriting(writing: Writing): void {
  writings.delete(writing)
  if (writing.form.isConnected) writing.showEmptyForm()
}

/** Returns the message whose form is visible. */
export const shownWriting = (): Writing | undefined =>
  [...writings].find(({ form }) => isVisible(form))

/** Cancels the visible message, except while it is being sent: if it is refused, people can still edit it. */
export function giveUpWriting(): void {
  const writing = shownWriting()
  if (writing && !writing.form.inert) endWriting(writing)
}

export const isBegun = ({ form, files }: Writing): boolean =>
  files.length > 0 ||
  [...form.querySelectorAll('textarea, input')].some((field) => 'value' in field && field.value)

/** Returns the last unsent message of a view. */
export const lastBegun = (view: string): Writing | undefined =>
  keptIn(view).findLast((one) => !one.form.inert && isBegun(one))

/** Returns the content of the visible message; `undefined` if it is empty. */
export function writtenMessage() {
  const { form, files = [] } = shownWriting() ?? {}
  const text = form?.querySelector('textarea')?.value.trim() ?? ''
  // `flagged` becomes true when somebody reports the message as offensive.
  return text || files.length > 0 ? { text, flagged: false, attachments: [...files] } : undefined
}
