import { backEndCan } from '../core/back-end'
import { draw } from '../core/drawing'
import { loadQuietly } from '../core/load-record'
import { PL } from '../core/pl'
import type { ServerReply } from '../core/request'

type TeamPage = { team_name?: string }

/** The team's page also tells its name. */
export function loadTeamName(): void {
  const endpoint = backEndCan('keepMarkup') ? 'updateTeamPageHtml' : 'updateTeamPage'
  loadQuietly<ServerReply<TeamPage>>(endpoint, ({ data }) => {
    if (!data) return
    PL.teamInfo = data
    draw('#home_fundraising_progress_team_name', data.team_name ?? '')
  })
}
