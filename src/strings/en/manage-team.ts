/**
 * Wording for renaming a team or company and for the figures and members of a team page. `Team
 * Captain: ` ends in a space so that a name can follow it directly.
 */
export const manageTeam = {
  team_name_prompt: 'Enter Updated Team Name',
  company_name_prompt: 'Edit Your Company Name',
  team_page_edit_name_link: 'Edit Team Name',
  team_page_edit_page_link: 'Edit Team Page',
  team_page_stats_title: 'Stats',
  team_members_title: 'team members',
  team_page_encouragement_paragraph:
    'You can send a little encouragement to each of your teammates by clicking the cheer icon!',
  team_company_header_edit_page_link: 'Edit Company Name',
  team_company_teams_list_row_captain: 'Team Captain: ',
  mobile_team_raised: 'Raised',
  mobile_team_goal: 'Goal',
}
