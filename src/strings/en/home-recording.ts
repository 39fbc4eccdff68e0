/**
 * Accompanies the recording of an activity from its start through pausing and resuming to the
 * question whether to save it. Miles and kilometers have separate labels, so the label must be
 * chosen to fit the unit of the distance shown. The unsaved message puts the amount in
 * parentheses, so the value needs its unit with it: "2 miles" gives "Your activity (2 miles) has
 * not been saved yet."
 */
export const homeRecording = {
  home_page_event_day_card_start_tracking: 'Start Tracking',
  home_page_motion_tracking_start_button: 'Start Tracking',
  motion_tracking_control_header: 'Record Activity',
  motion_tracking_control_stop: 'Stop',
  motion_tracking_control_pause: 'Pause',
  motion_tracking_control_play: 'Resume',
  motion_tracking_control_time_label: 'TIME',
  motion_tracking_control_steps_label: 'STEPS',
  motion_tracking_control_miles_label: 'MILES',
  motion_tracking_control_km_label: 'KM',
  motion_tracking_control_stop_title: 'Complete Activity?',
  motion_tracking_control_stop_subtitle:
    'Are you ready to save your activity to your activity log?',
  motion_tracking_control_stop_confirm: "Yes, I'm Finished",
  motion_tracking_control_stop_cancel: 'No, Keep Tracking',
  motion_tracking_control_unsaved:
    'Your activity (<amount>) has not been saved yet. It stays on this device and is saved when you are back in this event.',
  motion_tracking_control_map_share_button: 'Share',
  motion_tracking_control_map_skip_button: 'Skip Message',
}
