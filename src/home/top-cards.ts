import { show, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { topCards } from '../core/home-places'
import { PL } from '../core/pl'
import { placeOf, releaseHeight } from './card-heights'

/**
 * Whether "What's next" also shows below a more urgent card. Odd, but kept: a sponsor's card that is due prevents
 * this, even if another card shows in its place.
 */
const keepsWhatsNext = () =>
  isEdition('nuvfr', 'kylbra', 'kylzo', 'prynebi') && !PL.show_featured_sponsor

/** Shows the most urgent card that is due. */
export function determineHomePageTopCard(): void {
  const chosen = topCards.find(({ flag }) => PL[flag])
  for (const one of topCards) showIf(one === chosen, `#${one.id}`)
  if (PL.show_whats_next && keepsWhatsNext()) show('#whats_next_background')
  // Until now the place kept its last height, so that the cards below it didn't move.
  releaseHeight(placeOf('top'))
}
