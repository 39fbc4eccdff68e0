import { draw } from '../core/drawing'
import { loadQuietly } from '../core/load-record'
import { PL } from '../core/pl'
import type { ServerReply } from '../core/request'
import { backEnd } from '../core/settings'

type TeamPage = { team_name?: string }

/** These back ends keep the pages' stories as markup, and have calls of their own for them. */
const keepMarkup = [
  'ClassyClass',
  'DonorDriveClass',
  'ConvioClass',
  'ConvioZevoskClass',
  'RaisinClass',
]

/** The team's page also tells its name. */
export function loadTeamName(): void {
  const isMarkup = keepMarkup.includes(backEnd() ?? '')
  const endpoint = isMarkup ? 'updateTeamPageHtml' : 'updateTeamPage'
  loadQuietly<ServerReply<TeamPage>>(endpoint, ({ data }) => {
    if (!data) return
    PL.teamInfo = data
    draw('#home_fundraising_progress_team_name', data.team_name ?? '')
  })
}
