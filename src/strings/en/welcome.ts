export const welcome = {
  mobile_home_welcome_hello: 'Hello',
  mobile_home_edit_personal_url: 'Edit URL',
  mobile_home_edit_personal_url_label: 'My Fundraising Page URL',
  mobile_welcome_page_next: 'Next',
  mobile_welcome_page_skip: 'Skip',
}
