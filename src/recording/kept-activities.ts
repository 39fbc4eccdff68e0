import { appCfg } from '../core/config'
import { once } from '../core/one-step'
import { type Card, PL } from '../core/pl'
import { ajaxRequest, isRefused, type ServerReply } from '../core/request'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { setFarthestMilestone } from './saved-progress'

/** An activity as the platform keeps it. */
export type ActivityRecord = Record<'date' | 'amount' | 'duration' | 'recorded_activity', string>

export const addressFor = (record: ActivityRecord): string =>
  `${appCfg.server_url}/createMotionActivity?${new URLSearchParams(record)}`

type Kept = { user_esid?: string; event_esid?: string; record: ActivityRecord }

const key = 'keptActivities'
const kept = (): Kept[] => getLocalStorageObj(key) ?? []

/** What the platform could not take waits on the device, whoever uses that meanwhile. */
export function keepActivity(record: ActivityRecord): void {
  const { user_esid, event_esid } = appCfg
  setLocalStorageObj(key, [...kept(), { user_esid, event_esid, record }])
}

/** Saved as soon as its participant is back in the event. */
export const keptActivities: Card = {
  prepare: () => once(key, saveKept),
}

async function saveKept(): Promise<void> {
  const { user_esid, event_esid } = appCfg
  const own = kept().filter((one) => one.user_esid === user_esid && one.event_esid === event_esid)
  for (const activity of own) {
    await ajaxRequest<ServerReply>({
      url: addressFor(activity.record),
      type: 'POST',
      dataType: 'json',
      silent: true,
      success: (reply) => !isRefused(reply) && forget(activity),
    })
  }
}

function forget(activity: Kept): void {
  const [saved, ...others] = [activity, ...kept()].map((one) => JSON.stringify(one))
  setLocalStorageObj(key, `[${others.filter((one) => one !== saved)}]`)
  // Nothing of it is left to be continued.
  if (PL.motion_prompt_continue_on_crash) setFarthestMilestone(0, 0)
  PL.getMotionActivityData()
}
