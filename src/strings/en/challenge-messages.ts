export const challengeMessages = {
  home_page_motion_get_active_badge_social_channels_heading: 'Share with friends and family!',
  motion_challenge_level_popup_title: 'Select Your Challenge Level',
  motion_challenge_level_popup_confirmation_title: 'Challenge Level',
  motion_challenge_level_popup_confirmation: 'Challenge level updated.',
}
