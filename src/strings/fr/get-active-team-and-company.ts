/*
 * Provides the French text for the team and company activity views, as one flat object from string
 * key to display text. The English object is imported as a type only, so it fixes which keys must
 * exist here and is gone at run time.
 */
import type { getActiveTeamAndCompany as english } from '../en/get-active-team-and-company'

/**
 * A key missing here or unknown to the English object is a compile error, but the text inside a
 * value isn't checked. Placeholders such as <TeamName> and <company_name> must therefore keep
 * their exact spelling and case.
 */
export const getActiveTeamAndCompany: Record<keyof typeof english, string> = {
  mobile_get_active_team_activity_total_members_label: "Membres de l'équipe",
  mobile_get_active_team_activity_community_button: "Discuter avec l'équipe",
  mobile_get_active_team_activity_team_member_stats_title: "Statistiques des membres de l'équipe",
  mobile_get_active_team_activity_team_member_stats_title_team_name: 'Statistiques de <TeamName>',
  mobile_get_active_team_activity_team_member_stats_description:
    "Vous pouvez envoyer un petit encouragement à chacun de vos coéquipiers en cliquant sur l'icône d'encouragement !",
  mobile_get_active_team_activity_team_member_badges_placeholder:
    'aucun défi accepté pour le moment',
  mobile_get_active_team_activity_team_member_badges_subtitle: 'Défis les plus récents',
  mobile_get_active_team_activity_team_member_stats_cheer_text: '<#> Bravo',
  mobile_get_active_team_activity_team_member_stats_community_text: 'Discuter',
  mobile_get_active_company_activity_total_members_label: "Membres de l'entreprise",
  mobile_get_active_company_activity_team_stats_title: 'Statistiques de <company_name>',
  mobile_get_active_company_activity_team_stats_coach: "Capitaine d'équipe :",
  mobile_get_active_company_activity_view_more: "Voir plus d'équipes",
}
