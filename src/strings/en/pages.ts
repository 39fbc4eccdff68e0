/**
 * Holds the wording for viewing, editing and sharing the personal, team and company pages, and for
 * the story editor. The texts about names and addresses only state the rules, such as ASCII for
 * team and company names or letters, numbers, dashes and underscores for a personal address; the
 * checks are made elsewhere, so both must change together. Some titles are put together from
 * others: with "Runners" for `<team>` and "Stats" for `<stats>`, `team_stats_title` reads "Runners
 * Stats". Many buttons share the same words under separate keys, so rewording "Copy Page Link"
 * everywhere means changing each of them. index.ts spreads these texts before those of photos,
 * recording, sharing and teams, which win on an equal key.
 */
export const pages = {
  // People see this if the event has no message for sharing its pages.
  share_page_missing: 'feed for share page is not setup!',
  link_not_copied: "The link can't be copied on this device.",
  // Shown for an empty name of a team or company, in spite of the key
  mobile_check_deposit_review_missing_required: 'Please fill in all required fields.',
  team_page_stats_title: 'Stats',
  // <stats> is `team_page_stats_title`.
  team_stats_title: '<team> <stats>',
  company_teams_title: '<company_name> Teams',
  success_desc_text: 'Your page has been updated!',
  mobile_general_team_save: 'Save Story',

  // Company page
  mobile_base_pages_update_company_url_prompt: 'Enter Updated Company Page URL',
  mobile_base_pages_company_copy_url_title: 'Copy Page Link',
  mobile_base_pages_company_copy_url_prompt:
    'The company page URL has been successfully copied to the clipboard.',
  mobile_base_pages_company_page_update_company_name_same: 'The company name is already taken.',
  mobile_base_pages_company_page_update_company_name_ascii:
    'Only ASCII characters are allowed for the company name.',
  mobile_general_pages_company_title: 'Edit My Company Page',
  mobile_general_pages_company_edit_personal_page_url: 'Customize your company page link:',
  mobile_company_edit_my_story: 'Edit Company Story',

  // My page
  mobile_personal_page_copy_link: 'Copy Page Link',
  mobile_personal_page_update_url_prompt: 'Enter Updated Personal Page URL',
  mobile_personal_page_copy_url_title: 'Copy Page Link',
  mobile_personal_page_copy_url_prompt:
    'The personal page URL has been successfully copied to the clipboard.',
  mobile_personal_page_error_title: 'Error',
  mobile_personal_page_url_prompt:
    'Error - Only letters, numbers, dashes and underscores are allowed.',
  mobile_general_pages_selection_personal: 'Personal',
  mobile_general_pages_personal_title: 'Edit My Page',
  mobile_general_personal_page_edit_personal_page_url: 'Customize your personal page link:',
  mobile_personal_share_page: 'Share Page',
  mobile_personal_view_page: 'View Page',
  mobile_personal_edit_my_story: 'Edit My Story',
  mobile_personal_cancel: 'Cancel',
  mobile_personal_save: 'Save',
  story_editor_placeholder: 'Type something',
  story_editor_bold: 'Bold',
  story_editor_italic: 'Italic',
  story_editor_numbered_list: 'Numbered list',
  story_editor_bulleted_list: 'Bulleted list',
  story_editor_link: 'Link',
  story_editor_open_link: 'Open Link',
  story_editor_remove_link: 'Remove link',

  // Team page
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
