/*
 * Supplies the French texts a visitor meets before being signed in: following a participant by
 * code, registering, choosing an event, and signing in by password, social network or biometrics.
 * The texts for a failed sign-in are here as well. Its type is that of the English object itself,
 * so the two must have the same keys.
 */
import type { entrance as english } from '../en/entrance'

/**
 * Two forms of placeholder occur. <appname> has a sign at each end, while :app_title in
 * `no_valid_event` ends only at the following space, so that space must stay. Face ID, Touch ID
 * and other biometrics each have one text for the checkbox that turns the method on and one for
 * the button that uses it; a new method needs both. When biometrics fail, the message sends the
 * user back to the password. `select_an_event` and `select_event` have the same words but are
 * separate keys, and so are changed separately.
 */
export const entrance: typeof english = {
  // Placeholders, such as "<appname>" and ":app_title", are written as in the platform's own texts.
  participant_tracking_card_title: 'Vous suivez un participant ?',
  participant_tracking_card_subtitle:
    "Entrez ci-dessous le code qu'il vous a donné : nous vous dirigerons vers sa page de suivi. Vous pourrez l'encourager en le regardant en direct pendant l'événement !",
  participant_tracking_card_button: 'Suivre le participant',

  // Registering and choosing an event
  register_text: "Inscrivez-vous aujourd'hui",
  select_an_event: 'Sélectionnez un événement',
  login_unavailable: 'Connexion non disponible',
  login_unavailable_detail:
    'Désolé, la connexion est actuellement indisponible, veuillez réessayer plus tard.',

  // Sign-in form
  mobile_login_page_subtitle: 'Connectez-vous pour commencer la collecte de fonds pour <appname> !',
  mobile_login_username: "Nom d'utilisateur",
  mobile_login_password: 'Mot de passe',
  login_show_password: 'Afficher le mot de passe',
  mobile_login_remember_me: "Se souvenir de mon nom d'utilisateur",
  mobile_login_forgot_password: 'Mot de passe oublié ?',
  mobile_login_username_must_be_email: 'Veuillez entrer une adresse courriel valide',
  mobile_login_enter_username: "Veuillez entrer votre nom d'utilisateur.",
  mobile_login_enter_password: 'Veuillez entrer votre mot de passe.',
  mobile_login_registered: 'Pas encore inscrit ?',
  mobile_login_social_login_button: 'CONNEXION PAR RÉSEAU SOCIAL',

  // Augmented reality, which these keys call "brightcrew" and "glimmerbox"
  base_login_brightcrew_text_heading: 'Donnez vie à votre événement',
  base_login_brightcrew_text_subheading: 'Essayez la réalité augmentée avec votre caméra',
  base_login_brightcrew_text_1:
    'Trouvez une image comme celle-ci sur le matériel de votre événement.',
  base_login_brightcrew_text_2: 'Pointez votre caméra vers elle et regardez ce qui se passe.',
  base_login_what_is_glimmerbox: 'Essayer',

  // Biometric sign-in
  bio_login_face_id_checkbox: 'Activer la connexion avec Face ID',
  bio_login_face_id_submit: 'Connexion avec Face ID',
  bio_login_touch_id_checkbox: 'Activer la connexion avec Touch ID',
  bio_login_touch_id_submit: 'Connexion avec Touch ID',
  bio_login_biometric_checkbox: 'Activer la connexion biométrique',
  bio_login_biometric_submit: 'Connexion biométrique',
  bio_login_error_message:
    'Échec de la bio-authentification. Veuillez vous connecter avec votre mot de passe',
  bio_login_permission_title: 'Autorisation requise',
  bio_login_permission_message: "Veuillez autoriser l'application à utiliser la biométrie",
  bio_login_open_settings: 'Ouvrir les paramètres',

  // Field for the event in the sign-in form
  select_event: 'Sélectionnez un événement',

  // Failed sign-in
  invalid_login_title: 'Identifiants invalides',
  invalid_login_message: "Vous avez entré un nom d'utilisateur ou un mot de passe invalide.",
  no_event_title: 'Aucun événement',
  no_valid_event: "Vous n'êtes inscrit à aucun événement :app_title actif.",
  forgot_info: 'Identifiants oubliés ?',
  try_again: 'Réessayez',

  // Registering
  login_register_now: 'Inscrivez-vous maintenant',
  login_register: "S'inscrire",
}
