/*
 * Simulates activity challenges that participants can join, leave and complete. Each registration
 * works on its own list, filled from a template for one event and empty for others. `change`
 * builds the handlers that modify challenges in that list, and `getActiveMotionBadges` sorts the
 * same objects into groups on each request, so a change shows in the next reply. `listed` turns a
 * challenge into the platform's format, with texts in the edition's language and weeks converted
 * to dates.
 */
import { HttpResponse, http } from 'msw'
import { badgeUrl } from './badge-pictures'
import { saturday } from './dates'
import { inLanguageOf, type Words } from './language'
import type { DemoRoom } from './settings'
import { demo, perRegistration } from './state'

type Challenge = {
  /**
   * Has to be unique in the list, since lookups take the first match.
   */
  badge_id: number
  name: Words
  about: Words
  icon: string
  badge_type: 'daily_streak' | 'distance_and_time' | 'self_reported' | 'total'
  /**
   * A number for goals that are counted, or a text with its unit, such as "12 miles", which
   * `listed` translates.
   */
  goal: number | Words
  /** Empty before the start, and if the goal isn't counted. */
  progress: number | ''
  /** The start and end, in weeks from now. */
  period?: [number, number]
  sponsor?: string
  isJoined: boolean
  /**
   * A missing value counts as not achieved. `listed` sends the state as 1 or 0.
   */
  isAchieved?: boolean
  /** Whether people can join before the start, and leave again. */
  opt_in?: boolean
  /** A text on the challenge's page, below a picture. */
  tip?: Words
}

/**
 * Together these fill every group of the reply: 21, 22 and 23 are active, 24 is available, 25 is
 * upcoming, and the achieved ones, 12 to 15, appear in `data` alone.
 */
const harbourChallenges: Challenge[] = [
  {
    badge_id: 21,
    name: { en: 'Seven Days on the Move', fr: 'Sept jours en mouvement' },
    about: {
      en: 'Walk, run or roll a little every day for a week. Ten minutes count, and so does the way to the bus.',
      fr: 'Marchez, courez ou roulez un peu chaque jour pendant une semaine. Dix minutes comptent.',
    },
    icon: 'sunrise',
    badge_type: 'daily_streak',
    goal: 7,
    progress: 4,
    period: [-1, 1],
    isJoined: true,
    opt_in: true,
    tip: {
      en: 'Day three is the hardest. Ask a teammate to come along.',
      fr: 'Le troisième jour est le plus dur. Emmenez un coéquipier.',
    },
  },
  {
    badge_id: 22,
    name: { en: 'Ride to the Lighthouse and Back', fr: 'Aller-retour au phare' },
    about: {
      en: 'Twelve miles, in as many rides as you like.',
      fr: 'Douze milles à vélo, en autant de sorties que vous voulez.',
    },
    icon: 'bike',
    badge_type: 'distance_and_time',
    goal: { en: '12 miles', fr: '12 milles' },
    progress: '',
    period: [-1, 2],
    sponsor: 'Seabright',
    isJoined: true,
  },
  {
    badge_id: 23,
    name: { en: 'Walk for Somebody', fr: 'Marcher pour quelqu’un' },
    about: {
      en: 'Dedicate one walk to somebody you love, and tell them.',
      fr: 'Dédiez une marche à quelqu’un que vous aimez.',
    },
    icon: 'heart',
    badge_type: 'self_reported',
    goal: 1,
    progress: '',
    isJoined: true,
    opt_in: true,
  },
  {
    badge_id: 24,
    name: { en: 'Dog of the Day', fr: 'Chien du jour' },
    about: { en: 'Take a dog for three miles. Borrowed dogs count.', fr: 'Promenez un chien.' },
    icon: 'dog',
    badge_type: 'total',
    goal: 3,
    progress: 0,
    period: [-1, 3],
    isJoined: false,
    opt_in: true,
  },
  {
    badge_id: 25,
    name: { en: 'Hill Week', fr: 'Semaine des collines' },
    about: { en: 'Climb somewhere on five days.', fr: 'Grimpez pendant cinq jours.' },
    icon: 'mountain',
    badge_type: 'daily_streak',
    goal: 5,
    progress: '',
    period: [1, 2],
    isJoined: false,
    opt_in: true,
  },
  ...(
    [
      [12, 'Seven-Day Streak', 'Sept jours de suite', 'flame'],
      [13, 'First 10 Miles', '10 premiers milles', 'medal'],
      [14, 'Walk with a Friend', 'Marcher avec un ami', 'users'],
      [15, 'Harbour Loop', 'Boucle du port', 'trophy'],
    ] as const
  ).map(
    ([badge_id, en, fr, icon]): Challenge => ({
      badge_id,
      name: { en, fr },
      about: { en: 'Done, and the legs still remember.', fr: 'C’est fait !' },
      icon,
      badge_type: 'daily_streak',
      goal: 7,
      progress: 7,
      period: [-4, -2],
      isJoined: true,
      isAchieved: true,
    }),
  ),
]

const harbourWalk = '2701'
/**
 * The clone matters because `change` writes into these objects: without it, joining a challenge in
 * one registration would alter the template for the next. For other events the list is empty, so
 * all groups are empty and every change answers "failed".
 */
const challenges = perRegistration(() =>
  demo.event.id === harbourWalk ? structuredClone(harbourChallenges) : [],
)

/**
 * The added time makes the day start at local midnight, as a bare date would be parsed as UTC.
 * Rounding up counts a started day as whole: from Monday noon to Saturday is 4.5 days, which gives
 * 5. Days that have passed give zero or less.
 */
const daysTo = (day: string) => Math.ceil((Date.parse(`${day}T00:00`) - Date.now()) / 86_400_000)

function listed(challenge: Challenge, edition: unknown) {
  const { badge_id, name, about, icon, badge_type, goal, progress, sponsor, period, tip } =
    challenge
  // A challenge without a period, such as 23, gets null for both dates, and the `&&` below then
  // passes null on as its days, too.
  const [start_date, end_date] = period?.map(saturday) ?? [null, null]
  return {
    badge_id,
    title: inLanguageOf(edition, name),
    description: inLanguageOf(edition, about),
    image_url: badgeUrl(icon, 'png'),
    image_alt_text: '',
    sponsor: sponsor ?? null,
    badge_type,
    goal: typeof goal === 'number' ? goal : inLanguageOf(edition, goal),
    progress_to_goal: progress,
    days_until_start: start_date && daysTo(start_date),
    days_left: end_date && daysTo(end_date),
    opt_in: challenge.opt_in ?? false,
    user_opted_in: challenge.isJoined,
    fulfilled: challenge.isAchieved ? 1 : 0,
    start_date,
    end_date,
    // Made up, and different for each challenge.
    participants_in_challenge: 190 + badge_id,
    participants_completed_challenge: 84 + badge_id,
    lightbox_image_url: tip ? 'https://platform.example/pictures/walk.svg' : null,
    lightbox_content: tip ? inLanguageOf(edition, tip) : '',
  }
}

/**
 * Compares the weeks of the period, not dates: 25 starts at 1 and is ahead, 21 started at -1 and
 * isn't. Without a period the start counts as 0, so the challenge is already open.
 */
const isAhead = ({ period }: Challenge) => (period?.[0] ?? 0) > 0

/** Answers a call that changes the challenge with the `badge_id` in the address. */
const change = (method: 'get' | 'post', call: string, changes: Partial<Challenge>) =>
  http[method](`*/mobiles/:edition/${call}`, ({ request }) => {
    // The id comes from the address for "post" calls as well; their body isn't read. Without the
    // parameter it is null, which matches no challenge.
    const id = new URL(request.url).searchParams.get('badge_id')
    const challenge = challenges().find(({ badge_id }) => String(badge_id) === id)
    // The failure is told in the body alone; the HTTP status is still 200.
    if (!challenge) return HttpResponse.json({ status: 'failed' })
    // Changes the stored object in place and leaves its other fields alone. Joining 24 moves it
    // from `available` to `active`, with its progress still at 0.
    Object.assign(challenge, changes)
    return HttpResponse.json({ status: 'success' })
  })

export const activityChallenges: DemoRoom = {
  replies: [
    http.get('*/mobiles/:edition/getActiveMotionBadges', ({ params }) => {
      // Keeps the order of the stored list. It runs once for each group, so one challenge can be
      // in several.
      const select = (isWanted: (challenge: Challenge) => boolean) =>
        challenges()
          .filter(isWanted)
          .map((challenge) => listed(challenge, params.edition))
      // The groups overlap: 21 is in both `data` and `active`. Once joined, 25 is in `data` but
      // stays in `upcoming`, because `isAhead` ignores whether it is joined, and it isn't active
      // before its start.
      return HttpResponse.json({
        status: 'success',
        // All joined challenges, including achieved ones and those that haven't begun.
        data: select(({ isJoined }) => isJoined),
        active: select((one) => one.isJoined && !one.isAchieved && !isAhead(one)),
        available: select((one) => !one.isJoined && !isAhead(one)),
        upcoming: select(isAhead),
      })
    }),
    change('get', 'motionJoinChallenge', { isJoined: true }),
    change('get', 'motionLeaveChallenge', { isJoined: false }),
    // Participants set the state of a `self_reported` challenge by hand.
    change('post', 'motionPendingChallenge', { isAchieved: false }),
    change('post', 'motionCompleteChallenge', { isAchieved: true }),
    http.get('*/mobiles/:edition/getBadgeFeeds', ({ params, request }) => {
      const id = new URL(request.url).searchParams.get('badge_id')
      const challenge = challenges().find(({ badge_id }) => String(badge_id) === id)
      // With an unknown id the title is empty, and the reply keeps its full shape.
      const title = challenge ? inLanguageOf(params.edition, challenge.name) : ''
      // Each channel gets a list with one entry, so `feed('sms')` is named "challenge_sms". The
      // e-mail entry is written out below because it has a name and a description as well.
      const feed = (channel: string) => [{ feedname: `challenge_${channel}`, title }]
      return HttpResponse.json({
        badge_title: title,
        feed_facebook: feed('facebook'),
        feed_email: [
          {
            feedname: 'challenge_email',
            title,
            name: 'challenge',
            description: `<p>I am taking part in “${title}”. Come and move with me!</p>`,
          },
        ],
        feed_sms: feed('sms'),
        feed_twitter: feed('twitter'),
        feed_whatsapp: feed('whatsapp'),
        // Channels without a text for challenges: the platform sends either null or an empty name.
        feed_linkedin: [{ feedname: null, title }],
        feed_snapchat: [{ feedname: '', title }],
      })
    }),
  ],
}
