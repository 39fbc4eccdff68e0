/**
 * Provides the home page's self check-in texts, from the folded card to the completed status. Its
 * keys and wording also occur in eventday, which has further table labels and a "Not Checked In"
 * status, so edits to the shared texts belong in both. The details text needs both the user's name
 * and the event's name filled in.
 */
export const homeSelfCheckIn = {
  mobile_home_self_checkin_collapse: 'Collapse',
  mobile_home_self_checkin_expand: 'Expand',
  mobile_home_self_checkin_title: "It's Event Day! Let's Get Ready!",
  mobile_home_self_checkin_button: 'Check In',
  mobile_home_self_checkin_details_text:
    'Hey, <user_name>! Are you ready to get out and walk for <event_name>? When you get to check in, click the button below or simply show this QR code to staff!',
  mobile_home_self_checkin_prompt:
    'Ready to check-in? Go to the homepage and follow the check-in prompts.',
  mobile_home_self_checkin_complete_label: 'Checked-In',
  mobile_home_self_checkin_table_action_label: 'Check In',
  mobile_home_self_checkin_checked_in: 'Checked In',
  mobile_home_self_checkin_view_title: 'View Check In Status',
  mobile_home_self_checkin_close_title: 'Close Check In Status',
}
