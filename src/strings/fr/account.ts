import type { account as english } from '../en/account'

export const account: typeof english = {
  mobile_training_resources: "Ressources d'entraînement",

  // Address
  mobile_my_address_title: 'Mon adresse',
  mobile_my_address_street_1: 'Rue 1 :',
  mobile_my_address_street_2: 'Rue 2 :',
  mobile_my_address_city: 'Ville :',
  mobile_my_address_state: 'Province ou État :',
  mobile_my_address_zip: 'Code postal :',
  mobile_my_address_country: 'Pays :',
  mobile_my_address_save: 'Enregistrer',
  mobile_my_address_cancel: 'Annuler',
  mobile_my_address_info_required: 'Le code postal est requis.',
  mobile_my_address_charcount_128: 'Rue 1 et Rue 2 ne peuvent contenir que 128 caractères.',
  mobile_my_address_charcount_64: 'La ville ne peut contenir que 64 caractères.',
  mobile_my_address_charcount_40: 'Le code postal ne peut contenir que 40 caractères.',
  mobile_my_address_invalid_street: "La rue spécifiée n'est pas valide.",
  mobile_my_address_invalid_city: "La ville spécifiée n'est pas valide.",
  mobile_my_address_invalid_zip: "Le code postal spécifié n'est pas valide.",
  mobile_my_address_invalid_data: 'Données invalides',
  mobile_my_address_error: 'Erreur',
  mobile_my_address_save_error:
    "Une erreur s'est produite lors de l'enregistrement des données. Veuillez réessayer.",
  mobile_my_save_success_success: 'Succès !',
  mobile_my_save_success_address: 'Votre adresse a été modifiée.',
  mobile_my_save_success_personal: 'Vos informations personnelles ont été modifiées.',
  mobile_my_save_success_return: 'Retourner à mes paramètres',

  // Result of a registration
  register_user_success_title: 'Inscription réussie',
  register_user_success_message: "L'inscription a été effectuée avec succès.",
  register_user_error_title: "Erreur d'inscription",
  register_user_error_message: "Une erreur s'est produite lors de l'inscription.",
  register_user_unanswered:
    "Nous n'avons pas reçu de réponse, mais votre inscription est peut-être arrivée. Veuillez essayer de vous connecter avant de la refaire.",

  // Change of event, after a list of what is still being sent
  event_waits:
    "Ceci est encore en route. Vous pourrez changer d'événement une fois que ce sera arrivé.",

  // Disconnecting Strava, Fitbit and Garmin
  mobile_my_account_disconnect_strava_title: 'Déconnecter Strava',
  mobile_my_account_disconnect_strava_message:
    'Êtes-vous sûr de vouloir vous déconnecter de votre compte Strava ?',
  mobile_my_account_disconnect_strava_confirm: 'Confirmer',
  mobile_my_account_disconnect_strava_cancel: 'Annuler',
  mobile_my_account_disconnect_fitbit_title: 'Déconnecter Fitbit',
  mobile_my_account_disconnect_fitbit_message:
    'Voulez-vous vraiment vous déconnecter de votre compte Fitbit ?',
  mobile_my_account_disconnect_fitbit_confirm: 'Confirmer',
  mobile_my_account_disconnect_fitbit_cancel: 'Annuler',
  mobile_my_account_disconnect_garmin_title: 'Déconnecter Garmin',
  mobile_my_account_disconnect_garmin_message:
    'Voulez-vous vraiment vous déconnecter de votre compte Garmin ?',
  mobile_my_account_disconnect_garmin_confirm: 'Confirmer',
  mobile_my_account_disconnect_garmin_cancel: 'Annuler',

  // My Account and push notifications
  mobile_my_account_subtitle: "Vos paramètres, vos événements et de l'aide",
  mobile_my_account_my_pers: 'Mes coordonnées',
  mobile_my_account_my_addr: 'Mon adresse',
  mobile_my_account_discount: 'Carte de rabais',
  mobile_my_account_training: "Sorties d'entraînement",
  mobile_my_account_eventnews: "Nouvelles de l'événement",
  mobile_my_account_switchevents: "Changer d'événement",
  mobile_my_account_push: 'Notifications',
  mobile_my_account_need_help: "Besoin d'aide ?",
  mobile_my_account_privacy: 'Politique de confidentialité',
  mobile_my_account_event_questions: "Questions sur l'événement",
  mobile_my_account_log_out: 'Déconnexion',
  mobile_my_account_parents_corner: 'Coin des parents',
  mobile_my_account_ar_help: 'Comment fonctionne la RA',
  mobile_my_account_check_admin_switch: 'Passer à la vue du personnel',
  mobile_my_account_participant_switch: 'Passer à la vue du participant',
  mobile_my_account_reward_center: 'Centre de récompenses',
  mobile_my_account_resources: 'Ressources',
  mobile_my_account_social_channels: 'Réseaux sociaux',
  mobile_my_account_community_settings: 'Paramètres de la communauté',
  mobile_my_account_disconnect_strava: 'Déconnecter Strava',
  mobile_my_account_disconnect_fitbit: 'Déconnecter Fitbit',
  mobile_my_account_disconnect_garmin: 'Déconnecter Garmin',
  mobile_my_account_user_guide: "Guide d'utilisation",
  mobile_my_account_activity_conversion_chart: 'Tableau de conversion des activités',
  mobile_push_notifications_title: 'Notifications',
  mobile_push_notifications_subtitle: 'Je veux recevoir des notifications à propos de :',

  // Contact info
  mobile_my_personal_info_title: 'Mes coordonnées',
  mobile_my_personal_info_first_name: 'Prénom',
  mobile_my_personal_info_last_name: 'Nom de famille',
  mobile_my_personal_info_email: 'Courriel',
  mobile_my_personal_info_phone: 'Téléphone cellulaire',
  mobile_my_personal_info_save: 'Enregistrer',
  mobile_my_personal_info_cancel: 'Annuler',
  mobile_my_personal_info_required: 'Prénom, nom de famille et courriel sont requis.',
  mobile_my_personal_info_charcount_50:
    'Le prénom, le nom de famille et le téléphone ne peuvent contenir que 50 caractères.',
  mobile_my_personal_info_charcount_250: 'Le courriel ne peut contenir que 250 caractères.',
  mobile_my_personal_info_invalid_name: "Le nom spécifié n'est pas valide.",
  mobile_my_personal_info_invalid_email: "Le courriel spécifié n'est pas valide.",
  mobile_my_personal_info_invalid_phone: "Le numéro de téléphone spécifié n'est pas valide.",
  mobile_my_personal_info_invalid_data: 'Données invalides',
  mobile_my_personal_info_error: 'Erreur',
  mobile_my_personal_info_save_error:
    "Une erreur s'est produite lors de l'enregistrement des données. Veuillez réessayer.",

  // Relation to a patient
  registration_relation_option_patient: 'Patient',
  registration_relation_option_parent: 'Parent',
  registration_relation_option_spouse: 'Conjoint ou conjointe',
  registration_relation_option_sibling: 'Frère ou sœur',
  registration_relation_option_grandparent: 'Grand-parent',
  registration_relation_option_aunt_uncle: 'Tante ou oncle',
  registration_relation_option_na: 'Aucune de ces réponses',

  // Registration
  register_back_arrow_text: 'Retour',
  registration_zip_form_title: 'Souhaitez-vous vous inscrire à :',
  registration_zip_other_zip: 'Autres événements près de',
  registration_other_events: 'Autres événements',
  registration_zip_other_zip_search: "Trouvez un événement près d'un autre code postal :",
  registration_zip_other_zip_search_box: 'Code postal',
  registration_zip_other_zip_search_label: 'Rechercher',
  registration_view_all_events: 'Voir tous les événements',
  registration_zip_no_events:
    "Aucun événement n'a été trouvé près de ce code postal. Veuillez réessayer.",
  registration_no_events: "Aucun événement n'a été trouvé. Veuillez réessayer.",
  registration_info_description:
    "S'il s'agit de votre premier événement avec nous, votre inscription créera un compte. Si vous avez déjà participé à l'une de nos collectes de fonds, veuillez vous connecter à votre compte existant pour terminer votre inscription.",
  registration_info_create_account_and_register_button: "Créer un compte et s'inscrire",
  registration_info_login_and_register_button: "Se connecter et s'inscrire",
  registration_form_title: 'Vous vous inscrivez à :',
  registration_form_first_name: 'Prénom',
  registration_form_last_name: 'Nom de famille',
  registration_form_email: 'Adresse courriel',
  registration_form_country: 'Pays',
  registration_form_street: 'Adresse',
  registration_form_city: 'Ville',
  registration_form_state: 'Province ou État',
  registration_form_zip: 'Code postal',
  registration_form_username: "Nom d'utilisateur",
  registration_form_password: 'Mot de passe',
  registration_form_family_member_text:
    "Êtes-vous un patient de Kylmar ou un membre de la famille immédiate d'un patient ?",
  registration_form_accept_checkbox:
    'Je reconnais avoir lu et compris les conditions générales et je les accepte volontairement',
  registration_button: "S'inscrire",
  registration_form_validation_text: 'Veuillez remplir le champ requis.',
  registration_login_form_title: 'Vous vous inscrivez pour amasser des fonds pour :',
  registration_login_form_subtext: 'Connectez-vous à votre compte de collecte de fonds.',
  registration_login_form_username: "Nom d'utilisateur",
  registration_login_form_password: 'Mot de passe',
  registration_login_form_username_validation: "Le nom d'utilisateur est requis",
  registration_login_form_password_validation: 'Le mot de passe est requis',
  registration_login_form_button: 'Connexion',
}
