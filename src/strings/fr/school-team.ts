import type { schoolTeam as english } from '../en/school-team'

export const schoolTeam: Record<keyof typeof english, string> = {
  offlineParticipant_delivered_dorrit: 'Livré Dorrit',
  offlineParticipant_delivered_instant_gift: 'Cadeau instantané livré',
  offlineParticipant_save_success: 'Vous avez réussi à ajouter un participant hors ligne.',
  offlineDonations_save_success: 'Vous avez ajouté avec succès un don hors ligne.',
  offlineParticipant_save_error:
    "Nous avons rencontré une erreur lors de l'ajout du participant hors ligne. Veuillez réessayer.",
  offlineParticipant_duplicate_error:
    'Vous ne pouvez pas ajouter un participant hors ligne en double. Veuillez réessayer.',
  offlineDonations_save_error:
    "Nous avons rencontré une erreur lors de l'ajout du don hors ligne. Veuillez réessayer.",
  badgedelivery_save_success: 'Vous avez correctement mis à jour le statut de livraison du badge.',
  badgedelivery_save_error:
    'Nous avons rencontré une erreur lors de la mise à jour du statut de livraison du badge. Veuillez réessayer.',
  my_school: 'Mon école',
  mobile_team_online_ordering: "Gérer l'événement",
  mobile_team_resources: 'Ressources',
  mobile_qmr_team_achievements_title: "Réussites de l'école",
  qmr_progress_daily_challenges: 'Défis quotidiens',
  qmr_progress_emails_sent: 'Courriels envoyés',
  mobile_team_contact_team_text: "Contacter l'équipe",
  mobile_team_contact_team_popup_text: "Contacter l'équipe",
  mobile_team_contact_team_popup_message_text: 'Écrivez un message à votre équipe',
  mobile_team_add_offline_participants_text: 'Ajouter des participants hors ligne',
  mobile_team_view_undelivered_gifts_text: 'Voir les cadeaux non livrés',
  mobile_team_show_all_text: 'Tout afficher',
  mobile_offline_participant_echo: 'Vous ajoutez :',
  mobile_offline_participant_title: 'Ajouter un participant hors ligne',
  mobile_offline_participant_first_name: 'Prénom',
  mobile_offline_participant_last_name: 'Nom de famille',
  mobile_offline_participant_teacher: 'Enseignant',
  mobile_offline_participant_redeemed_coupon: 'Coupon utilisé',
  mobile_offline_participant_checks: 'Total des chèques hors ligne',
  mobile_offline_participant_cash: 'Total des espèces hors ligne',
  mobile_offline_participant_yes: 'Oui',
  mobile_offline_participant_no: 'Non',
  mobile_offline_participant_save: 'Enregistrer',
  mobile_offline_participant_cancel: 'Annuler',
  mobile_offline_participant_dollar: '$',
  mobile_offline_participant_dorrit_error: 'Veuillez indiquer si le Dorrit a été livré.',
  mobile_offline_participant_instant_gift_error:
    'Veuillez indiquer si le cadeau instantané a été livré.',
  base_teamsearch_page_amount_error:
    'Pour rechercher par montant, entrez un montant amassé et choisissez un filtre de montant.',
  mobile_team_email_message: 'Bonjour à tous,',
}
