import { failureBox } from './connection'
import { hideLoader, showLoader, showLoaderUntil, triggerSuccess } from './loader'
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

/** The page to cover with the busy indicator, and what follows a success. */
export type LoadOptions = { pagename?: string; callback?(): void }

/** Loads a record and applies it to the app's fields and pages. */
export function loadRecord<Reply>(
  endpoint: string,
  options: LoadOptions,
  apply: (reply: Reply) => void,
  values: FormValues = {},
): Promise<Outcome> {
  if (options.pagename) showLoader(options.pagename)
  return ajaxRequest<Reply>({
    url: address(endpoint, values),
    type: 'GET',
    dataType: 'json',
    success(reply) {
      apply(reply)
      triggerSuccess(options)
    },
    error: hideLoader,
  })
}

/** The same in the background: nobody hears of a failure but the caller. */
export function loadQuietly<Reply>(
  endpoint: string,
  apply: (reply: Reply) => void,
  values: FormValues = {},
): Promise<Outcome> {
  return ajaxRequest<Reply>({
    url: address(endpoint, values),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success: apply,
  })
}

/** Reads what somebody waits for. Nothing comes of a refusal or a missing answer, which are told. */
export async function fetchOrTell<Reply extends ServerReply>(
  url: string,
): Promise<Reply | undefined> {
  const { outcome, reply } = await showLoaderUntil(fetchReply<Reply>(url))
  if (reply && !isRefused(reply)) return reply
  if (outcome === 'success') tellRefusal(reply)
  else if (!isVoid(outcome)) failureBox()
}
