import { find } from '../core/drawing'
import { holdFocusIn } from '../core/focus'
import type { PL } from '../core/pl'
import { registrationHere } from '../core/store'
import { drawTexts } from '../core/texts/text'
import { isVisible } from '../core/visible'
import type { ChatUser } from './posts'

/**
 * A message that is being written. Each has a form of its own, with its words and pictures: it waits for
 * its writer until it is sent or given up, wherever they go, also when their session ends.
 */
export type Writing = {
  whose: string
  /** Where it is written, and to which post, chat or people. */
  view: string
  about: string
  form: HTMLElement
  files: typeof PL.community_upload_files
  /** Of a new chat. */
  recipients: ChatUser[]
  /** What was sent without an answer, until the form is empty: the same words are another message then. */
  ids: Map<string, string>
  /** Shows the form for the next one. */
  makeRoom(): void
}

const writings = new Set<Writing>()
const blankForms = new Map<string, Node>()

const waiting = (view: string) =>
  [...writings].filter((one) => one.view === view && one.whose === registrationHere())

/** Shows the form for what is written there about something, as its writer has left it. */
export function writeIn(
  view: string,
  about = '',
  makeRoom = (): unknown => writeIn(view, about),
): Writing {
  const shown = find(`#${view} form`) as HTMLElement
  const blank = blankForms.get(view) ?? shown.cloneNode(true)
  blankForms.set(view, blank)
  const writing = waiting(view).findLast((one) => one.about === about) ?? {
    whose: registrationHere(),
    view,
    about,
    form: blank.cloneNode(true) as HTMLElement,
    files: [],
    recipients: [],
    ids: new Map(),
    makeRoom,
  }
  writing.form.oninput = () => isBegun(writing) || writing.ids.clear()
  // The one that was opened last comes last.
  writings.delete(writing)
  writings.add(writing)
  const refocus = holdFocusIn([shown])
  drawTexts(writing.form)
  shown.replaceWith(writing.form)
  refocus?.()
  return writing
}

/** There is room for the next. */
export function endWriting(writing: Writing): void {
  writings.delete(writing)
  if (writing.form.isConnected) writing.makeRoom()
}

/** The one that shows. */
export const shownWriting = (): Writing | undefined =>
  [...writings].find(({ form }) => isVisible(form))

/** What is on its way can't be given up any more: if it is refused, its writer finds it again. */
export function giveUpWriting(): void {
  const writing = shownWriting()
  if (writing && !writing.form.inert) endWriting(writing)
}

export const isBegun = ({ form, files }: Writing): boolean =>
  files.length > 0 ||
  [...form.querySelectorAll('textarea, input')].some((field) => 'value' in field && field.value)

/** What is half written in a view. */
export const lastBegun = (view: string): Writing | undefined =>
  waiting(view).findLast((one) => !one.form.inert && isBegun(one))

/** The message that shows, as it stands now; nothing where there is neither a word nor a picture. */
export function written() {
  const { form, files = [] } = shownWriting() ?? {}
  const text = form?.querySelector('textarea')?.value.trim() ?? ''
  return text || files.length > 0 ? { text, flagged: false, attachments: [...files] } : undefined
}
