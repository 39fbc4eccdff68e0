/*
 * Gives the French text for the daily and weekly challenges. The object is typed as the English
 * object itself, so both its keys and the types of its values follow that declaration.
 */
import type { habits as english } from '../en/habits'

/**
 * The completed_day and completed_days entries differ only in the noun: a <count> of 1 reads
 * "pendant 1 jour", 3 reads "pendant 3 jours". Nothing here picks between them, so both must keep
 * the <count> token.
 */
export const habits: typeof english = {
  // Daily heart challenge, in the edition "zevund"
  daily_heart_dropdown_title: 'Défi quotidien pour la santé du cœur',
  daily_heart_dropdown_label: 'Mettre à jour mon défi',
  daily_heart_completion_button: "Oui, j'ai relevé ce défi aujourd'hui !",
  daily_heart_completed_day: 'J’ai relevé mon défi pendant <count> jour !',
  daily_heart_completed_days: 'J’ai relevé mon défi pendant <count> jours !',
  daily_heart_dropdown_submit_button_text: 'Mettre à jour le défi',
  daily_heart_challenge_message_title: 'Avis',
  daily_heart_challenge_message: 'Le défi a été mis à jour avec succès',

  // Weekly challenges
  weekly_challenges_heading: 'Défis de la semaine <x>',
  weekly_challenges_resources: 'Autres ressources',

  // Daily challenge, in the edition "zevelm"
  mobile_home_daily_challenge_header: 'Suivez votre défi quotidien',
  mobile_home_daily_challenge_day_streak_line_1: 'JOURS DE SUITE',
  mobile_home_daily_challenge_day_streak_line_2_1: 'de gentillesse',
  mobile_home_daily_challenge_day_streak_line_2_2: 'à bouger davantage',
  mobile_home_daily_challenge_add_day_button: 'Ajouter une journée',
  mobile_home_daily_challenge_challenges_title: 'Changez votre défi :',
  mobile_home_daily_challenge_challenges_text_1: 'Gentillesse',
  mobile_home_daily_challenge_challenges_text_2: 'Mouvement',
}
