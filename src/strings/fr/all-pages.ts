import type { allPages as english } from '../en/all-pages'

export const allPages: Record<keyof typeof english, string> = {
  iscroll_pull_label: 'Tirez pour rafraîchir...',
  iscroll_release_label: 'Relâcher pour rafraîchir...',
  iscroll_load_label: 'Chargement...',
  loading_text: 'Chargement...',
  amount_hint: '0,00\u00a0$',
  share_text: 'Partager',
  view_text: 'Voir',
  tweet_text: 'Tweet',
  welcome_text: 'Bienvenue',
}
