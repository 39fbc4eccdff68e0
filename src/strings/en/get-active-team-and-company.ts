/**
 * Names the members, statistics and chat of an active team, and the teams within a company. The
 * headings with a name use differently spelled placeholders, TeamName for a team and company_name
 * for a company, so one replacement can't serve both. The team also has a heading without a name,
 * "Team Member Stats". In the cheer text the whole of "<#>" is the placeholder, so 3 gives "3
 * Cheers".
 */
export const getActiveTeamAndCompany = {
  mobile_get_active_team_activity_total_members_label: 'Team Members',
  mobile_get_active_team_activity_community_button: 'Chat with Team',
  mobile_get_active_team_activity_team_member_stats_title: 'Team Member Stats',
  mobile_get_active_team_activity_team_member_stats_title_team_name: '<TeamName> Stats',
  mobile_get_active_team_activity_team_member_stats_description:
    'You can send a little encouragement to each of your teammates by clicking the cheer icon!',
  mobile_get_active_team_activity_team_member_badges_placeholder: 'no challenges accepted yet',
  mobile_get_active_team_activity_team_member_badges_subtitle: 'Most Recent Challenges',
  mobile_get_active_team_activity_team_member_stats_cheer_text: '<#> Cheers',
  mobile_get_active_team_activity_team_member_stats_community_text: 'Chat',
  mobile_get_active_company_activity_total_members_label: 'Company Members',
  mobile_get_active_company_activity_team_stats_title: '<company_name> Stats',
  mobile_get_active_company_activity_team_stats_coach: 'Team Captain:',
  mobile_get_active_company_activity_view_more: 'View More Teams',
}
