import { showLoaderUntil } from '../core/loader'
import { whileOpen } from '../core/pages'
import { address, type FormValues, fetchReply, type Outcome } from '../core/request'

/** Asks for what a recording begins with; for somebody who goes elsewhere meanwhile, none begins. */
export async function requestForStart<Reply>(
  endpoint: string,
  values?: FormValues,
): Promise<{ outcome: Outcome; reply?: Reply }> {
  const isOpen = whileOpen()
  const answer = await showLoaderUntil(fetchReply<Reply>(address(endpoint, values)))
  return isOpen() ? answer : { outcome: 'dropped' }
}
