import { loadActivityPeriod } from './period'
import { activityState } from './state'
import { getMotionActivityData } from './summary'

/** How far people walk, run and ride, and the watches and phones that count it. */
export const activity = {
  state: activityState,
  operations: { getMotionActivityData, loadActivityPeriod },
}
