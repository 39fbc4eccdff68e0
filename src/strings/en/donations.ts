export const donations = {
  mobile_base_fundraise_selection_my_donations: 'My Donations',
  mobile_base_fundraise_selection_team_donations: 'Team Donations',
  mobile_base_fundraise_selection_enter_donations: 'Enter Donations',
  mobile_donations_title: 'Thank Donors',
  mobile_donations_subtitle: 'Keep track of your supporters.',
  mobile_donations_enter_a_donation: 'Enter a Donation',
  mobile_donations_raised: 'Raised',
  mobile_donations_goal: 'Goal',
  mobile_donations_send_message: 'Tap here to Send a Message and start your fundraising today!',
  mobile_process_donations_cash_check_title: 'Enter Donations',
  mobile_process_donations_cash_check_subtitle:
    'Have you received a check or a cash donation from a friend? Click on the appropriate icon below to enter it.',
  mobile_process_donations_cash_check_cash: 'Cash Donation',
  mobile_process_donations_cash_check_check: 'Check Deposit',
  mobile_process_donations_credit_card: 'Credit Card',
  mobile_team_donations_title: 'Team Donations',
  mobile_team_donations_subtitle: "Don't forget to thank your team donors!",
}
