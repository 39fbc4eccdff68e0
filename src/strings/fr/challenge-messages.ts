import type { challengeMessages as english } from '../en/challenge-messages'

export const challengeMessages: Record<keyof typeof english, string> = {
  home_page_motion_get_active_badge_social_channels_heading:
    'Partagez avec vos amis et votre famille !',
  motion_challenge_level_popup_title: 'Sélectionnez votre niveau de défi',
  motion_challenge_level_popup_confirmation_title: 'Niveau de défi',
  motion_challenge_level_popup_confirmation: 'Niveau de défi mis à jour.',
}
