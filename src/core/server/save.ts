import type { TextKey } from '../../strings'
import { ask } from '../dialogs/ask'
import { closeBox, contentOf, createOLMboxTwo, displayMsgTwo } from '../dialogs/dialogs'
import { all, type Content, html, type Target } from '../drawing'
import { isUnfinished, reopenPage, whileOpen } from '../pages'
import { rest } from '../parts/forms'
import { currentPeriod, whilePeriod } from '../period'
import { text } from '../texts/text'
import { sendInEvent } from './event-change'
import { hasSessionEnded } from './expired-session'
import { showLoaderUntil } from './loader'
import { reasonOf } from './refusal'
import { fetchReply, isRefused, isVoid, type RequestOptions, type ServerReply } from './request'

/** Without an answer nobody knows whether it was taken; "dropped" is one for which nobody waits any more. */
export type Answer<Reply = ServerReply> = {
  outcome: 'taken' | 'refused' | 'unanswered' | 'not sent' | 'dropped'
  /** Unanswered for so long that the platform may still be at it. */
  isLate?: boolean
  reply?: Reply
}

export type Entry<Reply = ServerReply> = {
  /** As its writer knows it, such as "Ana Bell, $25.00": each word about it names it. */
  name: string
  /** The form, box or switch that rests until the answer; all else can be used. */
  from?: Target
  send(): Promise<Answer<Reply>>
  /**
   * For what must not be there twice: looks whether it is, and may answer what the platform has of it.
   * Nothing where nobody can tell.
   */
  hasArrived?(): Promise<Reply | boolean | undefined>
  /** Where to look without an answer, for what stands on no list. */
  unanswered?: TextKey
  /** Why it was refused, where the platform's own words don't do. */
  explain?(reply?: Reply): Content
  /** Heads the word about a refusal. */
  title?: TextKey
  /** Closes it. */
  button?: TextKey
  /** Tells of a refusal by a box of its own. */
  tell?(reply?: Reply): void
}

/** By its form: what was sent last, what looks whether it has arrived after all, and who left before the answer. */
type Sent = { name: string; look?: () => Promise<unknown>; isUnheard: boolean }
const sent = new WeakMap<Element, Sent>()

// What is written into an emptied form is another entry, however alike.
document.addEventListener('reset', ({ target }) => sent.delete(target as Element))

/** Of the same once more: the first look knows how things were before. */
function sentBefore(form: HTMLElement | undefined, name: string): Sent | undefined {
  const last = form?.dataset.entry ? sent.get(form) : undefined
  return last?.name === name ? last : undefined
}

/** What is on its way, by its name. */
export const underWay = new Map<Promise<Answer<unknown>>, string>()
/** By name, where each was written, until it is taken; the latest one stands last. */
const entered = new Map<string, HTMLElement[]>()

/**
 * The way out for all that people enter, choose and do. Answers whether it was taken, and whether who
 * wrote it is still there: only then the form is emptied, the box closed or the next page opened.
 */
export async function save<Reply extends ServerReply>(
  entry: Entry<Reply>,
): Promise<Answer<Reply> & { isTaken: boolean; isHere: boolean }> {
  const { name, explain = (reply) => reasonOf(reply) || text('not_taken') } = entry
  const { tell = (reply) => tellOf(name, explain(reply), entry) } = entry
  const isHere = whileOpen()
  const period = currentPeriod()
  const places = all(entry.from)
  entered.delete(name)
  entered.set(name, places)
  const [form] = places
  const before = sentBefore(form, name)
  const hasArrived = (before?.look as typeof entry.hasArrived) ?? entry.hasArrived
  const wake = rest(places)
  for (const { dataset } of places) dataset.entry = 'resting'
  const mayBeThere = before?.look !== undefined
  const delivery = deliver({ ...entry, from: places, hasArrived }, mayBeThere, before?.isUnheard)
  underWay.set(delivery, name)
  const { outcome, reply } = await delivery.finally(() => {
    underWay.delete(delivery)
    wake()
    // Whoever has left it may have emptied it.
    for (const { dataset } of places) if (dataset.entry === 'resting') dataset.entry = 'kept'
  })
  const isAnswered = outcome === 'taken' || outcome === 'refused'
  const look = isAnswered ? undefined : hasArrived
  if (form) sent.set(form, { name, look, isUnheard: period.aborted })
  if (outcome === 'taken') {
    entered.set(name, [])
    for (const { dataset } of places) delete dataset.entry
  }
  if (outcome === 'refused') tell(reply)
  return { outcome, isTaken: outcome === 'taken', isHere: isHere(), reply }
}

/** `save` from a box, which closes once the entry was taken. */
export async function saveFromBox<Reply extends ServerReply>(
  box: HTMLDialogElement | undefined,
  entry: Omit<Entry<Reply>, 'from'>,
): ReturnType<typeof save<Reply>> {
  const answer = await save({ ...entry, from: contentOf(box) })
  if (answer.isTaken) closeBox(box)
  return answer
}

/**
 * Sends an entry, and none twice: `hasArrived` looks whether it is there. `mayBeThere`: it was sent before;
 * `isUnheard`: its writer had gone before they could be told that no answer came.
 *
 * | The entry           | The look        | What follows                                                                  |
 * | ------------------- | --------------- | ----------------------------------------------------------------------------- |
 * | was sent before     | finds it        | It is taken.                                                                  |
 * |                     | can't tell      | It is sent again, unless `isUnheard`: then its writer is told to look for it. |
 * |                     | doesn't find it | It is sent again.                                                             |
 * | is taken or refused |                 | That is the answer.                                                           |
 * | gets no answer      | finds it        | It is taken.                                                                  |
 * |                     | can't tell      | Its writer is told to look for it.                                            |
 * |                     | doesn't find it | Its writer may send it again; after a late answer they are told to look.      |
 * |                     | doesn't exist   | Its writer may send it again.                                                 |
 * | isn't sent          |                 | Its writer may send it again.                                                 |
 *
 * Once the period has ended it is dropped: nobody waits for it any more.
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
    // After a late answer the platform may still be at it.
    if (now === undefined || answer.isLate) {
      tellUnanswered(entry)
      return answer
    }
  }
  if (await isToRepeat(entry, isUnanswered && !hasArrived))
    return deliver(entry, mayBeThere || isUnanswered)
  return period.aborted ? { outcome: 'dropped' } : answer
}

const found = <Reply>(there: Reply | true): Answer<Reply> =>
  there === true ? { outcome: 'taken' } : { outcome: 'taken', reply: there }

function tellUnanswered({
  name,
  from,
  unanswered = 'unanswered_gift',
}: Pick<Entry, 'name' | 'from' | 'unanswered'>): void {
  const isHere = whileOpen()
  for (const { dataset } of all(from)) dataset.entry = 'unsure'
  createOLMboxTwo({
    className: 'connection-box',
    title: text('connection_error'),
    // Whoever looks for it needs its name.
    message: html`${entryName(name)} ${text(unanswered)}`,
    buttons: [{ text: text('ok_text') }],
    onlyTells: true,
    // Whoever was led to a list meanwhile finds it from before; all others stay in their tab, chat or place.
    goOn: () => isHere() || isUnfinished() || reopenPage(),
  })
}

const written = 'input:not([role=switch]), select, textarea, [contenteditable]'
/** A question or a button holds no words that could stay, and a switch goes back. */
const isWrittenIn = (place: Element) => place.querySelector(written) !== null

function isToRepeat({ name, from }: Pick<Entry, 'name' | 'from'>, isUnsure: boolean) {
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

/** A message about one entry, which it names where people could take it for one about another. */
export const about = (name: string, message: Content): Content =>
  isOnlyOne(name) ? message : html`${entryName(name)} ${message}`

const isThere = (place: Element) => place.isConnected && !place.closest('.hidden')

function isOnlyOne(name: string): boolean {
  const places = entered.get(name)
  const isLatest = !places || [...entered.keys()].at(-1) === name
  const isLeft = places?.length && !places.some(isThere)
  return isLatest && !isLeft && [...underWay.values()].every((other) => other === name)
}

export const entryName = (name: string) => html`<b class="entry-name">${name}</b>`

type Word = { title?: TextKey; button?: TextKey; goOn?: () => void }

/** A word about one entry touches no other: several may be on their way. */
export function tellOf(
  name: string,
  message: Content,
  { title = 'error_text', button = 'ok_text', goOn }: Word = {},
): void {
  displayMsgTwo(about(name, message), text(title), text(button), goOn)
}

type Call<Reply> = Partial<Pick<RequestOptions, 'type' | 'data' | 'dataType'>> & {
  /** Without it, all counts that is no refusal. */
  isTaken?(reply?: Reply | null): boolean
}

/** A call of the platform that takes an entry. A missing answer is never called a refusal. */
export function toPlatform<Reply extends ServerReply>(
  url: string,
  { isTaken, ...request }: Call<Reply> = {},
): () => Promise<Answer<Reply>> {
  const dataType = isTaken ? 'json' : 'any'
  const options = { type: 'POST', silent: true, dataType, ...request } as const
  return async () => {
    const { outcome, reply } = await sendInEvent(() => fetchReply<Reply>(url, options))
    // Its own box tells of an ended session.
    if (hasSessionEnded(reply)) return { outcome: 'dropped', reply }
    if (isVoid(outcome)) return { outcome }
    if (outcome !== 'success') return { outcome: 'unanswered', isLate: outcome === 'timeout' }
    const isAccepted = isTaken ? isTaken(reply) : !isRefused(reply)
    return { outcome: isAccepted ? 'taken' : 'refused', reply }
  }
}

/** By what it changes: the call that was asked for last. */
const latest = new Map<string, Promise<Answer<unknown>>>()

/**
 * Of quick changes to one thing the last one holds, at the platform too: each waits for the one before.
 * What has been replaced by then is not sent any more, and nobody misses its answer.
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
      const counts = isLast() || ['taken', 'refused'].includes(answer?.outcome ?? '')
      return answer && counts ? answer : { outcome: 'dropped' }
    }
    const turn = takeTurn()
    latest.set(thing, turn)
    return turn
  }
