import { HttpResponse, http } from 'msw'
import { moneyText } from '../src/core/texts/money'
import { roster, type Teammate, teammates } from './activity-hub'
import type { DemoRoom } from './settings'
import { demo } from './state'

/** Returns an amount without its dollar sign: "1,234.50", or "1 234,50" in French. */
const plainAmount = (amount: number) => moneyText(amount).replace(/\s*\$/, '')

const valleyRide = '3301'
/** The number of further teammates, who have raised five dollars each: in the Valley Ride the list is long. */
const riders = () => (demo.event.id === valleyRide ? 990 : 0)

export function raisedBy({ share }: Teammate): number {
  const { team, achieved } = demo.registration
  return team ? Math.floor(share * (team.achieved - achieved - 5 * riders())) : 0
}

/** Returns the participant and their teammates, with what each has raised. */
function members() {
  const { team, achieved, goal } = demo.registration
  if (!team) return []
  const raised = new Map(teammates.map((one) => [one.id, raisedBy(one)]))
  const people = roster().map((member, at) => {
    const isSelf = member.user_esid === demo.user
    return {
      ...member,
      achieved: plainAmount(isSelf ? achieved : (raised.get(member.user_esid) ?? 0)),
      goal: plainAmount(isSelf ? goal : 2000 - at * 250),
      team_captain: isSelf && team.captain,
    }
  })
  const crowd = Array.from({ length: riders() }, (_, at) => ({
    first_name: 'Rider',
    last_name: String(at + 1),
    user_esid: `449${at}`,
    achieved: '5',
    goal: '100',
    team_captain: false,
    cheer_count: at % 5,
    current_user_cheered: false,
  }))
  return [...people, ...crowd]
}

/** Returns the participant's own team and two others of the company. */
function companyTeams() {
  const { company, team } = demo.registration
  if (!company || !team) return []
  const others = company.achieved - team.achieved
  const goal = company.goal / 10
  return [
    companyTeam(team.name, 'Marcus Bell', team.achieved, team.goal),
    companyTeam('Counting Steps', 'Grace Okafor', Math.round(others * 0.12), goal),
    companyTeam(
      'The Blister Sisters and Brothers',
      'Wilhelmina van der Berg-Oyelaran',
      Math.round(others * 0.23),
      goal,
    ),
  ]
}

const companyTeam = (teamName: string, teamCaptain: string, achieved: number, goal: number) => ({
  teamName,
  teamCaptain,
  achieved: plainAmount(achieved),
  goal: plainAmount(goal),
})

export const teams: DemoRoom = {
  replies: [
    http.get('*/mobiles/:edition/teamListOnly', () =>
      HttpResponse.json({ data: { members: members() } }),
    ),
    http.get('*/mobiles/:edition/teamEmails', ({ request }) => {
      const asked = new URL(request.url).searchParams.get('team_members')?.split('_')
      // One teammate has no phone number.
      const entries = members()
        .map(({ user_esid, first_name }, at) => ({
          user_esid,
          email: `${first_name.toLowerCase()}@example.org`,
          phone: at === 1 ? '' : '9025550143',
        }))
        .filter(({ user_esid }) => asked?.includes(user_esid))
      return HttpResponse.json({
        emailList: entries.map(({ email }) => email).join(),
        esid_emails: Object.fromEntries(entries.map(({ user_esid, email }) => [user_esid, email])),
        esid_phone: Object.fromEntries(entries.map(({ user_esid, phone }) => [user_esid, phone])),
      })
    }),
    http.get('*/mobiles/:edition/getCompanyTeams', () =>
      HttpResponse.json({
        success: Boolean(demo.registration.company),
        data: { teams: companyTeams() },
      }),
    ),
  ],
}
