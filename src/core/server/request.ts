import { send } from '../../device/http'
import { appCfg, platformUrl } from '../config'
import { currentPeriod, untilEnd, whilePeriod } from '../period'
import { secondsNow } from '../time'
import { checkConnection, isOnline } from './connection'
import { hasSessionEnded, tellExpiredSession } from './expired-session'
import { newestAnswer } from './newest-answer'
import { parse, parseReply } from './reading'

/** A reply of the platform; each endpoint fills some of these fields. */
export type ServerReply<Data = unknown> = {
  status?: string
  success?: boolean | number | string
  message?: string
  data?: Data
  /** A new request token. */
  hash?: string
  /** The fundraising back end's error code. */
  code?: string
  /** Set if the session has ended. */
  expiredToken?: unknown
  /** The fundraising back end's own answer to a changed goal. */
  web_response?: {
    contentStatus?: boolean
    status?: string
    code?: string
    message?: string
    error_message?: string
  }
  /** The fundraising back end's message about a new student. */
  bn_message?: string
}

/** Whether a reply has a true `success`, which the platform writes in several ways. */
export const succeeded = (reply?: ServerReply | null): boolean =>
  Boolean(reply?.success) && reply?.success !== 'false' && reply?.success !== '0'

/** Whether a reply is a refusal. Replies without `status` and `success` aren't, since many endpoints send neither. */
export const isRefused = (reply?: ServerReply | null): boolean =>
  reply?.status === 'failed' ||
  Boolean(reply?.expiredToken) ||
  (reply?.success !== undefined && !succeeded(reply))

export type FormValues = Record<string, unknown>

type Exchange = {
  type: string
  data?: FormValues
  /** A form with files, instead of `data`. */
  form?: FormData
  headers?: Record<string, string>
  /** How the body of the answer is parsed. */
  dataType?: keyof typeof read
  /** Aborts the request. */
  signal?: AbortSignal
}

export type RequestOptions = Exchange & {
  type: 'GET' | 'POST'
  /** For background requests: no dialog if the network is missing. */
  silent?: boolean
  /** The reply counts even after the end of the session or event, as long as the edition is the same. */
  belongsToEdition?: boolean
  /** A name for requests that fill the same place: only the answer to the latest one counts. */
  onlyLatest?: string
}

type Failure = 'timeout' | 'error' | 'parsererror'
/** How a request has ended; only after 'success' there is a reply. */
export type Outcome = 'success' | Failure | 'not sent' | 'dropped'

/** Whether a request has failed. A dropped reply is no failure, since nobody waits for it. */
export const hasFailed = (outcome: Outcome): boolean =>
  outcome !== 'success' && outcome !== 'dropped'

/** Whether a request was not sent, or its reply dropped: then there is nothing to do or to tell. */
export const isUnsentOrDropped = (outcome: Outcome): outcome is 'not sent' | 'dropped' =>
  outcome === 'not sent' || outcome === 'dropped'

const timeLimit = 60_000

const latest = new Map<string, symbol>()

/** Makes this call the latest for the name, and returns a function that tells whether it still is. */
export function becomeLatest(name = ''): () => boolean {
  const turn = Symbol(name)
  if (name) latest.set(name, turn)
  // Without a name, each call counts as the latest.
  return () => !name || latest.get(name) === turn
}

/** Drops the answers to running requests after a change, which they would undo on the screen. */
export function dropOlderAnswers(name: string): void {
  latest.delete(name)
}

let waiting = new Set<() => void>()

/** Runs a step after the next successful request, because the network works again then. */
export function onNextAnswer(step: () => void): void {
  waiting.add(step)
}

/** The number of requests so far; each request is known by its own number. */
let requestCount = 0
/** The number of the latest failed request. */
let latestFailed = 0

/** Returns a function that tells whether a request that was sent after this call has failed. */
export function watchForFailures(): () => boolean {
  const before = requestCount
  return () => latestFailed > before
}

function takeUpWaiting(): void {
  const steps = waiting
  waiting = new Set()
  for (const step of steps) step()
}

/** The address of an endpoint of the platform, with values as parameters. */
export function address(endpoint: string, values: FormValues = {}): string {
  return withValues(`${appCfg.server_url}/${endpoint}?dataAjax=1`, values)
}

/** Adds the time to an address, so that no cache answers. */
export const fresh = (url: string): string => withValues(url, { refresh: secondsNow() })

/** The address of an endpoint of the edition in which people have signed in, which has the list of their events. */
export function signInAddress(endpoint: string, values: FormValues = {}): string {
  return withValues(platformUrl(`/mobiles/${appCfg.original_app}/${endpoint}?dataAjax=1`), values)
}

/** The latest renewal of the session. `again` is its second attempt, which all waiting requests share. */
let renewal: { isDone: Promise<boolean>; again: () => Promise<unknown> } | undefined
/** The number of ended attempts to renew the session. Failed ones count, as perhaps only the answer was lost. */
let renewals = 0

/**
 * Renews the session; its `sessionId` and `hash` stay. Requests that are refused meanwhile, because the session
 * has ended, are repeated after that.
 */
export function renewSession(renew: () => Promise<{ outcome: Outcome }>): void {
  const attempt = async () => {
    const { outcome } = await renew()
    renewals++
    return outcome === 'success'
  }
  let second: Promise<unknown> | undefined
  renewal = { isDone: attempt(), again: () => (second ??= attempt()) }
}

/** Waits for the renewal; a failed one is tried once more, since a phone that wakes may have no network yet. */
async function awaitRenewal(): Promise<void> {
  const current = renewal
  if (current && !(await current.isDone)) await current.again()
}

/** The requests that were sent in advance, by address. */
const ahead = new Map<string, ReturnType<typeof exchange>>()

/** Sends a request in advance; the next `fetchReply` with the same address uses its answer. */
export async function askAhead(url: string, signal?: AbortSignal): Promise<void> {
  const request = { type: 'GET', dataType: 'json', signal } as const
  const complete = completeAddress(url, request)
  const answering = exchange(complete, request)
  ahead.set(complete, answering)
  untilEnd(() => ahead.delete(complete))
  await whilePeriod(answering)
}

/** Sends a request to the platform, and returns its outcome and reply. All rooms use this, and `save` for entries. */
export async function fetchReply<Reply = ServerReply>(
  url: string,
  options: Partial<RequestOptions> = {},
): Promise<{ outcome: Outcome; reply?: Reply }> {
  const { silent, belongsToEdition, type = 'GET' } = options
  const { dataType = type === 'GET' ? 'json' : 'any' } = options
  const request = { ...options, type, dataType }
  const complete = completeAddress(url, request)
  const askedAhead = ahead.get(complete)
  // Deleted even without a network: the request in advance has failed then, and must not answer the next one.
  ahead.delete(complete)
  if (!(silent ? isOnline() : checkConnection())) return { outcome: 'not sent' }

  const turn = ++requestCount
  const edition = appCfg.app_name
  const stillCounts = becomeLatest(options.onlyLatest)
  const asking = askedAhead ?? exchange(complete, request)
  const own = repeatedAfterRenewal(asking, complete, request)
  const answering = type === 'GET' ? newestAnswer(withValues(url, options.data), own) : own
  const answer = await (belongsToEdition ? answering : whilePeriod(answering))
  if (!answer || !stillCounts()) return { outcome: 'dropped' }
  if (belongsToEdition && edition !== appCfg.app_name) return { outcome: 'dropped' }

  const { outcome, body } = answer
  if (outcome === 'success') takeUpWaiting()
  else latestFailed = Math.max(latestFailed, turn)
  // People are told even after a background request, since nothing works before the next sign-in.
  tellExpiredSession(replyIn(body))
  if (outcome !== 'success') return { outcome }
  return { outcome, reply: body as Reply }
}

/** Returns the reply in a body, which can still be text, for example after a failed request. */
const replyIn = (body: unknown) =>
  (typeof body === 'string' ? parseReply(body) : body) as ServerReply | undefined

/** Returns the answer; if the session had ended and is renewed meanwhile, that to a second request. */
async function repeatedAfterRenewal(
  asking: ReturnType<typeof exchange>,
  ...call: Parameters<typeof exchange>
): ReturnType<typeof exchange> {
  const period = currentPeriod()
  const before = renewals
  const answer = await asking
  if (!hasSessionEnded(replyIn(answer.body))) return answer
  await awaitRenewal()
  return renewals === before || period.aborted ? answer : exchange(...call)
}

/** Sends something in the background, such as a count, without telling people of a failure. */
export async function tellPlatform(
  endpoint: string,
  values?: FormValues,
  data?: FormValues,
): Promise<Outcome> {
  const options = { type: 'POST', data, silent: true } as const
  return (await fetchReply(address(endpoint, values), options)).outcome
}

function completeAddress(url: string, { type, data }: RequestOptions): string {
  const session = /[?&]sessionId=/.test(url) ? {} : { sessionId: appCfg.sessionId }
  const complete = withValues(url, { ...session, hash: appCfg.hash })
  return type === 'GET' ? withValues(complete, data) : complete
}

/** The answers of a gateway that has given up waiting; its server may still process the request. */
const gatewayGaveUp = [502, 503, 504]

/** Sends a request without the platform's conventions, for example to other services. */
export async function exchange(
  url: string,
  { type, data, form, headers, dataType = 'any', signal }: Exchange,
  limit = timeLimit,
): Promise<{ outcome: 'success' | Failure; body?: unknown; headers?: Headers }> {
  try {
    const body = type === 'POST' ? (form ?? formValues(data)) : undefined
    const response = await send(url, { method: type, headers, body, signal }, limit)
    const text = await response.text()
    if (!response.ok) {
      const outcome = gatewayGaveUp.includes(response.status) ? 'timeout' : 'error'
      return { outcome, body: parseReply(text) ?? text }
    }
    const answer = read[dataType](text)
    if (answer === undefined) return { outcome: 'parsererror', body: text }
    return { outcome: 'success', body: answer, headers: response.headers }
  } catch (error) {
    return { outcome: (error as Error).name === 'TimeoutError' ? 'timeout' : 'error' }
  }
}

/** Whether an answer is a web page, such as that of a school's filter or of a network's sign-in. */
const isWebPage = (body: string) => /^\s*<(!doctype html|html)/i.test(body)

const read = {
  json: parseReply,
  /** Parses JSON without the corrections of `parseReply`. */
  whole: (body: string) => parse(body),
  html: (body: string) => body,
  /** Accepts any body but a web page, since some endpoints only answer "OK" or nothing. */
  any: (body: string) => (isWebPage(body) ? undefined : (parseReply(body) ?? body)),
}

export function withValues(url: string, values: FormValues = {}): string {
  const query = formValues(values).toString()
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url
}

/** Encodes form values; missing ones are left out, and lists are sent as `name[]`. */
function formValues(values: FormValues = {}): URLSearchParams {
  const form = new URLSearchParams()
  for (const [name, value] of Object.entries(values)) {
    if (Array.isArray(value)) for (const one of value) form.append(`${name}[]`, String(one))
    else if (value !== undefined && value !== null) form.append(name, String(value))
  }
  return form
}
