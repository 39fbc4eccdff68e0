import type { TextKey } from '../../strings'
import { displayMsgTwo } from '../dialogs/dialogs'
import { text, textOf } from '../texts/text'
import { hasSessionEnded } from './expired-session'
import type { ServerReply } from './request'

/** Why the platform refuses, in its own words, if it sent some: their markup is not for a notice. */
export const reasonOf = (reply?: Pick<ServerReply, 'message'> | null): string =>
  textOf(reply?.message ?? '')

/** Says that the platform has refused a step, in its own words if it sent some, or ended the session. */
export function tellRefusal(
  reply?: ServerReply | null,
  button: TextKey = 'ok_text',
  goOn?: () => void,
): void {
  if (hasSessionEnded(reply)) return
  displayMsgTwo(reasonOf(reply) || text('time_out'), text('error_text'), text(button), goOn)
}
