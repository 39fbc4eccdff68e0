import { appCfg, isSchoolEdition } from '../core/config'
import { find, showIf } from '../core/drawing'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'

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

/** Stands in the place of the card until the first choice in an event: nothing below it moves then. */
export const room =
  '<section id="top_card_room" class="card hidden"><h2 class="awaited"></h2></section>'

/** How high the card was that showed last in this event. */
const heightKey = () => `topCardHeight${appCfg.event_esid}`
const usualHeight = () => (isSchoolEdition() ? 0 : 240)

/** What is due is found out anew; until then the card stays. */
export function clearAllHomePageTopCard(): void {
  for (const { flag } of topCards) PL[flag] = false
  const height = Number(getLocalStorageObj(heightKey()) ?? usualHeight())
  const place = find('#top_card_room')
  if (!place) return
  place.style.height = `${height}px`
  showIf(height > 0, place)
}

/** Shows one card: the first that is due. */
export function determineHomePageTopCard(): void {
  const chosen = topCards.find(({ flag }) => PL[flag])
  for (const one of topCards) showIf(one === chosen, `#${one.id}`)
  find('#top_card_room')?.remove()
  if (currentPage() !== 'home') return
  setLocalStorageObj(heightKey(), chosen ? (find(`#${chosen.id}`)?.offsetHeight ?? 0) : 0)
}
