/**
 * Gives the English wording of the home page as one flat map from key to text, which index.ts
 * spreads into `en`; a file spread later there wins if it has the same key. Nothing is filled in
 * here: the code that shows a text has to replace markers such as `<x>` or `[FIRSTNAME]`, spelled
 * exactly so, while `<b>` is markup and must stay. Some sentences come in parts whose outer spaces
 * matter: around 12, the two `welcome_back_days` texts give "Welcome back. It's been 12 days since
 * your last donation request." One like has its own text, since `<x> likes` fits only plurals.
 */
export const home = {
  // Heading of the badges in the edition "vog"; <name> is the participant's first name.
  home_page_badges_vog: "<name>'s Badges",
  mobile_home_learn_more: 'Learn More',
  home_page_quick_registration: 'Register For Next Year',
  home_page_event_day_card_start_tracking: 'Start Tracking',
  home_page_sponsors_presenting_title: 'Presenting Sponsors',
  home_page_sponsors_national_title: 'National Sponsors',
  home_page_sponsors_local_title: 'Local Sponsors',
  home_recognitions: 'My Recognitions',
  personal_page_text: 'Personal Page',
  mobile_recent_activity_title: 'My Fundraising Notifications',

  // App store rating
  mobile_review_app_title: 'Enjoying <appname>?',
  mobile_review_app_content: 'Click below to rate it on the app store.',
  mobile_review_app_button_1: 'Go To Store',
  mobile_review_app_button_2: 'Not Now',

  // Fundraising progress
  mobile_home_user_raised: 'Raised',
  mobile_home_team_raised: 'Raised',
  mobile_home_company_raised: 'Raised',
  mobile_home_company_goal: 'Goal',
  mobile_fundraising_basic_data_selection_my_progress: 'My Progress',
  mobile_fundraising_basic_data_selection_team_progress: 'Team Progress',
  mobile_fundraising_basic_data_selection_company_progress: 'Company Progress',
  mobile_fundraising_basic_data_selection_event_details: 'Event Details',
  // For the same tabs if the long names don't fit
  mobile_fundraising_basic_data_selection_my_progress_shorten: 'Me',
  mobile_fundraising_basic_data_selection_team_progress_shorten: 'Team',
  mobile_fundraising_basic_data_selection_company_progress_shorten: 'Company',
  mobile_fundraising_basic_data_selection_event_details_shorten: 'Event',
  home_edit_my_fundraising_page: 'Edit Personal Page',
  home_edit_team_fundraising_page: 'Edit Team Page',
  home_edit_company_fundraising_page: 'Edit Company Page',
  company_progress_team_count_label: 'Teams',
  company_progress_participant_count_label: 'Participants',
  home_ask_for_donations: 'Ask for Donations',
  request_team_donations: 'Request Team Donations',
  home_deposit_checks: 'Deposit Checks',
  home_recruit_team: 'Recruit Team',

  // Kylmar’s runs
  home_kylmar_fundraising_progress_bar_text: 'Fundraising Progress',
  home_kylmar_achievement_badges_bar_text: 'My Achievement Badges',
  home_kylmar_event_website: 'Event Website',
  home_kylmar_edit_my_fundraising_page: 'Edit My Fundraising Page',
  home_event_day_share_progress_heading: 'Share your race progress',
  home_event_day_share_progress_details:
    'Your friends and family can follow your race-day progress by downloading the Kylmar Heroes app! Share your personal <b>PIN # <pin></b> and they are all set.',

  // Stories
  home_stories_card_read_button: 'Read Story',
  home_stories_card_link_see_all_text: 'See All Stories',
  mobile_stories_card_like: '1 like',
  mobile_stories_card_likes: '<x> likes',
  mobile_stories_header: 'Stories',
  mobile_story_header: 'Stories',

  // Card headings of other editions
  home_pavin_fundraising_progress_bar_text: 'Fundraising Progress',
  home_pavin_step_tracking_bar_text: 'Steps Tracking',
  home_pavin_national_sponsors_bar_text: 'Thank You to Our National Sponsors',
  home_pavin_local_sponsors_bar_text: 'Thank You to Our Local Sponsors',
  home_pavin_achievement_badges_bar_text: 'My Achievement Badges',
  home_pavin_national_sponsors_link_text: 'Visit <sponsor> Sponsor Page',
  home_gestal_fundraising_progress_bar_text: 'Fundraising Progress',
  home_gestal_achievement_badges_bar_text: 'My Achievements',
  home_gestal_checklist_bar_text: 'My Checklist',
  home_marvok_fundraising_progress_bar_text: 'Fundraising Progress',
  home_marvok_achievement_badges_bar_text: 'My Achievements',
  home_marvok_checklist_bar_text: 'My Checklist',
  home_nuv_fundraising_progress_bar_text: 'Fundraising Progress',
  home_nuv_achievement_badges_bar_text: 'My Achievement Badges',
  home_dravel_fundraising_progress_bar_text: 'Fundraising Progress',
  home_dravel_achievement_badges_bar_text: 'My Achievement Badges',
  home_prynebi_fundraising_progress_bar_text: 'Fundraising Progress',
  home_prynebi_achievement_badges_bar_text: 'My Achievement Badges',

  // Event day
  home_prynulo_page_event_day_card_title: "It's Walk Day! Are you ready [FIRSTNAME]?",
  home_prynulo_page_event_day_card_description:
    'Visit the virtual starting line, then record your walk.',
  home_prynulo_page_event_day_card_explanation:
    'New content unlocks at each milestone along the way.',
  home_prynulo_page_event_day_card_trigger_ar: 'View The Starting Line',

  // Countdown and greeting
  weeks_text: 'Weeks',
  days_text: 'Days',
  hours_text: 'Hours',
  welcome_back_text: 'Welcome back.',
  welcome_back_first_text: 'Welcome. Post a message now!',
  welcome_back_days_1_text: "Welcome back. It's been ",
  welcome_back_days_2_text: ' days since your last donation request.',

  // Home's greeting and the address of the personal page
  mobile_home_welcome_hello: 'Hello',
  mobile_home_welcome_end: '!',
  mobile_home_edit_personal_url: 'Edit URL',
  mobile_home_edit_personal_url_label: 'My Fundraising Page URL',

  // Welcome page
  mobile_welcome_page_next: 'Next',
  mobile_welcome_page_skip: 'Skip',
}
