/*
 * Contains the French texts of the avatar panel, with one description for users who have yet to
 * create an avatar and another for those who have one. Keys are checked against the English table
 * at compile time.
 */
import type { avatar as english } from '../en/avatar'

/**
 * `whats_next_earned` and `whats_next_next_up` occur in `badges` as well with the same wording, so
 * edit both places together to keep the labels alike.
 */
export const avatar: Record<keyof typeof english, string> = {
  avatar_slide_title: 'Créez votre propre avatar',
  avatar_slide_description:
    "Créez votre propre avatar pour l'événement. En amassant des fonds, vous déverrouillez des extras, comme un t-shirt de l'événement et des accessoires.",
  avatar_created_slide_description:
    'Vous pouvez modifier les traits de votre avatar à tout moment. Déverrouillez des accessoires pour le personnaliser en atteignant des étapes de votre collecte de fonds.',
  avatar_slide_button: "Modifier l'avatar",
  avatar_slide_button_refresh: "Actualiser l'avatar",
  whats_next_earned: 'Gagné !',
  whats_next_next_up: 'À venir :',
}
