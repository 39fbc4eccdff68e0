import type { dailyChallenge as english } from '../en/daily-challenge'

export const dailyChallenge: Record<keyof typeof english, string> = {
  daily_heart_dropdown_title: 'Défi quotidien pour la santé du cœur',
  daily_heart_dropdown_label: 'Mettre à jour mon défi',
  daily_heart_completion_button: "Oui, j'ai relevé ce défi aujourd'hui !",
  daily_heart_completed_day: 'J’ai relevé mon défi <count> jour !',
  daily_heart_completed_days: 'J’ai relevé mon défi <count> jours !',
  daily_heart_dropdown_submit_button_text: 'Mettre à jour le défi',
  daily_heart_challenge_message_title: 'Avis',
  daily_heart_challenge_message: 'Le défi a été mis à jour avec succès',
  mobile_home_daily_challenge_day_streak_line_2_3: "à choisir l'eau",
  mobile_home_daily_challenge_challenges_text_3: "Choisissez l'eau",
  weekly_challenges_heading: 'Défis de la semaine <x>',
  weekly_challenges_resources: 'Autres ressources',
  mobile_challenges_achieved_title: 'Défis relevés',
}
