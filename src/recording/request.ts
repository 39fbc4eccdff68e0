import { whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { tellRefusal } from '../core/server/refusal'
import {
  address,
  type FormValues,
  fetchReply,
  isUnsentOrDropped,
  type Outcome,
  type ServerReply,
  succeeded,
} from '../core/server/request'

/** Loads data for the start of a recording. If people leave the page meanwhile, the outcome is "dropped". */
export async function requestForStart<Reply>(
  endpoint: string,
  values?: FormValues,
): Promise<{ outcome: Outcome; reply?: Reply }> {
  const isOpen = whileOpen()
  const answer = await showLoaderUntil(fetchReply<Reply>(address(endpoint, values)))
  return isOpen() ? answer : { outcome: 'dropped' }
}

/** Loads the course or the scenes of a recording; tells people if that fails. */
export async function requestSetUp<Reply extends ServerReply>(
  endpoint: string,
): Promise<Reply | undefined> {
  const { reply, outcome } = await requestForStart<Reply>(endpoint)
  if (reply && succeeded(reply)) return reply
  if (outcome === 'success') tellRefusal(reply)
  // A request that wasn't sent or was dropped needs no message. `triggerTimer` repeats the last start.
  else if (!isUnsentOrDropped(outcome)) showFailure(() => PL.triggerTimer())
}
