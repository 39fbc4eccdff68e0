import { HttpResponse, http } from 'msw'
import type { ActivityData, ActivityEntry } from '../src/activity/activity-data'
import type { ActivityMetric } from '../src/activity/figures'
import { daysAgo, saturday } from './dates'
import { inLanguageOf } from './language'
import type { DemoRoom } from './settings'
import { demo, form, perRegistration } from './state'

type Source = 'Strava' | 'Fitbit' | 'Garmin'

/** How an event counts activity, and the totals of all others in it. */
type Contest = {
  metric: ActivityMetric
  kind: string
  period: [string, string]
  others: { team: number; company: number; event: number }
  participants: number
  teams: number
}

const harbourWalk: Contest = {
  metric: 'miles',
  kind: 'walk',
  period: [saturday(-8), saturday(22)],
  others: { team: 283.6, company: 0, event: 18204.3 },
  participants: 412,
  teams: 58,
}

/** By the event's id, which is in `events.ts`. */
const contests: Record<string, Contest> = {
  '2701': harbourWalk,
  '2702': {
    metric: 'steps',
    kind: 'run',
    period: [saturday(-4), saturday(1)],
    others: { team: 0, company: 0, event: 8120450 },
    participants: 236,
    teams: 31,
  },
  '3301': {
    metric: 'km',
    kind: 'cycle',
    period: [saturday(-60), saturday(-3)],
    others: { team: 5120.4, company: 23480.5, event: 91233.7 },
    participants: 640,
    teams: 72,
  },
  '4101': {
    metric: 'duration',
    kind: 'all',
    period: [saturday(-2), saturday(4)],
    others: { team: 18240, company: 0, event: 96410 },
    participants: 380,
    teams: 14,
  },
}

export const contest = () => contests[demo.event.id] ?? harbourWalk

/** Returns a duration as "01:05". */
const timeText = (minutes: number) =>
  [Math.floor(Math.round(minutes) / 60), Math.round(minutes) % 60]
    .map((figure) => String(figure).padStart(2, '0'))
    .join(':')

/** Makes varied activities, one every `everyDays` days, with the newest first. Those of services have no id. */
function entries(count: number, type: string, amount: number, everyDays = 2): ActivityEntry[] {
  return Array.from({ length: count }, (_, at) => {
    const variation = 0.6 + ((at * 7) % 9) / 10
    return {
      id: ['Strava', 'Fitbit', 'Garmin'].includes(type) ? null : `a${count - at}`,
      type,
      date: daysAgo(at * everyDays),
      time: timeText(55 * variation),
      amount: Math.round(amount * variation * 10) / 10,
      elevation: type === 'Garmin' ? 12 * (at % 5) : 0,
    }
  })
}

/**
 * The first activities of participants, by the ids of the event (in `events.ts`) and the person (in `state.ts`).
 * All others have none, and no linked service.
 */
const firstRecords: Record<string, { goal: number; linked: Source[]; list: ActivityEntry[] }> = {
  '2701-4410201': { goal: 120, linked: [], list: entries(7, 'Walk', 3.2) },
  '2702-4410201': { goal: 100000, linked: ['Garmin'], list: entries(1, 'Run', 8400) },
  '2702-4410202': { goal: 0, linked: ['Fitbit'], list: [] },
  '3301-4410201': { goal: 5000, linked: ['Strava'], list: entries(400, 'Strava', 24, 1) },
  '4101-4410401': { goal: 600, linked: ['Garmin'], list: entries(12, 'Garmin', 40, 1) },
  // These events are today, and home greets only participants who have linked a service.
  '4107-4410401': { goal: 60, linked: ['Garmin'], list: entries(4, 'Garmin', 3) },
  '4108-4410401': { goal: 60, linked: ['Garmin'], list: entries(4, 'Garmin', 3) },
  '4111-4410401': { goal: 60, linked: ['Garmin'], list: entries(4, 'Garmin', 3) },
  '4112-4410401': { goal: 60, linked: ['Garmin'], list: entries(4, 'Garmin', 3) },
}

/** The activity of the current participant in the current event. */
export const activityRecord = perRegistration(() => {
  const start = firstRecords[`${demo.event.id}-${demo.user}`] ?? { goal: 0, linked: [], list: [] }
  return {
    ...structuredClone(start),
    teamGoal: contest().metric === 'miles' ? 500 : 0,
    companyGoal: 0,
    level: '1' as string | null,
    /** The end of the period for which the phone has sent health data. */
    healthUntil: contest().period[0],
  }
})

/** Links a service. Its activities arrive at once. */
function link(source: Source): void {
  const { linked, list } = activityRecord()
  if (linked.includes(source)) return
  linked.push(source)
  const usual = { miles: 4.4, km: 7, steps: 9000, duration: 45 }[contest().metric]
  list.unshift(...entries(source === 'Garmin' ? 6 : 9, source, usual, 3))
}

function unlink(source: Source): void {
  const record = activityRecord()
  record.linked = record.linked.filter((one) => one !== source)
}

const isLinked = (source: Source) => activityRecord().linked.includes(source)
const rounded = (amount: number) => Math.round(amount * 10) / 10

const frenchTypes: Record<string, string> = { Walk: 'Marche', Run: 'Course' }

function summary(edition: unknown): ActivityData {
  const say = (en: string, fr = en) => inLanguageOf(edition, { en, fr })
  const { list, goal, teamGoal, companyGoal, level } = activityRecord()
  const { metric, kind, period, others, participants, teams } = contest()
  const { team, company } = demo.registration
  const own = rounded(list.reduce((sum, { amount }) => sum + amount, 0))
  const [start_date, end_date] = period
  return {
    total_activity: own,
    participant_goal: goal,
    total_team_activity: team ? rounded(own + others.team) : 0,
    team_goal: teamGoal,
    total_company_activity: company ? rounded(own + others.company) : 0,
    company_goal: companyGoal,
    total_program_activity: rounded(own + others.event),
    total_participants: participants,
    total_teams: teams,
    team_member_count: team ? 4 : 0,
    total_activity_metric: metric,
    activity_type: kind,
    activity_badge_count: 3,
    // People also enter how long an activity has lasted.
    general_workout: 'workout',
    activity_tracking_list: list
      .map((entry) => ({ ...entry, type: say(entry.type, frenchTypes[entry.type]) }))
      .sort((a, b) => Date.parse(b.date) - Date.parse(a.date)),
    start_date: { date: `${start_date} 00:00:00` },
    end_date: { date: `${end_date} 23:59:59` },
    motion_challenge_levels: [
      { id: '1', level_name: say('Explorer', 'Découverte') },
      { id: '2', level_name: say('Adventurer', 'Aventure') },
      { id: '3', level_name: say('Champion', 'Exploit') },
    ],
    motion_challenge_level_id: level,
  }
}

const success = () => HttpResponse.json({ status: 'success' })

/** Answers a call that changes a goal, which is in the address. */
const setGoal = (call: string, set: (goal: number) => void) =>
  http.post(`*/mobiles/:edition/${call}`, ({ request }) => {
    const goal = Number(new URL(request.url).searchParams.get('goal'))
    if (goal > 100_000_000) {
      return HttpResponse.json({ status: 'failed', message: 'This goal is too high.' })
    }
    set(goal)
    return success()
  })

const replies = [
  http.get('*/mobiles/:edition/getMotionActivityStartAndEnd', () => {
    const [first, last] = contest().period.map((day) => new Date(`${day}T00:00`).getTime())
    const isOpen = first <= Date.now() && Date.now() < last + 86_400_000
    return HttpResponse.json({ motion_enabled: isOpen })
  }),
  http.get('*/mobiles/:edition/initialMotionTracking', success),
  http.get('*/mobiles/:edition/getMotionActivityData', ({ params }) =>
    HttpResponse.json(summary(params.edition)),
  ),
  setGoal('updateMotionParticipantGoal', (goal) => {
    activityRecord().goal = goal
  }),
  setGoal('updateMotionTeamGoal', (goal) => {
    activityRecord().teamGoal = goal
  }),
  setGoal('updateMotionCompanyGoal', (goal) => {
    activityRecord().companyGoal = goal
  }),

  // Linked services
  ...(['Strava', 'Fitbit'] as const).flatMap((source) => [
    http.get(`*/mobiles/:edition/get${source}Connection`, () =>
      HttpResponse.json({
        [`${source.toLowerCase()}_connected`]: isLinked(source),
        access_token: isLinked(source) ? 'demo-access' : '',
        refresh_token: isLinked(source) ? 'demo-refresh' : '',
      }),
    ),
    http.post(`*/mobiles/:edition/user${source}Update`, async ({ request }) => {
      const { authorize } = await form(request)
      if (authorize === 'true') link(source)
      else unlink(source)
      return success()
    }),
  ]),
  http.get('*/mobiles/:edition/getGarminUrl', ({ params }) => {
    // The platform's own address: `env` and `platform_host` of `apps/halden/app.ts` make its host.
    const callback = `https://loadprod.platform.example/mobiles/${params.edition}/garminCallback`
    const page = `https://garmin.example/connect?oauth_callback=${encodeURIComponent(callback)}`
    return HttpResponse.json({ success: true, url: page })
  }),
  http.get('*/mobiles/:edition/garminCallback', ({ request }) => {
    // After a refusal the verifier is "null".
    if (new URL(request.url).searchParams.get('oauth_verifier') !== 'null') link('Garmin')
    return success()
  }),
  http.get('*/mobiles/:edition/garminAuthenticated', () =>
    HttpResponse.json({ authenticated: isLinked('Garmin') }),
  ),
  http.post('*/mobiles/:edition/disconnectGarmin', () => {
    unlink('Garmin')
    return success()
  }),
]

/** The replies of the services themselves, and those to the phone's health data. */
const outside = [
  // Strava
  http.post('*/api/v3/oauth/token', () =>
    HttpResponse.json({ access_token: 'a', refresh_token: 'r', athlete: { id: 17 } }),
  ),
  http.post('*/oauth/deauthorize', success),
  // Fitbit
  http.post('*/oauth2/token', () =>
    HttpResponse.json({ access_token: 'a', refresh_token: 'r', user_id: 'F17' }),
  ),
  http.post('*/oauth2/revoke', success),
  // Apple Health and Google Fit
  ...[
    'userAppleHealthUpdate',
    'appleFailedMotionSync',
    'googleAuthToken',
    'userGoogleFitUpdate',
  ].map((call) => http.post(`*/mobiles/:edition/${call}`, success)),
  http.get('*/mobiles/:edition/getAppleHealthBeginDate', () =>
    HttpResponse.json({ startDate: activityRecord().healthUntil }),
  ),
  http.post('*/mobiles/:edition/saveAppleHealthData', async ({ request }) => {
    activityRecord().healthUntil = (await form(request))['appleHealthData[endDate]']
    return success()
  }),
  http.post('*/mobiles/:edition/saveAppleWorkout', async ({ request }) => {
    const sent = await form(request)
    const workout = (field: string) => sent[`appleWorkout[${field}]`]
    activityRecord().list.unshift({
      type: 'Apple Health',
      date: new Date(workout('startDate')).toLocaleDateString('en-US', { dateStyle: 'long' }),
      time: timeText(Number(workout('duration')) / 60),
      amount: Number(workout('distance')),
    })
    return success()
  }),
  http.post('*/mobiles/:edition/resetMotionLastSyncTime', success),
]

export const activity: DemoRoom = {
  settings: {
    all: {
      motion_apple_enabled: 'true',
      motion_google_enabled: 'true',
      motion_strava_enabled: 'true',
      motion_garmin_enabled: 'true',
      motion_fitbit_enabled: 'true',
      motion_manual_activity_enabled: 'true',
      motion_google_web_client_id: 'demo-google',
      motion_strava_client_id: 'demo-strava',
      motion_strava_client_secret: 'demo-strava-secret',
      motion_fitbit_client_id: 'demo-fitbit',
      motion_fitbit_client_secret: 'demo-fitbit-secret',
    },
  },
  replies: [...replies, ...outside],
}
