import type { challengeMessages as english } from '../en/challenge-messages'

export const challengeMessages: Record<keyof typeof english, string> = {
  home_page_motion_badge_title: 'Félicitations !',
  home_page_motion_badge_subtitle: 'Vous avez terminé le défi [badgename] et obtenu un badge.',
  home_page_motion_badge_caption: 'Partagez votre badge avec votre famille et vos amis.',
  home_page_motion_badge_popup_close: 'Fermer',
  home_page_motion_activity_challenges_button: "Voir les défis d'activité",
  home_page_motion_get_active_badge_social_channels_heading:
    'Partagez avec vos amis et votre famille !',
  motion_challenge_level_popup_title: 'Sélectionnez votre niveau de défi',
  motion_challenge_level_popup_select_default: 'Sélectionnez un niveau',
  motion_challenge_level_popup_confirmation_title: 'Niveau de défi',
  motion_challenge_level_popup_confirmation: 'Niveau de défi mis à jour.',
}
