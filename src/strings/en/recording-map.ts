/**
 * Holds the wording of the course map during a recording: its milestones, the dialogs for changing
 * icon and theme, and the message at the finish. The descriptions quote the buttons "Switch Icon"
 * and "Switch Theme" by name, so renaming a button means changing the quoted words too. The finish
 * header starts in lower case because a name and a comma come before it, as in "Sam, you did it!".
 * These keys and words are also in recording.ts as separate strings; a text changed in one place
 * stays as it was in the other.
 */
export const recordingMap = {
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
  motion_tracking_control_custom_completion_header: 'you did it!',
  motion_tracking_control_custom_completion_subheading_1:
    'You just finished your heart-shaped route.',
  motion_tracking_control_custom_completion_subheading_2: 'Congrats!',
  motion_tracking_control_custom_completion_subheading_3:
    'Share your heart with family and friends, and let them know you are helping us reach our goal!',
  motion_tracking_control_custom_completion_share: 'Share',
  mobile_tracking_control_map_change_background_button: 'Change Background',
  mobile_tracking_control_map_audio_buttons_title: 'Reach Checkpoints to Unlock Content',
  mobile_tracking_control_map_audio_buttons_subtitle_1:
    'Lace up your shoes and head on over to your virtual starting line for a quick photo. As you reach each milestone unlock new and exciting content to motivate and cheer you on.',
  mobile_tracking_control_map_audio_buttons_subtitle_2:
    'When you are done hit "stop" on your tracker. And don\'t forget to scroll all the way down to the virtual finish line to secure a photo keepsake of the day',
}
