import { displayMsg } from '../core/dialogs'
import { tellExpiredSession } from '../core/expired-session'
import { isRefused, type ServerReply } from '../core/request'
import { text } from '../core/text'

/** Says that the platform has refused a step or ended the session; answers whether it has. */
export function tellRefusal(reply?: ServerReply | null): boolean {
  if (reply && tellExpiredSession(reply)) return true
  if (!isRefused(reply)) return false
  displayMsg(text('time_out'), text('error_text'), text('ok_text'))
  return true
}
