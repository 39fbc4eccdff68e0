/*
 * Holds the French wording of general dialogs: notices, connection and session errors, sharing on
 * social networks, the request for a rating, and the buttons that answer them. Each text is
 * complete in itself, except for the app's name, which is put into the title of the rating
 * request.
 */
import type { dialogs as english } from '../en/dialogs'

/**
 * `unanswered_gift` must not be reworded as a plain failure: the entry may have arrived, so the
 * user is asked to look for it first, as entering it again could record it twice. `time_out` says
 * only that the connection took too long. The texts for registering, choosing an event and
 * unavailable sign-in are also in entrance.ts under the same keys, so a change of wording belongs
 * in both. Of the two texts for an ended session, `session_time_out_notice` alone gives inactivity
 * as the reason.
 */
export const dialogs: Record<keyof typeof english, string> = {
  feed_error: 'Message indisponible',
  feed_missing: 'Ce message n’a pas encore été préparé.',
  notice: 'Avis',
  close_text: 'Fermer',
  error_text: 'Erreur !',
  retry_text: 'Réessayer',
  register_text: "Inscrivez-vous aujourd'hui",
  ok_text: 'OK',
  save_changes: 'Sauvegarder les modifications',
  update_text: 'Mettre à jour',
  select_an_event: 'Sélectionnez un événement',
  login_unavailable: 'Connexion non disponible',
  login_unavailable_detail:
    'Désolé, la connexion est actuellement indisponible, veuillez réessayer plus tard.',
  connection_error: 'Erreur de connexion',
  volunteer_options_only_message:
    "Seules les options de bénévolat sont disponibles lorsque votre appareil n'est pas connecté aux données.",
  unanswered_gift:
    "Nous n'avons pas reçu de réponse, mais votre saisie est peut-être arrivée. Veuillez vérifier si elle y est avant de la refaire.",
  time_out: 'Le délai de connexion a expiré.',
  facebook_post_message: 'Votre message a été posté sur Facebook !',
  twitter_post_message: 'Votre message a été posté sur Twitter !',
  session_timeout_title: 'Session expirée',
  session_timeout_msg: 'Votre session a expiré. Veuillez vous connecter à nouveau.',
  linkedin_post_message: 'Votre message a été posté sur LinkedIn !',
  linkedin_custom_post_title: 'Publication LinkedIn',
  linkedin_custom_post_message:
    'Une copie du message a été copiée dans votre presse-papiers. Veuillez coller le contenu dans la boîte de dialogue LinkedIn et partager en tant que message ou message privé.',
  comment_about_this: 'Commenter ici...',
  cannot_post_message:
    'Nous ne pouvons pas publier votre message en ce moment. Réessayer plus tard.',
  exit_confirm_text: 'Êtes-vous sûr de vouloir quitter ?',
  facebook_message_canceled: 'Votre message a été annulé.',
  canceled_text: 'Annulé',
  session_time_out_notice: "Désolé, votre session a expiré en raison de l'inactivité.",
  mobile_share_landscape_mode: "Le mode paysage est recommandé lors de l'utilisation d'une photo.",
  mobile_review_app_title: 'Appréciez-vous <appname> ?',
  mobile_review_app_content: "Cliquez ci-dessous pour le noter sur l'App Store.",
  mobile_review_app_button_1: "Aller à l'App Store",
  mobile_review_app_button_2: 'Pas maintenant',
  mobile_whatsapp_install:
    'WhatsApp doit être installé sur cet appareil pour utiliser ce réseau social.',
  mobile_snapchat_install:
    'Snapchat doit être installé sur cet appareil pour utiliser ce réseau social.',
  save_text: 'Enregistrer',
  cancel_text: 'Annuler',
  success_text: 'Succès',
  confirm_text: 'Confirmer',
  continue_text: 'Continuer',
  mobile_ar_screenshot_saved: 'Votre image a été enregistrée dans vos photos.',
}
