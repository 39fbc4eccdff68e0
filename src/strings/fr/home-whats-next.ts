/*
 * Provides the French labels for the next-step card, which can be collapsed and also shows the
 * latest badge earned.
 */
import type { homeWhatsNext as english } from '../en/home-whats-next'

export const homeWhatsNext: Record<keyof typeof english, string> = {
  home_whats_next: 'Prochaine étape',
  mobile_home_whats_next_collapse: 'Réduire',
  mobile_home_whats_next_expand: 'Développer',
  mobile_home_whats_next_view_all_badges: 'Voir tous mes badges',
  mobile_home_whats_next_last_earned_badge_section_header: 'Vous avez gagné un badge !',
}
