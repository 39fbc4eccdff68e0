/*
 * Provides the French texts for the day of an event, from preparing a device to checking people in
 * and following them on a map. Participants read the self check-in texts, while volunteers have
 * texts for searching, scanning and sending their check-ins. Several messages tell similar
 * situations apart, because the user has to do something different in each. Many texts have
 * placeholders in angle brackets, and one has HTML tags around them, so the values must be put in
 * before that text is read as HTML.
 */
import type { eventday as english } from '../en/eventday'

/**
 * With 20 of 135 found, `admin_checkin_results_text` becomes "Affichage de <b>20</b> résultats sur
 * <b>135</b>"; left unfilled, <display_count> would itself be read as a tag. <Participant Name>
 * and <Event Day> contain capitals and a space, which must stay exact. "le" already stands before
 * the day, so "12 mai" fits and "le 12 mai" would double it. `volunteer_unkept` is for check-ins
 * the device can't store, `volunteer_list_unkept` for the list of participants, and
 * `volunteer_unsent` for check-ins that are stored and wait for a volunteer to sign in. An
 * unlisted code is valid, unlike an invalid one, and can be scanned again once online.
 */
export const eventday: typeof english = {
  // Preparing a device
  home_page_event_day_checkin_button_text: "Me préparer pour l'événement",
  home_page_event_day_checkin_modal_title: 'Votre appareil est maintenant prêt !',
  home_page_event_day_checkin_modal_description:
    "Le jour de l'événement, vous pourrez vous enregistrer à l'aide de codes QR sur cet appareil. Vous pourrez aussi voir et gérer l'enregistrement de vos coéquipiers.",
  home_page_event_day_checkin_modal_button_text: 'OK',

  // Find a Participant
  admin_checkin_search: 'Rechercher',
  admin_checkin_undo: 'Annuler',
  admin_checkin_page_title: 'Trouver un participant',
  admin_checkin_back: 'Retour',
  admin_checkin_search_label: "Rechercher par nom de personne ou d'équipe",
  admin_checkin_results_text:
    'Affichage de <b><display_count></b> résultats sur <b><total_results></b>',
  admin_checkin_table_name_label: 'Nom',
  admin_checkin_table_team_label: 'Équipe',
  admin_checkin_table_status_label: 'Statut',
  admin_checkin_checkin_label: 'Enregistrer',
  admin_checkin_checked_in_label: 'Enregistré',
  admin_checkin_search_placeholder: 'Entrez un nom',
  // "checking" is a slip in the platform's name of the text, and has to stay.
  admin_checking_show_more: 'Afficher plus',

  // Self check-in
  checkin_code: 'Code QR',
  checkin_needs_precise:
    "Pour vous enregistrer vous-même à l'événement, autorisez la position exacte pour <AppTitle> dans les paramètres de votre téléphone.",
  mobile_home_self_checkin_collapse: 'Réduire',
  mobile_home_self_checkin_expand: 'Développer',
  mobile_home_self_checkin_title: "C'est le jour de l'événement ! Préparons-nous !",
  mobile_home_self_checkin_button: "M'enregistrer",
  mobile_home_self_checkin_details_text:
    'Hé, <user_name> ! Envie de sortir et de marcher pour <event_name> ? Lorsque vous vous enregistrez, cliquez sur le bouton ci-dessous ou montrez simplement ce code QR au personnel !',
  mobile_home_self_checkin_prompt:
    "Pour vous enregistrer, allez à la page d'accueil et suivez les instructions.",
  mobile_home_self_checkin_complete_label: 'Enregistré',
  mobile_home_self_checkin_table_name_label: 'Nom',
  mobile_home_self_checkin_table_status_label: 'Statut',
  mobile_home_self_checkin_table_checkin_label: 'Enregistrement',
  mobile_home_self_checkin_table_action_label: 'Enregistrer',
  mobile_home_self_checkin_checked_in: 'Enregistré',
  mobile_home_self_checkin_not_checked_in: 'Non enregistré',
  mobile_home_self_checkin_view_title: "Voir le statut d'enregistrement",
  mobile_home_self_checkin_close_title: "Masquer le statut d'enregistrement",

  // Cards and options for volunteers; an open card has the heading `..._title`, a folded one `..._header`
  mobile_home_volunteer_before_event_day_expand: 'Développer',
  mobile_home_volunteer_on_event_day_expand: 'Développer',
  volunteer_before_event_day_section_title: "Tout est prêt pour le jour de l'événement ?",
  volunteer_before_event_day_section_header: "Tout est prêt pour le jour de l'événement ?",
  volunteer_before_event_day_section_description:
    "Assurez-vous d'avoir tout ce qu'il faut pour l'enregistrement et pour profiter pleinement de votre expérience de bénévole.",
  volunteer_before_event_day_section_button: "Me préparer pour l'événement",
  mobile_home_volunteer_before_event_day_collapse: 'Réduire',
  volunteer_on_event_day_section_title: "C'est le jour de l'événement ! Place à l'enregistrement :",
  volunteer_on_event_day_section_header:
    "C'est le jour de l'événement ! Place à l'enregistrement :",
  volunteer_on_event_day_section_description:
    "Numérisez un code QR, inscrivez d'autres personnes ou gérez votre enregistrement et celui de vos coéquipiers.",
  volunteer_on_event_day_section_button: "Options d'enregistrement",
  mobile_home_volunteer_on_event_day_collapse: 'Réduire',
  volunteer_event_day_options_back_button: 'Retour',
  volunteer_event_day_options_resync: 'Resynchroniser cet appareil',
  volunteer_event_day_options_scan: 'Numériser un code QR',
  volunteer_event_day_options_find: 'Trouver un participant',
  volunteer_event_day_options_register: 'Inscrire un participant',
  volunteer_unkept:
    "Vos derniers enregistrements n'ont pas encore été envoyés, et cet appareil ne peut pas les conserver. Veuillez laisser l'application ouverte jusqu'à leur envoi.",
  volunteer_list_unkept:
    "La liste des participants est chargée, mais cet appareil n'a plus de place pour la conserver. Veuillez laisser l'application ouverte jusqu'à la fin de l'événement, ou faire de la place et resynchroniser.",
  volunteer_unsent:
    "Certains enregistrements n'ont pas encore été envoyés. Restez jusqu'à ce que vous soyez en ligne, ou dites à l'équipe organisatrice que cet appareil les garde : ils partiront dès qu'un bénévole se reconnectera ici.",

  // Tracking map
  participant_tracking_card_error_title: 'Erreur',
  participant_tracking_card_error_text_google:
    "Google Maps n'est pas configuré pour le moment. Veuillez réessayer plus tard.",
  participant_tracking_card_error_text: 'Veuillez entrer un code.',
  participant_tracking_card_invalid_code: 'Veuillez entrer un code valide.',
  participant_tracking_card_no_map:
    "Le suivi des participants n'est pas offert pour cet événement.",
  participant_tracking_card_not_current_day:
    "L'événement de <Participant Name> a lieu le <Event Day>. Revenez ce jour-là pour suivre son parcours.",
  participant_tracking_card_no_10_min_location_update:
    "Le participant n'a pas partagé sa position. Demandez-lui de modifier l'autorisation dans son application.",
  participant_tracking_card_general_error:
    "Une erreur s'est produite lors du chargement des renseignements. Veuillez réessayer plus tard.",
  // <map> is the name of the map, such as "Harbour Route".
  participant_tracking_title: '<map> : <name>',
  participant_tracking_bottom_time_title: 'TEMPS :',
  participant_tracking_bottom_goal_title: 'OBJECTIF :',
  participant_tracking_bottom_raised_title: 'AMASSÉ :',
  participant_tracking_donate_button: "Donner pour l'objectif de <name>",
  participant_tracking_exit_button: 'Quitter',

  // Scanning check-in codes
  volunteer_scan_prompt: 'Placez un code-barres dans la zone de lecture',
  volunteer_invalid_barcode_title: 'Code-barres invalide',
  volunteer_invalid_barcode_message:
    "Veuillez numériser le code QR valide d'une personne inscrite à cet événement.",
  volunteer_invalid_scan_another: 'Réessayer',
  volunteer_invalid_stop_scanning: 'Arrêter la numérisation',
  volunteer_unlisted_barcode_title: 'Pas encore sur cet appareil',
  volunteer_unlisted_barcode_message:
    'Le code est valide, mais cet appareil ne connaît pas encore le participant. Connectez-vous à Internet, puis numérisez-le de nouveau.',
  volunteer_success_barcode_title: 'Participant enregistré',
  volunteer_success_barcode_message: 'Le participant a été enregistré avec succès.',
  volunteer_success_scan_another: "Numériser d'autres codes QR",
  volunteer_success_stop_scanning: 'Arrêter la numérisation',
}
