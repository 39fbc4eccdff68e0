/**
 * Words the daily and weekly challenges, including the streaks that they build up. The heart
 * challenge has one text for a single day and one for several, and both keep the count
 * placeholder, so the number has to be filled in even when it is 1. In the other daily challenge
 * the numbered texts belong in pairs: the streak line ending in 2_1 goes with "Be Kind" and 2_2
 * with "Be Active", so both sides must keep the same order.
 */
export const habits = {
  // Daily heart challenge, in the edition "zevund"
  daily_heart_dropdown_title: 'Daily Heart-Healthy Challenge',
  daily_heart_dropdown_label: 'Update My Challenge',
  daily_heart_completion_button: 'Yes, I met this challenge today!',
  daily_heart_completed_day: 'I’ve met my challenge <count> day!',
  daily_heart_completed_days: 'I’ve met my challenge <count> days!',
  daily_heart_dropdown_submit_button_text: 'Update Challenge',
  daily_heart_challenge_message_title: 'Notice',
  daily_heart_challenge_message: 'Challenge was successfully updated',

  // Weekly challenges
  weekly_challenges_heading: 'Week <x> Challenges',
  weekly_challenges_resources: 'Additional Resources',

  // Daily challenge, in the edition "zevelm"
  mobile_home_daily_challenge_header: 'Track Your Daily Challenge',
  mobile_home_daily_challenge_day_streak_line_1: 'DAY STREAK',
  mobile_home_daily_challenge_day_streak_line_2_1: 'for being kind',
  mobile_home_daily_challenge_day_streak_line_2_2: 'for moving more',
  mobile_home_daily_challenge_add_day_button: 'Add Day',
  mobile_home_daily_challenge_challenges_title: 'Change Your Challenge:',
  mobile_home_daily_challenge_challenges_text_1: 'Be Kind',
  mobile_home_daily_challenge_challenges_text_2: 'Be Active',
}
