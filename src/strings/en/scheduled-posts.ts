export const scheduledPosts = {
  fbSchedule_save_success: 'You have successfully saved your scheduled posts.',
  ss_save_success: 'Your Scheduled Facebook Posts have been saved.',
  ss_save_failed: 'We are unable to save your scheduled post. Please try again later.',
  ss_welcome_title: 'Schedule Your Posts',
  ss_welcome_message: "Choose your messages once and we'll post them to Facebook for you.",
  ss_welcome_button: 'Get Started',
  ss_top_page_message: 'Choose the posts that you would like to schedule.',
  mobile_scheduled_posts_title: 'Scheduled Posts',
}
