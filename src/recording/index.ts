import { recordingState } from './state'

export const recording = { state: recordingState }
