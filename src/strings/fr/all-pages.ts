import type { allPages as english } from '../en/all-pages'

export const allPages: Record<keyof typeof english, string> = {
  iscroll_pull_label: 'Tirez pour rafraîchir...',
  iscroll_release_label: 'Relâchez pour rafraîchir...',
  iscroll_load_label: 'Chargement...',
  loading_text: 'Chargement...',
  share_text: 'Partager',
  view_text: 'Voir',
  tweet_text: 'Tweeter',
  welcome_text: 'Bienvenue',
}
