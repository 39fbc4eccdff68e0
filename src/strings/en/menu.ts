/**
 * Wording for choosing an event and for failed logins, where `:app_title` marks the app's name
 * with a colon instead of angle brackets.
 */
export const menu = {
  home_text: 'Home',
  select_event: 'Select Event',
  invalid_login_title: 'Invalid Credentials',
  invalid_login_message: 'You have entered an invalid username or password.',
  no_event_title: 'No Events',
  no_valid_event: 'You are not registered for any active :app_title events.',
  forgot_info: 'Forgot info?',
  try_again: 'Try again',
  login_register: 'Register',
}
