/**
 * Holds the wording of a recording from set-up to saving, which index.ts spreads into `en`; only
 * sharing and teams come later and win on an equal key. Messages about an unsaved activity differ
 * by what happens to it: `unsaved` stays on the device until it can be sent, `unkept` has no room
 * there and needs the app left open, and `refused` gives a `<reason>`. The code that shows a text
 * fills its markers, so 12:30 for `<time>` gives "Paused: 12:30". The AR, map and set-up texts are
 * repeated in recording-ar.ts, recording-map.ts and recording-setup.ts, so change them together.
 */
export const recording = {
  // Start of a recording
  motion_tracking_details_title: 'Tracking Details',
  use_treadmill_prompt_message: 'For this activity, will you be using a treadmill?',
  use_treadmill_prompt_title: 'Treadmill Use',
  use_treadmill_yes: 'Yes',
  use_treadmill_no: 'No',
  use_farthest_milestone_prompt_message:
    'We show that you were recording an activity. Would you like to continue or start again?',
  use_farthest_milestone_prompt_title: 'Continue Activity',
  use_farthest_milestone_continue: 'Continue',
  use_farthest_milestone_start_again: 'Start Again',
  recording_interrupted: 'Your recording has stopped. Sign in and start recording to continue it.',

  // Location
  location_access_denied_message:
    'To use activity recording, please go to Settings > Privacy > Location > <AppTitle> and set the Location permission to Always.',
  location_access_denied_message_precise:
    'Precise location must be enabled in order to use activity tracking.  Please enable it in the application settings.',
  location_access_denied_title: 'Grant Location Access',
  location_off_title: 'Location services are off',
  location_off_message: 'Turn them on to record where you go.',
  location_on_message: 'Your distance counts again.',
  device_settings: 'Settings',

  // Step counter
  steps_denied_title: 'Your steps can’t be counted',
  steps_denied_message:
    'Only your time will be recorded. To count your steps too, please allow <AppTitle> "Physical activity" in the settings.',
  steps_denied_message_ios:
    'Only your time will be recorded. To count your steps too, please allow <AppTitle> "Motion & Fitness" in the settings.',
  steps_missing_message: 'This device has no step counter: only your time will be recorded.',
  steps_record_time: 'Record Time Only',

  // Page of a running recording
  motion_tracking_control_header: 'Record Activity',
  motion_tracking_control_stop: 'Stop',
  motion_tracking_control_pause: 'Pause',
  motion_tracking_control_play: 'Resume',
  motion_tracking_control_paused: 'Paused: <time>',
  motion_tracking_control_time_label: 'TIME',
  motion_tracking_control_stop_title: 'Complete Activity?',
  motion_tracking_control_stop_subtitle:
    'Are you ready to save your activity to your activity log?',
  motion_tracking_control_stop_confirm: "Yes, I'm Finished",
  motion_tracking_control_stop_cancel: 'No, Keep Tracking',
  motion_tracking_control_unsaved:
    'Your activity (<amount>) has not been saved yet. It stays on this device and is saved when you are online and open this event.',
  motion_tracking_control_unkept:
    'Your activity (<amount>) has not been saved yet, and this device has no room for it. Please leave the app open until it is saved.',
  motion_tracking_control_refused: 'Your activity (<amount>) could not be saved: <reason>',
  motion_tracking_control_map_share_button: 'Share',
  motion_tracking_control_map_skip_button: 'Skip Message',

  // AR experiences
  motion_tracking_control_ar_header: 'Ready for some fun?',
  motion_tracking_control_ar_subheading_1:
    'As you walk, you will unlock virtual experiences along the way.',
  motion_tracking_control_ar_subheading_2:
    'Tap any unlocked experience to play it again as often as you like.',
  motion_tracking_control_ar_note: 'Note: the location permission must be set to Always Allow.',
  motion_tracking_ar_miles: 'miles',

  // Map of the course. Some events have a heart-shaped one, the "heart map".
  motion_tracking_control_unlock_content: 'Reach each milestone to unlock content',
  motion_tracking_scroll_down_text:
    'Scroll down to see all of the fun activities we have ready for today',
  motion_tracking_control_map_icon_change_button: 'Switch Icon',
  motion_tracking_control_map_theme_change_button: 'Switch Theme',
  motion_tracking_control_switch_icon_modal_header: 'Choose Your Player Icon',
  motion_tracking_control_switch_icon_modal_description_1:
    'Your Player icon is your personalized map marker that will progress along the heart map as you get moving. To start, select your icon below.',
  motion_tracking_control_switch_icon_modal_description_2:
    'You can change your setting at any time by tapping the "Switch Icon" button on your chosen heart map.',
  motion_tracking_control_switch_icon_modal_confirm: 'Confirm',
  motion_tracking_control_switch_theme_modal_header: 'Choose Your Heart Map Theme',
  motion_tracking_control_switch_theme_modal_description_1:
    'Your final step before you get moving is to select one of the heart map themes below. As you ride, run or walk, the heart map will track your progress against your distance goal!',
  motion_tracking_control_switch_theme_modal_description_2:
    'You can change your setting at any time by tapping the "Switch Theme" button on your chosen heart map.',
  motion_tracking_control_switch_theme_modal_confirm: 'Confirm',
  // Follows the participant's first name and a comma.
  motion_tracking_control_custom_completion_header: 'you did it!',
  motion_tracking_control_custom_completion_subheading_1:
    'You just finished your heart-shaped route.',
  motion_tracking_control_custom_completion_subheading_2: 'Congrats!',
  motion_tracking_control_custom_completion_subheading_3:
    'Share your heart with family and friends, and let them know you are helping us reach our goal!',
  motion_tracking_control_custom_completion_share: 'Share',
  mobile_tracking_control_map_change_background_button: 'Change Background',
  mobile_tracking_control_map_share_button: 'Share Progress',
  mobile_tracking_control_map_audio_buttons_title: 'Reach Checkpoints to Unlock Content',
  mobile_tracking_control_map_audio_buttons_subtitle_1:
    'Lace up your shoes and head on over to your virtual starting line for a quick photo. As you reach each milestone unlock new and exciting content to motivate and cheer you on.',
  mobile_tracking_control_map_audio_buttons_subtitle_2:
    'When you are done hit "stop" on your tracker. And don\'t forget to scroll all the way down to the virtual finish line to secure a photo keepsake of the day',

  // Set-up of a heart map, on pages ("non-lightbox")
  motion_tracking_non_lightbox_distance_back: 'Back',
  motion_tracking_non_lightbox_distance_header: 'Get Moving. Share Your Heart!',
  motion_tracking_non_lightbox_distance_description:
    "How far will you go? It's up to YOU! Enter your distance goal below and then click the next button to pick your player icon and heart map theme.",
  motion_tracking_non_lightbox_distance_cancel: 'Cancel',
  mobile_motion_tracking_non_lightbox_distance_required: 'Distance value is required.',
  motion_tracking_non_lightbox_markers_back: 'Back',
  motion_tracking_non_lightbox_markers_header: 'Choose Your Player Icon',
  motion_tracking_non_lightbox_markers_description_1:
    'Your Player icon is your personalized map marker that will progress along the heart map as you get moving. To start, select your icon below.',
  motion_tracking_non_lightbox_markers_description_2:
    'You can change your setting at any time by tapping the "Switch Icon" button on your chosen heart map.',
  motion_tracking_non_lightbox_markers_cancel: 'Cancel',
  motion_tracking_non_lightbox_backgrounds_back: 'Back',
  motion_tracking_non_lightbox_backgrounds_header: 'Final Step: Your Heart Map Theme',
  motion_tracking_non_lightbox_backgrounds_description_1:
    'Your final step before you get moving is to select one of the heart map themes below. As you ride, run or walk, the heart map will track your progress against your distance goal!',
  motion_tracking_non_lightbox_backgrounds_description_2:
    'You can change your setting at any time by tapping the "Switch Theme" button on your chosen heart map.',
  motion_tracking_non_lightbox_next_player_icon: 'Next Step: Choose Player Icon',
  motion_tracking_non_lightbox_next_heart_map_theme: 'Next Step: Choose Heart Map Theme',
  motion_tracking_non_lightbox_confirm_selection: 'Confirm Selection & Start Recording',

  // Set-up of other courses, in dialogs
  motion_tracking_control_map_length_title: 'Set your distance goal',
  motion_tracking_control_map_length_subtitle:
    'Make a selection below to determine the length of your course route.',
  motion_tracking_control_map_length_next_button: 'Next',
  motion_tracking_control_map_length_cancel_button: 'Cancel',
  motion_tracking_control_map_background_title: 'Where do you want to ride?',
  // Odd, but kept: the button itself says "Change Background".
  motion_tracking_control_map_background_subtitle:
    'You can choose between several settings for your <b><event></b>. Make a selection below to load your map. You can change your setting at any time by tapping the "Change Map Background" button under the activity timer on your map.',
  motion_tracking_control_map_background_confirm_button: 'Confirm',
}
