import type { shareOptions as english } from '../en/share-options'

export const shareOptions: Record<keyof typeof english, string> = {
  mobile_instagram_install_app:
    "L'application Instagram doit être installée sur cet appareil pour accéder à cette fonctionnalité. Veuillez installer Instagram à partir de l'App Store et réessayer.",
  mobile_instagram_install_app_title: 'Application Instagram',
  mobile_instagram_help_prompt:
    "Le texte du message choisi sera copié dans le presse-papiers de votre téléphone. Veuillez le coller dans la légende Instagram avant de partager l'image.",
  mobile_instagram_help_title: 'Publication Instagram',
  mobile_share_options_title: 'Choisissez une photo',
  mobile_share_options_message: 'Comment voulez-vous publier une photo ?',
  mobile_share_options_picture: 'Prendre une photo',
  mobile_share_options_cameraroll: 'Choisir dans mes photos',
  mobile_share_snapchat_options_take_video: 'Filmer une vidéo',
  mobile_share_snapchat_options_select_video: "Choisir une vidéo sur l'appareil",
  mobile_share_snapchat_options_take_picture: 'Prendre une photo',
  mobile_share_snapchat_options_select_picture: "Choisir une photo sur l'appareil",
  mobile_share_snapchat_title: 'Choisissez votre contenu Snapchat',
  mobile_share_snapchat_message: 'Comment voulez-vous publier sur Snapchat ?',
  cannot_post_message_snapchat: "Votre message n'a pas été posté. Veuillez réessayer plus tard.",
  cannot_post_snapchat_length_error:
    'Les vidéos doivent durer moins de 15 secondes pour être publiées sur Snapchat. Utilisez une autre vidéo et réessayez.',
  social_sharing_bar_header: 'Partagez vos moments',
  social_sharing_bar_description:
    'Publiez vos photos avec notre mot-clic et voyez ce que les autres partagent.',
  social_sharing_bar_button: 'Voir la galerie',
}
