/** The texts of the login page. Texts that the platform sends in their place use the same placeholders. */
export const entrance = {
  participant_tracking_card_title: 'Following a participant?',
  participant_tracking_card_subtitle:
    "Enter the code they gave you below and then we'll direct you to their tracking page. From there, you can support them by watching them live as they complete the event!",
  participant_tracking_card_button: 'Track Participant',

  // Registering and choosing an event
  register_text: 'Register Today',
  login_register_now: 'Register Now',
  login_register: 'Register',
  select_event: 'Select Event',
  select_an_event: 'Select an Event:',
  login_unavailable: 'Login Unavailable',
  login_unavailable_detail: 'Sorry the login is currently unavailable, please try again later.',

  // Sign-in form
  mobile_login_page_subtitle: 'Log in to start fundraising for <appname>!',
  mobile_login_username: 'Username',
  mobile_login_password: 'Password',
  login_show_password: 'Show the password',
  mobile_login_remember_me: 'Remember My Username',
  mobile_login_forgot_password: 'Forgot password?',
  mobile_login_username_must_be_email: 'Please enter a valid email address',
  mobile_login_enter_username: 'Please enter your username.',
  mobile_login_enter_password: 'Please enter your password.',
  mobile_login_registered: "Haven't registered yet?",
  mobile_login_social_login_button: 'SOCIAL LOGIN',

  // Augmented reality, which these keys call "brightcrew" and "glimmerbox"
  base_login_brightcrew_text_heading: 'See your event come to life',
  base_login_brightcrew_text_subheading: 'Try augmented reality with your camera',
  base_login_brightcrew_text_1: 'Find a picture like this one on your event materials.',
  base_login_brightcrew_text_2: 'Point your camera at it and watch what happens.',
  base_login_what_is_glimmerbox: 'Try It Out',

  // Biometric sign-in
  bio_login_face_id_checkbox: 'Enable Face ID Login',
  bio_login_face_id_submit: 'Login with Face ID',
  bio_login_touch_id_checkbox: 'Enable Touch ID Login',
  bio_login_touch_id_submit: 'Login with Touch ID',
  bio_login_biometric_checkbox: 'Enable biometric login',
  bio_login_biometric_submit: 'Login with biometrics',
  bio_login_error_message: 'Bio Authentication failed. Please login using your password',
  bio_login_permission_title: 'Grant Permissions',
  bio_login_permission_message: 'Please grant the app permission to use biometrics',
  bio_login_open_settings: 'Open Settings',

  // Failed sign-in
  invalid_login_title: 'Invalid Credentials',
  invalid_login_message: 'You have entered an invalid username or password.',
  no_event_title: 'No Events',
  no_valid_event: 'You are not registered for any active :app_title events.',
  forgot_info: 'Forgot info?',
  try_again: 'Try again',
}
