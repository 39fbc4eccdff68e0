import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import {
  address,
  ajaxRequest,
  type Outcome,
  type ServerReply,
  succeeded,
} from '../core/server/request'
import type { PayerInformation } from './state'

/** Lets the platform read the payer on the front of the check; a check it can't read has none. */
export function readPayer(): Promise<Outcome> {
  PL.checkPayerInformationData = undefined
  return showLoaderUntil(
    ajaxRequest<PayerInformation & ServerReply>({
      url: address('getCheckPayerInformation'),
      type: 'POST',
      data: { CheckFront: PL.checkFront, ajax: 1 },
      dataType: 'json',
      success(reply) {
        if (succeeded(reply)) PL.checkPayerInformationData = reply
      },
    }),
  )
}
