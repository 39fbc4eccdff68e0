/*
 * Offers the French labels for the home screen's general links, such as the event website and next
 * year's registration.
 */
import type { homePage as english } from '../en/home-page'

export const homePage: Record<keyof typeof english, string> = {
  mobile_home_learn_more: 'En savoir plus',
  mobile_home_header_my_events: 'Mes événements',
  home_event_website: "Visiter le site Web de l'événement",
  home_page_quick_registration: "S'inscrire pour l'an prochain",
}
