import type { communityProfile as english } from '../en/community-profile'

export const communityProfile: Record<keyof typeof english, string> = {
  mobile_base_community_settings_title: 'Paramètres de la communauté',
  community_settings_update_photo_title: 'Mettez à jour votre photo de la communauté :',
  community_settings_update_photo_subtitle:
    "Vous pouvez personnaliser votre avatar de la communauté en téléversant ou en prenant une photo. Notre outil de retouche vous permet d'y ajouter des filtres et des autocollants amusants.",
  community_settings_upload_photo: 'Téléverser une photo',
  community_settings_take_photo: 'Prendre une photo',
  toggle_setting_community_private_message_label: 'Autoriser les messages privés',
  toggle_setting_community_private_message_details:
    "Permettre à toute personne de cet événement de m'envoyer des messages privés dans la communauté",
  toggle_setting_community_name_photo_label: 'Nom et image dans la communauté',
  toggle_setting_community_name_photo_details:
    "Permettre aux autres de voir mon nom complet et ma photo dans la communauté. (Si l'option est désactivée, une autre image de profil sera affichée avec seulement votre prénom et l'initiale de votre nom.)",
  toggle_setting_community_profile_page_label: 'Page de profil',
  toggle_setting_community_profile_page_details:
    'Permettre aux autres de consulter mon profil, qui comprend mon nom, ma photo et tous mes badges de réussite.',
  toggle_setting_notify_posts_label: 'Publications de la communauté',
  toggle_setting_notify_posts_details:
    "M'avertir quand quelqu'un répond à ma publication dans la communauté",
  toggle_setting_notify_likes_label: "Mentions J'aime de la communauté",
  toggle_setting_notify_likes_details:
    "M'avertir quand quelqu'un aime une de mes publications dans la communauté.",
  toggle_setting_notify_private_messages_label: 'Messages privés',
  toggle_setting_notify_private_messages_details:
    "M'avertir quand quelqu'un m'envoie un message privé.",
  mobile_base_community_profile_title: 'Communauté',
  community_profile_back_label: 'Retour',
  community_profile_message_button: 'Message <user_name>',
  community_profile_page_achievements: 'Succès de <user_name>',
  community_profile_page_challenges: 'Défis terminés',
  community_profile_page_recent_activity: 'Activité récente',
  community_profile_not_enabled_title: 'Profil de la communauté',
  community_profile_not_enabled: 'Cet utilisateur ne permet pas la consultation de son profil.',
}
