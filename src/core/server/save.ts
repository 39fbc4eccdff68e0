import type { TextKey } from '../../strings'
import { ask } from '../dialogs/ask'
import { createOLMboxTwo, displayMsgTwo } from '../dialogs/dialogs'
import { all, type Content, html, type Target } from '../drawing'
import { whileOpen } from '../pages'
import { type Doubts, doubtsOf, type Look } from '../parts/doubts'
import { keepDrafts } from '../parts/drafts'
import { rest } from '../parts/forms'
import { endForm } from '../parts/unfinished'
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
  reply?: Reply
}

export type Entry<Reply = ServerReply> = {
  /** As its writer knows it, such as "Ana Bell, $25.00": each word about it names it. */
  name: string
  /** The form, box or switch that rests until the answer; all else can be used. */
  from?: Target
  send(): Promise<Answer<Reply>>
  /** For what must not be there twice. */
  hasArrived?: Look
  /** Why it was refused, where the platform's own words don't do. */
  explain?(reply?: Reply): Content
  /** Heads the word about a refusal. */
  title?: TextKey
  /** Closes it. */
  button?: TextKey
  /** Tells of a refusal by a box of its own. */
  tell?(reply?: Reply): void
}

/** What is on its way, by its name. */
export const underWay = new Map<Promise<Answer<unknown>>, string>()
/** The latest one stands last. */
const entered = new Set<string>()

/**
 * The way out for all that people enter, choose and do. Answers whether it was taken, and whether who
 * wrote it is still there: only then the form is emptied, the box closed or the next page opened.
 */
export async function save<Reply extends ServerReply>(
  entry: Entry<Reply>,
): Promise<Answer<Reply> & { isTaken: boolean; isHere: boolean }> {
  const { name, explain = (reply) => reasonOf(reply) || text('not_taken') } = entry
  const { tell = (reply) => tellOf(name, explain(reply), entry) } = entry
  entered.delete(name)
  entered.add(name)
  const isHere = whileOpen()
  const places = all(entry.from)
  const [form = places[0]] = draftsIn(places)
  // What nothing holds is another entry each time, however alike: two checks of one donor are.
  const doubts = form ? doubtsOf(form) : new Map()
  const wake = rest(places)
  for (const { dataset } of places) dataset.held = ''
  const delivery = deliver(entry, doubts)
  underWay.set(delivery, name)
  const { outcome, reply } = await delivery.finally(() => {
    underWay.delete(delivery)
    wake()
  })
  if (outcome === 'taken') {
    for (const place of places) {
      delete place.dataset.held
      endForm(place)
    }
  }
  // An ended session takes nothing, and its writer comes back.
  else if (outcome !== 'dropped' || hasSessionEnded(reply))
    keepDrafts(draftsIn(places.filter(({ isConnected }) => !isConnected)))
  if (outcome === 'refused') tell(reply)
  return { outcome, isTaken: outcome === 'taken', isHere: isHere(), reply }
}

/** Who has closed the box meanwhile finds their words there again. */
const draftsIn = (boxes: HTMLElement[]) =>
  boxes.flatMap((box) => [...box.querySelectorAll<HTMLElement>('[data-draft]')])

async function deliver<Reply>(entry: Entry<Reply>, doubts: Doubts): Promise<Answer<Reply>> {
  const { name, send, hasArrived } = entry
  const period = currentPeriod()
  // The same once more: the first may have arrived after all.
  const hasCome = hasArrived && (await looksThere(doubts.get(name)))
  if (period.aborted) return { outcome: 'dropped' }
  const answer = hasCome
    ? ({ outcome: 'taken' } as const)
    : await whilePeriod(showLoaderUntil(send()))
  if (!answer || period.aborted) return { outcome: 'dropped' }
  if (!['unanswered', 'not sent'].includes(answer.outcome)) {
    doubts.delete(name)
    return answer
  }
  if (answer.outcome === 'unanswered' && hasArrived) {
    const isThere = await looksThere(hasArrived)
    if (period.aborted) return { outcome: 'dropped' }
    if (isThere) {
      doubts.delete(name)
      return { outcome: 'taken' }
    }
    doubts.set(name, hasArrived)
    if (isThere === undefined) {
      tellUnanswered(name)
      return answer
    }
  }
  const isUnsure = answer.outcome === 'unanswered' && !hasArrived
  if (await isToRepeat(entry, isUnsure)) return deliver(entry, doubts)
  return period.aborted ? { outcome: 'dropped' } : answer
}

const looksThere = async (look: Entry['hasArrived']) => look && showLoaderUntil(look())

const tellUnanswered = (name: string) =>
  createOLMboxTwo({
    className: 'connection-box',
    title: text('connection_error'),
    message: about(name, text('unanswered_gift')),
    buttons: [{ text: text('ok_text') }],
    closesAlone: true,
  })

const written = 'input:not([role=switch]), select, textarea, [contenteditable]'
/** A question or a button holds no words that could stay, and a switch goes back. */
const isWrittenIn = (from: Target) => all(from).some((place) => place.querySelector(written))

const isToRepeat = ({ name, from }: Pick<Entry, 'name' | 'from'>, isUnsure: boolean) =>
  ask({
    className: 'connection-box',
    title: text('connection_error'),
    message: [
      about(name, text(isUnsure ? 'perhaps_saved' : 'not_saved')),
      ...(isWrittenIn(from) ? [' ', text('entry_stays')] : []),
    ],
    answers: [
      ['retry_text', true],
      ['close_text', false],
    ],
  })

/** A message about one entry, which it names where there are others that it could be about. */
export const about = (name: string, message: Content): Content =>
  isOnlyOne(name) ? message : html`${entryName(name)} ${message}`

const isOnlyOne = (name: string) =>
  [...underWay.values()].every((other) => other === name) &&
  (!entered.has(name) || [...entered].at(-1) === name)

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
    if (outcome !== 'success') return { outcome: isVoid(outcome) ? outcome : 'unanswered' }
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
