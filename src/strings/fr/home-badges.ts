/*
 * Carries the French headings and captions for badges and challenges on the home screen.
 */
import type { homeBadges as english } from '../en/home-badges'

/**
 * "Insignes de <name>" also stands under the same key in home.ts, so a change of wording has to be
 * made in both.
 */
export const homeBadges: Record<keyof typeof english, string> = {
  mobile_achievements_data_selection_badges: 'Badges',
  mobile_achievements_data_selection_challenges: 'Défis',
  badges_subtitle: 'Gagnez des badges à chaque étape de votre collecte de fonds.',
  challenges_subtitle: 'Bougez et gagnez un badge pour chaque défi que vous terminez.',
  my_challenges: 'Mes défis',
  my_challenges_subtitle:
    "Visitez la section Activité de l'application pour gérer chacun de vos défis et en savoir plus.",
  home_page_badges_vog: 'Insignes de <name>',
  home_view_more_badges: 'Voir plus de badges',
  home_view_less_badges: 'Voir moins de badges',
}
