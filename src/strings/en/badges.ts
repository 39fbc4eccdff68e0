/**
 * Holds the texts for badges, challenges, gifts and missions. Some are only parts of a sentence:
 * the space that begins " days left" separates it from the number before it, so 5 gives "5 days
 * left". The `svg_message` lines split one sentence over three keys, in one set for the start and
 * one for the end, and must be reworded together. Totals are partly fixed in the wording, as 13 or
 * 6 gifts and 10 steps, and partly markers such as `y`, so a new total means changing several
 * texts. Some texts contain bold HTML.
 */
export const badges = {
  whats_next_earned: 'Earned!',
  whats_next_next_up: 'Next Up:',
  home_page_motion_get_active_badge_social_channels_heading: 'Share with friends and family!',
  home_sync_my_activity_data: 'Sync My Activity Data',
  home_visit_all_challenges: 'Visit All Challenges',
  badges_number_text_first: "You've earned <x> badge",
  // Ends the text above if there are several: "You've earned 3 badges!"
  badges_number_text_second: 's!',
  badge_not_earned: 'Not earned yet',

  // Page of a challenge
  mobile_get_active_challenge_gone: 'This challenge is no longer there.',
  mobile_get_active_badge_details_back_button: 'Back',
  mobile_get_active_badge_details_youre_in: "YOU'RE IN!",
  mobile_get_active_badge_details_goal: 'Goal:',
  mobile_get_active_badge_details_progress: 'Progress to Goal:',
  mobile_get_active_badge_details_challenge_status: 'Challenge Status',
  mobile_get_active_badge_details_edit_status: 'Edit Status',
  mobile_get_active_badge_details_challenge_status_pending: 'Pending',
  mobile_get_active_badge_details_challenge_status_completed: 'Completed',
  mobile_get_active_badge_update_challenge_status_prompt: 'Update Your Challenge Status',
  mobile_get_active_badge_details_challenge_duration: 'Challenge Duration:  ',
  mobile_get_active_badge_details_participants: 'Participants in Challenge: ',
  mobile_get_active_badge_details_leave_challenge: 'Leave Challenge',
  mobile_get_active_badge_details_fulfilled_heading: '<name>, YOU DID IT!',
  mobile_get_active_badge_details_fulfilled_completed_subheading:
    '<b>You completed the <badgeName></b>',
  mobile_get_active_badge_details_fulfilled_goal_reached: 'Goal Reached:',
  mobile_get_active_badge_details_duration_days: '<x> Day<s>',
  mobile_get_active_badge_details_fulfilled_challenge_duration: 'Challenge Duration:',
  mobile_get_active_badge_details_fulfilled_participants: 'Participants Who Finished Challenge:',
  mobile_get_active_badge_details_fulfilled_post_community: 'Post to Community',
  mobile_get_active_badge_details_fulfilled_post_community_subject:
    'I just completed the <challenge name>',
  mobile_get_active_badge_details_join_challenge: 'Join the Challenge',
  mobile_get_active_badge_details_challenge_duration_none: 'No end date',

  // Dialogs that suggest the next step of a student's fundraising
  zevund_personal_page_prompt_heading: 'Update your Personal Page',
  zevund_personal_page_prompt_description:
    'Update your personal page with a photo & short message about why you are fundraising to save the lives of more moms, grandpas, brothers, aunts and best friends.',
  zevund_personal_page_prompt_update_page_button: 'Update your page',
  zevund_self_donation_prompt_heading: 'Make a Donation',
  zevund_self_donation_prompt_description:
    'Lead by example by making a personal donation to support your efforts.',
  zevund_self_donation_prompt_button: 'Make a donation',
  zevund_send_message_prompt_heading: 'Send a Message',
  zevund_send_message_prompt_description: 'Email or text five family members to ask for support.',
  zevund_send_message_prompt_button: 'Send a message',
  zevund_get_three_donations_prompt_heading: 'Get 3+ Donations',
  zevund_get_three_donations_prompt_description:
    'Your fundraising is on a roll! Ask 3 more people to donate today to make a real difference.',
  zevund_get_three_donations_prompt_button: 'Ask for more donations',
  zevund_challenges_prompt_dismiss_button: 'Not Now',

  // Challenges on the activity page
  mobile_get_active_challenges_achieved_info:
    'Congrats on finishing these challenges! Click the badge to share with family and friends.',
  mobile_get_active_challenges_achieved_top_wrapper_title: 'Achieved Challenges',
  mobile_get_active_challenges_achieved_top_wrapper_link: 'See All',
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

  // Badges and challenges on the home page
  mobile_achievements_data_selection_badges: 'Badges',
  mobile_achievements_data_selection_challenges: 'Challenges',
  badges_subtitle: 'Earn badges as you reach your fundraising milestones.',
  challenges_subtitle: 'Get moving and earn a badge for each challenge that you complete.',
  my_badges: 'My Badges',
  my_challenges: 'My Challenges',
  my_challenges_subtitle:
    "Visit the app's activity section to manage and learn more about each of your challenges.",
  home_view_more_badges: 'View More Badges',
  home_view_less_badges: 'View Fewer Badges',

  // Kylmar editions
  home_kylmar_view_more_badges: 'View More Badges',
  home_kylmar_view_less_badges: 'View Fewer Badges',
  home_kylmar_show_kylmar_video_title: "You've Unlocked a Virtual Tour",
  home_kylmar_show_kylmar_video_message: 'Thanks for raising $50. ',
  // The button that plays the film
  home_kylmar_show_kylmar_video_url: 'Take your tour now!',

  // Gifts and missions of schools
  home_page_tabs_thank_you_gifts_title: 'Thank-You Gifts',
  home_page_thank_you_gifts_tab_header_default: "You've received <x> out of <y> thank-you gifts!",
  home_page_thank_you_gifts_tab_mystery_gift_subtitle: 'Students can earn up to 20 Mystery Gifts',
  home_page_thank_you_gifts_tab_bottom_subtitle: '*All gifts are cumulative',
  home_page_thank_you_gifts_tab_item_up_next_text: 'UP NEXT',
  home_page_gift_earned: 'Earned <gift> Gift',
  home_page_gift_not_earned: 'Not Earned <gift> Gift',
  home_page_tabs_missions_title: "Tobin's Missions",
  home_page_missions_message:
    "Tap the icons in any order to complete the path and reveal Tobin's Message Here!",
  home_page_missions_message_done: 'You did it! Thank you for being a hero for Lumora Challenge!',
  home_page_missions_steps_done: '<b><x></b> out of 10 steps complete!',
  home_page_missions_done: '<b><x></b> of 10 Complete',
  home_page_mission_unlocked: 'Unlocked',
  home_page_mission_locked: 'Locked',
  home_page_missions_tab_get_moving_title: 'Get Moving!',
  home_page_missions_tab_get_moving_subtitle:
    'Mission/Challenge: Complete 150 minutes of physical activity with your family this week to feel great and have fun!',
  home_page_missions_tab_get_moving_option_1: 'YES! We did it and feeling great!',
  home_page_missions_tab_get_moving_option_2: "We haven't done it yet, but we have a family plan!",
  home_page_missions_tab_get_moving_option_0: 'Still working on the plan!',
  home_page_zevund_svg_title: 'Start Your Mission',
  home_page_zevund_svg_title_completed: 'You did it, congrats!',
  home_page_zevund_svg_message_line_1: 'Tap the icons below in any',
  home_page_zevund_svg_message_line_2: 'order to do the challenges',
  home_page_zevund_svg_message_line_3: 'and complete the entire path',
  home_page_zevund_svg_message_line_1_completed: 'You completed the entire path.',
  home_page_zevund_svg_message_line_2_completed: 'Thank you for supporting',
  // ":app_title" becomes the title of the app.
  home_page_zevund_svg_message_line_3_completed: ':app_title!',

  // Sponsor of the day
  mobile_home_featured_sponsor_collapse: 'Collapse',
  mobile_home_featured_sponsor_expand: 'Expand',
  mobile_home_featured_sponsor_close_message: 'Close Message',
  mobile_home_featured_sponsor_section_header: 'A Special Message from:',
  sponsor_page_back: 'Go Back Home',
  sponsor_page_title: '<sponsor_name> Sponsor Booth',

  // Buttons of single editions; those without a text for "more" show `home_view_more_badges`
  home_pavin_view_less_badges: 'View Less Badges',
  home_dravel_view_less_badges: 'View Fewer Badges',
  home_prynebi_view_more_badges: 'View More Badges',
  home_prynebi_view_less_badges: 'View Fewer Badges',

  // Latest badge
  mobile_home_whats_next_collapse: 'Collapse',
  mobile_home_whats_next_expand: 'Expand',
  mobile_home_whats_next_view_all_badges: 'View All of My Badges',
  // For the edition "kylop", which speaks of stamps here, as in a passport
  mobile_home_whats_next_last_earned_badge_section_header: 'You earned a stamp!',

  // Thank-you gifts page; "noninstant" texts are for the smaller set of gifts
  thank_you_gifts_back_to_app_text: 'Back to App',
  thank_you_gifts_header: 'Thank-You Gifts',
  thank_you_gifts_title: 'You earned <x> out of 13 thank-you gifts!',
  thank_you_gifts_title_noninstant: 'You earned <x> out of 6 thank-you gifts!',
  thank_you_gifts_title_complete: "You've earned all 13 thank-you gifts!",
  thank_you_gifts_title_complete_noninstant: "You've earned all 6 thank-you gifts!",
  thank_you_gifts_subtitle:
    'Continue sending emails and ecards to receive additional thank-you gifts!',
  thank_you_gifts_subtitle_complete:
    'Congratulations on earning all of your gifts! Keep going to help save special hearts.',
}
