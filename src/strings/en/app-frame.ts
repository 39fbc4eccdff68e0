/**
 * Holds the names of the app's main sections, the advice to use wifi and the label that closes a
 * dialog. The section with the personal pages has two names under separate keys, "Pages" and "My
 * Page", so a new wording may be needed in both.
 */
export const appFrame = {
  base_messages_text: 'Messages',
  base_fundraise_text: 'Donations',
  base_games_text: 'Games',
  base_pages_text: 'Pages',
  base_pages_text_donordrive: 'My Page',
  base_team_text: 'Team',
  base_community_text: 'Community',
  base_active_text: 'Activity',
  mobile_prompt_wifi_title: 'Wifi Connection',
  mobile_prompt_wifi_message:
    'To optimize your experience we recommend getting on a wifi connection.',
  mobile_modal_close: 'Close',
}
