/*
 * French words for the daily and weekly challenges. The English module is imported for its type
 * alone, so nothing of it is loaded at run time.
 */
import type { dailyChallenge as english } from '../en/daily-challenge'

/**
 * The compiler reports a key that is missing or unknown, but not a changed placeholder. The
 * singular and plural texts differ only in "jour": 1 gives "mon défi 1 jour !", 5 gives "mon défi
 * 5 jours !".
 */
export const dailyChallenge: Record<keyof typeof english, string> = {
  daily_heart_dropdown_title: 'Défi quotidien pour la santé du cœur',
  daily_heart_dropdown_label: 'Mettre à jour mon défi',
  daily_heart_completion_button: "Oui, j'ai relevé ce défi aujourd'hui !",
  daily_heart_completed_day: 'J’ai relevé mon défi <count> jour !',
  daily_heart_completed_days: 'J’ai relevé mon défi <count> jours !',
  daily_heart_dropdown_submit_button_text: 'Mettre à jour le défi',
  daily_heart_challenge_message_title: 'Avis',
  daily_heart_challenge_message: 'Le défi a été mis à jour avec succès',
  weekly_challenges_heading: 'Défis de la semaine <x>',
  weekly_challenges_resources: 'Autres ressources',
}
