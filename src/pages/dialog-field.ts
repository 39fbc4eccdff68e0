import { closeModal, displayMsgTwo } from '../core/dialogs/dialogs'
import { type Content, find } from '../core/drawing'
import { whileOpen } from '../core/pages'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import { address, ajaxRequest, hasFailed, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'

type Change<Reply extends ServerReply> = {
  endpoint: string
  /** What was typed, under the platform's name for it. */
  data: Record<string, string>
  /** What is wrong with it, if anything. */
  problem: Content | false
  /** Why the platform has not accepted it, if so. */
  refusal(reply: Reply): Content | false
  onSaved(reply: Reply): void
}

/** The dialog closes once the platform has accepted the text; until then it keeps what was typed. */
export async function saveFromDialog<Reply extends ServerReply>(
  change: Change<Reply>,
): Promise<void> {
  if (change.problem) return showProblem(change.problem)
  const isOpen = whileOpen()
  const saving = ajaxRequest<Reply>({
    url: address(change.endpoint),
    type: 'POST',
    data: { ...change.data, ajax: 1 },
    dataType: 'json',
    // The usual box for a missing network would take the dialog with it.
    silent: true,
    success(reply) {
      if (hasSessionEnded(reply)) return
      const refusal = change.refusal(reply)
      if (refusal) return showProblem(refusal)
      change.onSaved(reply)
      if (isOpen()) closeModal()
    },
  })
  if (hasFailed(await showLoaderUntil(saving)))
    showProblem(text('time_out'), text('connection_error'))
}

export const focusField = (): void => find('.form-box input')?.focus()

/** Lies over the dialog, where the text can be mended. */
function showProblem(message: Content, title = text('mobile_personal_page_error_title')): void {
  displayMsgTwo(message, title, text('ok_text'), focusField)
}
