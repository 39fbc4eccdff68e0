import { whileOpen } from '../core/pages'
import { showLoaderUntil } from '../core/server/loader'
import { address, type FormValues, fetchReply, type Outcome } from '../core/server/request'

/** Asks for what a recording begins with; for somebody who goes elsewhere meanwhile, none begins. */
export async function requestForStart<Reply>(
  endpoint: string,
  values?: FormValues,
): Promise<{ outcome: Outcome; reply?: Reply }> {
  const isOpen = whileOpen()
  const answer = await showLoaderUntil(fetchReply<Reply>(address(endpoint, values)))
  return isOpen() ? answer : { outcome: 'dropped' }
}
