export const challengePrompts = {
  zevund_personal_page_prompt_heading: 'Update your Personal Page',
  zevund_personal_page_prompt_description:
    'Update your personal page with a photo & short message about why you are fundraising to save the lives of more moms, grandpas, brothers, aunts and best friends.',
  zevund_personal_page_prompt_update_page_button: 'Update your page',
  zevund_self_donation_prompt_heading: 'Make a Donation',
  zevund_self_donation_prompt_description:
    'Lead by example by making a personal donation to support your efforts.',
  zevund_self_donation_prompt_button: 'Make a donation',
  zevund_send_message_prompt_heading: 'Send a Message',
  zevund_send_message_prompt_description: 'Email or text five family members to ask for support.',
  zevund_send_message_prompt_button: 'Send a message',
  zevund_get_three_donations_prompt_heading: 'Get 3+ Donations',
  zevund_get_three_donations_prompt_description:
    'Your fundraising is on a roll! Ask 3 more people to donate today to make a real difference.',
  zevund_get_three_donations_prompt_button: 'Ask for more donations',
  zevund_challenges_prompt_dismiss_button: 'Not Now',
}
