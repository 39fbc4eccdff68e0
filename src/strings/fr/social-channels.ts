import type { socialChannels as english } from '../en/social-channels'

export const socialChannels: Record<keyof typeof english, string> = {
  mobile_social_channels_title: 'Réseaux sociaux',
  mobile_social_channels_subtitle:
    'Découvrez toutes nos options de messagerie ! Pour désactiver ou réactiver un réseau, cliquez sur son icône ci-dessous.',
  mobile_social_channels_title_popup: 'Bienvenue !',
  mobile_social_channels_subtitle_popup:
    "Nous avons mis à jour notre application pour vous offrir plus d'options de messagerie ! Pour désactiver un réseau, cliquez sur son icône ci-dessous. Vous pourrez toujours changer cela plus tard dans vos paramètres.",
  mobile_social_channels_save_popup: 'Enregistrer',
  mobile_social_channels_error_popup_title: 'Erreur',
  mobile_social_channels_error_popup_message: 'Au moins un réseau social doit être sélectionné.',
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
