/*
 * Words the walk day card in French.
 */
import type { homeWalkDay as english } from '../en/home-walk-day'

/**
 * home.ts has these four keys too, with a different title. [FIRSTNAME] is a token in square
 * brackets and must stay in capitals.
 */
export const homeWalkDay: Record<keyof typeof english, string> = {
  home_prynulo_page_event_day_card_title:
    "C'est le jour de la marche ! Êtes-vous prêt, [FIRSTNAME] ?",
  home_prynulo_page_event_day_card_description:
    'Visitez la ligne de départ virtuelle, puis enregistrez votre marche.',
  home_prynulo_page_event_day_card_explanation:
    'Du nouveau contenu se déverrouille à chaque étape du parcours.',
  home_prynulo_page_event_day_card_trigger_ar: 'Voir la ligne de départ',
}
