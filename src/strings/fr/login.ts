/*
 * Provides the French texts of the login form, of an introduction to augmented reality and of
 * biometric login. The biometric texts come as a checkbox and a submit label for Face ID, for
 * Touch ID and for biometrics in general, while the failure and permission texts are common to the
 * three.
 */
import type { login as english } from '../en/login'

/**
 * Keys must match the English table letter for letter, moblie_login_error_title included, so a key
 * can be renamed only in both tables together. The type checks keys and not wording: <appname> in
 * the subtitle is a marker to be replaced, and a translation that dropped or altered it would
 * still compile. The biometric failure text sends the user to the password, so it relies on that
 * way in staying available.
 */
export const login: Record<keyof typeof english, string> = {
  mobile_login_page_subtitle: 'Connectez-vous pour commencer la collecte de fonds pour <appname> !',
  mobile_login_username: "Nom d'utilisateur",
  mobile_login_password: 'Mot de passe',
  login_show_password: 'Afficher ou masquer le mot de passe',
  mobile_login_remember_me: "Se souvenir de mon nom d'utilisateur",
  mobile_login_login_button: 'Connexion',
  mobile_login_forgot_password: 'Mot de passe oublié ?',
  mobile_login_username_must_be_email: 'Veuillez entrer une adresse courriel valide',
  mobile_login_enter_username: "Veuillez entrer votre nom d'utilisateur.",
  mobile_login_enter_password: 'Veuillez entrer votre mot de passe.',
  moblie_login_error_title: 'Erreur',
  mobile_login_registered: 'Pas encore inscrit ?',
  mobile_login_social_login_button: 'CONNEXION PAR RÉSEAU SOCIAL',
  base_login_brightcrew_text_heading: 'Donnez vie à votre événement',
  base_login_brightcrew_text_subheading: 'Essayez la réalité augmentée avec votre caméra',
  base_login_brightcrew_text_1:
    'Trouvez une image comme celle-ci sur le matériel de votre événement.',
  base_login_brightcrew_text_2: 'Pointez votre caméra vers elle et regardez ce qui se passe.',
  base_login_what_is_glimmerbox: 'Essayer',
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
}
