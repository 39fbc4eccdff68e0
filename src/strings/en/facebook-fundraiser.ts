/**
 * Follows the creation of a Facebook fundraiser through its button labels, from connecting through
 * creating to opening the finished one, with a separate title for managing it and one message for
 * each outcome.
 */
export const facebookFundraiser = {
  mobile_facebook_fundraise_success: 'Facebook Fundraiser was successfully created.',
  mobile_facebook_fundraise_failed:
    'Facebook Fundraiser failed to create.  Please try again later.',
  mobile_facebook_fundraiser_title: 'Create a Facebook Fundraiser',
  mobile_facebook_fundraiser_title_manage: 'Manage Facebook Fundraiser',
  mobile_facebook_fundraiser_button_connect: 'CONNECT FUNDRAISER TO FACEBOOK',
  mobile_facebook_fundraiser_button_creating: 'CREATING...',
  mobile_facebook_fundraiser_button_go: 'GO TO FACEBOOK FUNDRAISER',
}
