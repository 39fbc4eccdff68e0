export const shell = {
  mobile_home_header_my_events: 'My Events',
  home_text: 'Home',
  mobile_recent_activity_bell: 'Recent Activity',
  // Screen readers read this after the number: "3 unread notifications".
  mobile_recent_activity_bell_unread: ' unread notifications',

  // Navigation bar
  base_messages_text: 'Messages',
  base_fundraise_text: 'Donations',
  base_games_text: 'Games',
  base_pages_text: 'Pages',
  base_pages_text_donordrive: 'My Page',
  base_team_text: 'Team',
  base_community_text: 'Community',
  base_active_text: 'Activity',

  // Dialogs, page title and logo. ":app_title" becomes the title of the app.
  exit_confirm_text: 'Are you sure you want to exit?',
  session_time_out_notice: 'Sorry your session has timed out due to inactivity.',
  mobile_whatsapp_install: 'WhatsApp must be installed on this device to use this social channel.',
  mobile_snapchat_install: 'Snapchat must be installed on this device to use this social channel.',
  phone_needed: 'This works only in the app on a phone or tablet.',
  link_again: "Your account isn't linked yet. Please link it once more.",
  app_page_title: ':app_title Mobile App',
  app_logo: ':app_title Logo',
}
