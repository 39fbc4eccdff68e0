/**
 * The places of the cards, from top to bottom: two columns on a tablet, one below the other on a
 * phone, and what spans both of them below. First what to do next, then how somebody stands, then
 * the rest. A place is empty until a room brings the card of its name.
 */
export const columns = [
  [
    'nextSteps',
    'schoolProgramme',
    'dailyChallenge',
    'heartChallenge',
    'weeklyChallenges',
    'progress',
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
]

export const below = ['sponsors']
