/*
 * Words the activity rankings in French for participants, teams and companies, with column
 * headings, the user's own rank and the labels that show or hide a ranking.
 */
import type { getActiveLeaderboards as english } from '../en/get-active-leaderboards'

/**
 * Each kind of rank has its own placeholder, so a text can't be copied from one to another
 * unchanged: <team_rank> of 3 gives "Votre rang : 3", and "sur" can then lead to the total. The
 * keys for these texts end in `_ranking_level`, `_ranking_lvl` and `_rank_lvl`; the spelling has
 * to match the English object, or the compiler rejects it. Here the French space before the colon
 * is inside the text.
 */
export const getActiveLeaderboards: Record<keyof typeof english, string> = {
  mobile_get_active_my_activity_leaderboard_activity_heading: "Classement d'activité",
  mobile_get_active_my_activity_leaderboard_close: 'Fermer',
  mobile_get_active_my_activity_leaderboard_my_rankings: 'Participants',
  mobile_get_active_my_activity_leaderboard_team_ranking: 'Équipes',
  mobile_get_active_my_activity_leaderboard_comp_ranking: 'Entreprises',
  mobile_get_active_my_activity_rankings_rank_heading: 'Rang',
  mobile_get_active_my_activity_rankings_name_heading: 'Nom',
  mobile_get_active_my_activity_rankings_team_name_heading: "Nom de l'équipe",
  mobile_get_active_my_activity_rankings_company_name_heading: "Nom de l'entreprise",
  mobile_get_active_my_activity_rankings_show_all_activity_rankings:
    "Afficher tous les classements d'activité",
  motion_team_leaderboard_collapse: "Masquer le classement d'activité des équipes",
  motion_team_leaderboard_expand: "Afficher le classement d'activité des équipes",
  motion_company_leaderboard_collapse: "Masquer le classement d'activité des entreprises",
  motion_company_leaderboard_expand: "Afficher le classement d'activité des entreprises",
  mobile_get_active_my_activity_my_current_ranking_level: 'Votre classement : <participant_rank>',
  mobile_get_active_my_activity_team_current_ranking_lvl: 'Votre rang : <team_rank>',
  mobile_get_active_my_activity_company_current_rank_lvl: 'Votre rang : <company_rank>',
  mobile_get_active_my_activity_out_of: 'sur',
}
