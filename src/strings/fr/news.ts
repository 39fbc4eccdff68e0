/*
 * Holds the French words for the age of a news item, and the text for an empty list.
 */
import type { news as english } from '../en/news'

/**
 * ago_text is worded to follow a quantity and its unit, as in "1 heure plus tôt". The units are
 * singular; "mois" is spelled the same for 1 and for 5.
 */
export const news: Record<keyof typeof english, string> = {
  no_updates: "Il n'y a aucune nouvelle de votre événement pour le moment.",
  ago_text: 'plus tôt',
  month_text: 'mois',
  day_text: 'jour',
  hour_text: 'heure',
  minute_text: 'minute',
}
