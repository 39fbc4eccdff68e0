import { displayMsg } from './dialogs'
import type { ServerReply } from './request'
import { text } from './text'

/** Says that the platform has ended the session, where a reply tells so; answers whether it does. */
export function tellExpiredSession({ expiredToken }: ServerReply): boolean {
  if (!expiredToken) return false
  displayMsg(text('session_timeout_msg'), text('session_timeout_title'), text('ok_text'))
  return true
}
