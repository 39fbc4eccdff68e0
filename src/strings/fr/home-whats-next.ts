import type { homeWhatsNext as english } from '../en/home-whats-next'

export const homeWhatsNext: Record<keyof typeof english, string> = {
  home_whats_next: 'Prochaine étape',
  mobile_home_whats_next_collapse: 'Réduire',
  mobile_home_whats_next_expand: 'Développer',
  mobile_home_whats_next_view_all_badges: 'Voir tous mes badges',
  mobile_home_whats_next_last_earned_badge_section_header: 'Vous avez gagné un badge !',
  home_page_whats_next_missions_accomplished_title: '<x> missions accomplies !',
  home_page_whats_next_missions_accomplished_title_complete: 'Toutes les missions accomplies !',
  home_page_whats_next_missions_accomplished_subtitle_complete: 'Bon travail, <x> !',
  home_page_whats_next_missions_accomplished_text_complete: "Vous êtes allé jusqu'au bout.",
  home_page_whats_next_missions_accomplished_text_complete_2:
    'Vous avez terminé les 10 missions. Yahoo !',
  home_page_whats_next_next_mission_left_title: 'Votre prochaine mission',
}
