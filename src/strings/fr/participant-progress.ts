/*
 * Supplies French fragments for a progress greeting, which are joined with numbers to form whole
 * sentences.
 */
import type { participantProgress as english } from '../en/participant-progress'

/**
 * Spaces at the edges of fragments matter. With 3, the badge fragments join to "Vous avez gagné 3
 * badges !", because the second starts with the plural s. With 5 between them, the last two end in
 * "remonte à 5 jours."
 */
export const participantProgress: Record<keyof typeof english, string> = {
  badges_number_text_first: 'Vous avez gagné <x> badge',
  badges_number_text_second: 's !',
  weeks_text: 'Semaines',
  days_text: 'Jours',
  hours_text: 'Heures',
  minutes_text: 'Minutes',
  welcome_back_text: 'Heureux de vous revoir.',
  welcome_back_first_text: 'Bienvenue. Publiez un message dès maintenant !',
  welcome_back_days_1_text: 'Heureux de vous revoir. Votre dernière demande de don remonte à ',
  welcome_back_days_2_text: ' jours.',
}
