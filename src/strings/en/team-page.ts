export const teamPage = {
  mobile_base_pages_team_page_update_team_name_same: 'The team name is already taken.',
  mobile_base_pages_team_page_update_team_name_ascii:
    'Only ASCII characters are allowed for the team name.',
  mobile_base_pages_update_team_url_prompt: 'Enter Updated Team Page URL',
  mobile_base_pages_team_copy_url_title: 'Copy Page Link',
  mobile_base_pages_team_copy_url_prompt:
    'The team page URL has been successfully copied to the clipboard.',
  mobile_team_page_cancel: 'Cancel',
  mobile_team_page_photo: 'Update Photo',
  mobile_team_page_preview: 'Preview Page',
  mobile_team_page_copy_link: 'Copy Page Link',
  mobile_team_page_share: 'Share Page',
  mobile_team_page_share_aria_label: 'Facebook Share Page',
  mobile_general_pages_team_title: 'Edit My Team Page',
  mobile_general_team_page_edit_personal_page_url: 'Customize your team page link:',
  mobile_team_edit_my_story: 'Edit Team Story',
}
