import type { TextKey } from '../../strings'
import { displayMsgTwo } from '../dialogs/dialogs'
import { text, textOf } from '../texts/text'
import { hasSessionEnded } from './expired-session'
import type { ServerReply } from './request'

/** The platform's message about a refusal, without markup; empty if there is none. */
export const reasonOf = (reply?: Pick<ServerReply, 'message'> | null): string =>
  textOf(reply?.message ?? '')

/** Tells people of a refusal in the platform's words or, without any, by the general text `time_out`. */
export function tellRefusal(
  reply?: ServerReply | null,
  button: TextKey = 'ok_text',
  goOn?: () => void,
): void {
  // Another dialog already says that the session has ended.
  if (hasSessionEnded(reply)) return
  displayMsgTwo(reasonOf(reply) || text('time_out'), text('error_text'), text(button), goOn)
}
