import { sharingState } from './state'

export const sharing = { state: sharingState }
