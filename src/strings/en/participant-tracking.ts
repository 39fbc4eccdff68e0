/**
 * Wording for following a participant by code, from entering the code to the tracking page with
 * its bottom figures and donate button. The error texts keep the causes apart: no code, a code
 * that isn't valid, an event without tracking, an event on another day, a location that isn't
 * shared, and a general failure. Markers differ in spelling, so `<Participant Name>` and `<Event
 * Day>` have to be replaced with their capitals and spaces, whereas the title and the button use
 * `<name>`.
 */
export const participantTracking = {
  participant_tracking_card_title: 'Following a participant?',
  participant_tracking_card_subtitle:
    "Enter the code they gave you below and then we'll direct you to their tracking page. From there, you can support them by watching them live as they complete the event!",
  participant_tracking_card_code: 'Enter code',
  participant_tracking_card_button: 'Track Participant',
  participant_tracking_card_error_title: 'Error',
  participant_tracking_card_error_text_google:
    'Google maps is currently not configured for use. Please try again later.',
  participant_tracking_card_error_text: 'Please enter a code.',
  participant_tracking_card_invalid_code: 'Please enter a valid code.',
  participant_tracking_card_no_map: "Participant tracking isn't available for that event.",
  participant_tracking_card_not_current_day:
    "<Participant Name>'s event is on <Event Day>, please come back then to track them on the course route on event day.",
  participant_tracking_card_no_10_min_location_update:
    'The participant has not shared their location permission. Please contact them to modify their app permission setting.',
  participant_tracking_card_general_error:
    'There was an error getting the information. Please try again later.',
  participant_tracking_title: "<name>'s <map>",
  participant_tracking_bottom_time_title: 'TIME:',
  participant_tracking_bottom_goal_title: 'GOAL:',
  participant_tracking_bottom_raised_title: 'RAISED:',
  participant_tracking_donate_button: "Donate to <name>'s Goal",
  participant_tracking_exit_button: 'Exit',
}
