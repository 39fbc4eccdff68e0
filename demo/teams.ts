import { HttpResponse, http } from 'msw'
import { moneyText } from '../src/core/texts/money'
import { roster } from './activity-hub'
import type { DemoRoom } from './settings'
import { demo } from './state'

/** "1,234.50", or "1 234,50" in French. */
const inDollars = (amount: number) => moneyText(amount).replace(/\s*\$/, '')

/** The teammates of the activity page, with what they raise; the riders are many. */
function members() {
  const { team, achieved, goal } = demo.registration
  if (!team) return []
  const teammates = roster().map((member, at) => {
    const isSelf = member.user_esid === demo.user
    return {
      ...member,
      achieved: inDollars(isSelf ? achieved : 1850 - at * 237.5),
      goal: inDollars(isSelf ? goal : 2000 - at * 250),
      team_captain: isSelf && team.captain,
    }
  })
  const crowd = Array.from({ length: demo.event.id === '3301' ? 990 : 0 }, (_, at) => ({
    first_name: 'Rider',
    last_name: String(at + 1),
    user_esid: `449${at}`,
    achieved: String(at % 90),
    goal: '100',
    team_captain: false,
    cheer_count: at % 5,
    current_user_cheered: false,
  }))
  return [...teammates, ...crowd]
}

const companyTeam = (teamName: string, teamCaptain: string, achieved: number, goal: number) => ({
  teamName,
  teamCaptain,
  achieved: inDollars(achieved),
  goal: inDollars(goal),
})

export const teams: DemoRoom = {
  replies: [
    http.get('*/mobiles/:edition/teamListOnly', () =>
      HttpResponse.json({ data: { members: members() } }),
    ),
    http.get('*/mobiles/:edition/teamEmails', ({ request }) => {
      const asked = new URL(request.url).searchParams.get('team_members')?.split('_')
      // One of them has given no number.
      const entries = members()
        .map(({ user_esid, first_name }, at) => ({
          user_esid,
          email: `${first_name.toLowerCase()}@example.org`,
          phone: at === 1 ? '' : '9025550143',
        }))
        .filter(({ user_esid }) => asked?.includes(String(user_esid)))
      return HttpResponse.json({
        emailList: entries.map(({ email }) => email).join(),
        esid_emails: Object.fromEntries(entries.map(({ user_esid, email }) => [user_esid, email])),
        esid_phone: Object.fromEntries(entries.map(({ user_esid, phone }) => [user_esid, phone])),
      })
    }),
    http.get('*/mobiles/:edition/getCompanyTeams', () =>
      HttpResponse.json({
        success: Boolean(demo.registration.company),
        data: {
          teams: [
            companyTeam('Northwind Riders', 'Marcus Bell', 9120, 12000),
            companyTeam('Counting Steps', 'Grace Okafor', 2775, 5000),
            companyTeam(
              'The Blister Sisters and Brothers',
              'Wilhelmina van der Berg-Oyelaran',
              5125,
              5000,
            ),
          ],
        },
      }),
    ),
  ],
}
