import { fundraisingState } from './state'

export const fundraising = { state: fundraisingState }
