import type { dialogs as english } from '../en/dialogs'

export const dialogs: Record<keyof typeof english, string> = {
  notice: 'Avis',
  close_text: 'Fermer',
  error_text: 'Erreur !',
  retry_text: 'Réessayer',
  register_text: "Inscrivez-vous aujourd'hui",
  ok_text: 'OK',
  save_changes: 'Enregistrer les modifications',
  update_text: 'Mettre à jour',
  select_an_event: 'Sélectionnez un événement :',
  login_unavailable: 'Connexion non disponible',
  login_unavailable_detail:
    'Désolé, la connexion est actuellement indisponible, veuillez réessayer plus tard.',
  connection_error: 'Erreur de connexion',
  volunteer_options_only_message:
    "Seules les options de bénévolat sont offertes lorsque votre appareil n'est pas connecté à Internet.",
  time_out:
    'Nous ne pouvons pas charger vos renseignements pour le moment. Veuillez vérifier votre connexion à Internet et réessayer.',
  facebook_id_error: 'Nous ne pouvons pas récupérer votre compte Facebook. Veuillez réessayer.',
  facebook_post_message: 'Votre message a été publié sur Facebook !',
  twitter_post_message: 'Votre message a été publié sur Twitter !',
  push_notification_title: 'Notification',
  session_timeout_title: 'Session expirée',
  session_timeout_msg: 'Votre session a expiré. Veuillez vous connecter à nouveau.',
  linkedin_post_message: 'Votre message a été publié sur LinkedIn !',
  linkedin_custom_post_title: 'Publication LinkedIn',
  linkedin_custom_post_message:
    'Le message a été copié dans votre presse-papiers. Veuillez le coller dans la boîte de dialogue LinkedIn et le partager comme publication ou message privé.',
  comment_about_this: 'Commenter ici...',
  cannot_post_message:
    'Nous ne pouvons pas publier votre message en ce moment. Veuillez réessayer plus tard.',
  exit_confirm_text: 'Voulez-vous vraiment quitter ?',
  facebook_message_canceled: 'Votre message a été annulé.',
  canceled_text: 'Annulé',
  session_time_out_notice: "Désolé, votre session a expiré en raison de l'inactivité.",
  mobile_share_landscape_mode: "Le mode paysage est recommandé lors de l'utilisation d'une photo.",
  mobile_review_app_title: 'Vous aimez <appname> ?',
  mobile_review_app_content: "Cliquez ci-dessous pour l'évaluer dans la boutique d'applications.",
  mobile_review_app_button_1: 'Aller à la boutique',
  mobile_review_app_button_2: 'Pas maintenant',
  mobile_whatsapp_install:
    'WhatsApp doit être installé sur cet appareil pour utiliser ce réseau social.',
  mobile_snapchat_install:
    'Snapchat doit être installé sur cet appareil pour utiliser ce réseau social.',
  save_text: 'Enregistrer',
  cancel_text: 'Annuler',
  cancel_acton: 'Annuler',
  success_text: 'Succès',
  confirm_text: 'Confirmer',
  continue_text: 'Continuer',
  close_button: 'Fermer',
  cancel_action: "Votre message n'a pas été publié. Veuillez réessayer plus tard.",
  error_out: 'Un problème est survenu. Veuillez réessayer plus tard.',
  mobile_ar_screenshot_saved: 'Votre image a été enregistrée dans vos photos.',
  prynulo_plant_flower_blocked_title: 'Erreur',
  prynulo_plant_flower_blocked_message: 'Le message a été bloqué pour contenu explicite',
}
