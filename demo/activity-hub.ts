import { HttpResponse, http } from 'msw'
import { activityRecord, contest } from './activity'
import { badgeUrl } from './badge-pictures'
import type { DemoRoom } from './settings'
import { demo, perRegistration } from './state'

export type Teammate = {
  id: string
  name: [string, string]
  share: number
  cheers: number
  /** The pictures of the badges; an "inactive" one isn't earned yet. */
  icons: string[]
}

/** Priya, who also writes in the community: `demo/community.ts` has her under the same id. */
const priya = '4410231'

/** The participant's teammates. `share` is each one's part of what they have done and raised together. */
export const teammates: Teammate[] = [
  {
    id: priya,
    name: ['Priya', 'Nair'],
    share: 0.43,
    cheers: 13,
    icons: ['trophy', 'inactive-flame', 'medal', 'sunrise', 'bike'],
  },
  {
    id: '5502',
    name: ['Wilhelmina', 'van der Berg-Oyelaran'],
    share: 0.35,
    cheers: 6,
    icons: ['medal'],
  },
  { id: '5503', name: ['Owen', 'Clarke'], share: 0.22, cheers: 0, icons: [] },
]

/** The ids of the teammates whom the participant has cheered. */
const cheered = perRegistration(() => new Set<string>([priya]))
/** Rounds miles and kilometres to one decimal, steps and minutes to whole numbers. */
const rounded = (amount: number) =>
  ['miles', 'km'].includes(contest().metric) ? Math.round(amount * 10) / 10 : Math.round(amount)
const ownTotal = () => rounded(activityRecord().list.reduce((sum, { amount }) => sum + amount, 0))

/** Lists the participant's team; `others.team` is what the teammates have done together. */
export function roster() {
  const { team } = contest().others
  const { first_name, last_name } = demo.person
  const others = teammates.map(({ id, name: [first_name, last_name], share, cheers, icons }) => ({
    first_name,
    last_name,
    activity: rounded(team * share),
    badge_details: icons.map((icon) => ({
      image_url: badgeUrl(icon, 'png'),
      image_alt_text: icon,
    })),
    user_esid: id,
    current_user_cheered: cheered().has(id),
    cheer_count: cheers + (cheered().has(id) ? 1 : 0),
  }))
  const own = {
    first_name,
    last_name,
    activity: ownTotal(),
    badge_details: [],
    user_esid: demo.user,
    current_user_cheered: false,
    cheer_count: 9,
  }
  return [...others, own].sort((one, other) => other.activity - one.activity)
}

const companyTeams = [
  'Northwind Riders',
  'Quay Cycles',
  'Dock Five',
  'Pump Room',
  'Night Shift',
  'Sails',
]

type Row = { rank: number; name: string; amount: number }

/** Returns the sorted rows of a leaderboard, with the participant or their team or company among them. */
function ranked(names: string[], most: number, own?: { name: string; amount: number }): Row[] {
  const others = names.map((name, at) => ({ name, amount: rounded(most * 0.93 ** at) }))
  return [...others, ...(own ? [own] : [])]
    .sort((one, other) => other.amount - one.amount)
    .map((row, at) => ({ rank: at + 1, ...row }))
}

const people =
  'Marcus Bell,Priya Nair,Wilhelmina van der Berg-Oyelaran,Tomás Herrera,June Okafor,Dev Patel,Grace Lindqvist,Owen Clarke,Amira Haddad,Sam Whitlock,Henry Cole,Isla Jensen'.split(
    ',',
  )
const teams =
  'The Breakwater Brigade,Gull Street School,Anchor & Co.,Friends of the North Pier Lighthouse,Salt and Steady,Fog Horns,Seven Bells,Dockside Striders,Low Tide Ladies'.split(
    ',',
  )

const rankOf = (rows: Row[], name: string | undefined) =>
  rows.find((row) => row.name === name)?.rank ?? 0

function boards() {
  const { metric, others, participants, teams: teamCount } = contest()
  const { team, company } = demo.registration
  // The best participant has done an 85th of the whole event's activity.
  const most = others.event / 85
  const own = `${demo.person.first_name} ${demo.person.last_name}`
  const individuals = ranked(people, most, { name: own, amount: ownTotal() })
  const teamRows = ranked(
    teams,
    most * 5,
    team && { name: team.name, amount: rounded(ownTotal() + others.team) },
  )
  const companies = ranked(
    ['Millrow Foods', 'Corvane', 'Seabright'],
    most * 20,
    company && { name: company.name, amount: rounded(ownTotal() + others.company) },
  )
  return {
    Participant: {
      total_activity_metric: metric,
      participant_rank: rankOf(individuals, own),
      total_participants: participants,
      participant_leaderboard_list: individuals,
    },
    Team: {
      total_activity_metric: metric,
      team_rank: rankOf(teamRows, team?.name),
      total_teams: teamCount,
      team_leaderboard_list: teamRows,
    },
    Company: {
      total_activity_metric: metric,
      company_rank: rankOf(companies, company?.name),
      total_companies: companies.length,
      company_leaderboard_list: companies,
    },
  }
}

/** Answers a call whose values are in the address. `apply` makes the change; false means an unknown entry. */
const change = (call: string, apply: (sent: URLSearchParams) => unknown) =>
  http.post(`*/mobiles/:edition/${call}`, ({ request }) => {
    const isKnown = apply(new URL(request.url).searchParams) !== false
    return HttpResponse.json({ status: isKnown ? 'success' : 'failed' })
  })

function entered(sent: URLSearchParams) {
  const [year, month, day] = (sent.get('date') ?? '').split('-').map(Number)
  const time = sent.get('duration') ?? ''
  const [hours, minutes] = time.split(':').map(Number)
  const isTimed = contest().metric === 'duration'
  return {
    date: new Date(year, month - 1, day).toLocaleDateString('en-US', { dateStyle: 'long' }),
    time,
    amount: isTimed ? hours * 60 + minutes : Number(sent.get('amount')) || 0,
  }
}

function sortEntries(): void {
  activityRecord().list.sort((one, other) => Date.parse(other.date) - Date.parse(one.date))
}

let added = 0

export const activityHub: DemoRoom = {
  settings: { halden: { motion_challenge_levels_enabled: 'true' } },
  replies: [
    change('createMotionActivity', (sent) => {
      activityRecord().list.unshift({ id: `new${++added}`, type: 'Walk', ...entered(sent) })
      sortEntries()
    }),
    change('updateMotionActivity', (sent) => {
      const entry = activityRecord().list.find(({ id }) => id === sent.get('id'))
      if (!entry) return false
      Object.assign(entry, entered(sent))
      sortEntries()
    }),
    change('deleteMotionActivity', (sent) => {
      const record = activityRecord()
      const kept = record.list.filter(({ id }) => id !== sent.get('id'))
      const isKnown = kept.length < record.list.length
      record.list = kept
      return isKnown
    }),
    change('updateMotionChallengeLevel', (sent) => {
      activityRecord().level = sent.get('id')
    }),
    change('addUserCheer', (sent) => cheered().add(sent.get('user_cheered') ?? '')),
    change('removeUserCheer', (sent) => {
      cheered().delete(sent.get('user_cheered') ?? '')
    }),
    http.get('*/mobiles/:edition/getMotionTeam', () => {
      const { team } = demo.registration
      const members = team ? roster() : []
      return HttpResponse.json({
        team_name: team?.name ?? null,
        total_team_activity: team ? rounded(ownTotal() + contest().others.team) : 0,
        total_activity_metric: contest().metric,
        total_team_members: members.length,
        team_member_list: members,
      })
    }),
    http.get('*/mobiles/:edition/getMotionCompany', () => {
      const { company } = demo.registration
      const total = rounded(ownTotal() + contest().others.company)
      return HttpResponse.json({
        company_name: company?.name ?? '',
        total_company_activity: total,
        total_activity_metric: contest().metric,
        total_participants: company?.participants ?? 0,
        team_list: companyTeams.map((name, at) => ({
          name,
          activity: rounded(total * (0.3 - at * 0.05)),
          team_captain: people[at],
        })),
      })
    }),
    ...(['Participant', 'Team', 'Company'] as const).map((board) =>
      http.get(`*/mobiles/:edition/getMotion${board}Leaderboard`, () =>
        HttpResponse.json(boards()[board]),
      ),
    ),
  ],
}
