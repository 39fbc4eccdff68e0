/**
 * Holds the texts of the form in which people enter an activity by hand. The form has two modes:
 * adding uses the first title, subtitle and the button "Add", while editing uses the keys with
 * `edit` and the button "Save". Each reason to refuse a date has its own message: outside the
 * event's range, in the future or not valid; the duration has one for a wrong format. The range
 * message carries the markers `start_date` and `end_date` in angle brackets, which must keep their
 * spelling. Deleting has a question, two answers and a confirmation.
 */
export const activityEntry = {
  mobile_get_active_my_activity_add_new_activity: 'Manually Enter an Activity',
  mobile_get_active_my_activity_add_new_activity_subtitle:
    'Forgot to record an activity? You can manually enter it below.',
  mobile_get_active_my_activity_add_new_activity_edit_title: 'Edit Activity',
  mobile_get_active_my_activity_add_new_activity_edit_subtitle: 'Edit your activity details below.',
  mobile_get_active_my_activity_add_new_activity_date: 'Date',
  mobile_get_active_my_activity_add_new_activity_time: 'Duration',
  mobile_get_active_my_activity_add_new_activity_steps: 'Steps',
  mobile_get_active_my_activity_add_new_activity_miles: 'Miles',
  mobile_get_active_my_activity_add_new_activity_km: 'KM',
  mobile_get_active_my_activity_add_new_activity_add: 'Add',
  mobile_get_active_my_activity_add_new_activity_edit: 'Save',
  mobile_get_active_my_activity_add_new_activity_cancel: 'Cancel',
  mobile_get_active_my_activity_add_new_activity_date_outside_range:
    'Activity can only be tracked between <start_date> and <end_date>.',
  mobile_get_active_my_activity_add_new_activity_date_future:
    'Activity can’t be tracked to a future date.',
  mobile_get_active_my_activity_add_new_activity_date_invalid:
    'Activity needs a valid date in the format month month / day day / year year year year.',
  mobile_get_active_my_activity_add_new_activity_time_invalid:
    'Activity needs a valid time duration in the format hour hour : minute minute.',
  mobile_get_active_my_activity_add_new_activity_success: 'New activity successfully added.',
  mobile_get_active_my_activity_delete_activity_text:
    'Are you sure you want to delete this activity?',
  mobile_get_active_my_activity_delete_activity_yes: 'Yes',
  mobile_get_active_my_activity_delete_activity_no: 'No',
  mobile_get_active_my_activity_delete_activity_success: 'Activity successfully deleted.',
}
