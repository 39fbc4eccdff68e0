/**
 * Wording for badge counts, the countdown and the greeting, partly in pieces to be joined: 3
 * badges give "You've earned 3 badge" and then "s!".
 */
export const participantProgress = {
  badges_number_text_first: "You've earned <x> badge",
  badges_number_text_second: 's!',
  weeks_text: 'Weeks',
  days_text: 'Days',
  hours_text: 'Hours',
  minutes_text: 'Minutes',
  welcome_back_text: 'Welcome back.',
  welcome_back_first_text: 'Welcome. Post a message now!',
  welcome_back_days_1_text: "Welcome back. It's been ",
  welcome_back_days_2_text: ' days since your last donation request.',
}
