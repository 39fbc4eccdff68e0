import { displayMsgTwo } from './dialogs'
import { tellExpiredSession } from './expired-session'
import type { ServerReply } from './request'
import { text } from './text'

/** Says that the platform has refused a step, in its own words if it sent some, or ended the session. */
export function tellRefusal(reply?: ServerReply | null): void {
  if (tellExpiredSession(reply)) return
  displayMsgTwo(reply?.message || text('time_out'), text('error_text'), text('ok_text'))
}
