import { send } from '../../device/http'
import { appCfg, platformUrl } from '../config'
import { currentPeriod, untilEnd, whilePeriod } from '../period'
import { secondsNow } from '../time'
import { checkConnection, isOnline } from './connection'
import { hasSessionEnded, tellExpiredSession } from './expired-session'
import { parse, parseReply } from './reading'

/** The platform's answer; which fields a call fills is part of that call. */
export type ServerReply<Data = unknown> = {
  status?: string
  success?: boolean | number | string
  message?: string
  data?: Data
  /** A new request token. */
  hash?: string
  /** The fundraising back end's error code. */
  code?: string
  /** Present when the server considers the session dead. */
  expiredToken?: unknown
  web_response?: {
    contentStatus?: boolean
    status?: string
    code?: string
    message?: string
    error_message?: string
  }
  bn_message?: string
}

/** The platform writes its refusals in several ways. */
export const succeeded = (reply?: ServerReply | null): boolean =>
  Boolean(reply?.success) && reply?.success !== 'false' && reply?.success !== '0'

/**
 * What only tells that it was done may say nothing at all, and a record comes as it is; a refusal or an ended
 * session says so.
 */
export const isRefused = (reply?: ServerReply | null): boolean =>
  reply?.status === 'failed' ||
  Boolean(reply?.expiredToken) ||
  (reply?.success !== undefined && !succeeded(reply))

export type FormValues = Record<string, unknown>

type Exchange = {
  type: string
  data?: FormValues
  /** A form with files, in place of `data`. */
  form?: FormData
  headers?: Record<string, string>
  /** How the answer is read. */
  dataType?: keyof typeof read
  /** Ends it before its time. */
  signal?: AbortSignal
}

export type RequestOptions = Exchange & {
  type: 'GET' | 'POST'
  /** Background work: nobody is told that the network is missing. */
  silent?: boolean
  /** The reply counts as long as the edition is in use, also after the end of a session or event. */
  belongsToEdition?: boolean
  /** Of all requests of this name only the latest one's answer counts: one place is drawn from them. */
  onlyLatest?: string
}

type Failure = 'timeout' | 'error' | 'parsererror'
/** How a request ended: there is a reply after 'success' alone. */
export type Outcome = 'success' | Failure | 'not sent' | 'dropped'

/** A dropped reply is no failure: nobody waits for it any more. */
export const hasFailed = (outcome: Outcome): boolean =>
  outcome !== 'success' && outcome !== 'dropped'

/** It was not sent, or nobody waits for its reply any more: there is nothing to go on with, or to tell. */
export const isVoid = (outcome: Outcome): outcome is 'not sent' | 'dropped' =>
  outcome === 'not sent' || outcome === 'dropped'

const timeLimit = 60_000

const latest = new Map<string, symbol>()

/** Tells later whether nothing else of this name has been asked for, or changed, since. */
export function isLatest(name = ''): () => boolean {
  const turn = Symbol(name)
  if (name) latest.set(name, turn)
  return () => !name || latest.get(name) === turn
}

/** After a change: what was asked for before it would undo it on the screen. */
export const dropOlderAnswers = (name: string): void => void isLatest(name)

let waiting = new Set<() => void>()

/** For what got lost: with the next answer the network is there again. */
export function onNextAnswer(step: () => void): void {
  waiting.add(step)
}

let asked = 0
let latestLost = 0

/** Tells later whether what was asked for since has got no answer. */
export function watchAnswers(): () => boolean {
  const before = asked
  return () => latestLost > before
}

function takeUpWaiting(): void {
  const steps = waiting
  waiting = new Set()
  for (const step of steps) step()
}

/** The address of a platform call: the endpoint, then its values, percent-encoded. */
export function address(endpoint: string, values: FormValues = {}): string {
  return withValues(`${appCfg.server_url}/${endpoint}?dataAjax=1`, values)
}

/** An address that no store in between knows: what lies there may have changed. */
export const fresh = (url: string): string => withValues(url, { refresh: secondsNow() })

/** The address of a call to the edition that people signed in to: it keeps the list of their events. */
export function signInAddress(endpoint: string, values: FormValues = {}): string {
  return withValues(platformUrl(`/mobiles/${appCfg.original_app}/${endpoint}?dataAjax=1`), values)
}

let renewal: { isDone: Promise<boolean>; again: () => Promise<unknown> } | undefined
let renewals = 0

/** What is refused meanwhile, for the session that has ended, is asked for once more. */
export function renewSession(renew: () => Promise<{ outcome: Outcome }>): void {
  const attempt = async () => {
    const { outcome } = await renew()
    renewals++
    return outcome === 'success'
  }
  let second: Promise<unknown> | undefined
  renewal = { isDone: attempt(), again: () => (second ??= attempt()) }
}

/** A phone that wakes may have had no network yet: then it is tried once more. */
async function sessionRenewed(): Promise<void> {
  const latest = renewal
  if (latest && !(await latest.isDone)) await latest.again()
}

const ahead = new Map<string, ReturnType<typeof exchange>>()

/** Asks for what will be read soon: the next request for it finds the answer there, or on its way. */
export async function askAhead(url: string, signal?: AbortSignal): Promise<void> {
  const request = { type: 'GET', dataType: 'json', signal } as const
  const address = completeAddress(url, request)
  const answering = exchange(address, request)
  ahead.set(address, answering)
  untilEnd(() => ahead.delete(address))
  await whilePeriod(answering)
}

/**
 * Reads from the platform, or sends where `type` says so, and answers the reply beside the outcome; every
 * screen and background task goes through here.
 */
export async function fetchReply<Reply = ServerReply>(
  url: string,
  options: Partial<RequestOptions> = {},
): Promise<{ outcome: Outcome; reply?: Reply }> {
  const { silent, belongsToEdition, type = 'GET' } = options
  const { dataType = type === 'GET' ? 'json' : 'any' } = options
  const request = { ...options, type, dataType }
  const complete = completeAddress(url, request)
  const askedAhead = ahead.get(complete)
  // Also without a network: what has failed meanwhile is no answer for the next try.
  ahead.delete(complete)
  if (!(silent ? isOnline() : checkConnection())) return { outcome: 'not sent' }

  const turn = ++asked
  const edition = appCfg.app_name
  const stillCounts = isLatest(options.onlyLatest)
  const asking = askedAhead ?? exchange(complete, request)
  const answering = orOnceMore(asking, complete, request)
  const answer = await (belongsToEdition ? answering : whilePeriod(answering))
  if (!answer || !stillCounts()) return { outcome: 'dropped' }
  if (belongsToEdition && edition !== appCfg.app_name) return { outcome: 'dropped' }

  const { outcome, body } = answer
  if (outcome === 'success') takeUpWaiting()
  else latestLost = turn
  // Whoever has asked, in the background too: nothing more can be had before the next sign-in.
  tellExpiredSession(replyIn(body))
  if (outcome !== 'success') return { outcome }
  return { outcome, reply: body as Reply }
}

const replyIn = (body: unknown) =>
  (typeof body === 'string' ? parseReply(body) : body) as ServerReply | undefined

async function orOnceMore(
  asking: ReturnType<typeof exchange>,
  ...call: Parameters<typeof exchange>
): ReturnType<typeof exchange> {
  const period = currentPeriod()
  const before = renewals
  const answer = await asking
  if (!hasSessionEnded(replyIn(answer.body))) return answer
  await sessionRenewed()
  return renewals === before || period.aborted ? answer : exchange(...call)
}

/** What the app tells the platform by itself, such as counts: nobody waits for it, or hears that it failed. */
export async function tellPlatform(
  endpoint: string,
  values?: FormValues,
  data?: FormValues,
): Promise<Outcome> {
  const options = { type: 'POST', data, silent: true } as const
  return (await fetchReply(address(endpoint, values), options)).outcome
}

function completeAddress(url: string, { type, data }: RequestOptions): string {
  const known = /[?&]sessionId=/.test(url) ? {} : { sessionId: appCfg.sessionId }
  const complete = withValues(url, { ...known, hash: appCfg.hash })
  return type === 'GET' ? withValues(complete, data) : complete
}

/** What a gateway answers that no longer waits for its server, which may go on all the same. */
const gatewayGaveUp = [502, 503, 504]

/** Sends and reads, without any of the platform's conventions; also for outside services. */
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

/** What a school's filter or a network's sign-in page puts in the place of an answer. */
const isWebPage = (body: string) => /^\s*<(!doctype html|html)/i.test(body)

const read = {
  json: parseReply,
  /** Just as it was sent, for what is only handed on. */
  whole: (body: string) => parse(body),
  html: (body: string) => body,
  /** What only tells that it was done may say so by "OK", or by nothing. */
  any: (body: string) => (isWebPage(body) ? undefined : (parseReply(body) ?? body)),
}

export function withValues(url: string, values: FormValues = {}): string {
  const query = formValues(values).toString()
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url
}

/** A value that is not known is left out; a list is sent once per element. */
function formValues(values: FormValues = {}): URLSearchParams {
  const form = new URLSearchParams()
  for (const [name, value] of Object.entries(values)) {
    if (Array.isArray(value)) for (const one of value) form.append(`${name}[]`, String(one))
    else if (value !== undefined && value !== null) form.append(name, String(value))
  }
  return form
}
