/*
 * Holds the French texts for activity challenges, both those a user can take up and those already
 * achieved. Challenges are sorted into current, available and upcoming ones, and each group has a
 * sentence to show when it is empty.
 */
import type { getActiveChallenges as english } from '../en/get-active-challenges'

/**
 * The two texts about days begin with a space because the number comes before them: 5 and " jours
 * restants" give "5 jours restants". Trimming them would join the number to the word. The two
 * congratulations are not the same text: the one in `mobile_achieved_challenges_subtitle` also
 * says that a click on the badge tells more.
 */
export const getActiveChallenges: Record<keyof typeof english, string> = {
  mobile_get_active_challenges_subtitle:
    'Sélectionnez un défi pour vous mettre en mouvement et gagner des badges en cours de route. Vous pouvez aussi partager en tout temps. Allons-y !',
  mobile_get_active_challenges_achieved_info:
    'Félicitations pour ces défis relevés ! Cliquez sur le badge pour le partager avec votre famille et vos amis.',
  mobile_get_active_challenges_achieved_top_wrapper_title: 'Défis relevés',
  mobile_get_active_challenges_achieved_top_wrapper_link: 'Voir tout',
  mobile_get_active_challenges_level_label: 'Niveau de défi actuel',
  mobile_get_active_challenges_select_level: 'Modifier le niveau de défi',
  mobile_achieved_challenges_title: 'Défis relevés',
  mobile_get_active_my_challenges_selection_active: 'En cours',
  mobile_get_active_my_challenges_selection_available: 'Disponibles',
  mobile_get_active_my_challenges_selection_upcoming: 'À venir',
  mobile_get_active_challenges_active_no_badges: 'Aucun défi en cours.',
  mobile_get_active_challenges_available_no_badges: 'Aucun défi disponible.',
  mobile_get_active_challenges_upcoming_no_badges: 'Aucun défi à venir.',
  mobile_get_active_challenges_days_left: ' jours restants',
  mobile_get_active_challenges_until_start: ' jours avant le début du défi',
  mobile_get_active_challenges_joined: 'INSCRIT',
  mobile_get_active_challenges_sponsor: 'Présenté par <sponsor>',
  mobile_achieved_challenges_back_btn_text: 'Retour',
  mobile_achieved_challenges_subtitle:
    'Félicitations pour ces défis relevés ! Cliquez sur le badge pour en savoir plus et le partager avec votre famille et vos amis.',
}
