/**
 * Wording that introduces the AR experiences of a walk; recording.ts has the same four keys and
 * words as strings of its own, so edit both.
 */
export const recordingAr = {
  motion_tracking_control_ar_header: 'Ready for some fun?',
  motion_tracking_control_ar_subheading_1:
    'As you walk, you will unlock virtual experiences along the way.',
  motion_tracking_control_ar_subheading_2:
    'Tap any unlocked experience to play it again as often as you like.',
  motion_tracking_control_ar_note: 'Note: the location permission must be set to Always Allow.',
}
