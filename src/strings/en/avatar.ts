/**
 * Holds the texts that invite people to create an avatar and, once they have one, to change it;
 * each case has its own description. The two `whats_next` texts are also in `badges.ts` under the
 * same keys, so both places must change together.
 */
export const avatar = {
  avatar_slide_title: 'Create your own avatar',
  avatar_slide_description:
    'Create your own avatar for the event. As you raise funds, you unlock add-ons such as an event t-shirt and accessories.',
  avatar_created_slide_description:
    'You can change your features on your avatar anytime. You can unlock accessories to customize your avatar by reaching fundraising milestones.',
  avatar_slide_button: 'Edit avatar',
  avatar_slide_button_refresh: 'Refresh Avatar',
  whats_next_earned: 'Earned!',
  whats_next_next_up: 'Next Up:',
}
