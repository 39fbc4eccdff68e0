/**
 * Describes challenges as the user moves through them: available, upcoming, active and achieved,
 * with a separate message for each of the first three lists when it is empty. The texts for days
 * left and days until the start begin with a space because the number is put directly before them:
 * 5 and " days left" give "5 days left". Trimming these values would join the number to the word.
 * The sponsor line works the other way, with a placeholder inside the sentence for the name.
 */
export const getActiveChallenges = {
  mobile_get_active_challenges_subtitle:
    "Select a challenge to get moving and win badges along the way. You can also share at any time. Let's do this!",
  mobile_get_active_challenges_achieved_info:
    'Congrats on finishing these challenges! Click the badge to share with family and friends.',
  mobile_get_active_challenges_achieved_top_wrapper_title: 'Achieved Challenges',
  mobile_get_active_challenges_achieved_top_wrapper_link: 'See All',
  mobile_get_active_challenges_level_label: 'Current Challenge Level',
  mobile_get_active_challenges_select_level: 'Modify Challenge Level',
  mobile_achieved_challenges_title: 'Achieved Challenges',
  mobile_get_active_my_challenges_selection_active: 'Active',
  mobile_get_active_my_challenges_selection_available: 'Available',
  mobile_get_active_my_challenges_selection_upcoming: 'Upcoming',
  mobile_get_active_challenges_active_no_badges: 'No active challenges.',
  mobile_get_active_challenges_available_no_badges: 'No available challenges.',
  mobile_get_active_challenges_upcoming_no_badges: 'No upcoming challenges.',
  mobile_get_active_challenges_days_left: ' days left',
  mobile_get_active_challenges_until_start: ' days until challenge starts',
  mobile_get_active_challenges_joined: 'JOINED',
  mobile_get_active_challenges_sponsor: 'Brought to you by <sponsor>',
  mobile_achieved_challenges_back_btn_text: 'Back',
  mobile_achieved_challenges_subtitle:
    'Congrats on finishing these challenges! Click the badge to learn more and also share with family and friends.',
}
