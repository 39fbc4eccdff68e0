import { closeModalTwo, displayMsgTwo } from '../core/dialogs'
import { sendOnce } from '../core/one-step'
import { whileOpen } from '../core/pages'
import type { FormValues } from '../core/request'
import { text } from '../core/text'
import type { TextKey } from '../strings'
import { loadGetActivePageData } from './hub'

/** By what was sent: whether the box in which it was last tapped is still open. */
const boxes = new Map<string, () => boolean>()

/** Sends a change of the activities; its answer closes the box that asked for it, and no other. */
export function sendEntry(
  endpoint: string,
  values: FormValues,
  done: TextKey,
  goOn?: () => unknown,
): Promise<void> {
  const change = JSON.stringify([endpoint, values])
  boxes.set(change, whileOpen())
  return sendOnce(endpoint, values, () => {
    if (boxes.get(change)?.()) closeModalTwo()
    loadGetActivePageData()
    displayMsgTwo(text(done), text('notice'), text('close_text'))
    goOn?.()
  })
}
