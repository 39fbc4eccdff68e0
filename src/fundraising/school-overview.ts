import { draw, hide, show } from '../core/drawing'
import { address, ajaxRequest } from '../core/request'

type SchoolOverview = { students_registered: number; total_emails: number; challenges: number }

/** What a whole school has done, in the circles of its team page. */
export function drawSchoolOverview(): void {
  ajaxRequest<SchoolOverview>({
    url: address('getZEVSchoolOverview'),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success({ students_registered, total_emails, challenges }) {
      draw('#qmr_team_progess_students_circle', students_registered)
      draw('#qmr_team_progess_emails_circle', total_emails)
      draw('#qmr_team_progess_challenges_circle', challenges)
      show('#qmr_team_progress_circles_div')
    },
    error: () => hide('#qmr_team_progress_circles_div'),
  })
}
