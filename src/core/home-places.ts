/**
 * The places for the cards of home, from top to bottom. On a tablet they are two columns, on a phone one follows
 * the other, and the places of `below` are at the end. A room fills a place with the card of the same name.
 */
export const columns = [
  [
    'progress',
    'nextSteps',
    'schoolProgramme',
    'dailyChallenge',
    'heartChallenge',
    'weeklyChallenges',
    'personalPage',
    'avatar',
    'nextYearRegistration',
    'activity',
    'runLeaderboards',
    'leaderboards',
    'schoolLeaderboards',
  ],
  [
    'rallyboundLeaderboards',
    'facebookFundraiser',
    'achievements',
    'recognitions',
    'checklist',
    'startFinishLine',
    'participantMap',
    'virtualWorld',
    'mosaic',
    'personalGraphic',
    'sponsorScan',
    'sponsorPage',
    'garden',
    'luminary',
    'eventDayPreparation',
    'stories',
    'socialGallery',
  ],
] as const

/**
 * The cards that can be at the top of home, the most urgent first; usually only one shows. The rooms that have
 * the cards set the flags of `PL`. `id` is the id of the element around the card.
 */
export const topCards = [
  {
    flag: 'show_volunteer_on_event_day',
    card: 'volunteerOnEventDay',
    id: 'volunteer_on_event_day_background',
  },
  {
    flag: 'show_volunteer_before_event_day',
    card: 'volunteerBeforeEventDay',
    id: 'volunteer_before_event_day_background',
  },
  { flag: 'show_self_checkin', card: 'selfCheckin', id: 'self_checkin_background' },
  { flag: 'show_event_day', card: 'eventDay', id: 'home_page_event_day_card' },
  { flag: 'show_featured_sponsor', card: 'featuredSponsor', id: 'home_page_featured_sponsor' },
  { flag: 'show_whats_next', card: 'whatsNext', id: 'whats_next_background' },
] as const

export const below = ['sponsors'] as const

/** The names that cards can have. */
export type CardName =
  (typeof columns)[number][number] | (typeof below)[number] | (typeof topCards)[number]['card']
