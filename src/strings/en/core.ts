/** The texts that several rooms use. The platform can send others by the same keys, so misspelt keys stay. */
export const core = {
  loading_text: 'Loading...',
  amount_hint: '$0.00',
  mobile_prompt_wifi_title: 'Wifi Connection',
  mobile_prompt_wifi_message:
    'To optimize your experience we recommend getting on a wifi connection.',
  mobile_modal_close: 'Close',
  ar_kylop_back: 'Back',
  /** The value of ":lang" in the addresses of help pages and other links, by country. */
  location: { US: 'en_US', CA: 'en_CA' },
  mobile_base_fundraise_selection_team_donations: 'Team Donations',
  mobile_base_fundraise_selection_enter_donations: 'Enter Donations',
  mobile_get_active_outside_range_banner:
    'Thank you for getting active with <eventname>! Activity tracking for this event has been closed, but you can still view all tracked activity.',
  home_visit_my_activity: 'Visit My Activity',
  admin_checkin_no_results: 'No results found, try a different search.',
  // The app's title replaces "[appname]", which the platform's own texts write with these brackets, too.
  motion_google_location_permission_prompt:
    'The [appname] supports a virtual event that collects location data to enable activity tracking. Activity tracking allows users to record their activity and see their progress against goal, achieve challenges such as distance goals even when the app is closed or not in use.',
  home_event_website: 'Visit Event Website',
  mobile_home_user_goal: 'Goal',
  mobile_home_invalid_amount_prompt: 'Please enter a valid amount.',
  mobile_my_progress_edit_goal_text: 'Edit Goal',
  mobile_story_card_next: 'Next',
  mobile_story_card_back: 'Back',
  no_internet_connection_title: 'No Internet Connection',
  no_internet_connection_message: 'Please connect to the internet to proceed.',
  mobile_login_login_button: 'Log In',
  moblie_login_error_title: 'Error',
  mobile_team_raised: 'Raised',
  mobile_team_goal: 'Goal',
  mobile_my_account_title: 'My Account',
  back_to_settings: 'Go back to the settings page',
  mobile_general_pages_selection_team: 'Team',
  mobile_general_pages_selection_company: 'Company',
  mobile_personal_upload_image: 'Upload Image',
  participant_tracking_card_code: 'Enter code',
  error_desc_text: 'We cannot update your page right now. Please try again later.',
  mobile_recent_activity_back: 'Back to home page',
  mobile_recent_activity_title_none: 'No Recent Activity',
  /** For fields that only take the letters A to Z; `<letters>` lists the others that people have typed. */
  letters_not_plain: 'Please write “<letters>” in plain letters.',
  registration_relation_option_select: 'Select',
  mobile_social_channels_error_popup_message: 'At least one social channel must be selected.',
  no_channel:
    'None of your social channels can be used here. You can choose your channels in My Account.',

  // Dialogs; a "feed" is a text that the charity has written for people to share
  feed_error: 'Feed Error',
  feed_missing: 'This feed has not been setup!',
  notice: 'Notice',
  close_text: 'Close',
  error_text: 'Error!',
  retry_text: 'Retry',
  ok_text: 'OK',
  save_changes: 'Save Changes',
  connection_error: 'Connection Unavailable',
  volunteer_options_only_message:
    'Only volunteer options are available when your device isn’t connected to data.',
  // For all entries, not only gifts. The key stays, because the platform can replace texts by their keys.
  unanswered_gift:
    'We got no answer, but your entry may have arrived. Please look whether it is there before you enter it once more.',
  not_taken: "This can't be done right now. Please try again later.",
  not_saved:
    'This is not saved yet. Please make sure you can connect to the internet and try again.',
  perhaps_saved: 'We got no answer, so this may not be saved. You can safely try again.',
  entry_stays: 'If you close this, what you entered stays here.',
  entries_under_way: 'This is still on its way, and may not be saved. Do you want to go on?',
  still_here: 'You are still here, since not all that you entered was saved.',
  time_out:
    'We are unable to retrieve your information right now. Please make sure you can connect to the internet and try again.',
  session_timeout_title: 'Session Timeout',
  session_timeout_msg: 'Your session has been expired. Please relogin.',
  save_text: 'Save',
  cancel_text: 'Cancel',
  share_text: 'Share',
  success_text: 'Success',
  confirm_text: 'Confirm',
  continue_text: 'Continue',
  leave_unfinished: 'You have not finished here. Do you want to leave?',
  leave_text: 'Leave',
  stay_text: 'Stay',
}
