import { account } from '../account'
import { activity } from '../activity'
import { ar } from '../ar'
import { badges } from '../badges'
import { campaign } from '../campaign'
import { community } from '../community'
import type { Room } from '../core/pl'
import { deposit } from '../deposit'
import { eventday } from '../eventday'
import { fundraising } from '../fundraising'
import { habits } from '../habits'
import { home } from '../home'
import { pages } from '../pages'
import { photos } from '../photos'
import { recording } from '../recording'
import { sharing } from '../sharing'
import { teams } from '../teams'

// `loadRooms` starts these functions; the login page doesn't need them, so they load with the rooms.
export { watchAmountFields } from '../core/parts/amount-field'
export { keepTextInPlace } from '../core/steady'
export { listenForPush } from './push'
export { watchForReturns } from './returns'

/**
 * The rooms that load right after the login page has shown. That page itself is in `account/entrance.ts`. `satisfies`
 * makes the list a tuple, because the type of an array would lose the rooms that have all parts of a smaller one.
 */
export const laterRooms = [
  account,
  home,
  fundraising,
  pages,
  photos,
  sharing,
  recording,
  activity,
  badges,
  deposit,
  teams,
  community,
  eventday,
  ar,
  campaign,
  habits,
] satisfies [Room, ...Room[]]
