import { appCfg } from '../core/config'
import type { Markup } from '../core/drawing'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { sendInEvent } from '../core/server/event-change'
import { fetchReply, hasFailed, isRefused } from '../core/server/request'
import { stored } from '../core/store'
import { plain, text } from '../core/texts/text'
import { amountWithUnit } from './metric'
import { forgetProgress } from './saved-progress'

/** An activity as the platform keeps it. */
export type ActivityRecord = Record<'date' | 'amount' | 'duration' | 'recorded_activity', string>

type Kept = {
  user_esid?: string
  event_esid?: string
  record: ActivityRecord
  /** Tells it from all others. */
  stoppedAt: number
  /** How many like it came before: once the platform lists one more, it has this one too. */
  before: number
  /** It was sent, and no answer came: it may have arrived. */
  isUnanswered?: boolean
}

const onDevice = stored<Kept[]>('keptActivities', 'device', [])
const kept = (): Kept[] => onDevice.read() ?? []
const keep = (activities: Kept[]): void => {
  hasRoom = onDevice.keep(activities)
}
/** Else they are lost with the app. */
let hasRoom = true

/**
 * Until the platform has taken it, an activity waits on the device, whoever uses that meanwhile. Answers
 * what it is found by.
 */
export function keepActivity(record: ActivityRecord): number {
  const { user_esid, event_esid } = appCfg
  const stoppedAt = Date.now()
  const alike = waiting().filter((one) => JSON.stringify(one.record) === JSON.stringify(record))
  const before = PL.countAlike(record) + alike.length
  keep([...kept(), { user_esid, event_esid, record, stoppedAt, before }])
  return stoppedAt
}

export const keptActivity = (stoppedAt: number): Kept | undefined =>
  kept().find((one) => one.stoppedAt === stoppedAt)

export const forgetActivity = (stoppedAt: number): void =>
  keep(kept().filter((one) => one.stoppedAt !== stoppedAt))

/** What the participant has recorded in this event. */
function waiting(): Kept[] {
  const { user_esid, event_esid } = appCfg
  return kept().filter((one) => one.user_esid === user_esid && one.event_esid === event_esid)
}

export const isAnyKept = (): boolean => waiting().length > 0

export const waitingText = (): Markup =>
  text(hasRoom ? 'motion_tracking_control_unsaved' : 'motion_tracking_control_unkept', {
    '<amount>': waiting().map(amountOf).join(', '),
  })

/** "0.69 mi", or the minutes of what only took its time. */
function amountOf({ record }: Kept): string {
  const [hours, minutes] = record.duration.split(':').map(Number)
  return Number(record.amount) > 0
    ? amountWithUnit(record.amount)
    : `${hours * 60 + minutes} ${plain('duration_minutes')}`
}

let saving: Promise<void> = Promise.resolve()

/** Saves what waits: one after the other, so that none is saved twice. */
export function saveKept(): Promise<void> {
  saving = saving.then(saveOwn, saveOwn)
  return saving
}

async function saveOwn(): Promise<void> {
  const period = currentPeriod()
  for (const activity of waiting()) {
    const hasCome = await hasArrived(activity)
    // Sent now, it would be the next person's, or land in another event.
    if (period.aborted) return
    const isSaved = hasCome ?? (await isTaken(activity))
    if (isSaved) forgetActivity(activity.stoppedAt)
    // What is left waits until its participant is back.
    if (period.aborted) return
    if (isSaved && !hasCome) PL.showActivityChange(undefined, activity.record)
    if (!isSaved) continue
    // A walk that runs has progress of its own.
    if (PL.motionPause) forgetProgress()
    PL.getMotionActivityData()
  }
}

/** Nothing for what certainly hasn't. While the platform's list doesn't come, it is not sent again. */
async function hasArrived({ record, before, isUnanswered }: Kept): Promise<boolean | undefined> {
  if (!isUnanswered) return undefined
  const known = PL.get_active_activity_data
  await PL.getMotionActivityData()
  if (PL.get_active_activity_data === known) return false
  return PL.countAlike(record) > before || undefined
}

async function isTaken({ record, stoppedAt }: Kept): Promise<boolean> {
  const markUnanswered = (isUnanswered: boolean) =>
    keep(kept().map((one) => (one.stoppedAt === stoppedAt ? { ...one, isUnanswered } : one)))
  // Beforehand, for the app may end meanwhile.
  markUnanswered(true)
  const url = `${appCfg.server_url}/createMotionActivity?${new URLSearchParams(record)}`
  const { reply, outcome } = await sendInEvent(() =>
    fetchReply(url, {
      type: 'POST',
      dataType: 'json',
      silent: true,
      // Else it would be saved once more when the participant has left the event meanwhile.
      belongsToDevice: true,
    }),
  )
  markUnanswered(hasFailed(outcome) && outcome !== 'not sent')
  return outcome === 'success' && !isRefused(reply)
}
