import type { thankYouGifts as english } from '../en/thank-you-gifts'

export const thankYouGifts: Record<keyof typeof english, string> = {
  thank_you_gifts_back_to_app_text: "Retour à l'application",
  thank_you_gifts_header: 'Cadeaux de remerciement',
  thank_you_gifts_title: 'Vous avez gagné <x> des 13 cadeaux de remerciement !',
  thank_you_gifts_title_noninstant: 'Vous avez gagné <x> des 6 cadeaux de remerciement !',
  thank_you_gifts_title_complete: 'Vous avez gagné les 13 cadeaux de remerciement !',
  thank_you_gifts_title_complete_noninstant: 'Vous avez gagné les 6 cadeaux de remerciement !',
  thank_you_gifts_subtitle:
    "Continuez à envoyer des courriels et des cartes virtuelles pour recevoir d'autres cadeaux de remerciement !",
  thank_you_gifts_subtitle_complete:
    'Félicitations, vous avez gagné tous vos cadeaux ! Continuez : vous aidez à sauver des cœurs bien spéciaux.',
}
