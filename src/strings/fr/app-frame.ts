/*
 * Supplies French labels for the app's main sections, a Wi-Fi recommendation and a close button,
 * keyed like the English table.
 */
import type { appFrame as english } from '../en/app-frame'

/**
 * The page entry has two wordings, the plural "Pages" and the possessive "Ma page", under separate
 * keys, so changing one leaves the other as it was.
 */
export const appFrame: Record<keyof typeof english, string> = {
  base_messages_text: 'Messages',
  base_fundraise_text: 'Dons',
  base_games_text: 'Jeux',
  base_pages_text: 'Pages',
  base_pages_text_donordrive: 'Ma page',
  base_team_text: 'Équipe',
  base_community_text: 'Communauté',
  base_active_text: 'Activité',
  mobile_prompt_wifi_title: 'Connexion Wi-Fi',
  mobile_prompt_wifi_message:
    "Pour une meilleure expérience, nous vous recommandons d'utiliser une connexion Wi-Fi.",
  mobile_modal_close: 'Fermer',
}
