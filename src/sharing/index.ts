import { showSchedule } from './schedule-tab'
import { sharingState } from './state'

export const sharing = { state: sharingState, operations: { showSchedule } }
