/**
 * Wording for showing and editing goals, with fundraising goals and activity goals under separate
 * keys. The marker in `mobile_current_goal` is a capital `<X>`, unlike the `<x>` of other texts,
 * so a replacement that minds case must use the capital.
 */
export const progressCards = {
  mobile_current_goal: 'Current goal: <X>',
  mobile_my_progress_update_goal_prompt: 'Update Your Goal',
  mobile_my_progress_update_goal_general_error:
    "Your fundraising goal couldn't be modified. Please check your value and try again.",
  mobile_my_progress_update_goal_too_high: 'Your fundraising goal must be higher.',
  mobile_team_progress_update_goal_prompt: 'Update Your Team Goal',
  mobile_update_my_activity_goal_prompt: 'Edit Your Activity Goal',
  mobile_update_team_activity_goal_prompt: 'Edit Your Team Activity Goal',
  mobile_update_company_activity_goal_prompt: 'Edit Your Company Activity Goal',
}
