/*
 * Holds the French text of the activity section: its tabs, its totals, the activity list and the
 * explanation of syncing. Some values are complete sentences, while others are fragments that are
 * put together on screen, so a fragment can't be reworded without reading its partner. The key set
 * comes from the English object through a type-only import.
 */
import type { getActive as english } from '../en/get-active'

/**
 * The total is built from two entries: "Total <metric>" with "de km" gives "Total de km". That is
 * why the total_label units carry "de", while the activities units are bare ("pas", "mi", "km")
 * and fit after a number. Each tab has a long and a _short label that should change together. The
 * <br><br> in the sync text is markup for a blank line, and [appname] and <eventname> are tokens
 * to leave untranslated.
 */
export const getActive: Record<keyof typeof english, string> = {
  mobile_get_active_title: 'Activité',
  mobile_get_active_what_is_this_button: "Qu'est-ce que c'est ?",
  mobile_get_active_what_is_sync_my_activity_title:
    "Qu'est-ce que la synchronisation de mon activité ?",
  mobile_get_active_what_is_sync_my_activity_text:
    "En vous connectant, vous permettez à [appname] de recueillir des données d'activité comme vos pas ou votre distance. L'application les synchronise ensuite automatiquement entre votre plateforme de suivi et votre total d'activité, et vous pouvez participer à des défis d'activité.<br><br>Pour donner l'accès, fermez cette fenêtre et touchez l'un des boutons de connexion.",
  mobile_get_active_selection_my_activity: 'Mon activité',
  mobile_get_active_selection_team_activity: "Activité de l'équipe",
  mobile_get_active_selection_company_activity: "Activité de l'entreprise",
  mobile_get_active_selection_challenges: 'Mes défis',
  mobile_get_active_selection_my_activity_short: 'Moi',
  mobile_get_active_selection_team_activity_short: 'Équipe',
  mobile_get_active_selection_company_activity_short: 'Entreprise',
  mobile_get_active_selection_challenges_short: 'Défis',
  mobile_get_active_my_activity_total_label: 'Total <metric>',
  mobile_get_active_my_activity_resync_activity_data: "Resynchroniser les données d'activité",
  // These follow "Total": "Total de pas".
  mobile_get_active_my_activity_total_label_steps: 'de pas',
  mobile_get_active_my_activity_total_label_miles: 'de milles',
  mobile_get_active_my_activity_total_label_km: 'de km',
  mobile_get_active_my_activity_activities_heading: 'Activités',
  mobile_get_active_my_activity_add_activity: 'Ajouter une activité',
  mobile_get_active_my_activity_activities_steps: 'pas',
  mobile_get_active_my_activity_activities_miles: 'mi',
  mobile_get_active_my_activity_activities_km: 'km',
  mobile_get_active_my_activity_activities_show_all_activity: "Afficher toute l'activité",
  mobile_get_active_my_activity_activities_edit: 'Modifier',
  mobile_get_active_my_activity_activities_delete: 'Supprimer',
  mobile_get_active_my_activity_activities_modal_title: 'Toutes les activités',
  mobile_get_active_outside_range_banner:
    "Merci d'être actif avec <eventname> ! Le suivi des activités pour cet événement a été fermé, mais vous pouvez toujours afficher toutes les activités suivies.",
}
