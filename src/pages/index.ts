import { pagesState } from './state'

export const pages = { state: pagesState }
