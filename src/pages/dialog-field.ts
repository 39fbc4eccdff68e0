import { formDialog } from '../core/dialogs/dialogs'
import { type Content, find } from '../core/drawing'
import { check } from '../core/parts/forms'
import { say } from '../core/parts/say'
import { PL } from '../core/pl'
import { address, type ServerReply } from '../core/server/request'
import { inTurn, saveFromDialog, tellAbout, toPlatform } from '../core/server/save'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'

type Change<Reply extends ServerReply> = {
  endpoint: string
  /** The typed value, by the platform's name for it. */
  data: Record<string, string>
  /** The message if the value is invalid. */
  problem: TextKey | false
  isTaken(reply?: Reply | null): boolean
  explain(reply?: Reply): Content
  /** Loads the value again after a missing answer, since the platform may have taken the change. */
  reload(): Promise<unknown>
}

const title = 'mobile_personal_page_error_title'
const field = '.form-box input'

/** Saves the value of the open dialog, which closes once the platform has taken it. */
export async function saveTyped<Reply extends ServerReply>(
  change: Change<Reply>,
): Promise<{ isTaken: boolean; reply?: Reply }> {
  const { endpoint, data, problem, isTaken, explain, reload } = change
  if (problem && !check([{ field, isBroken: true, message: problem }], { title }))
    return { isTaken: false }
  const request = { data: { ...data, ajax: 1 }, isTaken } as const
  const [typed] = Object.values(data)
  const saved = await saveFromDialog<Reply>(formDialog(), {
    name: typed,
    // Quick changes are sent one after the other, so that the last one counts.
    send: inTurn(endpoint, toPlatform(address(endpoint), request)),
    tell: (reply) =>
      tellAbout(typed, explain(reply), { title, button: 'close_text', goOn: focusField }),
  })
  if (saved.isTaken) say(plain('success_desc_text'))
  if (saved.outcome === 'unanswered') await reload()
  // The texts of e-mails contain the names and links that people change here.
  if (['taken', 'unanswered'].includes(saved.outcome)) PL.renewTexts()
  return saved
}

const focusField = () => find(field)?.focus()
