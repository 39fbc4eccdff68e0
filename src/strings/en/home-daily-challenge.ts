export const homeDailyChallenge = {
  mobile_home_daily_challenge_header: 'Track Your Daily Challenge',
  mobile_home_daily_challenge_day_streak_line_1: 'DAY STREAK',
  mobile_home_daily_challenge_day_streak_line_2_1: 'for being kind',
  mobile_home_daily_challenge_day_streak_line_2_2: 'for moving more',
  mobile_home_daily_challenge_add_day_button: 'Add Day',
  mobile_home_daily_challenge_challenges_title: 'Change Your Challenge:',
  mobile_home_daily_challenge_challenges_text_1: 'Be Kind',
  mobile_home_daily_challenge_challenges_text_2: 'Be Active',
}
