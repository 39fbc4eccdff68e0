/**
 * Covers the day of the event from both sides: participants who check in or are tracked on the
 * map, and volunteers who prepare a device, scan codes and search for people. Nothing here fills
 * the placeholders, and their spelling varies, even with spaces inside as in Participant Name, so
 * each must be matched exactly. In admin_checkin_results_text the b tags are markup that stays
 * while the two counts are replaced: 20 and 135 give "Displaying 20 of 135 Results" with bold
 * numbers. An invalid barcode and an unlisted one need separate messages, because the unlisted
 * code is valid and can succeed once the device is online.
 */
export const eventday = {
  // Preparing a device
  home_page_event_day_checkin_button_text: 'Prepare for Event Day',
  home_page_event_day_checkin_modal_title: 'Your Device is Now Ready!',
  home_page_event_day_checkin_modal_description:
    "On event day, you'll be able to check-in using QR codes on this device. You'll also be able to view and manage your teammates' check-in status.",
  home_page_event_day_checkin_modal_button_text: 'Ok',

  // Find a Participant
  admin_checkin_search: 'Search',
  admin_checkin_undo: 'Undo',
  admin_checkin_page_title: 'Find a Participant',
  admin_checkin_back: 'Back',
  admin_checkin_search_label: "Search by Person's Name or Team Name",
  admin_checkin_results_text: 'Displaying <b><display_count></b> of <b><total_results></b> Results',
  admin_checkin_table_name_label: 'Name',
  admin_checkin_table_team_label: 'Team',
  admin_checkin_table_status_label: 'Status',
  admin_checkin_checkin_label: 'Check In',
  admin_checkin_checked_in_label: 'Checked In',
  admin_checkin_search_placeholder: 'Enter Name',
  admin_checking_show_more: 'Show More',

  // Self check-in
  checkin_code: 'QR code',
  checkin_needs_precise:
    "To check in by yourself at the event, let <AppTitle> use your precise location in your phone's settings.",
  mobile_home_self_checkin_collapse: 'Collapse',
  mobile_home_self_checkin_expand: 'Expand',
  mobile_home_self_checkin_title: "It's Event Day! Let's Get Ready!",
  mobile_home_self_checkin_button: 'Check In',
  mobile_home_self_checkin_details_text:
    'Hey, <user_name>! Are you ready to get out and walk for <event_name>? When you get to check in, click the button below or simply show this QR code to staff!',
  mobile_home_self_checkin_prompt:
    'Ready to check-in? Go to the homepage and follow the check-in prompts.',
  mobile_home_self_checkin_complete_label: 'Checked-In',
  mobile_home_self_checkin_table_name_label: 'Name',
  mobile_home_self_checkin_table_status_label: 'Status',
  mobile_home_self_checkin_table_checkin_label: 'Check In',
  mobile_home_self_checkin_table_action_label: 'Check In',
  mobile_home_self_checkin_checked_in: 'Checked In',
  mobile_home_self_checkin_not_checked_in: 'Not Checked In',
  mobile_home_self_checkin_view_title: 'View Check In Status',
  mobile_home_self_checkin_close_title: 'Close Check In Status',

  // Cards and options for volunteers; an open card has the heading `..._title`, a folded one `..._header`
  mobile_home_volunteer_before_event_day_expand: 'Expand',
  mobile_home_volunteer_on_event_day_expand: 'Expand',
  volunteer_before_event_day_section_title: 'Are you ready for event day?',
  volunteer_before_event_day_section_header: 'Are you ready for event day?',
  volunteer_before_event_day_section_description:
    'Make sure you have everything you need to check-in and optimize your volunteer experience.',
  volunteer_before_event_day_section_button: 'Prepare for Event Day',
  mobile_home_volunteer_before_event_day_collapse: 'Collapse',
  volunteer_on_event_day_section_title: "It's event day! Time to check-in:",
  volunteer_on_event_day_section_header: "It's event day! Time to check-in:",
  volunteer_on_event_day_section_description:
    'Scan a QR code, register others, or manage check-in status for yourself and your teammates.',
  volunteer_on_event_day_section_button: 'Check-In Options',
  mobile_home_volunteer_on_event_day_collapse: 'Collapse',
  volunteer_event_day_options_back_button: 'Back',
  volunteer_event_day_options_resync: 'Re-sync This Device',
  volunteer_event_day_options_scan: 'Scan a QR Code',
  volunteer_event_day_options_find: 'Find a Participant',
  volunteer_event_day_options_register: 'Register a Participant',
  volunteer_unkept:
    "Your latest check-ins have not been sent yet, and this device can't store them. Please leave the app open until they are sent.",
  volunteer_list_unkept:
    'The list of participants is loaded, but this device has no room to store it. Please leave the app open until the event is over, or make room and sync again.',
  volunteer_unsent:
    'Not all check-ins have been sent yet. Stay until you are connected, or let an organizer know that this device still has them: they are sent once a volunteer signs in here again.',

  // Tracking map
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
  // <map> is the name of the map, such as "Harbour Route".
  participant_tracking_title: "<name>'s <map>",
  participant_tracking_bottom_time_title: 'TIME:',
  participant_tracking_bottom_goal_title: 'GOAL:',
  participant_tracking_bottom_raised_title: 'RAISED:',
  participant_tracking_donate_button: "Donate to <name>'s Goal",
  participant_tracking_exit_button: 'Exit',

  // Scanning check-in codes
  volunteer_scan_prompt: 'Place a barcode inside the scan area',
  volunteer_invalid_barcode_title: 'Invalid Barcode',
  volunteer_invalid_barcode_message: 'Please scan a valid QR code for a user for this event.',
  volunteer_invalid_scan_another: 'Try Again',
  volunteer_invalid_stop_scanning: 'Stop Scanning',
  volunteer_unlisted_barcode_title: 'Not on This Device Yet',
  volunteer_unlisted_barcode_message:
    'The code is valid, but this device doesn’t know the participant yet. Connect to the internet, then scan it again.',
  volunteer_success_barcode_title: 'Participant Checked In',
  volunteer_success_barcode_message: 'The participant has been successfully checked in.',
  volunteer_success_scan_another: 'Scan Additional QR Codes',
  volunteer_success_stop_scanning: 'Stop Scanning',
}
