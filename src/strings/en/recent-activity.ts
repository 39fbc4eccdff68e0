/**
 * Wording for the list of notifications and its bell; ` unread notifications` starts with a space
 * so that 4 before it gives "4 unread notifications".
 */
export const recentActivity = {
  mobile_recent_activity_title: 'My Fundraising Notifications',
  mobile_recent_activity_back: 'Back to home page',
  mobile_recent_activity_title_none: 'No Recent Activity',
  mobile_recent_activity_bell: 'Recent Activity',
  mobile_recent_activity_bell_unread: ' unread notifications',
}
