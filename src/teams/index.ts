import { teamsState } from './state'

export const teams = { state: teamsState }
