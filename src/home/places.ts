/**
 * The places of the cards, from top to bottom: two columns on a tablet, one below the other on a
 * phone, and what spans both of them below. First how somebody stands, then what to do next, then
 * the rest. A place is empty until a room brings the card of its name.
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
 * The places at the top of home, the most urgent first: one shows at most. The rooms whose cards
 * stand there set the flags.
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

/** A card with another name has no place on home. */
export type CardName =
  (typeof columns)[number][number] | (typeof below)[number] | (typeof topCards)[number]['card']
