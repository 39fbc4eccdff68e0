import { closeBox, contentOf } from '../core/dialogs/dialogs'
import { rest } from '../core/parts/forms'
import { address, type FormValues } from '../core/server/request'
import { type Answer, type Entry, inTurn, save, tellOf, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import type { ActivityEntry } from './activity-data'
import type { Entered } from './entries'
import { showChange } from './entry-changes'
import { loadGetActivePageData } from './hub'
import { getMotionActivityData } from './summary'

type Change = Pick<Entry, 'name' | 'hasArrived'> & {
  endpoint: string
  values: FormValues
  /** As the activity is then; nothing for one that is deleted. */
  entered?: Entered
  /** What is said once it is done. */
  done: TextKey
  /** Tells by the latest list that nothing is left to do, whatever the platform has answered. */
  isDone?(): boolean
}

/** By address: whether what is on its way was taken. */
const onTheirWay = new Map<string, Promise<boolean>>()

/** Sends a change of the activities from its box; meanwhile the same change from a new box isn't sent again. */
export async function sendEntry(box: HTMLDialogElement, change: Change): Promise<boolean> {
  const url = address(change.endpoint, change.values)
  const same = onTheirWay.get(url)
  const wake = rest(same && contentOf(box))
  const sending = same ?? send(url, change, contentOf(box))
  onTheirWay.set(url, sending)
  const isTaken = await sending
  onTheirWay.delete(url)
  wake()
  if (isTaken) closeBox(box)
  return isTaken
}

async function send(url: string, change: Change, from: HTMLElement[]): Promise<boolean> {
  const { name, values, entered, done, isDone, hasArrived } = change
  const call = toPlatform(url, { isTaken: (reply) => reply?.status === 'success' })
  const callAndLook = async (): Promise<Answer> => {
    const answer = await call()
    if (!isDone || !['refused', 'unanswered'].includes(answer.outcome)) return answer
    await getMotionActivityData()
    return isDone() ? { outcome: 'taken' } : answer
  }
  const thing = `activity ${values.id ?? url}`
  const sending = inTurn(thing, callAndLook)
  const { outcome, isTaken, reply } = await save({ name, from, hasArrived, send: sending })
  // Then only the list can tell what became of it; what is refused may be gone by now.
  if (outcome === 'unanswered' || outcome === 'refused') getMotionActivityData()
  if (!isTaken) return false
  // Without a reply it was found in the list, which then tells it already.
  if (reply) showChange(values.id as ActivityEntry['id'], entered)
  loadGetActivePageData()
  tellOf(name, text(done), { title: 'notice', button: 'close_text' })
  return true
}
