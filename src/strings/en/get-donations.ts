/**
 * Labels the ways to bring in donations, with "of total" as a fragment that needs a value beside
 * it to make sense.
 */
export const getDonations = {
  get_donations_text: 'Get Donations',
  get_donations_self_text: 'Make Your Own Donation',
  donations_text: 'Donations',
  of_total_text: 'of total',
  get_donations_collect_text: 'Enter a Donation',
  mobile_check_deposit_admin_completion_radio_diffcheck: 'Deposit a different check',
}
