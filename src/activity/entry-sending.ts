import { closeDialog, contentOf } from '../core/dialogs/dialogs'
import { block } from '../core/parts/forms'
import { address, type FormValues } from '../core/server/request'
import { type Answer, type Entry, inTurn, save, tellAbout, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import type { ActivityEntry } from './activity-data'
import type { Entered } from './entries'
import { entryFrom, showChange } from './entry-changes'
import { loadGetActivePageData } from './hub'
import { getMotionActivityData } from './summary'

type Change = Pick<Entry, 'name' | 'hasArrived'> & {
  endpoint: string
  /** The request's values; a new activity has no `id`. */
  values: FormValues
  /** The new values; undefined for a deleted activity. */
  entered?: Entered
  /** The message after success. */
  done: TextKey
  /** For a deletion: whether the reloaded list lacks the activity, which then counts as deleted in any case. */
  isGone?(): boolean
}

/**
 * The latest change of each activity that is being sent, by the activity's id, or for a new one by the request's
 * address; `isTaken` resolves to whether it was taken.
 */
const onTheirWay = new Map<unknown, Change & { url: string; isTaken: Promise<boolean> }>()

/** Returns an activity with the correction that is being sent, if there is one. */
export function withCorrection(entry: ActivityEntry): ActivityEntry {
  const entered = onTheirWay.get(entry.id)?.entered
  return entered ? entryFrom(entered, entry) : entry
}

/**
 * Sends a change from its dialog. If people reopen the dialog and send the same change again, it is sent only
 * once.
 */
export async function sendEntry(dialog: HTMLDialogElement, change: Change): Promise<boolean> {
  const url = address(change.endpoint, change.values)
  const activity = change.values.id ?? url
  const last = onTheirWay.get(activity)
  const same = last?.url === url ? last : undefined
  // `save` blocks the dialog from which it sends; a reopened one is blocked here.
  const unblock = block(same && contentOf(dialog))
  const sending = same ?? { ...change, url, isTaken: send(url, change, contentOf(dialog)) }
  onTheirWay.set(activity, sending)
  const isTaken = await sending.isTaken
  if (onTheirWay.get(activity) === sending) onTheirWay.delete(activity)
  unblock()
  if (isTaken) closeDialog(dialog)
  return isTaken
}

async function send(url: string, change: Change, from: HTMLElement[]): Promise<boolean> {
  const { name, values, entered, done, isGone, hasArrived } = change
  const call = toPlatform(url, { isTaken: (reply) => reply?.status === 'success' })
  const callAndLook = async (): Promise<Answer> => {
    const answer = await call()
    if (!isGone || !['refused', 'unanswered'].includes(answer.outcome)) return answer
    await getMotionActivityData()
    return isGone() ? { outcome: 'taken' } : answer
  }
  // Changes of the same activity are sent one after the other.
  const sending = inTurn(`activity ${values.id ?? url}`, callAndLook)
  const { outcome, isTaken, reply } = await save({ name, from, hasArrived, send: sending })
  // After a missing answer or a refusal the loaded list may be out of date.
  if (outcome === 'unanswered' || outcome === 'refused') getMotionActivityData()
  if (!isTaken) return false
  // Without a reply the change was found in the reloaded list, and needn't be put there.
  if (reply) showChange(values.id as ActivityEntry['id'], entered)
  loadGetActivePageData()
  tellAbout(name, text(done), { title: 'notice', button: 'close_text' })
  return true
}
