/*
 * Contains the French text for sponsors: a featured message, logo scanning, the tier headings and
 * a sponsor's own page.
 */
import type { homeSponsors as english } from '../en/home-sponsors'

/**
 * The three tier headings are repeated in home.ts under the same keys. <sponsor_name> ends the
 * page title, so the name follows "sponsors" directly.
 */
export const homeSponsors: Record<keyof typeof english, string> = {
  mobile_home_featured_sponsor_collapse: 'Réduire',
  mobile_home_featured_sponsor_expand: 'Développer',
  mobile_home_featured_sponsor_close_message: 'Fermer le message',
  mobile_home_featured_sponsor_section_header: 'Un message spécial de :',
  home_page_sponsor_scan_title: 'Découvrez nos commanditaires',
  home_page_sponsor_scan_subtitle:
    "Numérisez le logo d'un commanditaire avec votre caméra pour en savoir plus.",
  home_page_sponsor_scan_button: 'Ouvrir la caméra pour numériser un logo',
  home_page_sponsors_presenting_title: 'Commanditaires présentateurs',
  home_page_sponsors_national_title: 'Commanditaires nationaux',
  home_page_sponsors_local_title: 'Commanditaires locaux',
  sponsor_page_back: "Retour à l'accueil",
  sponsor_page_title: 'Stand des sponsors <sponsor_name>',
}
