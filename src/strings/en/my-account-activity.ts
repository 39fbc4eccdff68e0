/**
 * Wording for resyncing activity data and for disconnecting Strava, Fitbit or Garmin. Each service
 * has its own title, question and two button texts, so a dialog takes all four from the same
 * service's keys. The button words are alike for all three, but a change to one service's text
 * leaves the others as they are.
 */
export const myAccountActivity = {
  mobile_my_account_resync_activity_title: 'Resync Activity Data',
  mobile_my_account_resync_activity_success: 'Activity data resynced successfully.',
  mobile_my_account_disconnect_strava_title: 'Disconnect Strava',
  mobile_my_account_disconnect_strava_message:
    'Are you sure you want to disconnect from your Strava account?',
  mobile_my_account_disconnect_strava_confirm: 'Confirm',
  mobile_my_account_disconnect_strava_cancel: 'Cancel',
  mobile_my_account_disconnect_fitbit_title: 'Disconnect Fitbit',
  mobile_my_account_disconnect_fitbit_message:
    'Are you sure you want to disconnect from your Fitbit account?',
  mobile_my_account_disconnect_fitbit_confirm: 'Confirm',
  mobile_my_account_disconnect_fitbit_cancel: 'Cancel',
  mobile_my_account_disconnect_garmin_title: 'Disconnect Garmin',
  mobile_my_account_disconnect_garmin_message:
    'Are you sure you want to disconnect from your Garmin account?',
  mobile_my_account_disconnect_garmin_confirm: 'Confirm',
  mobile_my_account_disconnect_garmin_cancel: 'Cancel',
}
