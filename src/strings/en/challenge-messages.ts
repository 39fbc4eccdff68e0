export const challengeMessages = {
  home_page_motion_badge_title: 'Congratulations!',
  home_page_motion_badge_subtitle: "You've completed the [badgename] challenge and earned a badge.",
  home_page_motion_badge_caption: 'Share your badge with family and friends.',
  home_page_motion_badge_popup_close: 'Close',
  home_page_motion_activity_challenges_button: 'See Activity Challenges',
  home_page_motion_get_active_badge_social_channels_heading: 'Share with friends and family!',
  motion_challenge_level_popup_title: 'Select Your Challenge Level',
  motion_challenge_level_popup_select_default: 'Select a level',
  motion_challenge_level_popup_confirmation_title: 'Challenge Level',
  motion_challenge_level_popup_confirmation: 'Challenge level updated.',
}
