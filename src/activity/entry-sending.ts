import { closeModalTwo, displayMsgTwo } from '../core/dialogs/dialogs'
import { whileOpen } from '../core/pages'
import { failureBox } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { once } from '../core/server/one-step'
import { tellRefusal } from '../core/server/refusal'
import { address, type FormValues, fetchReply, hasFailed, isVoid } from '../core/server/request'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { loadGetActivePageData } from './hub'
import { getMotionActivityData } from './summary'

type Change = {
  endpoint: string
  values: FormValues
  /** What is said once it is done. */
  done: TextKey
  /** Tells by the latest list: an answer that got lost may have been a good one. */
  isDone?(): boolean
  tellFailure?(): void
  goOn?(): unknown
}

/** By what was sent: whether the box in which it was last tapped is still open. */
const boxes = new Map<string, () => boolean>()

/** Sends a change of the activities, the same one once. */
export function sendEntry(change: Change): Promise<void> {
  const name = JSON.stringify([change.endpoint, change.values])
  boxes.set(name, whileOpen())
  return once(name, () => showLoaderUntil(send(change, name)))
}

async function send(change: Change, name: string): Promise<void> {
  const { endpoint, values, isDone, tellFailure = failureBox } = change
  const { outcome, reply } = await fetchReply(address(endpoint, values), { type: 'POST' })
  if (isVoid(outcome)) return
  if (outcome === 'success' && reply?.status !== 'success') return tellRefusal(reply)
  if (hasFailed(outcome)) {
    await getMotionActivityData()
    if (!isDone?.()) return tellFailure()
  }
  finish(change, name)
}

/** Closes the box that asked for the change, and no other. */
function finish({ done, goOn }: Change, name: string): void {
  if (boxes.get(name)?.()) closeModalTwo()
  loadGetActivePageData()
  displayMsgTwo(text(done), text('notice'), text('close_text'))
  goOn?.()
}
