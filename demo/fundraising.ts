/*
 * Answers the app's requests for donors, fundraising progress and new goals from the session's
 * current registration. Goals are written straight into that registration, so the next progress
 * reply already counts with them. The leaderboard replies are added at the end, and the settings
 * and links switch on the matching parts of the app.
 */
import { HttpResponse, http } from 'msw'
import { dayIn } from '../src/core/texts/dates'
import { inWords } from './dates'
import { donors, teamDonors, thankYou } from './donors'
import { inLanguageOf } from './language'
import { leaderboardReplies } from './leaderboards'
import type { DemoRoom } from './settings'
import { demo, form } from './state'

type Progress = { achieved: number; goal: number }

/**
 * A goal of 0 gives 0 percent instead of a division by zero. Otherwise the share is rounded:
 * 1234.5 of 2000 is 61.7, sent as 62.
 */
const progress = ({ achieved, goal }: Progress) => ({
  achieved,
  goal,
  percent: goal ? Math.round((achieved / goal) * 100) : 0,
})

const amount = (typed: string) => Number(typed.replace('$', ''))

/** Returns the back end's refusal of a goal that is too low or too high. */
function objection(goal: number) {
  // Both limits are themselves allowed: 99 is refused, 100 and 1,000,000 pass. `undefined` means
  // no objection, which is what the callers test for.
  if (goal < 100) return { error_message: 'too_low' }
  // With the code "2610" the app shows the back end's own message.
  const message = 'Your goal can be $1,000,000 at most.'
  return goal > 1_000_000 ? { status: 'failed', code: '2610', message } : undefined
}

const channels = ['facebook', 'twitter', 'sms', 'linkedin', 'whatsapp', 'snapchat']

/** Replies with a list of donors, and with the texts to thank them. */
function donorReply(edition: unknown, list: object[]) {
  // All channels share this one text; the reply repeats it under `ty-feed-facebook`, `ty-feed-sms`
  // and so on.
  const feed = {
    title: inLanguageOf(edition, thankYou.subject),
    description: inLanguageOf(edition, thankYou.post),
    url: 'https://walk.charity.example',
  }
  return HttpResponse.json({
    data: {
      donors: list,
      'ty-subject': inLanguageOf(edition, thankYou.subject),
      'ty-message': inLanguageOf(edition, thankYou.message),
      platforms: channels,
      ...Object.fromEntries(channels.map((channel) => [`ty-feed-${channel}`, [feed]])),
    },
  })
}

const replies = [
  http.get('*/mobiles/:edition/myDonors', ({ params }) => donorReply(params.edition, donors())),
  http.get('*/mobiles/:edition/teamDonors', ({ params }) =>
    donorReply(params.edition, teamDonors()),
  ),
  http.get('*/mobiles/:edition/myFundraising', ({ params }) => {
    // Taking out team and company leaves the participant's own amounts in `own`.
    const { team, company, ...own } = demo.registration
    const { id, name, date } = demo.event
    // Rounds up, so 2.3 days count as 3. For past events the number is zero or negative.
    const daysLeft = Math.ceil((dayIn(date).getTime() - Date.now()) / 86_400_000)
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
      event: {
        esid: id,
        name: inLanguageOf(params.edition, name),
        date,
        prettyDate: inWords(date),
        daysLeft: { days: daysLeft },
      },
    })
  }),
  http.post('*/mobiles/:edition/updatePersonalGoal', async ({ request }) => {
    const goal = amount((await form(request)).goal)
    const web_response = objection(goal)
    // Returns before the assignment, so a refused goal leaves the former one in place.
    if (web_response) return HttpResponse.json({ web_response })
    demo.registration.goal = goal
    return HttpResponse.json({ web_response: { contentStatus: true } })
  }),
  http.post('*/mobiles/:edition/updateTeamGoal', async ({ request }) => {
    const { team } = demo.registration
    // Covers people without a team as well as members who aren't captain.
    if (!team?.captain) return HttpResponse.json({ status: 'failed', web_response: {} })
    const goal = amount((await form(request)).teamGoal)
    const web_response = objection(goal)
    if (web_response) return HttpResponse.json({ status: 'failed', web_response })
    team.goal = goal
    return HttpResponse.json({ status: 'success' })
  }),
]

export const fundraising: DemoRoom = {
  settings: {
    all: { enable_companies: 'true' },
    // River Walk, with the back end Rallybound
    '4201': { rallybound_leaderboard: 'true' },
    // Maple School
    '4101': { display_zev_leaderboards: 'true' },
  },
  links: {
    all: { personal_donation_form: 'https://give.charity.example/form?s=:source&t=:sub_source' },
  },
  replies: [...replies, ...leaderboardReplies],
}
