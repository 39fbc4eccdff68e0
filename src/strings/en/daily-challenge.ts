export const dailyChallenge = {
  daily_heart_dropdown_title: 'Daily Heart-Healthy Challenge',
  daily_heart_dropdown_label: 'Update My Challenge',
  daily_heart_completion_button: 'Yes, I met this challenge today!',
  daily_heart_completed_day: 'I’ve met my challenge <count> day!',
  daily_heart_completed_days: 'I’ve met my challenge <count> days!',
  daily_heart_dropdown_submit_button_text: 'Update Challenge',
  daily_heart_challenge_message_title: 'Notice',
  daily_heart_challenge_message: 'Challenge was successfully updated',
  weekly_challenges_heading: 'Week <x> Challenges',
  weekly_challenges_resources: 'Additional Resources',
}
