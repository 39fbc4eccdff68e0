/*
 * Contains the French texts for choosing an event and for a login that is refused or finds no
 * active event.
 */
import type { menu as english } from '../en/menu'

/**
 * The marker in no_valid_event is :app_title, with a leading colon and no angle brackets, unlike
 * <appname> in the login texts. A replacement that looks for angle brackets would leave it on
 * screen.
 */
export const menu: Record<keyof typeof english, string> = {
  home_text: 'Accueil',
  select_event: 'Sélectionnez un événement',
  invalid_login_title: 'Identifiants invalides',
  invalid_login_message: "Vous avez entré un nom d'utilisateur ou un mot de passe invalide.",
  no_event_title: 'Aucun événement',
  no_valid_event: "Vous n'êtes inscrit à aucun événement :app_title actif.",
  forgot_info: 'Identifiants oubliés ?',
  try_again: 'Réessayez',
  login_register: "S'inscrire",
}
