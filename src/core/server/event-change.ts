import { currentPeriod, whilePeriod } from '../period'
import { within } from '../time'

/**
 * Most calls name no event: the platform books them to the one that the session is at when they arrive. So
 * nothing is entered while the event changes, and it changes only when all that was entered is answered.
 */
let change: Promise<unknown> | undefined
const unanswered = new Set<Promise<unknown>>()

/** The way out for entries and activities: nothing is sent for an event that people have left by then. */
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

/** Whether all that was entered is answered; nobody waits longer than this. */
export const haveArrived = async (): Promise<boolean> =>
  (await within(15_000, Promise.all(unanswered))) !== undefined

/** Takes the step to another event. It ends when that was given up, or with the period: then people are there. */
export async function changeEvent(step: () => Promise<void>): Promise<void> {
  change = whilePeriod(step()).finally(() => {
    change = undefined
  })
  await change
}
