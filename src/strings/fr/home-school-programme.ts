/*
 * Provides the French text for the school edition of the home screen: leaderboard tabs, prize
 * status, thank-you gifts and a set of missions. The mission entries come in pairs for the state
 * before and after completion, and the gift entries likewise tell earned from not yet earned.
 */
import type { homeSchoolProgramme as english } from '../en/home-school-programme'

/**
 * The three svg_message lines are one sentence cut by hand, since plain SVG text does not wrap:
 * "Touchez les icônes ci-dessous", "dans l'ordre de votre choix", "et terminez tout le parcours".
 * Reword them as a whole and keep each part short. The 10 missions and 20 mystery gifts are
 * written into the text, so <x> = 4 gives "4 sur 10" whatever the real total is. Option_0 is the
 * answer "still working on it", listed after 1 and 2.
 */
export const homeSchoolProgramme: Record<keyof typeof english, string> = {
  mobile_zevelm_leaderboard_selection_my_school: 'Mon école',
  mobile_zevelm_leaderboard_selection_my_region: 'Ma région',
  mobile_student_prize_delivered: 'Livré',
  mobile_student_prize_undelivered: 'Non livré',
  home_page_tabs_thank_you_gifts_title: 'Cadeaux de remerciement',
  home_page_thank_you_gifts_tab_header_default:
    'Vous avez gagné <x> des <y> cadeaux de remerciement !',
  home_page_thank_you_gifts_tab_mystery_gift_subtitle:
    "Les élèves peuvent gagner jusqu'à 20 cadeaux mystères",
  home_page_thank_you_gifts_tab_bottom_subtitle: '*Tous les cadeaux sont cumulatifs',
  home_page_thank_you_gifts_tab_item_up_next_text: 'PROCHAIN CADEAU',
  home_page_gift_earned: 'Cadeau gagné : <gift>',
  home_page_gift_not_earned: 'Cadeau pas encore gagné : <gift>',
  home_page_tabs_missions_title: 'Les missions de Tobin',
  home_page_missions_message:
    "Touchez les icônes dans l'ordre de votre choix pour terminer le parcours et découvrir le message de Tobin !",
  home_page_missions_message_done: 'Bravo ! Merci d’être un héros du défi Lumora !',
  home_page_missions_steps_done: '<b><x></b> étapes sur 10 terminées !',
  home_page_missions_done: '<b><x></b> sur 10',
  home_page_mission_unlocked: 'Débloquée',
  home_page_mission_locked: 'Verrouillée',
  home_page_missions_tab_get_moving_title: 'Bougez !',
  home_page_missions_tab_get_moving_subtitle:
    "Mission/défi : faites 150 minutes d'activité physique en famille cette semaine pour vous sentir en pleine forme et vous amuser !",
  home_page_missions_tab_get_moving_option_1:
    'OUI ! Nous avons réussi et nous nous sentons en pleine forme !',
  home_page_missions_tab_get_moving_option_2: 'Pas encore, mais nous avons un plan en famille !',
  home_page_missions_tab_get_moving_option_0: 'Nous travaillons encore à notre plan !',
  home_page_zevund_svg_title: 'Commencez votre mission',
  home_page_zevund_svg_title_completed: "C'est réussi, bravo !",
  home_page_zevund_svg_message_line_1: 'Touchez les icônes ci-dessous',
  home_page_zevund_svg_message_line_2: "dans l'ordre de votre choix",
  home_page_zevund_svg_message_line_3: 'et terminez tout le parcours',
  home_page_zevund_svg_message_line_1_completed: 'Vous avez terminé le parcours.',
  home_page_zevund_svg_message_line_2_completed: 'Merci de soutenir',
  home_page_zevund_svg_message_line_3_completed: 'notre mission !',
}
