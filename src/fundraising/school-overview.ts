import { draw, hide, show } from '../core/drawing'
import { address, fetchReply, hasFailed } from '../core/server/request'

type SchoolOverview = { students_registered: number; total_emails: number; challenges: number }

const circles = '#qmr_team_progress_circles_div'

/** Loads and shows the totals of a school on its page. */
export async function drawSchoolOverview(): Promise<void> {
  const url = address('getZEVSchoolOverview')
  const { reply: school, outcome } = await fetchReply<SchoolOverview>(url, { silent: true })
  if (hasFailed(outcome)) hide(circles)
  if (!school) return
  // The school's page spells these ids without the second "r" of "progress".
  draw('#qmr_team_progess_students_circle', school.students_registered)
  draw('#qmr_team_progess_emails_circle', school.total_emails)
  draw('#qmr_team_progess_challenges_circle', school.challenges)
  show(circles)
}
