export const companyPage = {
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
}
