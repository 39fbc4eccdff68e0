import type { communityPrivateChats as english } from '../en/community-private-chats'

export const communityPrivateChats: Record<keyof typeof english, string> = {
  mobile_base_community_private_title: 'Communauté',
  mobile_base_community_private: 'Discussions privées',
  community_private_subtitle:
    "Les discussions affichées ici ne s'adressent qu'à vous. Vous pouvez aussi écrire aux membres de votre équipe ou aux participants de l'événement qui acceptent les discussions privées.",
  community_private_message_button: 'Démarrer une discussion privée',
  community_edit_preferences_button: 'Modifier les préférences',
  create_private_chat_topic_title: 'Envoyer un message privé',
  private_chat_recipient: 'Cliquez pour trouver un membre de la communauté',
  create_private_chat_button: 'Envoyer le message',
  community_private_chat_recipients_label: '* Destinataires :',
  recipients_cancel_link: 'Annuler',
  private_message_recipients_title: 'Message privé',
  recipients_next_link: 'Suivant',
  select_recipient_subtitle: 'Sélectionnez un destinataire',
  community_private_none: 'Il n’y a pas encore de conversation privée.',
  community_upload_attachment_label: 'Photo ou vidéo',
}
