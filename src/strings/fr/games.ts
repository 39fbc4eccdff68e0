/*
 * French titles and menu labels for the games, filters, videos and augmented reality activities,
 * which French shortens to "RA".
 */
import type { games as english } from '../en/games'

/**
 * The "<" in `mobile_colors_back` is an arrow pointing back, not the start of a placeholder: no
 * ">" follows it. Nothing in these texts has to be filled in.
 */
export const games: Record<keyof typeof english, string> = {
  mobile_base_games_title: 'Glimmerbox',
  mobile_base_games_selection_games: 'Jeux',
  mobile_base_games_selection_filters: 'Filtres',
  mobile_base_games_selection_videos: 'Vidéos',
  mobile_colors_title: 'Coloriage RA',
  mobile_colors_all_characters:
    'Téléchargez et imprimez les personnages ci-dessous pour encore plus de plaisir avec le coloriage RA !',
  mobile_colors_back: '< Retour aux jeux',
  mobile_games_title: 'Jeux et activités interactives',
  mobile_games_menu_one: 'Lecteur RA',
  mobile_games_menu_two: 'Masque RA',
  mobile_games_menu_three: 'Coloriage RA',
  mobile_base_games_how_button: 'Comment jouer',
}
