import type { TextKey } from '../../strings'
import { ask } from '../dialogs/ask'
import { closeDialog, contentOf, createOLMboxTwo, displayMsgTwo } from '../dialogs/dialogs'
import { all, type Content, html, type Target } from '../drawing'
import { isUnfinished, reopenPage, whileOpen } from '../pages'
import { block } from '../parts/forms'
import { currentPeriod, whilePeriod } from '../period'
import { text } from '../texts/text'
import { sendInEvent } from './event-change'
import { hasSessionEnded } from './expired-session'
import { showLoaderUntil } from './loader'
import { reasonOf } from './refusal'
import {
  fetchReply,
  isRefused,
  isUnsentOrDropped,
  type RequestOptions,
  type ServerReply,
} from './request'

/**
 * The answer to an entry. "unanswered" may have been taken or not; "dropped" means that nobody waits for the
 * answer.
 */
export type Answer<Reply = ServerReply> = {
  outcome: 'taken' | 'refused' | 'unanswered' | 'not sent' | 'dropped'
  /** The request has timed out, so the platform may still be processing it. */
  isLate?: boolean
  reply?: Reply
}

export type Entry<Reply = ServerReply> = {
  /** The name of the entry in messages, such as "Ana Bell, $25.00". */
  name: string
  /** The form, dialog or switch that is blocked until the answer. */
  from?: Target
  send(): Promise<Answer<Reply>>
  /**
   * For entries that must not be sent twice: looks whether the platform has the entry, and returns whether it
   * does, or the platform's record of it. Undefined means that nobody can tell.
   */
  hasArrived?(): Promise<Reply | boolean | undefined>
  /** The message after a missing answer, which can say where to look for the entry; the default doesn't. */
  unanswered?: TextKey
  /** The message after a refusal; the default is the platform's own. */
  explain?(reply?: Reply): Content
  /** The title of the dialog about a refusal. */
  title?: TextKey
  /** The button of that dialog. */
  button?: TextKey
  /** Replaces the dialog about a refusal. */
  tell?(reply?: Reply): void
}

/**
 * The last entry of each form; with `hasArrived` if it got no answer. `isUnheard` means that people had left
 * before they could be told so.
 */
type Sent = { name: string; hasArrived?: () => Promise<unknown>; isUnheard: boolean }
const sent = new WeakMap<Element, Sent>()

// After a reset the same values are a new entry.
document.addEventListener('reset', ({ target }) => sent.delete(target as Element))

/** The earlier attempt to send the same entry. Its `hasArrived` still knows the state before that attempt. */
function sentBefore(form: HTMLElement | undefined, name: string): Sent | undefined {
  const last = form?.dataset.entry ? sent.get(form) : undefined
  return last?.name === name ? last : undefined
}

/** The entries that are being sent, with their names. */
export const underWay = new Map<Promise<Answer<unknown>>, string>()
/** Where entries were written, by name, the latest last. A taken entry has no place: its form may be closed. */
const entered = new Map<string, HTMLElement[]>()

/**
 * Sends everything that people enter, choose and do. Returns whether the platform has taken it, and whether
 * people are still where they wrote it; only then callers empty the form, close the dialog or open the next page.
 */
export async function save<Reply extends ServerReply>(
  entry: Entry<Reply>,
): Promise<Answer<Reply> & { isTaken: boolean; isHere: boolean }> {
  const { name, explain = (reply) => reasonOf(reply) || text('not_taken') } = entry
  const { tell = (reply) => tellAbout(name, explain(reply), entry) } = entry
  const isHere = whileOpen()
  const period = currentPeriod()
  const places = all(entry.from)
  entered.delete(name)
  entered.set(name, places)
  const [form] = places
  const before = sentBefore(form, name)
  const hasArrived = (before?.hasArrived as typeof entry.hasArrived) ?? entry.hasArrived
  const unblock = block(places)
  // `parts/entry.ts` lists the states of `data-entry`.
  for (const { dataset } of places) dataset.entry = 'resting'
  const mayBeThere = before?.hasArrived !== undefined
  const delivery = deliver({ ...entry, from: places, hasArrived }, mayBeThere, before?.isUnheard)
  underWay.set(delivery, name)
  const { outcome, reply } = await delivery.finally(() => {
    underWay.delete(delivery)
    unblock()
    // The form may have been emptied meanwhile, and then has no entry to keep.
    for (const { dataset } of places) if (dataset.entry === 'resting') dataset.entry = 'kept'
  })
  const isAnswered = outcome === 'taken' || outcome === 'refused'
  const last = { name, hasArrived: isAnswered ? undefined : hasArrived, isUnheard: period.aborted }
  if (form) sent.set(form, last)
  if (outcome === 'taken') {
    entered.set(name, [])
    for (const { dataset } of places) delete dataset.entry
  }
  if (outcome === 'refused') tell(reply)
  return { outcome, isTaken: outcome === 'taken', isHere: isHere(), reply }
}

/** `save` from a dialog, which closes once the entry is taken. */
export async function saveFromDialog<Reply extends ServerReply>(
  dialog: HTMLDialogElement | undefined,
  entry: Omit<Entry<Reply>, 'from'>,
): ReturnType<typeof save<Reply>> {
  const answer = await save({ ...entry, from: contentOf(dialog) })
  if (answer.isTaken) closeDialog(dialog)
  return answer
}

/**
 * Sends an entry without sending it twice. `mayBeThere` means that it was sent before without an answer,
 * `isUnheard` that people had left before they could be told so. The "look" is `hasArrived`.
 *
 * | The entry           | The look        | What follows                                                        |
 * | ------------------- | --------------- | ------------------------------------------------------------------- |
 * | was sent before     | finds it        | It is taken.                                                        |
 * |                     | can't tell      | It is sent again; if `isUnheard`, people are told to look instead.  |
 * |                     | doesn't find it | It is sent again.                                                   |
 * | is taken or refused |                 | That is the answer.                                                 |
 * | gets no answer      | finds it        | It is taken.                                                        |
 * |                     | can't tell      | People are told to look for it.                                     |
 * |                     | doesn't find it | People may send it again; after a timeout they are told to look.    |
 * |                     | doesn't exist   | People may send it again.                                           |
 * | isn't sent          |                 | People may send it again.                                           |
 *
 * At the end of the period the entry is dropped, because nobody waits for its answer.
 */
async function deliver<Reply>(
  entry: Entry<Reply>,
  mayBeThere: boolean,
  isUnheard = false,
): Promise<Answer<Reply>> {
  const { send, hasArrived } = entry
  const period = currentPeriod()
  const look = async () => hasArrived && whilePeriod(showLoaderUntil(hasArrived()))

  if (mayBeThere) {
    const earlier = await look()
    if (earlier) return found(earlier)
    if (period.aborted) return { outcome: 'dropped' }
    if (earlier === undefined && isUnheard) {
      tellUnanswered(entry)
      return { outcome: 'unanswered' }
    }
  }

  const answer = await whilePeriod(showLoaderUntil(send()))
  if (!answer || period.aborted) return { outcome: 'dropped' }
  const isUnanswered = answer.outcome === 'unanswered'
  if (!isUnanswered && answer.outcome !== 'not sent') return answer

  if (isUnanswered && hasArrived) {
    const now = await look()
    if (period.aborted) return { outcome: 'dropped' }
    if (now) return found(now)
    // After a timeout the platform may still be processing the entry.
    if (now === undefined || answer.isLate) {
      tellUnanswered(entry)
      return answer
    }
  }
  if (await askToRepeat(entry, isUnanswered && !hasArrived))
    return deliver(entry, mayBeThere || isUnanswered)
  return period.aborted ? { outcome: 'dropped' } : answer
}

const found = <Reply>(there: Reply | true): Answer<Reply> =>
  there === true ? { outcome: 'taken' } : { outcome: 'taken', reply: there }

function tellUnanswered({
  name,
  from,
  // This text is for all entries, not only gifts.
  unanswered = 'unanswered_gift',
}: Pick<Entry, 'name' | 'from' | 'unanswered'>): void {
  const isHere = whileOpen()
  for (const { dataset } of all(from)) dataset.entry = 'unsure'
  createOLMboxTwo({
    className: 'connection-box',
    title: text('connection_error'),
    // People need the name to look for the entry.
    message: html`${entryName(name)} ${text(unanswered)}`,
    buttons: [{ text: text('ok_text') }],
    onlyTells: true,
    // If another page has opened meanwhile, its list may be older than the entry, so that page is loaded
    // again, unless people are filling in a form there.
    goOn: () => isHere() || isUnfinished() || reopenPage(),
  })
}

const written = 'input:not([role=switch]), select, textarea, [contenteditable]'
/** Whether a place has fields whose text stays. Questions, buttons and switches have none. */
const isWrittenIn = (place: Element) => place.querySelector(written) !== null

function askToRepeat({ name, from }: Pick<Entry, 'name' | 'from'>, isUnsure: boolean) {
  const places = all(from).filter(isThere)
  return ask({
    className: 'connection-box',
    title: text('connection_error'),
    message: [
      about(name, text(isUnsure ? 'perhaps_saved' : 'not_saved')),
      ...(places.some(isWrittenIn) ? [' ', text('entry_stays')] : []),
    ],
    answers: [
      ['retry_text', true],
      ['close_text', false],
    ],
  })
}

/** A message about an entry, with its name if there are others that people could confuse with it. */
export const about = (name: string, message: Content): Content =>
  isOnlyOne(name) ? message : html`${entryName(name)} ${message}`

const isThere = (place: Element) => place.isConnected && !place.closest('.hidden')

/** Whether an entry can't be confused: it is the latest, its form still shows, and no other is being sent. */
function isOnlyOne(name: string): boolean {
  const places = entered.get(name)
  // Messages can also be about something that wasn't sent here, such as the link to a service.
  const isLatest = !places || [...entered.keys()].at(-1) === name
  const isOutOfSight = places?.length && !places.some(isThere)
  return isLatest && !isOutOfSight && [...underWay.values()].every((other) => other === name)
}

export const entryName = (name: string) => html`<b class="entry-name">${name}</b>`

type TellOptions = { title?: TextKey; button?: TextKey; goOn?: () => void }

/** Opens a dialog with a message about one entry, since several can be on their way. */
export function tellAbout(
  name: string,
  message: Content,
  { title = 'error_text', button = 'ok_text', goOn }: TellOptions = {},
): void {
  displayMsgTwo(about(name, message), text(title), text(button), goOn)
}

type Call<Reply> = Partial<Pick<RequestOptions, 'type' | 'data' | 'dataType'>> & {
  /** Whether a reply means success; by default every reply that isn't a refusal does. */
  isTaken?(reply?: Reply | null): boolean
}

/** Returns a `send` for `save` that posts to the platform. */
export function toPlatform<Reply extends ServerReply>(
  url: string,
  { isTaken, ...request }: Call<Reply> = {},
): () => Promise<Answer<Reply>> {
  // `isTaken` reads fields of the reply, so an answer that isn't JSON counts as missing.
  const dataType = isTaken ? 'json' : 'any'
  const options = { type: 'POST', silent: true, dataType, ...request } as const
  return async () => {
    const { outcome, reply } = await sendInEvent(() => fetchReply<Reply>(url, options))
    // The dialog about the ended session is enough.
    if (hasSessionEnded(reply)) return { outcome: 'dropped', reply }
    if (isUnsentOrDropped(outcome)) return { outcome }
    if (outcome !== 'success') return { outcome: 'unanswered', isLate: outcome === 'timeout' }
    const isAccepted = isTaken ? isTaken(reply) : !isRefused(reply)
    return { outcome: isAccepted ? 'taken' : 'refused', reply }
  }
}

/** The latest change of each thing. */
const latest = new Map<string, Promise<Answer<unknown>>>()

/**
 * Returns a `send` that keeps quick changes to the same thing in order: each waits for the one before. A change
 * that was replaced while it waited is dropped.
 */
export const inTurn =
  <Reply>(thing: string, send: () => Promise<Answer<Reply>>) =>
  (): Promise<Answer<Reply>> => {
    const period = currentPeriod()
    const before = latest.get(thing)
    const isLast = () => latest.get(thing) === turn && !period.aborted
    const takeTurn = async (): Promise<Answer<Reply>> => {
      await before
      const answer = isLast() ? await send() : undefined
      // What the platform has answered counts, even if a newer change has come meanwhile.
      const counts = isLast() || ['taken', 'refused'].includes(answer?.outcome ?? '')
      return answer && counts ? answer : { outcome: 'dropped' }
    }
    const turn = takeTurn()
    latest.set(thing, turn)
    return turn
  }
