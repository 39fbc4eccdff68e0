import { appCfg } from '../core/config'
import type { Markup } from '../core/drawing'
import { currentPeriod, PL } from '../core/pl'
import { fetchReply, isRefused } from '../core/request'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { text } from '../core/text'
import { amountWithUnit } from './metric'
import { setFarthestMilestone } from './saved-progress'

/** An activity as the platform keeps it. */
export type ActivityRecord = Record<'date' | 'amount' | 'duration' | 'recorded_activity', string>

type Kept = { user_esid?: string; event_esid?: string; record: ActivityRecord }

const key = 'keptActivities'
const kept = (): Kept[] => getLocalStorageObj(key) ?? []

function own(record: ActivityRecord): Kept {
  const { user_esid, event_esid } = appCfg
  return { user_esid, event_esid, record }
}

/** Until the platform has taken it, an activity waits on the device, whoever uses that meanwhile. */
export function keepActivity(record: ActivityRecord): void {
  setLocalStorageObj(key, [...kept(), own(record)])
}

/** Where it stands among those that wait, if it does. */
function placeOf(activity: Kept): number {
  const wanted = JSON.stringify(activity)
  return kept().findIndex((one) => JSON.stringify(one) === wanted)
}

export const isKept = (record: ActivityRecord): boolean => placeOf(own(record)) >= 0

export const forgetActivity = (record: ActivityRecord): void => forget(own(record))

/** One of them, should there be several of the same. */
function forget(activity: Kept): void {
  const place = placeOf(activity)
  setLocalStorageObj(
    key,
    kept().filter((_, at) => at !== place),
  )
}

/** What the participant has recorded in this event. */
function waiting(): Kept[] {
  const { user_esid, event_esid } = appCfg
  return kept().filter((one) => one.user_esid === user_esid && one.event_esid === event_esid)
}

export const isAnyKept = (): boolean => waiting().length > 0

export const waitingText = (): Markup =>
  text('motion_tracking_control_unsaved', {
    '<amount>': waiting().map(amountOf).join(', '),
  })

/** "0.69 mi", or the minutes of what only took its time. */
function amountOf({ record }: Kept): string {
  const [hours, minutes] = record.duration.split(':').map(Number)
  return Number(record.amount) > 0 ? amountWithUnit(record.amount) : `${hours * 60 + minutes} min`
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
    const isSaved = await isTaken(activity.record)
    if (isSaved) forget(activity)
    // What is left waits until its participant is back.
    if (period !== currentPeriod()) return
    if (!isSaved) continue
    // Nothing of it is left to be continued; a walk that runs has progress of its own.
    if (PL.motion_prompt_continue_on_crash && PL.motionPause) setFarthestMilestone(0, 0)
    PL.getMotionActivityData()
  }
}

async function isTaken(record: ActivityRecord): Promise<boolean> {
  const url = `${appCfg.server_url}/createMotionActivity?${new URLSearchParams(record)}`
  const { reply, outcome } = await fetchReply(url, {
    type: 'POST',
    dataType: 'json',
    silent: true,
    // Else it would be saved once more when the participant has left the event meanwhile.
    belongsToDevice: true,
  })
  return outcome === 'success' && !isRefused(reply)
}
