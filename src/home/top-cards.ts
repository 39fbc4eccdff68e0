import { show, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { isOnline } from '../core/server/connection'
import { giveRoomBack, placeOf } from './card-heights'
import { topCards } from './places'

/** What is due is found out anew; until then, and without a network, the card stays. */
export function forgetDueCards(): void {
  if (!isOnline()) return
  for (const { flag } of topCards) PL[flag] = false
}

/** In these editions the last badge stands below the card that is due, and only a sponsor takes its place. */
const keepsLastBadge = () =>
  isEdition('nuvfr', 'kylbra', 'kylzo', 'prynebi') && !PL.show_featured_sponsor

/** Shows one card: the first that is due. */
export function determineHomePageTopCard(): void {
  const chosen = topCards.find(({ flag }) => PL[flag])
  for (const one of topCards) showIf(one === chosen, `#${one.id}`)
  if (PL.show_whats_next && keepsLastBadge()) show('#whats_next_background')
  giveRoomBack(placeOf('top'))
}
