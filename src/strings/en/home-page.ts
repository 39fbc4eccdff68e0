/**
 * Labels the home page links to events, the event website and registration for next year.
 */
export const homePage = {
  mobile_home_learn_more: 'Learn More',
  mobile_home_header_my_events: 'My Events',
  home_event_website: 'Visit Event Website',
  home_page_quick_registration: 'Register For Next Year',
}
