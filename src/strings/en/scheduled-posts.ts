export const scheduledPosts = {
  fbSchedule_save_success: 'You have successfully saved your scheduled posts.',
  ss_save_failed: 'We are unable to save your scheduled post. Please try again later.',
}
