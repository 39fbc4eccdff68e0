import type { challengePrompts as english } from '../en/challenge-prompts'

export const challengePrompts: Record<keyof typeof english, string> = {
  zevund_personal_page_prompt_heading: 'Mettez à jour votre page personnelle',
  zevund_personal_page_prompt_description:
    "Ajoutez à votre page personnelle une photo et un court message expliquant pourquoi vous amassez des fonds pour sauver la vie d'autres mamans, grands-papas, frères, tantes et meilleurs amis.",
  zevund_personal_page_prompt_update_page_button: 'Mettre à jour votre page',
  zevund_self_donation_prompt_heading: 'Faites un don',
  zevund_self_donation_prompt_description:
    "Montrez l'exemple en faisant un don personnel pour appuyer vos efforts.",
  zevund_self_donation_prompt_button: 'Faire un don',
  zevund_send_message_prompt_heading: 'Envoyez un message',
  zevund_send_message_prompt_description:
    'Demandez à cinq membres de votre famille de vous soutenir, par courriel ou par texto.',
  zevund_send_message_prompt_button: 'Envoyer un message',
  zevund_get_three_donations_prompt_heading: 'Obtenez 3 dons ou plus',
  zevund_get_three_donations_prompt_description:
    "Votre collecte de fonds a le vent en poupe ! Demandez à 3 autres personnes de faire un don aujourd'hui pour faire une réelle différence.",
  zevund_get_three_donations_prompt_button: "Demander d'autres dons",
  zevund_challenges_prompt_dismiss_button: 'Pas maintenant',
}
