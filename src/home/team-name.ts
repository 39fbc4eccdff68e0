import { draw } from '../core/drawing'
import { PL } from '../core/pl'
import { address, ajaxRequest, type ServerReply } from '../core/request'
import { backEnd } from '../core/settings'

type TeamPage = { team_name?: string; content?: string; content_text?: string }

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
  ajaxRequest<ServerReply<TeamPage>>({
    url: address(isMarkup ? 'updateTeamPageHtml' : 'updateTeamPage'),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success({ data }) {
      if (!data) return
      PL.teamInfo = data
      draw('#home_fundraising_progress_team_name', data.team_name ?? '')
    },
  })
}
