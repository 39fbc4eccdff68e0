import { HttpResponse, http } from 'msw'
import { demo } from './state'

type Row = { rank: number; name: string; total: string }

/** Names with what they have raised, the most first. */
const board = (raised: Record<string, number>): Row[] =>
  Object.entries(raised)
    .sort(([, one], [, other]) => other - one)
    .map(([name, amount], at) => ({
      rank: at + 1,
      name,
      total: `$${amount.toLocaleString('en-US', { minimumFractionDigits: amount % 1 ? 2 : 0 })}`,
    }))

type Boards = Partial<Record<'participants' | 'teams' | 'companies' | 'school', Row[]>>

const boards: Record<string, Boards> = {
  '2701': {
    participants: board({
      'Marcus Bell': 4120,
      'Priya Nair': 3985,
      'Wilhelmina van der Berg-Oyelaran': 3410.25,
      'Tomás Herrera': 2870,
      'June Okafor': 2655,
      'Dev Patel': 1940,
      'Ana Torres': 1234.5,
      'Owen Clarke': 1180,
      'Amira Haddad': 975,
      'Sam Whitlock': 940,
      'Grace Ito': 610,
      'Henry Cole': 480,
      'Isla Jensen': 120,
    }),
    teams: board({ 'Seabright Striders': 12480, 'Tide Walkers': 5480, 'Pier Nine': 3110.5 }),
    companies: board({ Seabright: 21400, 'Millrow Foods': 9850 }),
  },
  '2702': {
    participants: board({ 'Sam Whitlock': 1540, 'Grace Ito': 610, 'Ana Torres': 320 }),
    teams: board({ 'Lamp Lighters': 2215.5 }),
  },
  '3301': {
    participants: board({ 'Jonas Brandt': 5300, 'Ana Torres': 2650, 'Elena Diaz': 1875 }),
    teams: board({ 'Northwind Riders': 9120, 'Quay Cycles': 7400 }),
    companies: board({ 'Northwind Marine': 31480, Corvane: 18200 }),
  },
  '4101': {
    participants: board({ 'Mia Fischer': 310, 'Noah Gupta': 240, 'Kim Adler': 85 }),
    school: board({ 'Noah Gupta': 240, 'Kim Adler': 85 }),
    teams: board({ 'Oak School': 8300, 'Maple School': 4120 }),
  },
  '4105': {
    participants: board({ 'Noah Gupta': 510, 'Kim Adler': 320, 'Zoe Marsh': 95 }),
    teams: board({ 'Fast Forward': 1480, 'The Otters': 960 }),
  },
}

/** In the other events: the participant and their team, between two others. */
function usual(): Boards {
  const { person, registration } = demo
  const { team, achieved } = registration
  const name = `${person.first_name} ${person.last_name}`
  return {
    participants: board({ 'Noah Gupta': 510, [name]: achieved, 'Zoe Marsh': 15 }),
    teams: board({ 'Fast Forward': 1480, ...(team && { [team.name]: team.achieved }) }),
  }
}

const reply = (fill: (boards: Boards) => object) => () =>
  HttpResponse.json(fill(boards[demo.event.id] ?? usual()))

const student = (first_name: string, last_name: string, total_points: number) => ({
  first_name,
  last_name,
  total_points,
})

const students = (...data: object[]) => HttpResponse.json({ status: 'success', leaders: { data } })

export const leaderboardReplies = [
  http.get(
    '*/getFundraisingLeaderboard',
    reply(({ participants = [], school }) => ({
      fundraising_leaderboard: participants,
      school_leaderboard: school,
      participant_rank: participants.find(({ name }) => name.startsWith(demo.person.first_name))
        ?.rank,
      total_participants: participants.length,
    })),
  ),
  http.get(
    '*/getFundraisingTeamLeaderboard',
    reply(({ teams = [] }) => ({
      fundraising_team_leaderboard: teams,
      team_rank: teams.find(({ name }) => name === demo.registration.team?.name)?.rank,
      total_teams: teams.length,
    })),
  ),
  http.get(
    '*/getFundraisingCompanyLeaderboard',
    reply(({ companies = [] }) => ({
      fundraising_company_leaderboard: companies,
      company_rank: companies.find(({ name }) => name === demo.registration.company?.name)?.rank,
      total_companies: companies.length,
    })),
  ),
  http.get('*/getSchoolLeaderBoard', () =>
    students(
      student('Noah', 'Gupta', 420),
      student('Kim', 'Adler', 365),
      student('Lea', 'Ito', 90),
    ),
  ),
  http.get('*/getNationwideLeaderBoard', () =>
    students(
      student('Zoe', 'Marsh', 1280),
      student('Eli', 'Stone', 1215),
      student('Ruth', 'Vega', 1190),
      student('Max', 'Orr', 1020),
      student('Ivy', 'Lund', 985),
    ),
  ),
  http.get('*/getLeaderboardsRallybound', () =>
    HttpResponse.json({
      status: 'success',
      data: {
        topFundraisers: [
          { rank: 1, participant: 'Jonas Brandt', amount: '$5,300' },
          { rank: 2, participant: 'Ana Torres', amount: '$2,650.00' },
          { rank: 3, participant: 'Elena Diaz', amount: '$1,875.50' },
        ],
        topTeams: [
          { rank: 1, team: 'Northwind Riders', amount: '$9,120' },
          { rank: 2, team: 'Quay Cycles', amount: '$7,400' },
        ],
      },
    }),
  ),
]
