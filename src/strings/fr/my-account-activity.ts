/*
 * Holds the French texts for resynchronising activity data and for disconnecting Strava, Fitbit or
 * Garmin. Each service has its own set of title, question, confirm and cancel texts, so a dialog
 * takes four keys with the same service name in them.
 */
import type { myAccountActivity as english } from '../en/my-account-activity'

/**
 * The service name is written into each title and question instead of being a marker, so another
 * service needs four new keys, here and in the English table. The confirm and cancel words are
 * repeated per service; changing one leaves the other two as they are.
 */
export const myAccountActivity: Record<keyof typeof english, string> = {
  mobile_my_account_resync_activity_title: "Resynchroniser les données d'activité",
  mobile_my_account_resync_activity_success:
    "Les données d'activité ont été resynchronisées avec succès.",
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
}
