/*
 * French texts for linking a fundraiser to Facebook, then for managing it.
 */
import type { facebookFundraiser as english } from '../en/facebook-fundraiser'

/**
 * The button has a text for each stage: connecting, creating, and viewing the finished fundraiser.
 * Their capitals are part of the texts, as is the "..." of the middle one.
 */
export const facebookFundraiser: Record<keyof typeof english, string> = {
  mobile_facebook_fundraise_success: 'La collecte de fonds Facebook a été créée avec succès.',
  mobile_facebook_fundraise_failed:
    "La collecte de fonds Facebook n'a pas pu être créée. Veuillez réessayer plus tard.",
  mobile_facebook_fundraiser_title: 'Créer une collecte de fonds Facebook',
  mobile_facebook_fundraiser_title_manage: 'Gérer la collecte de fonds Facebook',
  mobile_facebook_fundraiser_button_connect: 'LIER LA COLLECTE À FACEBOOK',
  mobile_facebook_fundraiser_button_creating: 'CRÉATION...',
  mobile_facebook_fundraiser_button_go: 'VOIR LA COLLECTE FACEBOOK',
}
