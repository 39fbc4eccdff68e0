/*
 * Holds the French wording for rankings, in two families of keys: mobile_home_leaderboards_ for
 * students, teams and participants, and fundraiser_ for individual, team and company fundraising.
 * The English table is imported as a type only, so it decides which keys must exist at compile
 * time and leaves no import behind at run time. The values are plain strings with no markers to
 * fill in.
 */
import type { leaderboards as english } from '../en/leaderboards'

/**
 * The fundraiser_ keys are not symmetrical, so a key cannot be built by swapping a prefix: the
 * individual ranking has fundraiser_leaderboard_expand, while teams and companies have
 * fundraiser_team_leaderboard_open and fundraiser_company_leaderboard_open. The name heading has a
 * team and a company variant, but the rank and total headings exist once. The two none_message
 * texts are equal for teams and participants and must be edited in both places to stay so.
 */
export const leaderboards: Record<keyof typeof english, string> = {
  mobile_home_leaderboards_student: 'Classements des élèves',
  mobile_home_leaderboards_student_points: 'Points des meilleurs joueurs de votre école',
  mobile_home_leaderboards_student_points_nation: 'Points des meilleurs joueurs du pays',
  mobile_home_leaderboards_rallybound_team_table_header: 'Classement des équipes',
  mobile_home_leaderboards_rallybound_team_table_h2: 'Équipe',
  mobile_home_leaderboards_rallybound_team_table_h3: 'Montant',
  mobile_home_leaderboards_rallybound_team_none_message:
    'Sollicitez un don pour figurer au classement !',
  mobile_home_leaderboards_rallybound_participant_table_header: 'Classement',
  mobile_home_leaderboards_rallybound_participant_table_h2: 'Participant',
  mobile_home_leaderboards_rallybound_participant_table_h3: 'Montant',
  mobile_home_leaderboards_rallybound_participant_none_message:
    'Sollicitez un don pour figurer au classement !',
  fundraiser_leaderboard_collapse: 'Masquer le classement des collectes de fonds',
  fundraiser_leaderboard_expand: 'Afficher le classement des collectes de fonds',
  fundraiser_leaderboard_rank_heading: 'Rang',
  fundraiser_leaderboard_name_heading: 'Nom',
  fundraiser_team_leaderboard_name_heading: "Nom de l'équipe",
  fundraiser_company_leaderboard_name_heading: "Nom de l'entreprise",
  fundraiser_leaderboard_total_raised_heading: 'Total amassé',
  fundraiser_leaderboard_show_all_rankings: 'Afficher tout le classement des collectes',
  fundraiser_leaderboard_modal_heading: 'Classement des collectes de fonds',
  fundraiser_team_leaderboard_open: "Ouvrir le classement des collectes d'équipe",
  fundraiser_team_leaderboard_collapse: "Masquer le classement des collectes d'équipe",
  fundraiser_team_leaderboard_show_all_rankings: 'Afficher tout le classement des équipes',
  fundraiser_team_leaderboard_modal_heading: "Classement des collectes d'équipe",
  fundraiser_company_leaderboard_open: "Ouvrir le classement des collectes d'entreprise",
  fundraiser_company_leaderboard_collapse: "Masquer le classement des collectes d'entreprise",
  fundraiser_company_leaderboard_show_all_rankings: 'Afficher tout le classement des entreprises',
  fundraiser_company_leaderboard_modal_heading: "Classement des collectes d'entreprise",
}
