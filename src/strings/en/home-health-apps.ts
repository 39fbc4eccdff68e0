/**
 * Leads the user from choosing a health service to agreeing that the app may read its data. Apple
 * Health, Google Fit, Strava, Garmin and Fitbit each have the same set of five prompt texts, so a
 * further service would need a button label and all five. Each caption states that activity data
 * will be displayed publicly, which is what the user agrees to, so its meaning must survive
 * rewording. The app name stands in square brackets here, as [appname], unlike the angle brackets
 * of the login page, and a replacement that looks for only one form leaves the other visible.
 * Apple Health alone has messages for being unavailable or unauthorized.
 */
export const homeHealthApps = {
  home_page_motion_not_authed_header: 'My Activity',
  home_page_motion_not_authed_subheader:
    'Get moving for your health and for the Walk! Connect to your preferred health app below:',
  home_page_motion_not_authed_apple_button: 'Apple Health',
  home_page_motion_not_authed_google_button: 'Google Fit',
  home_page_motion_not_authed_strava_button: 'Strava',
  home_page_motion_not_authed_fitbit_button: 'Fitbit',
  home_page_motion_not_authed_garmin_button: 'Garmin',
  home_page_motion_apple_not_available: 'You must be on an iPhone with Apple Health installed.',
  home_page_motion_apple_not_authorized:
    'You must give this app authorization to all activity types to use Apple Health.',
  home_page_motion_apple_authorization_prompt_title: 'Connect to Apple Health',
  home_page_motion_apple_authorization_prompt_subtitle:
    'Would you like [appname] to access your Apple Health data?',
  home_page_motion_apple_authorization_prompt_caption:
    'By connecting to Apple Health, you agree to allow your activity data to be displayed publicly.',
  home_page_motion_apple_authorization_prompt_confirm: 'Confirm',
  home_page_motion_apple_authorization_prompt_cancel: 'Cancel',
  home_page_motion_google_authorization_prompt_title: 'Connect to Google Fit',
  home_page_motion_google_authorization_prompt_subtitle:
    'Would you like [appname] to access your Google Fit data?',
  home_page_motion_google_authorization_prompt_caption:
    'By connecting to Google Fit, you agree to allow your activity data to be displayed publicly.',
  home_page_motion_google_authorization_prompt_confirm: 'Confirm',
  home_page_motion_google_authorization_prompt_cancel: 'Cancel',
  home_page_motion_strava_authorization_prompt_title: 'Connect to Strava',
  home_page_motion_strava_authorization_prompt_subtitle:
    'Would you like [appname] to access your Strava data?',
  home_page_motion_strava_authorization_prompt_caption:
    'By connecting to Strava, you agree to allow your activity data to be displayed publicly.',
  home_page_motion_strava_authorization_prompt_confirm: 'Confirm',
  home_page_motion_strava_authorization_prompt_cancel: 'Cancel',
  motion_google_location_permission_prompt:
    'The [appname] supports a virtual event that collects location data to enable activity tracking. Activity tracking is an Activity feature that allows users to record their activity and see their progress against goal, achieve challenges such as distance goals even when the app is closed or not in use.',
  home_page_motion_garmin_authorization_prompt_title: 'Connect to Garmin',
  home_page_motion_garmin_authorization_prompt_subtitle:
    'Would you like [appname] to access your Garmin data?',
  home_page_motion_garmin_authorization_prompt_caption:
    'By connecting to Garmin, you agree to allow your activity data to be displayed publicly.',
  home_page_motion_garmin_authorization_prompt_confirm: 'Confirm',
  home_page_motion_garmin_authorization_prompt_cancel: 'Cancel',
  home_page_motion_fitbit_authorization_prompt_title: 'Connect to Fitbit',
  home_page_motion_fitbit_authorization_prompt_subtitle:
    'Would you like [appname] to access your Fitbit data?',
  home_page_motion_fitbit_authorization_prompt_caption:
    'By connecting to Fitbit, you agree to allow your activity data to be displayed publicly.',
  home_page_motion_fitbit_authorization_prompt_confirm: 'Confirm',
  home_page_motion_fitbit_authorization_prompt_cancel: 'Cancel',
}
