import type { challengeDetails as english } from '../en/challenge-details'

export const challengeDetails: Record<keyof typeof english, string> = {
  mobile_get_active_challenge_gone: "Ce défi n'existe plus.",
  mobile_get_active_badge_details_back_button: 'Retour',
  mobile_get_active_badge_details_youre_in: 'VOUS PARTICIPEZ !',
  mobile_get_active_badge_details_goal: 'Objectif :',
  mobile_get_active_badge_details_progress: "Progrès vers l'objectif :",
  mobile_get_active_badge_details_challenge_status: 'Statut du défi',
  mobile_get_active_badge_details_edit_status: 'Modifier le statut',
  mobile_get_active_badge_details_challenge_status_pending: 'En cours',
  mobile_get_active_badge_details_challenge_status_completed: 'Terminé',
  mobile_get_active_badge_update_challenge_status_prompt: 'Mettez à jour le statut de votre défi',
  mobile_get_active_badge_details_challenge_duration: 'Durée du défi :  ',
  mobile_get_active_badge_details_participants: 'Participants au défi : ',
  mobile_get_active_badge_details_leave_challenge: 'Quitter le défi',
  mobile_get_active_badge_details_fulfilled_heading: "<name>, VOUS L'AVEZ FAIT !",
  mobile_get_active_badge_details_fulfilled_completed_subheading:
    '<b>Vous avez complété le <badgeName></b>',
  mobile_get_active_badge_details_fulfilled_goal_reached: 'Objectif atteint :',
  mobile_get_active_badge_details_duration_days: '<x> Jour<s>',
  mobile_get_active_badge_details_fulfilled_challenge_duration: 'Durée du défi :',
  mobile_get_active_badge_details_fulfilled_participants: 'Participants ayant terminé le défi :',
  mobile_get_active_badge_details_fulfilled_post_community: 'Publier dans la communauté',
  mobile_get_active_badge_details_fulfilled_post_community_subject:
    'Je viens de terminer le <challenge name>',
  mobile_get_active_badge_details_join_challenge: 'Relever le défi',
  mobile_get_active_badge_details_challenge_duration_none: 'Aucune date de fin',
}
