import { find, hide, showIf } from '../core/drawing'
import { type Card, PL } from '../core/pl'
import markup from './whats-next.html?raw'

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

export function clearAllHomePageTopCard(): void {
  for (const { flag, id } of topCards) {
    PL[flag] = false
    hide(`#${id}`)
  }
}

/** Shows one card: the first that is due. */
export function determineHomePageTopCard(): void {
  const chosen = topCards.find(({ flag }) => PL[flag])
  for (const one of topCards) showIf(one === chosen, `#${one.id}`)
}

export const whatsNext: Card = { markup, prepare: expandWhatsNext }

export function expandWhatsNext(): void {
  toggleWhatsNext(true)
}

export function collapseWhatsNext(): void {
  toggleWhatsNext(false)
}

function toggleWhatsNext(isOpen: boolean): void {
  PL.gaTrackEvent('home', 'whats next tile', isOpen ? 'expand card' : 'collapse card')
  showIf(isOpen, '#mobile_home_whats_next_collapse, .last_earned_badge_section_wrapper')
  showIf(!isOpen, '#mobile_home_whats_next_expand')
  // The control that was tapped is gone: the one in its place takes the focus.
  const isTapped = document.activeElement?.matches('.whats_next_top_menu .hidden')
  if (isTapped) find('.whats_next_top_menu button:not(.hidden)')?.focus()
}
