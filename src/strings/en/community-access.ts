export const communityAccess = {
  community_terms_title: 'Community',
  community_terms_welcome: 'Welcome, <user>!',
  community_terms_subtitle:
    'Before we let you into the community, we need to have you agree to our policy.',
  community_checkbox_respect:
    'Yes, I agree to the policy and will be respectful to all within the community',
  community_checkbox_private_message:
    'Yes, allow anyone from this event to privately message me within the community',
  community_checkbox_name_photo:
    'Yes, allow others to see my full name and photo within the community. (If unchecked, another profile image will be shown along with just your first name and last name initial.)',
  read_community_terms_link: 'Click here to read the full privacy policy.',
  community_terms_agree_button: 'I accept the policy',
  community_policy_close_button: 'Close',
  privacy_policy_dialog_title: 'Privacy Policy',
  mobile_base_community_photo_title: 'Community',
  community_photo_heading: "You're in, <user_name>!",
  community_photo_subtitle: 'Would you like to update your photo to be used in the community?',
  community_photo_take_photo: 'Take Photo',
  community_photo_upload_photo: 'Upload Photo',
  community_photo_save_photo: 'Save Photo',
  community_photo_upload_later: "I'll upload my photo later.",
  mobile_base_community_banned_title: 'Community',
  community_banned_heading: 'Your Access Has Been Blocked.',
  community_banned_subheading1:
    'This account has been flagged as violating our acceptable use policy',
  community_banned_subheading2:
    'If you believe you have received this message in error, please contact us so that we can assist you.',
  community_banned_message_label: 'Write your message below:',
  community_banned_email_label: 'Email Address:',
  community_banned_required_email_field: 'The email field is required',
  community_banned_valid_email_field: 'You must enter a valid email address',
  community_banned_required_message_field: 'The message field is required',
  community_banned_send_message: 'Send Message',
  community_banned_submitted_heading: 'Message sent, <user_name>!',
  community_banned_submitted_subheading:
    'Your submission is being reviewed and we will reach out to you.',
}
