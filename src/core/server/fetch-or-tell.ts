import { whileOpen } from '../pages'
import { showFailure } from './connection'
import { showLoaderUntil } from './loader'
import { tellRefusal } from './refusal'
import {
  fetchReply,
  isRefused,
  isUnsentOrDropped,
  type RequestOptions,
  type ServerReply,
} from './request'

/** Loads something that people wait for. If they have gone somewhere else meanwhile, the outcome is "dropped". */
export async function fetchHere<Reply = ServerReply>(
  url: string,
  options?: Partial<RequestOptions>,
): ReturnType<typeof fetchReply<Reply>> {
  const isOpen = whileOpen()
  const answer = await showLoaderUntil(fetchReply<Reply>(url, options))
  return isOpen() ? answer : { outcome: 'dropped' }
}

/**
 * Loads something that people wait for, and tells them of a refusal or a missing answer. Returns undefined then; also if
 * people have gone somewhere else meanwhile, who are told nothing.
 */
export async function fetchOrTell<Reply extends ServerReply>(
  url: string,
  options?: Partial<RequestOptions>,
): Promise<Reply | undefined> {
  const { outcome, reply } = await fetchHere<Reply>(url, options)
  if (reply && !isRefused(reply)) return reply
  if (outcome === 'success') tellRefusal(reply)
  // `fetchReply` itself tells of a missing network, and nobody waits for a dropped reply any more.
  else if (!isUnsentOrDropped(outcome)) showFailure()
}
