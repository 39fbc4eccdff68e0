import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { fetchHere } from '../core/server/fetch-or-tell'
import { tellRefusal } from '../core/server/refusal'
import { address, isUnsentOrDropped, type ServerReply, succeeded } from '../core/server/request'

/** Loads the course or the scenes of a recording; tells people if that fails. */
export async function requestSetUp<Reply extends ServerReply>(
  endpoint: string,
): Promise<Reply | undefined> {
  const { reply, outcome } = await fetchHere<Reply>(address(endpoint))
  if (reply && succeeded(reply)) return reply
  if (outcome === 'success') tellRefusal(reply)
  // A request that wasn't sent or was dropped needs no message. `triggerTimer` repeats the last start.
  else if (!isUnsentOrDropped(outcome)) showFailure(() => PL.triggerTimer())
}
