export const homeEventDay = {
  home_page_event_day_checkin_button_text: 'Prepare for Event Day',
  home_page_event_day_checkin_modal_title: 'Your Device is Now Ready!',
  home_page_event_day_checkin_modal_description:
    "On event day, you'll be able to check-in using QR codes on this device. You'll also be able to view and manage your teammates' check-in status.",
  home_page_event_day_checkin_modal_button_text: 'Ok',
  event_day_checkin_page_title: 'Check-In Options',
  event_day_checkin_page_option_1: 'Scan a QR Code',
  event_day_checkin_page_option_2: 'Find a Participant',
  event_day_checkin_page_option_3: 'Register a Participant',
}
