/*
 * Gives the French text with which participants check themselves in on event day and see their
 * check-in status.
 */
import type { homeSelfCheckIn as english } from '../en/home-self-check-in'

/**
 * "Enregistrer" is the action and "Enregistré" the finished state; one accent tells them apart, so
 * take care when editing. The details text takes both <user_name> and <event_name>.
 */
export const homeSelfCheckIn: Record<keyof typeof english, string> = {
  mobile_home_self_checkin_collapse: 'Réduire',
  mobile_home_self_checkin_expand: 'Développer',
  mobile_home_self_checkin_title: "C'est le jour de l'événement ! Préparons-nous !",
  mobile_home_self_checkin_button: "M'enregistrer",
  mobile_home_self_checkin_details_text:
    'Hé, <user_name> ! Êtes-vous prêt à sortir et à marcher pour <event_name> ? Lorsque vous vous enregistrez, cliquez sur le bouton ci-dessous ou montrez simplement ce code QR au personnel !',
  mobile_home_self_checkin_prompt:
    "Prêt à vous enregistrer ? Allez à la page d'accueil et suivez les instructions d'enregistrement.",
  mobile_home_self_checkin_complete_label: 'Enregistré',
  mobile_home_self_checkin_table_action_label: 'Enregistrer',
  mobile_home_self_checkin_checked_in: 'Enregistré',
  mobile_home_self_checkin_view_title: "Voir le statut d'enregistrement",
  mobile_home_self_checkin_close_title: "Masquer le statut d'enregistrement",
}
