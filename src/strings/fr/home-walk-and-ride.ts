/*
 * Supplies the French home screen text for several walk and ride editions, told apart by the
 * prefix of the key. Editions share much of their wording, yet each has its own entries, so one
 * can be reworded without touching the others. Some add cards of their own, such as a digital
 * luminary or a garden in augmented reality.
 */
import type { homeWalkAndRide as english } from '../en/home-walk-and-ride'

/**
 * Identical values are not linked: a new wording for "Progrès de la collecte de fonds" has to be
 * made under each prefix. The two show_video_message entries state 30 $ and the 30th anniversary
 * as plain text, so neither follows a setting. The "Voir plus" and "Voir moins" entries are the
 * two states of one toggle and should stay parallel.
 */
export const homeWalkAndRide: Record<keyof typeof english, string> = {
  home_pavin_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_pavin_step_tracking_bar_text: 'Suivi des pas',
  home_pavin_national_sponsors_bar_text: 'Merci à nos commanditaires nationaux',
  home_pavin_local_sponsors_bar_text: 'Merci à nos commanditaires locaux',
  home_pavin_achievement_badges_bar_text: 'Mes badges de réussite',
  home_pavin_national_sponsors_link_text: 'Visitez la page de parrainage de <sponsor>',
  home_pavin_view_more_badges: 'Voir plus de badges',
  home_pavin_view_less_badges: 'Voir moins de badges',
  home_gestal_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_gestal_achievement_badges_bar_text: 'Mes réussites',
  home_gestal_show_video_message:
    "Vous avez déverrouillé une vidéo spéciale du moment de la mission du 30e anniversaire. Merci d'avoir amassé 30 $! Regardez votre vidéo maintenant.",
  home_gestal_checklist_bar_text: 'Ma liste de choses à faire',
  home_marvok_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_marvok_achievement_badges_bar_text: 'Mes réussites',
  home_marvok_show_video_message:
    "Vous avez déverrouillé une vidéo spéciale du moment de la mission du 30e anniversaire. Merci d'avoir amassé 30 $! Regardez votre vidéo maintenant.",
  home_marvok_checklist_bar_text: 'Ma liste de choses à faire',
  home_nuv_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_nuv_achievement_badges_bar_text: 'Mes badges de réussite',
  home_page_digital_luminary_header: 'Créez votre luminaire numérique',
  home_page_digital_luminary_subheader: "Allumez-le en l'honneur ou à la mémoire d'un être cher.",
  home_page_digital_luminary_button: 'Créer un luminaire numérique',
  home_dravel_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_dravel_achievement_badges_bar_text: 'Mes badges de réussite',
  home_dravel_view_more_badges: 'Voir plus de badges',
  home_dravel_view_less_badges: 'Voir moins de badges',
  home_prynebi_fundraising_progress_bar_text: 'Progrès de la collecte de fonds',
  home_prynebi_achievement_badges_bar_text: 'Mes badges de réussite',
  home_prynebi_view_more_badges: 'Voir plus de badges',
  home_prynebi_view_less_badges: 'Voir moins de badges',
  home_prynulo_tellgrove_heading: 'Promenez-vous dans le Tellgrove',
  home_prynulo_tellgrove_description:
    'Explorez notre jardin en réalité augmentée et plantez-y votre propre fleur.',
  home_prynulo_tellgrove_button_text: 'Ouvrir le Tellgrove',
}
