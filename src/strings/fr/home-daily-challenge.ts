/*
 * Words the daily challenge card in French, with a kindness and a movement variant.
 */
import type { homeDailyChallenge as english } from '../en/home-daily-challenge'

/**
 * Suffixes pair up: line_2_1 goes with text_1 (kindness), line_2_2 with text_2 (movement). The
 * same keys in habits.ts use nouns instead of "Soyez gentil" and "Soyez actif".
 */
export const homeDailyChallenge: Record<keyof typeof english, string> = {
  mobile_home_daily_challenge_header: 'Suivez votre défi quotidien',
  mobile_home_daily_challenge_day_streak_line_1: 'JOURS DE SUITE',
  mobile_home_daily_challenge_day_streak_line_2_1: 'de gentillesse',
  mobile_home_daily_challenge_day_streak_line_2_2: 'à bouger davantage',
  mobile_home_daily_challenge_add_day_button: 'Ajouter une journée',
  mobile_home_daily_challenge_challenges_title: 'Changez votre défi :',
  mobile_home_daily_challenge_challenges_text_1: 'Soyez gentil',
  mobile_home_daily_challenge_challenges_text_2: 'Soyez actif',
}
