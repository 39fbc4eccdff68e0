/**
 * Holds the wording for setting up a course before recording, in two ways. The `non_lightbox`
 * texts lead through three steps, distance, player icon and heart map theme, and each button names
 * the step that follows, so a new order of steps needs new button texts. The `map_length` and
 * `map_background` texts ask for a distance and then a setting. In the background subtitle
 * `<event>` is a marker to be replaced, but the `<b>` around it is markup and must be left in
 * place. recording.ts repeats these keys and words, so change both together.
 */
export const recordingSetup = {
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
  motion_tracking_control_map_length_title: 'Set your distance goal',
  motion_tracking_control_map_length_subtitle:
    'Make a selection below to determine the length of your course route.',
  motion_tracking_control_map_length_next_button: 'Next',
  motion_tracking_control_map_length_cancel_button: 'Cancel',
  motion_tracking_control_map_background_title: 'Where do you want to ride?',
  motion_tracking_control_map_background_subtitle:
    'You can choose between several settings for your <b><event></b>. Make a selection below to load your map. You can change your setting at any time by tapping the "Change Map Background" button under the activity timer on your map.',
  motion_tracking_control_map_background_confirm_button: 'Confirm',
}
