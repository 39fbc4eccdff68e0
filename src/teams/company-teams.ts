import { draw, html } from '../core/drawing'
import { loadQuietly } from '../core/load-record'
import { type ServerReply, succeeded } from '../core/request'
import { text } from '../core/text'

type CompanyTeamEntry = {
  teamName: string
  teamCaptain: string
  achieved: number | string
  goal: number | string
}

export function loadCompanyTeams(): void {
  loadQuietly<ServerReply<{ teams?: CompanyTeamEntry[] }>>('getCompanyTeams', (reply) => {
    if (!succeeded(reply)) return
    draw('#team_company_teams_list', (reply.data?.teams ?? []).map(drawTeam))
  })
}

const drawTeam = ({ teamName, teamCaptain, achieved, goal }: CompanyTeamEntry) => html`<li>
  <div>${teamName}<small>${text('team_company_teams_list_row_captain')}${teamCaptain}</small></div>
  <small><b>$${achieved}</b> / $${goal}</small>
</li>`
