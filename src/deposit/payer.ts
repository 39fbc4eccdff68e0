import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, fetchReply, type ServerReply, succeeded } from '../core/server/request'
import type { PayerInformation } from './state'

/** Lets the platform read the payer on the front of the check; a check it can't read has none. */
export async function readPayer() {
  const reading = fetchReply<PayerInformation & ServerReply>(address('getCheckPayerInformation'), {
    type: 'POST',
    data: { CheckFront: PL.checkFront, ajax: 1 },
    dataType: 'json',
  })
  const { outcome, reply } = await showLoaderUntil(reading)
  return { outcome, payer: reply && succeeded(reply) ? reply : undefined }
}
