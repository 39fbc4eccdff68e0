import type { core as english } from '../en/core'

/** The texts that several rooms use. */
export const core: typeof english = {
  // Placeholders, such as "<eventname>" and "[appname]", are written as in the platform's own texts.
  loading_text: 'Chargement...',
  amount_hint: '0,00\u00a0$',
  mobile_prompt_wifi_title: 'Connexion Wi-Fi',
  mobile_prompt_wifi_message:
    "Pour une meilleure expérience, nous vous recommandons d'utiliser une connexion Wi-Fi.",
  mobile_modal_close: 'Fermer',
  ar_kylop_back: 'Retour',
  /** The value of ":lang" in the addresses of help pages and other links, by country. */
  location: { US: 'fr_US', CA: 'fr_CA' },
  mobile_base_fundraise_selection_team_donations: "Dons de l'équipe",
  mobile_base_fundraise_selection_enter_donations: 'Entrer des dons',
  mobile_get_active_outside_range_banner:
    "Merci d'avoir bougé avec <eventname> ! Le suivi des activités de cet événement est terminé, mais vous pouvez toujours afficher toutes les activités suivies.",
  home_visit_my_activity: 'Voir mon activité',
  admin_checkin_no_results: 'Aucun résultat trouvé, essayez une autre recherche.',
  motion_google_location_permission_prompt:
    "[appname] prend en charge un événement virtuel qui recueille des données de localisation pour permettre le suivi d'activité. Le suivi d'activité permet d'enregistrer son activité, de voir ses progrès par rapport à son objectif et de relever des défis, comme des objectifs de distance, même lorsque l'application est fermée ou n'est pas utilisée.",
  home_event_website: "Visiter le site Web de l'événement",
  mobile_home_user_goal: 'Objectif',
  mobile_home_invalid_amount_prompt: 'Veuillez entrer un montant valide.',
  mobile_my_progress_edit_goal_text: "Modifier l'objectif",
  mobile_story_card_next: 'Suivant',
  mobile_story_card_back: 'Retour',
  no_internet_connection_title: 'Aucune connexion Internet',
  no_internet_connection_message: 'Veuillez vous connecter à Internet pour continuer.',
  mobile_login_login_button: 'Connexion',
  // "moblie" is a slip in the platform's name of the text, and has to stay.
  moblie_login_error_title: 'Erreur',
  mobile_team_raised: 'Amassé',
  mobile_team_goal: 'Objectif',
  mobile_my_account_title: 'Mon compte',
  back_to_settings: 'Retour à la page des paramètres',
  mobile_general_pages_selection_team: 'Équipe',
  mobile_general_pages_selection_company: 'Entreprise',
  mobile_personal_upload_image: 'Téléverser une image',
  participant_tracking_card_code: 'Entrer le code',
  error_desc_text:
    'Nous ne pouvons pas mettre à jour votre page en ce moment. Veuillez réessayer plus tard.',
  mobile_recent_activity_back: "Retour à la page d'accueil",
  mobile_recent_activity_title_none: 'Aucune activité récente',
  letters_not_plain: 'Veuillez écrire « <letters> » en lettres simples.',
  registration_relation_option_select: 'Sélectionner',
  mobile_social_channels_error_popup_message: 'Au moins un réseau social doit être sélectionné.',
  no_channel:
    'Aucun de vos réseaux sociaux ne peut être utilisé ici. Vous pouvez choisir vos réseaux dans Mon compte.',

  // Dialogs
  feed_error: 'Message indisponible',
  feed_missing: 'Ce message n’a pas encore été préparé.',
  notice: 'Avis',
  close_text: 'Fermer',
  error_text: 'Erreur !',
  retry_text: 'Réessayer',
  ok_text: 'OK',
  save_changes: 'Sauvegarder les modifications',
  connection_error: 'Erreur de connexion',
  volunteer_options_only_message:
    "Seules les options de bénévolat sont disponibles lorsque votre appareil n'est pas connecté à Internet.",
  unanswered_gift:
    "Nous n'avons pas reçu de réponse, mais votre saisie est peut-être arrivée. Veuillez vérifier si elle y est avant de la refaire.",
  not_taken: "Ceci n'est pas possible pour le moment. Veuillez réessayer plus tard.",
  not_saved:
    "Ceci n'est pas encore enregistré. Vérifiez votre connexion à Internet, puis réessayez.",
  perhaps_saved:
    "Nous n'avons pas reçu de réponse : ceci n'est peut-être pas enregistré. Vous pouvez réessayer sans risque.",
  entry_stays: 'Si vous fermez ce message, votre saisie reste ici.',
  entries_under_way:
    'Ceci est encore en route, et ne sera peut-être pas enregistré. Voulez-vous continuer ?',
  still_here: "Vous êtes toujours ici, car une partie de votre saisie n'a pas été enregistrée.",
  time_out:
    'Nous ne pouvons pas obtenir vos informations en ce moment. Veuillez vérifier votre connexion à Internet, puis réessayer.',
  session_timeout_title: 'Session expirée',
  session_timeout_msg: 'Votre session a expiré. Veuillez vous connecter à nouveau.',
  save_text: 'Enregistrer',
  cancel_text: 'Annuler',
  share_text: 'Partager',
  success_text: 'Succès',
  confirm_text: 'Confirmer',
  continue_text: 'Continuer',
  leave_unfinished: 'Vous n’avez pas terminé ici. Voulez-vous quitter cette page ?',
  leave_text: 'Quitter',
  stay_text: 'Rester',
}
