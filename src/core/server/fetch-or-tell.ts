import { failureBox } from './connection'
import { showLoaderUntil } from './loader'
import { tellRefusal } from './refusal'
import { fetchReply, isRefused, isVoid, type ServerReply } from './request'

/** Reads what somebody waits for. Nothing comes of a refusal or a missing answer, which are told. */
export async function fetchOrTell<Reply extends ServerReply>(
  url: string,
): Promise<Reply | undefined> {
  const { outcome, reply } = await showLoaderUntil(fetchReply<Reply>(url))
  if (reply && !isRefused(reply)) return reply
  if (outcome === 'success') tellRefusal(reply)
  else if (!isVoid(outcome)) failureBox()
}
