import { communityState } from './state'

export const community = { state: communityState }
