import type { activityStart as english } from '../en/activity-start'

export const activityStart: Record<keyof typeof english, string> = {
  motion_tracking_details_title: 'Détails du suivi',
  use_treadmill_prompt_message: 'Utiliserez-vous un tapis roulant pour cette activité ?',
  use_treadmill_prompt_title: 'Tapis roulant',
  use_treadmill_yes: 'Oui',
  use_treadmill_no: 'Non',
  use_farthest_milestone_prompt_message:
    "Un enregistrement d'activité était en cours. Voulez-vous continuer ou recommencer ?",
  use_farthest_milestone_prompt_title: "Continuer l'activité",
  use_farthest_milestone_continue: 'Continuer',
  use_farthest_milestone_start_again: 'Recommencer',
}
