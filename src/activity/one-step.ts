import { failureBox } from '../core/connection'
import { displayMsgTwo } from '../core/dialogs'
import { showLoaderUntil } from '../core/loader'
import { address, ajaxRequest, type FormValues, type ServerReply } from '../core/request'
import { text } from '../core/text'

let isUnderWay = false

/**
 * Sends a change that the participant asked for, once however often they tap. A failure is told,
 * and leaves what was typed or chosen.
 */
export async function sendChange(
  endpoint: string,
  values: FormValues,
  goOn: () => unknown,
  isTaken = (reply?: ServerReply | null): boolean => reply?.status === 'success',
): Promise<void> {
  if (isUnderWay) return
  isUnderWay = true
  const sending = ajaxRequest<ServerReply | null>({
    url: address(endpoint, values),
    type: 'POST',
    success(reply) {
      if (isTaken(reply)) return goOn()
      displayMsgTwo(reply?.message || text('time_out'), text('error_text'), text('ok_text'))
    },
    error: () => failureBox(),
  })
  await showLoaderUntil(sending)
  isUnderWay = false
}
