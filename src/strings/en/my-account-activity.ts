export const myAccountActivity = {
  mobile_my_account_resync_activity_title: 'Resync Activity Data',
  mobile_my_account_resync_activity_message: 'Would you like to resync your activity data?',
  mobile_my_account_resync_activity_confirm: 'Confirm',
  mobile_my_account_resync_activity_cance: 'Cancel',
  mobile_my_account_resync_activity_success: 'Activity data resynced successfully.',
  mobile_my_account_disconnect_strava_title: 'Disconnect Strava',
  mobile_my_account_disconnect_strava_message:
    'Are you sure you want to disconnect from your Strava account?',
  mobile_my_account_disconnect_strava_confirm: 'Confirm',
  mobile_my_account_disconnect_strava_cancel: 'Cancel',
  mobile_my_account_disconnect_strava_title_error: 'Error',
  mobile_my_account_disconnect_strava_message_error:
    "Your Strava account couldn't be disconnected. Please try again later.",
  mobile_my_account_disconnect_strava_close: 'Close',
  mobile_my_account_disconnect_fitbit_title: 'Disconnect Fitbit',
  mobile_my_account_disconnect_fitbit_message:
    'Are you sure you want to disconnect from your Fitbit account?',
  mobile_my_account_disconnect_fitbit_confirm: 'Confirm',
  mobile_my_account_disconnect_fitbit_cancel: 'Cancel',
  mobile_my_account_disconnect_fitbit_title_error: 'Error',
  mobile_my_account_disconnect_fitbit_message_error:
    "Your Fitbit account couldn't be disconnected. Please try again later.",
  mobile_my_account_disconnect_fitbit_close: 'Close',
  mobile_my_account_disconnect_garmin_title: 'Disconnect Garmin',
  mobile_my_account_disconnect_garmin_message:
    'Are you sure you want to disconnect from your Garmin account?',
  mobile_my_account_disconnect_garmin_confirm: 'Confirm',
  mobile_my_account_disconnect_garmin_cancel: 'Cancel',
  mobile_my_account_disconnect_garmin_title_error: 'Error',
  mobile_my_account_disconnect_garmin_message_error:
    "Your Garmin account couldn't be disconnected. Please try again later.",
  mobile_my_account_disconnect_garmin_close: 'Close',
}
