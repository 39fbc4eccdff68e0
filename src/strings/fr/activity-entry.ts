import type { activityEntry as english } from '../en/activity-entry'

export const activityEntry: Record<keyof typeof english, string> = {
  mobile_get_active_my_activity_add_new_activity: 'Entrer une activité manuellement',
  mobile_get_active_my_activity_add_new_activity_subtitle:
    "Vous avez oublié d'enregistrer une activité ? Vous pouvez l'entrer manuellement ci-dessous.",
  mobile_get_active_my_activity_add_new_activity_edit_title: "Modifier l'activité",
  mobile_get_active_my_activity_add_new_activity_edit_subtitle:
    'Modifiez les détails de votre activité ci-dessous.',
  mobile_get_active_my_activity_add_new_activity_date: 'Date',
  mobile_get_active_my_activity_add_new_activity_time: 'Durée',
  mobile_get_active_my_activity_add_new_activity_steps: 'Pas',
  mobile_get_active_my_activity_add_new_activity_miles: 'Milles',
  mobile_get_active_my_activity_add_new_activity_km: 'Kilomètres',
  mobile_get_active_my_activity_add_new_activity_add: 'Ajouter',
  mobile_get_active_my_activity_add_new_activity_edit: 'Enregistrer',
  mobile_get_active_my_activity_add_new_activity_cancel: 'Annuler',
  mobile_get_active_my_activity_add_new_activity_date_outside_range:
    "L'activité ne peut être suivie qu'entre <start_date> et <end_date>.",
  mobile_get_active_my_activity_add_new_activity_date_future:
    "L'activité ne peut pas être suivie à une date future.",
  mobile_get_active_my_activity_add_new_activity_date_invalid:
    "L'activité a besoin d'une date valide au format mois mois / jour jour / année année année année.",
  mobile_get_active_my_activity_add_new_activity_time_invalid:
    "L'activité nécessite une durée valide au format heure heure : minute minute.",
  mobile_get_active_my_activity_add_new_activity_success: 'Nouvelle activité ajoutée avec succès.',
  mobile_get_active_my_activity_delete_activity_text:
    'Voulez-vous vraiment supprimer cette activité ?',
  mobile_get_active_my_activity_delete_activity_yes: 'Oui',
  mobile_get_active_my_activity_delete_activity_no: 'Non',
  mobile_get_active_my_activity_delete_activity_success: 'Activité supprimée avec succès.',
}
