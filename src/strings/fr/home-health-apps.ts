/*
 * Supplies the French text for connecting a health or fitness service to the app. The entries
 * follow the user's path: an invitation with one button per service, then a prompt that asks for
 * access, states the consequence and offers to confirm or cancel. Apple Health has two further
 * messages, for a device without it and for access that was not fully granted. A separate, longer
 * text explains the use of location data.
 */
import type { homeHealthApps as english } from '../en/home-health-apps'

/**
 * Each of the five services has the same set of prompt entries: title, subtitle, caption, confirm
 * and cancel. A change to one service's wording usually belongs in the other four too. The
 * captions tell users that connecting makes their activity data publicly visible, so that
 * statement must not get lost in a shorter version. The same goes for the location text, which
 * says that tracking goes on while the app is closed or not in use. Service names stay
 * untranslated, and [appname] is a token.
 */
export const homeHealthApps: Record<keyof typeof english, string> = {
  home_page_motion_not_authed_header: 'Mon activité',
  home_page_motion_not_authed_subheader:
    'Bougez pour votre santé et pour la marche ! Connectez-vous à votre application de santé préférée ci-dessous :',
  home_page_motion_not_authed_apple_button: 'Apple Health',
  home_page_motion_not_authed_google_button: 'Google Fit',
  home_page_motion_not_authed_strava_button: 'Strava',
  home_page_motion_not_authed_fitbit_button: 'Fitbit',
  home_page_motion_not_authed_garmin_button: 'Garmin',
  home_page_motion_apple_not_available: 'Vous devez être sur un iPhone avec Apple Health installé.',
  home_page_motion_apple_not_authorized:
    "Vous devez autoriser cette application à accéder à tous les types d'activité pour utiliser Apple Health.",
  home_page_motion_apple_authorization_prompt_title: 'Se connecter à Apple Health',
  home_page_motion_apple_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Apple Health ?',
  home_page_motion_apple_authorization_prompt_caption:
    "En vous connectant à Apple Health, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_apple_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_apple_authorization_prompt_cancel: 'Annuler',
  home_page_motion_google_authorization_prompt_title: 'Se connecter à Google Fit',
  home_page_motion_google_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Google Fit ?',
  home_page_motion_google_authorization_prompt_caption:
    "En vous connectant à Google Fit, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_google_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_google_authorization_prompt_cancel: 'Annuler',
  home_page_motion_strava_authorization_prompt_title: 'Se connecter à Strava',
  home_page_motion_strava_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Strava ?',
  home_page_motion_strava_authorization_prompt_caption:
    "En vous connectant à Strava, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_strava_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_strava_authorization_prompt_cancel: 'Annuler',
  motion_google_location_permission_prompt:
    "[appname] prend en charge un événement virtuel qui recueille des données de localisation pour permettre le suivi d'activité. Le suivi d'activité est une fonction de la section Activité qui permet d'enregistrer son activité, de voir ses progrès par rapport à son objectif et de relever des défis, comme des objectifs de distance, même lorsque l'application est fermée ou n'est pas utilisée.",
  home_page_motion_garmin_authorization_prompt_title: 'Se connecter à Garmin',
  home_page_motion_garmin_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Garmin ?',
  home_page_motion_garmin_authorization_prompt_caption:
    "En vous connectant à Garmin, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_garmin_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_garmin_authorization_prompt_cancel: 'Annuler',
  home_page_motion_fitbit_authorization_prompt_title: 'Se connecter à Fitbit',
  home_page_motion_fitbit_authorization_prompt_subtitle:
    'Souhaitez-vous que [appname] accède à vos données Fitbit ?',
  home_page_motion_fitbit_authorization_prompt_caption:
    "En vous connectant à Fitbit, vous acceptez que vos données d'activité soient affichées publiquement.",
  home_page_motion_fitbit_authorization_prompt_confirm: 'Confirmer',
  home_page_motion_fitbit_authorization_prompt_cancel: 'Annuler',
}
