import { showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { isOnline } from '../core/server/connection'
import { giveRoomBack, placeOf } from './room'

/**
 * The places at the top of home, the most urgent first: one shows at most. The rooms whose cards
 * stand there set the flags.
 */
export const topCards = [
  {
    flag: 'show_volunteer_on_event_day',
    card: 'volunteerOnEventDay',
    id: 'volunteer_on_event_day_background',
  },
  {
    flag: 'show_volunteer_before_event_day',
    card: 'volunteerBeforeEventDay',
    id: 'volunteer_before_event_day_background',
  },
  { flag: 'show_self_checkin', card: 'selfCheckin', id: 'self_checkin_background' },
  { flag: 'show_event_day', card: 'eventDay', id: 'home_page_event_day_card' },
  { flag: 'show_featured_sponsor', card: 'featuredSponsor', id: 'home_page_featured_sponsor' },
  { flag: 'show_whats_next', card: 'whatsNext', id: 'whats_next_background' },
] as const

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
