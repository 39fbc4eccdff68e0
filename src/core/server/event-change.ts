import { currentPeriod, whilePeriod } from '../period'
import { within } from '../time'

/**
 * The running change of the event. Most requests don't name an event: the platform books them to the session's
 * current one. So entries wait while the event changes, and the change waits until all entries are answered.
 */
let change: Promise<unknown> | undefined
const unanswered = new Set<Promise<unknown>>()

/** Sends an entry after a running change of the event; drops it if people are in another event then. */
export async function sendInEvent<Answer>(
  send: () => Promise<Answer>,
): Promise<Answer | { outcome: 'dropped'; reply?: undefined }> {
  const period = currentPeriod()
  if (change) await change
  if (period.aborted) return { outcome: 'dropped' }
  const answering = send()
  unanswered.add(answering)
  return answering.finally(() => unanswered.delete(answering))
}

/** Waits up to 15 seconds for the answers to all sent entries; returns whether they have come. */
export const haveEntriesArrived = async (): Promise<boolean> =>
  (await within(15_000, Promise.all(unanswered))) !== undefined

/**
 * Runs a change of the event; the step itself waits for sent entries by `haveEntriesArrived`. The change ends
 * with the step, or earlier when the new event's period begins: only its settings and pages load from then on.
 */
export async function changeEvent(step: () => Promise<void>): Promise<void> {
  change = whilePeriod(step()).finally(() => {
    change = undefined
  })
  await change
}
