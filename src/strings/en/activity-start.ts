/**
 * Holds the texts for the start of a recording: the title of the details and two questions, each
 * with a title, a message and two answers. One asks about a treadmill, the other whether to
 * continue a recording that was already under way or to start again.
 */
export const activityStart = {
  motion_tracking_details_title: 'Tracking Details',
  use_treadmill_prompt_message: 'For this activity, will you be using a treadmill?',
  use_treadmill_prompt_title: 'Treadmill Use',
  use_treadmill_yes: 'Yes',
  use_treadmill_no: 'No',
  use_farthest_milestone_prompt_message:
    'We show that you were recording an activity. Would you like to continue or start again?',
  use_farthest_milestone_prompt_title: 'Continue Activity',
  use_farthest_milestone_continue: 'Continue',
  use_farthest_milestone_start_again: 'Start Again',
}
