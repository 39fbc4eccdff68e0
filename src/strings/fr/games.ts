import type { games as english } from '../en/games'

export const games: Record<keyof typeof english, string> = {
  mobile_base_games_title: 'Glimmerbox',
  mobile_base_games_selection_my_arcade: 'Mon arcade',
  mobile_base_games_selection_games: 'Jeux',
  mobile_base_games_selection_filters: 'Filtres',
  mobile_base_games_selection_videos: 'Vidéos',
  mobile_my_arcade_title: 'Mon arcade',
  mobile_my_arcade_subtitle: 'Tous vos jeux au même endroit.',
  mobile_colors_title: 'Coloriage RA',
  mobile_colors_camera_caption: 'Pointez votre caméra vers un personnage que vous avez colorié.',
  mobile_colors_first_character: "Coloriez d'abord ce personnage, puis regardez-le prendre vie.",
  mobile_colors_all_characters:
    'Téléchargez et imprimez les personnages ci-dessous pour encore plus de plaisir avec le coloriage RA !',
  mobile_colors_back: '< Retour aux jeux',
  mobile_games_title: 'Jeux et activités interactives',
  mobile_games_menu_one: 'Lecteur RA',
  mobile_games_menu_two: 'Masque RA',
  mobile_games_menu_three: 'Coloriage RA',
  mobile_games_menu_four: 'Filtres photo',
  mobile_games_ios_ar_popup_title: 'Enregistrez votre écran',
  mobile_games_ios_ar_popup_message_step_1: '1. Ouvrez les paramètres de votre appareil.',
  mobile_games_ios_ar_popup_message_step_2: '2. Sélectionnez Centre de contrôle.',
  mobile_games_ios_ar_popup_message_step_3: "3. Ajoutez Enregistrement de l'écran.",
  mobile_games_ios_ar_popup_message_step_4:
    "4. Ouvrez le Centre de contrôle et lancez l'enregistrement.",
  mobile_games_ios_ar_popup_message_step_5:
    "5. Arrêtez l'enregistrement lorsque vous avez terminé.",
  mobile_games_ios_ar_popup_message_end: 'Vous trouverez la vidéo dans vos photos.',
  mobile_base_games_how_button: 'Comment jouer',
}
