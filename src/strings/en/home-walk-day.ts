/**
 * Invites the user to the virtual starting line on the day of the walk, with the first name
 * replacing [FIRSTNAME], which is in capitals and square brackets and must be matched that way.
 */
export const homeWalkDay = {
  home_prynulo_page_event_day_card_title: "It's Walk Day! Are you ready [FIRSTNAME]?",
  home_prynulo_page_event_day_card_description:
    'Visit the virtual starting line, then record your walk.',
  home_prynulo_page_event_day_card_explanation:
    'New content unlocks at each milestone along the way.',
  home_prynulo_page_event_day_card_trigger_ar: 'View The Starting Line',
}
