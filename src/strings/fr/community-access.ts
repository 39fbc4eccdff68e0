import type { communityAccess as english } from '../en/community-access'

export const communityAccess: Record<keyof typeof english, string> = {
  community_terms_title: 'Communauté',
  community_terms_welcome: 'Bienvenue, <user> !',
  community_terms_subtitle:
    "Avant de vous laisser entrer dans la communauté, nous vous demandons d'accepter notre politique.",
  community_checkbox_respect:
    "Oui, j'accepte la politique et je respecterai tous les membres de la communauté",
  community_checkbox_private_message:
    "Oui, toute personne de cet événement peut m'envoyer des messages privés dans la communauté",
  community_checkbox_name_photo:
    "Oui, les autres peuvent voir mon nom complet et ma photo dans la communauté. (Si la case n'est pas cochée, une autre image de profil sera affichée avec seulement votre prénom et l'initiale de votre nom.)",
  read_community_terms_link: 'Cliquez ici pour lire la politique de confidentialité complète.',
  community_terms_agree_button: "J'accepte la politique",
  community_policy_close_button: 'Fermer',
  privacy_policy_dialog_title: 'Politique de confidentialité',
  mobile_base_community_photo_title: 'Communauté',
  community_photo_heading: 'Vous y êtes, <user_name> !',
  community_photo_subtitle: 'Souhaitez-vous mettre à jour la photo utilisée dans la communauté ?',
  community_photo_take_photo: 'Prendre une photo',
  community_photo_upload_photo: 'Téléverser une photo',
  community_photo_save_photo: 'Enregistrer la photo',
  community_photo_upload_later: 'Je téléverserai ma photo plus tard.',
  mobile_base_community_banned_title: 'Communauté',
  community_banned_heading: 'Votre accès a été bloqué.',
  community_banned_subheading1:
    "Ce compte a été signalé pour non-respect de notre politique d'utilisation acceptable",
  community_banned_subheading2:
    'Si vous pensez avoir reçu ce message par erreur, veuillez nous contacter afin que nous puissions vous aider.',
  community_banned_message_label: 'Écrivez votre message ci-dessous :',
  community_banned_email_label: 'Adresse courriel :',
  community_banned_required_email_field: 'Le champ courriel est obligatoire',
  community_banned_valid_email_field: 'Vous devez saisir une adresse courriel valide',
  community_banned_required_message_field: 'Le champ message est obligatoire',
  community_banned_send_message: 'Envoyer le message',
  community_banned_submitted_heading: 'Message envoyé, <user_name> !',
  community_banned_submitted_subheading:
    "Votre demande est en cours d'examen et nous communiquerons avec vous.",
}
