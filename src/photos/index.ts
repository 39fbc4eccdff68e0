import { photosState } from './state'

export const photos = { state: photosState }
