import { home as page } from './home'
import { homeState } from './state'

export const home = { state: homeState, pages: [page] }
