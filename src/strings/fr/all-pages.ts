/*
 * Holds a few short French texts, among them an amount hint, under the keys of the English table.
 */
import type { allPages as english } from '../en/all-pages'

export const allPages: Record<keyof typeof english, string> = {
  loading_text: 'Chargement...',
  amount_hint: '0,00\u00a0$',
  share_text: 'Partager',
  tweet_text: 'Tweet',
}
