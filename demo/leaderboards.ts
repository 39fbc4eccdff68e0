/*
 * Answers the leaderboard requests by mixing fixed amounts of others with what the demo's
 * participant, team and company have raised. `board` builds one ranking from the current state at
 * each request, so a new gift counts the next time the app asks. The handlers only wrap its rows,
 * rank and count in the field names of their reply. The two boards of game points are apart from
 * this: their students are fixed and don't depend on the event.
 */
import { HttpResponse, http } from 'msw'
import { teammates } from './activity-hub'
import { demo } from './state'
import { raisedBy } from './teams'

type Kind = 'participants' | 'school' | 'teams' | 'companies'
/**
 * Both levels can lack entries. An event listed in `others` doesn't fall back to `usual` for a
 * kind it lacks: event 2702 has no companies, so its company board holds at most the participant's
 * own.
 */
type Raised = Partial<Record<Kind, Record<string, number>>>

/** The amounts that others have raised, by event and leaderboard. */
const others: Record<string, Raised> = {
  // Harbour Walk
  '2701': {
    participants: {
      'Marcus Bell': 4120,
      'Tomás Herrera': 2870,
      'June Okafor': 2655,
      'Dev Patel': 1940,
      'Amira Haddad': 975,
      'Sam Whitlock': 940,
      'Grace Ito': 610,
      'Henry Cole': 480,
      'Isla Jensen': 120,
    },
    teams: { 'Seabright Striders': 12480, 'Pier Nine': 3110.5 },
    companies: { Seabright: 21400, 'Millrow Foods': 9850 },
  },
  // Lighthouse Run
  '2702': {
    participants: { 'Sam Whitlock': 1540, 'Grace Ito': 610 },
    teams: { 'Lamp Lighters': 2215.5 },
  },
  // Valley Ride
  '3301': {
    participants: { 'Jonas Brandt': 5300, 'Elena Diaz': 1875 },
    teams: { 'Quay Cycles': 7400 },
    companies: { Corvane: 18200 },
  },
  // Maple School
  '4101': {
    participants: { 'Mia Fischer': 310, 'Noah Gupta': 240 },
    school: { 'Noah Gupta': 240 },
    teams: { 'Oak School': 8300 },
  },
}
/** The amounts in events that aren't listed above. */
const usual: Raised = {
  participants: { 'Noah Gupta': 510, 'Zoe Marsh': 15 },
  teams: { 'Fast Forward': 1480 },
}

/** Returns the sorted rows of a leaderboard, and the rank of the participant or their team or company. */
function board(kind: Kind) {
  // Read inside the function, not at the top of the module, so that each call sees the current
  // person and registration.
  const { person, registration } = demo
  const { achieved, team, company } = registration
  const self = { name: `${person.first_name} ${person.last_name}`, achieved }
  // Undefined or empty for someone without a team or company. No own row is added then, and the
  // rank stays undefined, which JSON leaves out of the reply.
  const own = { participants: self, school: self, teams: team, companies: company }[kind]
  // Teammates appear among the participants only, not on the school board, and only if the
  // registration has a team.
  const ofTeam = kind === 'participants' && team ? teammates : []
  // Names are the keys, so a name that occurs twice gets one row and the later amount wins: live
  // amounts of teammates replace the fixed ones, and the own amount replaces both. Two people of
  // the same name can't both appear.
  const raised = {
    ...(others[demo.event.id] ?? usual)[kind],
    ...Object.fromEntries(ofTeam.map((one) => [one.name.join(' '), raisedBy(one)])),
    ...(own && { [own.name]: own.achieved }),
  }
  // Equal amounts still get different ranks, in the order they were added: someone new with 240 in
  // event 4101 comes third, after Noah Gupta with 240. Whole amounts show no cents, others at
  // least two digits, so 12480 becomes "$12,480" and 3110.5 becomes "$3,110.50".
  const rows = Object.entries(raised)
    .sort(([, one], [, other]) => other - one)
    .map(([name, amount], at) => ({
      rank: at + 1,
      name,
      total: `$${amount.toLocaleString('en-US', { minimumFractionDigits: amount % 1 ? 2 : 0 })}`,
    }))
  return { rows, rank: rows.find(({ name }) => name === own?.name)?.rank, count: rows.length }
}

const student = (first_name: string, last_name: string, total_points: number) => ({
  first_name,
  last_name,
  total_points,
})

/**
 * Nothing sorts these rows or gives them a rank, so callers have to pass the students from most to
 * fewest points.
 */
const students = (...data: object[]) => HttpResponse.json({ status: 'success', leaders: { data } })

export const leaderboardReplies = [
  http.get('*/getFundraisingLeaderboard', () => {
    const { rows, rank, count } = board('participants')
    return HttpResponse.json({
      fundraising_leaderboard: rows,
      school_leaderboard: board('school').rows,
      participant_rank: rank,
      total_participants: count,
    })
  }),
  http.get('*/getFundraisingTeamLeaderboard', () => {
    const { rows, rank, count } = board('teams')
    return HttpResponse.json({
      fundraising_team_leaderboard: rows,
      team_rank: rank,
      total_teams: count,
    })
  }),
  http.get('*/getFundraisingCompanyLeaderboard', () => {
    const { rows, rank, count } = board('companies')
    return HttpResponse.json({
      fundraising_company_leaderboard: rows,
      company_rank: rank,
      total_companies: count,
    })
  }),
  // These two rank students by the points of their games, not by what they have raised.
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
  http.get('*/getLeaderboardsRallybound', () => {
    // Puts the name under the field that the caller chooses and renames `total` to `amount`, which
    // stays a formatted text such as "$4,120", not a number.
    const rows = (kind: Kind, nameField: string) =>
      board(kind).rows.map(({ rank, name, total }) => ({ rank, [nameField]: name, amount: total }))
    return HttpResponse.json({
      status: 'success',
      data: {
        topFundraisers: rows('participants', 'participant'),
        topTeams: rows('teams', 'team'),
      },
    })
  }),
]
