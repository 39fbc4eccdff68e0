import { failureBox } from './connection'
import { showLoaderUntil } from './loader'
import { tellRefusal } from './refusal'
import {
  address,
  ajaxRequest,
  type FormValues,
  fetchReply,
  isRefused,
  isVoid,
  type Outcome,
  type ServerReply,
} from './request'

const load =
  (silent: boolean) =>
  <Reply>(
    endpoint: string,
    apply: (reply: Reply) => void,
    values: FormValues = {},
  ): Promise<Outcome> =>
    ajaxRequest<Reply>({
      url: address(endpoint, values),
      type: 'GET',
      dataType: 'json',
      silent,
      success: apply,
    })

/** Loads a record and applies it to the app's fields and pages; one that can't be read counts as missing. */
export const loadRecord = load(false)

/** The same in the background: nobody hears of a failure but the caller. */
export const loadQuietly = load(true)

/** Reads what somebody waits for. Nothing comes of a refusal or a missing answer, which are told. */
export async function fetchOrTell<Reply extends ServerReply>(
  url: string,
): Promise<Reply | undefined> {
  const { outcome, reply } = await showLoaderUntil(fetchReply<Reply>(url))
  if (reply && !isRefused(reply)) return reply
  if (outcome === 'success') tellRefusal(reply)
  else if (!isVoid(outcome)) failureBox()
}
