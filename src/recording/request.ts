import { whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { tellRefusal } from '../core/server/refusal'
import {
  address,
  type FormValues,
  fetchReply,
  isVoid,
  type Outcome,
  type ServerReply,
  succeeded,
} from '../core/server/request'

/** Asks for what a recording begins with; for somebody who goes elsewhere meanwhile, none begins. */
export async function requestForStart<Reply>(
  endpoint: string,
  values?: FormValues,
): Promise<{ outcome: Outcome; reply?: Reply }> {
  const isOpen = whileOpen()
  const answer = await showLoaderUntil(fetchReply<Reply>(address(endpoint, values)))
  return isOpen() ? answer : { outcome: 'dropped' }
}

/** The course or the scenes of a recording; without them none begins, and it is said why. */
export async function requestSetUp<Reply extends ServerReply>(
  endpoint: string,
): Promise<Reply | undefined> {
  const { reply, outcome } = await requestForStart<Reply>(endpoint)
  if (reply && succeeded(reply)) return reply
  if (outcome === 'success') tellRefusal(reply)
  else if (!isVoid(outcome)) failureBox(() => PL.triggerTimer())
}
