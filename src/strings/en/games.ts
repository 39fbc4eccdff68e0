/**
 * Labels the games and augmented reality pages, whose three menu entries are told apart by number
 * and not by topic, so reordering the texts changes what each entry says. The "<" in
 * mobile_colors_back is a literal back arrow and doesn't open a placeholder.
 */
export const games = {
  mobile_base_games_title: 'Glimmerbox',
  mobile_base_games_selection_games: 'Games',
  mobile_base_games_selection_filters: 'Filters',
  mobile_base_games_selection_videos: 'Videos',
  mobile_colors_title: 'Color AR',
  mobile_colors_all_characters: 'Download and print the characters below for more AR coloring fun!',
  mobile_colors_back: '< Back to Games',
  mobile_games_title: 'Games and Interactive',
  mobile_games_menu_one: 'AR Scanner',
  mobile_games_menu_two: 'AR Mask',
  mobile_games_menu_three: 'Color AR',
  mobile_base_games_how_button: 'How to Play',
}
