/**
 * Gathers the wording for donations, progress towards a goal, leaderboards and changes of a goal.
 * Several values are fragments that are joined to other text: the countdown starts with a space
 * and a bar to set it off from the date before it, so 12 in place of X gives " | 12 days to go!",
 * while one day has its own text without a placeholder. The leaderboards for fundraisers, teams
 * and companies have separate name headings, but the Rank and Total Raised headings exist only
 * under fundraiser_leaderboard, so a change there has no team or company counterpart to keep in
 * step.
 */
export const fundraising = {
  // Donations
  mobile_base_fundraise_selection_my_donations: 'My Donations',
  mobile_donations_title: 'Thank Donors',
  mobile_donations_subtitle: 'Keep track of your supporters.',
  mobile_donations_enter_a_donation: 'Enter a Donation',
  mobile_donations_raised: 'Raised',
  mobile_donations_goal: 'Goal',
  mobile_donations_send_message: 'Tap here to Send a Message and start your fundraising today!',
  mobile_process_donations_cash_check_title: 'Enter Donations',
  mobile_process_donations_cash_check_subtitle:
    'Have you received a check or a cash donation from a friend? Click on the appropriate icon below to enter it.',
  mobile_process_donations_cash_check_cash: 'Cash Donation',
  mobile_process_donations_cash_check_check: 'Check Deposit',
  mobile_process_donations_credit_card: 'Credit Card',
  mobile_team_donations_title: 'Team Donations',
  mobile_team_donations_subtitle: "Don't forget to thank your team donors!",
  mobile_check_deposit_review_anonymous_donor: 'Anonymous Donor',

  // Progress. The colons are texts, because French has a space before them.
  mobile_home_user_raised_colon: ':',
  mobile_personal_raised: 'Raised',
  mobile_personal_goal: 'Goal',
  mobile_home_user_goal_colon: ':',
  mobile_home_team_goal: 'Goal',
  // These two follow the date of the event.
  mobile_fundraising_basic_data_days_to_go: ' | <X> days to go!',
  mobile_fundraising_basic_data_day_to_go: ' | 1 day to go!',
  fundraising_progress_kylmar_my_rankings_current_ranking_level: 'Current Rank',
  fundraising_progress_kylmar_team_rankings_current_ranking_level: 'Current Team Rank',
  fundraising_progress_kylmar_my_rankings_of: 'of',
  fundraising_progress_kylmar_team_rankings_of: 'of',

  // Leaderboards
  mobile_zevelm_leaderboard_selection_my_school: 'My School',
  mobile_zevelm_leaderboard_selection_my_region: 'My Region',
  mobile_home_leaderboards_rallybound_team_table_h2: 'Team',
  mobile_home_leaderboards_rallybound_team_table_h3: 'Amount',
  mobile_home_leaderboards_rallybound_participant_table_h2: 'Participant',
  mobile_home_leaderboards_rallybound_participant_table_h3: 'Amount',
  mobile_home_leaderboards_student: 'Student Leaderboards',
  mobile_home_leaderboards_student_points: 'Your School Top Players Points',
  mobile_home_leaderboards_student_points_nation: 'Nationwide Top Players Points',
  mobile_home_leaderboards_rallybound_team_table_header: 'Team Leaderboard',
  mobile_home_leaderboards_rallybound_team_none_message:
    'Solicit a donation to get on the leaderboard!',
  mobile_home_leaderboards_rallybound_participant_table_header: 'Leaderboard',
  mobile_home_leaderboards_rallybound_participant_none_message:
    'Solicit a donation to get on the leaderboard!',
  fundraiser_leaderboard_collapse: 'Collapse Fundraising Leaderboard',
  fundraiser_leaderboard_expand: 'Show Fundraising Leaderboard',
  fundraiser_leaderboard_rank_heading: 'Rank',
  fundraiser_leaderboard_name_heading: 'Name',
  fundraiser_team_leaderboard_name_heading: 'Team Name',
  fundraiser_company_leaderboard_name_heading: 'Company Name',
  fundraiser_leaderboard_total_raised_heading: 'Total Raised',
  fundraiser_leaderboard_show_all_rankings: 'Show All Fundraiser Rankings',
  fundraiser_leaderboard_modal_heading: 'Fundraising Leaderboard',
  fundraiser_team_leaderboard_open: 'Open Team Fundraising Leaderboard',
  fundraiser_team_leaderboard_collapse: 'Collapse Team Fundraising Leaderboard',
  fundraiser_team_leaderboard_show_all_rankings: 'Show All Team Rankings',
  fundraiser_team_leaderboard_modal_heading: 'Team Fundraising Leaderboard',
  fundraiser_company_leaderboard_open: 'Open Company Fundraising Leaderboard',
  fundraiser_company_leaderboard_collapse: 'Collapse Company Fundraising Leaderboard',
  fundraiser_company_leaderboard_show_all_rankings: 'Show All Company Rankings',
  fundraiser_company_leaderboard_modal_heading: 'Company Fundraising Leaderboard',

  // Goals
  mobile_my_progress_update_goal_prompt: 'Update Your Goal',
  mobile_my_progress_update_goal_general_error:
    "Your fundraising goal couldn't be modified. Please check your value and try again.",
  // For a goal that is too low, in spite of the name.
  mobile_my_progress_update_goal_too_high: 'Your fundraising goal must be higher.',
  mobile_team_progress_update_goal_prompt: 'Update Your Team Goal',
}
