import { badgesState } from './state'

export const badges = { state: badgesState }
