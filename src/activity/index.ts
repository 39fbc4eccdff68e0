import { activityState } from './state'

export const activity = { state: activityState }
