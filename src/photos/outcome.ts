import { closeModal, displayMsg, showModal, tellProblem } from '../core/dialogs/dialogs'
import { hasSessionEnded } from '../core/server/expired-session'
import {
  type FormValues,
  fetchReply,
  hasFailed,
  type Outcome,
  type ServerReply,
} from '../core/server/request'
import { text } from '../core/texts/text'

type PhotoReply = ServerReply & { flagged?: boolean | number }
/** How a step on a picture's way ended: the request, and what the platform said. */
export type Answer = { outcome: Outcome; reply?: PhotoReply }

/** Sends a picture, or its name, to the platform; nobody but the caller hears how it ended. */
export const postPhoto = (url: string, data?: FormValues): Promise<Answer> =>
  fetchReply<PhotoReply>(url, { type: 'POST', data, dataType: 'json', silent: true })

/** A step that got lost on its way, and was neither refused nor kept back, is tried once more. */
export async function twice(step: () => Promise<Answer>): Promise<Answer> {
  const first = await step()
  const isLost = hasFailed(first.outcome) && first.outcome !== 'not sent'
  return isLost ? step() : first
}

/** Says why a picture did not arrive; nobody waits for an answer that was dropped. */
export function tellFailure({ outcome, reply }: Answer, goOn?: () => void): void {
  if (outcome === 'dropped' || hasSessionEnded(reply)) return
  if (outcome === 'not sent') {
    return displayMsg(text('time_out'), text('connection_error'), text('ok_text'), goOn)
  }
  if (reply?.flagged) tellProblem('photo_upload_flagged')
  else tellProblem('photo_upload_try_again', goOn)
}

export function tellUploaded(report?: (label: string) => void): void {
  showModal({
    title: text('success_text'),
    message: text('photo_upload_text'),
    buttons: [
      {
        text: text('close_text'),
        onclick() {
          report?.('success close button')
          closeModal()
        },
      },
    ],
    close: () => report?.('success close x button'),
  })
}
