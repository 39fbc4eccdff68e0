import type { sendMessages as english } from '../en/send-messages'

export const sendMessages: Record<keyof typeof english, string> = {
  mobile_base_messages_loading: 'Chargement...',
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
  mobile_twitter_char_count: 'Les tweets doivent contenir 280 caractères ou moins',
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
}
