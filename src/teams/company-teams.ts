import { draw, drawEach, html } from '../core/drawing'
import { failureNotice, loadingNotice, showInPlaceOfList } from '../core/parts/notice'
import { address, fetchReply, type ServerReply, succeeded } from '../core/server/request'
import { withSign } from '../core/texts/money'
import { text } from '../core/texts/text'

type CompanyTeamEntry = {
  teamName: string
  teamCaptain: string
  achieved: number | string
  goal: number | string
}

type Reply = ServerReply<{ teams?: CompanyTeamEntry[] }>

const list = '#team_company_teams_list'

/** Loads the teams of the company; the list of the last visit stays until then. `retry` loads the whole tab. */
export async function loadCompanyTeams(retry: () => unknown): Promise<void> {
  // Shows only if the list has no rows yet.
  showInPlaceOfList(list, loadingNotice())
  const url = address('getCompanyTeams')
  const { reply, outcome } = await fetchReply<Reply>(url, {
    silent: true,
    onlyLatest: 'getCompanyTeams',
  })
  if (reply && succeeded(reply)) draw(list, drawEach(reply.data?.teams ?? [], drawTeam))
  else if (outcome !== 'dropped') showInPlaceOfList(list, failureNotice(retry))
}

const drawTeam = ({ teamName, teamCaptain, achieved, goal }: CompanyTeamEntry) => html`<li>
  <div>${teamName}<small>${text('team_company_teams_list_row_captain')}${teamCaptain}</small></div>
  <small><b>${withSign(achieved)}</b> / ${withSign(goal)}</small>
</li>`
