import { arState } from './state'

export const ar = { state: arState }
