/**
 * Repeats the four device preparation texts of eventday under the same keys, so a change of
 * wording has to be made in both objects to stay consistent.
 */
export const homeEventDay = {
  home_page_event_day_checkin_button_text: 'Prepare for Event Day',
  home_page_event_day_checkin_modal_title: 'Your Device is Now Ready!',
  home_page_event_day_checkin_modal_description:
    "On event day, you'll be able to check-in using QR codes on this device. You'll also be able to view and manage your teammates' check-in status.",
  home_page_event_day_checkin_modal_button_text: 'Ok',
}
