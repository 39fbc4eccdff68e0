/*
 * Holds the French text of the volunteer's home screen. It has one card for the time before the
 * event and another for the day itself, followed by the menu of check-in options and the messages
 * for a lost connection or a registration that succeeded or failed.
 */
import type { homeVolunteer as english } from '../en/home-volunteer'

/**
 * The before_event_day and on_event_day entries mirror each other, each with title, description,
 * button, collapse and expand. Note the two verbs: "Inscrire" signs a person up for the event,
 * "enregistrement" is the check-in on the day. Mixing them would blur two separate menu options.
 */
export const homeVolunteer: Record<keyof typeof english, string> = {
  volunteer_before_event_day_section_title: "Êtes-vous prêt pour le jour de l'événement ?",
  volunteer_before_event_day_section_description:
    "Assurez-vous d'avoir tout ce qu'il faut pour l'enregistrement et pour profiter pleinement de votre expérience de bénévole.",
  volunteer_before_event_day_section_button: "Me préparer pour l'événement",
  mobile_home_volunteer_before_event_day_collapse: 'Réduire',
  mobile_home_volunteer_before_event_day_expand: 'Développer',
  volunteer_on_event_day_section_title: "C'est le jour de l'événement ! Place à l'enregistrement :",
  volunteer_on_event_day_section_description:
    "Numérisez un code QR, inscrivez d'autres personnes ou gérez votre enregistrement et celui de vos coéquipiers.",
  volunteer_on_event_day_section_button: "Options d'enregistrement",
  mobile_home_volunteer_on_event_day_collapse: 'Réduire',
  mobile_home_volunteer_on_event_day_expand: 'Développer',
  volunteer_event_day_options_back_button: 'Retour',
  volunteer_event_day_options_resync: 'Resynchroniser cet appareil',
  volunteer_event_day_options_scan: 'Numériser un code QR',
  volunteer_event_day_options_find: 'Trouver un participant',
  volunteer_event_day_options_register: 'Inscrire un participant',
  no_internet_connection_title: 'Aucune connexion Internet',
  no_internet_connection_message: 'Veuillez vous connecter à Internet pour continuer.',
  register_user_success_title: 'Inscription réussie',
  register_user_success_message: 'La personne a été inscrite avec succès.',
  register_user_error_title: "Erreur d'inscription",
  register_user_error_message: "Une erreur s'est produite lors de l'inscription de la personne.",
}
