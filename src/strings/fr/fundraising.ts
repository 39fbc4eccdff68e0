/*
 * Collects the French texts for raising money: donations, progress towards a goal, rankings and
 * the changing of goals. Some are only pieces of a line, made to stand next to a label, a date or
 * a number, so their spaces and punctuation count. The donation texts largely repeat those of
 * donations.ts, and a change of wording has to be made in both places.
 */
import type { fundraising as english } from '../en/fundraising'

/**
 * The space that opens a piece of text must not be trimmed: "Amassé" and " :" give "Amassé :", and
 * a date followed by the text for 12 days gives "12 mai | Il reste 12 jours !". The text for one
 * day has its number written in and no <X>, so there is nothing to fill. "sur" goes between a rank
 * and a total, as in "3 sur 40". The general leaderboard names its opening text `_expand`, whereas
 * those for teams and companies use `_open`, so a key can't be formed by adding the same ending to
 * each.
 */
export const fundraising: typeof english = {
  // Donations
  mobile_base_fundraise_selection_my_donations: 'Mes dons',
  mobile_donations_title: 'Remercier les donateurs',
  mobile_donations_subtitle: 'Suivez les dons de ceux qui vous soutiennent.',
  mobile_donations_enter_a_donation: 'Entrer un don',
  mobile_donations_raised: 'Amassé',
  mobile_donations_goal: 'Objectif',
  mobile_donations_send_message:
    "Touchez ici pour envoyer un message et commencer votre collecte de fonds dès aujourd'hui !",
  mobile_process_donations_cash_check_title: 'Entrer des dons',
  mobile_process_donations_cash_check_subtitle:
    "Un ami vous a remis un don par chèque ou en espèces ? Cliquez sur l'icône correspondante ci-dessous pour l'entrer.",
  mobile_process_donations_cash_check_cash: 'Don en espèces',
  mobile_process_donations_cash_check_check: 'Dépôt de chèque',
  mobile_process_donations_credit_card: 'Carte de crédit',
  mobile_team_donations_title: "Dons de l'équipe",
  mobile_team_donations_subtitle: "N'oubliez pas de remercier les donateurs de votre équipe !",
  mobile_check_deposit_review_anonymous_donor: 'Donateur anonyme',

  // Progress. The colons are texts, because French has a space before them.
  mobile_home_user_raised_colon: ' :',
  mobile_personal_raised: 'Amassé',
  mobile_personal_goal: 'Objectif',
  mobile_home_user_goal_colon: ' :',
  mobile_home_team_goal: 'Objectif',
  // These two follow the date of the event.
  mobile_fundraising_basic_data_days_to_go: ' | Il reste <X> jours !',
  mobile_fundraising_basic_data_day_to_go: ' | Il reste 1 jour !',
  fundraising_progress_kylmar_my_rankings_current_ranking_level: 'Rang actuel',
  fundraising_progress_kylmar_team_rankings_current_ranking_level: "Rang actuel de l'équipe",
  fundraising_progress_kylmar_my_rankings_of: 'sur',
  fundraising_progress_kylmar_team_rankings_of: 'sur',

  // Leaderboards
  mobile_zevelm_leaderboard_selection_my_school: 'Mon école',
  mobile_zevelm_leaderboard_selection_my_region: 'Ma région',
  mobile_home_leaderboards_rallybound_team_table_h2: 'Équipe',
  mobile_home_leaderboards_rallybound_team_table_h3: 'Montant',
  mobile_home_leaderboards_rallybound_participant_table_h2: 'Participant',
  mobile_home_leaderboards_rallybound_participant_table_h3: 'Montant',
  mobile_home_leaderboards_student: 'Classements des élèves',
  mobile_home_leaderboards_student_points: 'Points des meilleurs joueurs de votre école',
  mobile_home_leaderboards_student_points_nation: 'Points des meilleurs joueurs du pays',
  mobile_home_leaderboards_rallybound_team_table_header: 'Classement des équipes',
  mobile_home_leaderboards_rallybound_team_none_message:
    'Sollicitez un don pour figurer au classement !',
  mobile_home_leaderboards_rallybound_participant_table_header: 'Classement',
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

  // Goals
  mobile_my_progress_update_goal_prompt: 'Modifier votre objectif',
  mobile_my_progress_update_goal_general_error:
    "Votre objectif de collecte n'a pas pu être modifié. Veuillez vérifier le montant et réessayer.",
  // For a goal that is too low, in spite of the name.
  mobile_my_progress_update_goal_too_high: 'Votre objectif de collecte doit être plus élevé.',
  mobile_team_progress_update_goal_prompt: "Modifier l'objectif de votre équipe",
}
