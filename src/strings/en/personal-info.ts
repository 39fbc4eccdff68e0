/**
 * Wording for the contact form and its errors. The limits of 50 and 250 characters are written
 * into the messages as well as the keys, so a changed limit needs a changed text. One message
 * covers the missing fields together, and the phone isn't among them; a value that isn't valid has
 * a message for each kind.
 */
export const personalInfo = {
  mobile_my_personal_info_title: 'My Contact Info',
  mobile_my_personal_info_first_name: 'First Name',
  mobile_my_personal_info_last_name: 'Last Name',
  mobile_my_personal_info_email: 'Email',
  mobile_my_personal_info_phone: 'Mobile Phone',
  mobile_my_personal_info_save: 'Save',
  mobile_my_personal_info_cancel: 'Cancel',
  mobile_my_personal_info_required: 'First Name, Last Name, and Email are required.',
  mobile_my_personal_info_charcount_50:
    'First Name, Last Name, and Phone can only be 50 characters long.',
  mobile_my_personal_info_charcount_250: 'Email can only be 250 characters long.',
  mobile_my_personal_info_invalid_name: 'The specified name is not valid.',
  mobile_my_personal_info_invalid_email: 'The specified email is not valid.',
  mobile_my_personal_info_invalid_phone: 'The specified phone number is not valid.',
  mobile_my_personal_info_error: 'Error',
  mobile_my_personal_info_save_error: 'There was an error saving the data. Please try again.',
}
