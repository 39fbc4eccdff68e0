import { appCfg } from '../core/config'
import { tellExpiredSession } from '../core/expired-session'
import { type Card, currentPeriod, PL } from '../core/pl'
import { ajaxRequest, isRefused, type ServerReply } from '../core/request'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { setFarthestMilestone } from './saved-progress'

/** An activity as the platform keeps it. */
export type ActivityRecord = Record<'date' | 'amount' | 'duration' | 'recorded_activity', string>

type Kept = { user_esid?: string; event_esid?: string; record: ActivityRecord }

const key = 'keptActivities'
const kept = (): Kept[] => getLocalStorageObj(key) ?? []

/** Until the platform has taken it, an activity waits on the device, whoever uses that meanwhile. */
export function keepActivity(record: ActivityRecord): void {
  const { user_esid, event_esid } = appCfg
  setLocalStorageObj(key, [...kept(), { user_esid, event_esid, record }])
}

/** What could not be saved is, as soon as its participant is back in the event. */
export const keptActivities: Card = { prepare: saveKept }

let saving: Promise<unknown> = Promise.resolve()

/** Saves what the participant has recorded in this event; answers whether nothing is left of it. */
export function saveKept(): Promise<boolean> {
  // One after the other, so that none is saved twice.
  const saved = saving.then(saveOwn, saveOwn)
  saving = saved
  return saved
}

async function saveOwn(): Promise<boolean> {
  const { user_esid, event_esid } = appCfg
  const period = currentPeriod()
  const own = kept().filter((one) => one.user_esid === user_esid && one.event_esid === event_esid)
  let left = own.length
  for (const activity of own) {
    if (period !== currentPeriod()) return false
    if (!(await isTaken(activity.record))) continue
    forget(activity)
    left--
  }
  if (left < own.length && period === currentPeriod()) {
    // Nothing of it is left to be continued.
    if (PL.motion_prompt_continue_on_crash) setFarthestMilestone(0, 0)
    PL.getMotionActivityData()
  }
  return left === 0
}

async function isTaken(record: ActivityRecord): Promise<boolean> {
  let isSaved = false
  await ajaxRequest<ServerReply>({
    url: `${appCfg.server_url}/createMotionActivity?${new URLSearchParams(record)}`,
    type: 'POST',
    dataType: 'json',
    silent: true,
    // Also when the participant has left the event meanwhile: else it would be saved once more.
    belongsToEdition: true,
    success(reply) {
      isSaved = !isRefused(reply)
      if (!isSaved) tellExpiredSession(reply)
    },
  })
  return isSaved
}

function forget(activity: Kept): void {
  const [saved, ...others] = [activity, ...kept()].map((one) => JSON.stringify(one))
  setLocalStorageObj(key, `[${others.filter((one) => one !== saved)}]`)
}
