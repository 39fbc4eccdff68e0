import { HttpResponse, http } from 'msw'
import { demo, form } from './state'

type Progress = { achieved: number; goal: number }

const progress = ({ achieved, goal }: Progress) => ({
  achieved,
  goal,
  percent: goal ? Math.round((achieved / goal) * 100) : 0,
})

const amount = (typed: string) => Number(typed.replace('$', ''))

export const fundraisingReplies = [
  http.get('*/mobiles/:edition/myFundraising', () => {
    const { team, company, ...own } = demo.registrations[demo.event.id]
    const { id, name, date, prettyDate } = demo.event
    const daysLeft = Math.ceil((Date.parse(date) - Date.now()) / 86_400_000)
    return HttpResponse.json({
      data: {
        ...progress(own),
        TeamFundraising: Boolean(team),
        teamProgress: team && progress(team),
        CompanyFundraising: Boolean(company),
        CompanyName: company?.name,
        CompanyTeamCount: company?.teams,
        CompanyParticipantCount: company?.participants,
        companyProgress: company && progress(company),
      },
      event: { esid: id, name, date, prettyDate, daysLeft: { days: daysLeft } },
    })
  }),
  http.post('*/mobiles/:edition/updatePersonalGoal', async ({ request }) => {
    const goal = amount((await form(request)).goal)
    if (goal < 100) return HttpResponse.json({ web_response: { error_message: 'too_low' } })
    if (goal > 1_000_000) {
      const message = 'Your goal can be $1,000,000 at most.'
      return HttpResponse.json({ web_response: { status: 'failed', code: '2610', message } })
    }
    demo.registrations[demo.event.id].goal = goal
    return HttpResponse.json({ web_response: { contentStatus: true } })
  }),
  http.post('*/mobiles/:edition/updateTeamGoal', async ({ request }) => {
    const { team } = demo.registrations[demo.event.id]
    if (!team?.captain) return HttpResponse.json({ status: 'failed', web_response: {} })
    team.goal = amount((await form(request)).teamGoal)
    return HttpResponse.json({ status: 'success' })
  }),
]
