import { currentPeriod, untilEnd } from '../period'
import { pause } from '../time'
import type { Answer } from './save'
import { allSent } from './sending'

type Change = () => Promise<Answer>

let underWay: Promise<Answer> | undefined
/** To the event that shows: after a lost answer the platform may be at another. */
let wayBack: Change | undefined

/**
 * Before the event changes all has arrived that was sent, and meanwhile nothing else is: most calls name no
 * event, and would land in the next one.
 */
export function changeAlone<One extends Answer>(
  change: () => Promise<One>,
  back?: Change,
): Promise<One> {
  const period = currentPeriod()
  const changing = allSent().then(async () => {
    // It would move the session of who has signed in since.
    if (period.aborted) return { outcome: 'dropped' } as One
    const answer = await change()
    if (period.aborted) return answer
    underWay = undefined
    // One that is refused later doesn't tell where the lost one has led.
    if (answer.outcome === 'taken') wayBack = undefined
    if (answer.outcome === 'unanswered') wayBack = back
    return answer
  })
  underWay = changing
  untilEnd(() => {
    underWay = undefined
    wayBack = undefined
  })
  return changing
}

export const isEventInDoubt = (): boolean => Boolean(underWay ?? wayBack)

/** Waits until the platform is at the event that shows; answers whether it is. */
export async function settleEvent(): Promise<boolean> {
  await underWay
  // By then who has changed the event is in the next one.
  await pause(0)
  if (wayBack) await (underWay ?? changeAlone(wayBack, wayBack))
  return !wayBack
}

/**
 * For what belongs to the event that shows, such as a recorded activity: waits while the event changes,
 * and sends nothing if people are elsewhere by then.
 */
export async function sendInEvent<Answer>(
  send: () => Promise<Answer>,
): Promise<Answer | { outcome: 'dropped' }> {
  const period = currentPeriod()
  if (isEventInDoubt()) await settleEvent()
  return period.aborted ? { outcome: 'dropped' } : send()
}
