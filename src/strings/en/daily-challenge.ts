export const dailyChallenge = {
  daily_heart_dropdown_title: 'Daily Heart-Healthy Challenge',
  daily_heart_dropdown_label: 'Update My Challenge',
  daily_heart_completion_button: 'Yes, I met this challenge today!',
  daily_heart_dropdown_submit_button_text: 'Update Challenge',
  daily_heart_challenge_message_title: 'Notice',
  daily_heart_challenge_message: 'Challenge was successfully updated',
  mobile_home_daily_challenge_day_streak_line_2_3: 'for choosing water',
  mobile_home_daily_challenge_challenges_text_3: 'Choose Water',
  mobile_challenges_achieved_title: 'Achieved Challenges',
}
