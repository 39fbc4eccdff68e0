import { find, hide, showIf } from '../core/drawing'
import { PL } from '../core/pl'

/** The cards for the top of home, the most urgent first. Their rooms set the flags. */
const topCards = [
  { flag: 'show_volunteer_on_event_day', card: '#volunteer_on_event_day_background' },
  { flag: 'show_volunteer_before_event_day', card: '#volunteer_before_event_day_background' },
  { flag: 'show_self_checkin', card: '#self_checkin_background' },
  { flag: 'show_event_day', card: '#home_page_event_day_card' },
  { flag: 'show_featured_sponsor', card: '#home_page_featured_sponsor' },
  { flag: 'show_whats_next', card: '#whats_next_background' },
] as const

export function clearAllHomePageTopCard(): void {
  for (const { flag, card } of topCards) {
    PL[flag] = false
    hide(card)
  }
}

/** Shows one card: the first that is due. */
export function determineHomePageTopCard(): void {
  const chosen = topCards.find(({ flag }) => PL[flag])
  for (const one of topCards) showIf(one === chosen, one.card)
}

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
