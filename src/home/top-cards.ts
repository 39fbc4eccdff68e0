import { showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { isOnline } from '../core/server/connection'
import { giveRoomBack, placeOf } from './card-heights'
import { topCards } from './places'

/** What is due is found out anew; until then, and without a network, the card stays. */
export function clearAllHomePageTopCard(): void {
  if (!isOnline()) return
  for (const { flag } of topCards) PL[flag] = false
}

/** Shows one card: the first that is due. */
export function determineHomePageTopCard(): void {
  const chosen = topCards.find(({ flag }) => PL[flag])
  for (const one of topCards) showIf(one === chosen, `#${one.id}`)
  giveRoomBack(placeOf('top'))
}
