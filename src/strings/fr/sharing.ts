import type { sharing as english } from '../en/sharing'

export const sharing: typeof english = {
  tweet_text: 'Tweet',
  date_format: ':day :month :year',
  mobile_event_news_title: "Nouvelles de l'événement",
  mobile_event_news_view: 'Voir',
  fbSchedule_save_success: 'Vous avez enregistré avec succès vos messages planifiés.',
  ss_save_failed:
    'Nous ne pouvons pas enregistrer votre publication programmée. Veuillez réessayer plus tard.',
  home_page_view_social_gallery_button: 'Voir la galerie <clienthashtag>',
  mobile_view_gallery_title: 'Galerie des réseaux sociaux',
  mobile_view_gallery_sub_title:
    'Utilisez le hashtag <clienthashtag> et publiez depuis Instagram ou Twitter pour être inclus dans notre galerie.',

  // Facebook fundraiser
  mobile_facebook_fundraiser_title: 'Créer une collecte de fonds Facebook',
  mobile_facebook_fundraiser_button_connect: 'LIER LA COLLECTE À FACEBOOK',
  mobile_facebook_fundraiser_button_creating: 'CRÉATION...',
  mobile_facebook_fundraiser_button_go: 'VOIR LA COLLECTE FACEBOOK',
  mobile_facebook_fundraiser_title_manage: 'Gérer la collecte de fonds Facebook',
  mobile_facebook_fundraise_success: 'La collecte de fonds Facebook a été créée avec succès.',
  mobile_facebook_fundraise_failed:
    "La collecte de fonds Facebook n'a pas pu être créée. Veuillez réessayer plus tard.",

  // Permissions
  facebook_tracking_title: 'Facebook a besoin de votre autorisation',
  facebook_tracking_message:
    "Vous ne pouvez vous connecter à Facebook ici que si vous autorisez le suivi. Veuillez l'activer dans les paramètres de votre appareil.",
  mobile_permissions_camera_title: 'Accès à la caméra',
  mobile_permissions_camera_message:
    "L'accès à la caméra est désactivé. Veuillez l'activer dans les paramètres de votre appareil.",
  mobile_permissions_cameraroll_title: 'Accès aux photos',
  mobile_permissions_cameraroll_message:
    "L'accès aux photos est désactivé. Veuillez l'activer dans les paramètres de votre appareil.",

  // Posts on social networks
  facebook_post_message: 'Votre message a été posté sur Facebook !',
  twitter_post_message: 'Votre message a été posté sur Twitter !',
  linkedin_post_message: 'Votre message a été posté sur LinkedIn !',
  linkedin_custom_post_title: 'Publication LinkedIn',
  linkedin_custom_post_message:
    'Une copie du message a été copiée dans votre presse-papiers. Veuillez coller le contenu dans la boîte de dialogue LinkedIn et partager en tant que publication ou message privé.',
  comment_about_this: 'Commenter ici...',
  cannot_post_message:
    'Nous ne pouvons pas publier votre message en ce moment. Veuillez réessayer plus tard.',
  perhaps_posted:
    "Avez-vous publié votre message dans l'autre application ? Sinon, veuillez le partager de nouveau.",
  no_app_to_send:
    "Nous n'avons pas pu ouvrir d'application pour envoyer ce message. Veuillez l'envoyer autrement.",
  facebook_message_canceled: 'Votre message a été annulé.',
  canceled_text: 'Annulé',
  mobile_share_landscape_mode: "Le mode paysage est recommandé lors de l'utilisation d'une photo.",

  // Facebook video
  mobile_fbvideo_choice_title: 'Choisissez votre contenu Facebook',
  mobile_fbvideo_choice_message: 'Comment souhaitez-vous publier sur Facebook ?',
  mobile_fbvideo_choice_camera: 'Filmer une vidéo',
  mobile_fbvideo_choice_gallery: 'Choisir dans mes photos',
  mobile_fbvideo_choice_content: 'Message',
  mobile_fbvideo_choice_video: 'Vidéo',
  mobile_fbvideo_video_title: 'Choisissez une vidéo',
  mobile_fbvideo_video_message: 'Comment souhaitez-vous publier une vidéo ?',
  mobile_fbvideo_copy_title: 'Avis',
  mobile_fbvideo_copy_message:
    'Votre message personnalisé a été copié dans le presse-papiers. Veuillez le coller dans la boîte de dialogue Facebook.',
  mobile_fbvideo_copy_error: 'Erreur lors de la copie de la légende dans le presse-papiers.',
  mobile_fbvideo_FB_error:
    "L'application Facebook est nécessaire pour publier des vidéos. Téléchargez l'application Facebook et réessayez.",
  mobile_fbvideo_camera_error:
    'La caméra est nécessaire pour publier un message vidéo. Veuillez ajouter des autorisations de caméra et réessayer.',
  mobile_fbvideo_gallery_error:
    'La galerie est nécessaire pour publier un message vidéo. Veuillez ajouter des autorisations de galerie et réessayer.',
  mobile_fbvideo_microphone_error:
    'Le microphone est nécessaire pour publier un message vidéo. Veuillez ajouter des autorisations de microphone et réessayer.',
  mobile_fbvideo_success: 'Votre message a été publié avec succès.',
  mobile_fbvideo_error: "Votre message n'a pas été posté. Veuillez réessayer plus tard.",

  // Event news. The code adds an "s" to several days, hours or minutes.
  no_updates: "Il n'y a aucune nouvelle de votre événement pour le moment.",
  ago_text: 'il y a',
  month_text: 'mois',
  day_text: 'jour',
  hour_text: 'heure',
  minute_text: 'minute',

  // Send messages
  mobile_base_messages_selection_fundraise: 'Collecter',
  mobile_base_messages_selection_schedule: 'Programmer',
  mobile_base_messages_selection_recruit: 'Recruter',
  mobile_base_messages_selection_ecard: 'Carte virtuelle',
  mobile_base_messages_recruit_title: 'Recruter mon équipe',
  mobile_base_messages_recruit_subtitle:
    'Recrutez des membres pour votre équipe avec ces idées de messages',
  mobile_send_messages_title: 'Envoyer des messages',
  mobile_send_messages_subtitle: 'Lancez la conversation avec ces idées de messages.',
  mobile_send_messages_none: 'Il n’y a pas encore de messages pour cet événement.',
  mobile_facebook_label: 'Partager avec :',
  mobile_facebook_friends: 'Amis',
  mobile_facebook_public: 'Public',
  mobile_facebook_only_me: 'Moi uniquement',
  mobile_twitter_char_count: 'Les tweets doivent contenir 280 caractères ou moins.',
  mobile_scheduled_posts_social_title: 'Publications programmées',
  mobile_scheduled_posts_subtitle:
    "La collecte de fonds en toute simplicité ! Programmez et n'y pensez plus.",
  mobile_scheduled_posts_select_all: 'Tout sélectionner',
  mobile_scheduled_posts_deselect_all: 'Tout désélectionner',
  mobile_scheduled_posts_save: 'ENREGISTRER',
  mobile_scheduled_posts_select_social: 'Veuillez sélectionner un réseau social.',
  mobile_scheduled_posts_select_message: 'Veuillez sélectionner un message programmé.',
  mobile_scheduled_posts_opt_out:
    'Vous avez désactivé tous les messages programmés et tous les réseaux sociaux.',
  mobile_scheduled_posts_social_channels_label: 'Sélectionnez vos réseaux sociaux :',

  // Instagram, Snapchat and the social gallery
  mobile_instagram_install_app:
    "L'application Instagram doit être installée sur cet appareil pour accéder à cette fonctionnalité. Veuillez installer Instagram à partir de la boutique d'applications et réessayer.",
  mobile_instagram_install_app_title: 'Application Instagram',
  mobile_instagram_help_prompt:
    "Le texte du message choisi sera copié dans le presse-papiers de votre téléphone. Veuillez le coller dans la légende Instagram avant de partager l'image.",
  mobile_instagram_help_title: 'Publication Instagram',
  mobile_share_snapchat_options_take_video: 'Filmer une vidéo',
  mobile_share_snapchat_options_select_video: "Choisir une vidéo sur l'appareil",
  mobile_share_snapchat_options_take_picture: 'Prendre une photo',
  mobile_share_snapchat_options_select_picture: "Choisir une photo sur l'appareil",
  mobile_share_snapchat_title: 'Choisissez votre contenu Snapchat',
  mobile_share_snapchat_message: 'Comment voulez-vous publier sur Snapchat ?',
  mobile_share_snapchat_camera_denied_photo:
    'La caméra est nécessaire pour publier une photo. Veuillez ajouter des autorisations de caméra et réessayer.',
  mobile_share_snapchat_camera_denied_video:
    'La caméra est nécessaire pour publier un message vidéo. Veuillez ajouter des autorisations de caméra et réessayer.',
  cannot_post_message_snapchat: "Votre message n'a pas été posté. Veuillez réessayer plus tard.",
  cannot_post_snapchat_length_error:
    'Les vidéos doivent durer moins de 15 secondes pour être publiées sur Snapchat. Utilisez une autre vidéo et réessayez.',
  social_sharing_bar_header: 'Partagez vos moments',
  social_sharing_bar_description:
    'Publiez vos photos avec notre mot-clic et voyez ce que les autres partagent.',
  social_sharing_bar_button: 'Voir la galerie',

  // Social channels
  mobile_social_channels_title: 'Réseaux sociaux',
  mobile_social_channels_subtitle:
    'Découvrez toutes nos options de messagerie ! Pour désactiver ou réactiver un réseau, cliquez sur son icône ci-dessous.',
  mobile_social_channels_title_popup: 'Bienvenue !',
  mobile_social_channels_subtitle_popup:
    "Nous avons mis à jour notre application pour vous offrir plus d'options de messagerie ! Pour désactiver un réseau, cliquez sur son icône ci-dessous. Vous pourrez toujours changer cela plus tard dans vos paramètres.",
  mobile_social_channels_save_popup: 'Enregistrer',
  mobile_social_channels_error_popup_title: 'Erreur',
  mobile_social_channels_labels_linkedin: 'LinkedIn',
  mobile_social_channels_labels_sms: 'Texto',
  mobile_social_channels_labels_twitter: 'Twitter',
  mobile_social_channels_labels_email: 'Courriel',
  mobile_social_channels_labels_facebook: 'Facebook',
  mobile_social_channels_labels_snapchat: 'Snapchat',
  mobile_social_channels_labels_whatsapp: 'WhatsApp',
  social_channel_enabled: ':channel activé',
  social_channel_disabled: ':channel désactivé',
  mobile_social_channels_linkedIn_not_configured_message:
    "LinkedIn n'a pas été configuré correctement.",
}
