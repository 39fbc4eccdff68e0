import { type Content, draw, drawEach, hide, html, show, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'
import { text } from '../core/texts/text'
import { type ActivityMetric, figureWithUnit } from './figures'
import { drawTotals, groupTotals, offerRetryIfEmpty } from './group-totals'

type Team = { name: string; activity: number; team_captain: string }

type CompanyActivity = {
  company_name: string
  total_company_activity?: number
  total_activity_metric: ActivityMetric
  total_participants: number
  team_list?: Team[]
}

const ids = 'mobile_get_active_company_activity'

export const companyActivity = `
  <section class="card hero">
    ${groupTotals(ids)}
  </section>
  <section class="card">
    <h2 id="${ids}_team_stats_title"></h2>
    <ul id="${ids}_team_stats" class="entries"></ul>
    <div id="${ids}_view_more_div" class="hidden">
      <button id="${ids}_view_more" class="quiet" data-action="viewMoreTeams">
        <span langId="${ids}_view_more"></span> <i class="icon-chevron-down"></i>
      </button>
    </div>
  </section>`

/** Whether the event shows companies, and the participant belongs to one. */
export function hasCompany(): boolean {
  const company = PL.responses.getUserInfo?.company
  return PL.enable_company && PL.showCompanyProgress && Number(company?.id) > 0
}

export async function getMotionCompany(): Promise<void> {
  if (!hasCompany()) return
  const endpoint = 'getMotionCompany'
  const options = { silent: true, onlyLatest: endpoint }
  const { outcome, reply } = await fetchReply<CompanyActivity>(address(endpoint), options)
  if (reply?.total_company_activity !== undefined) drawCompany(reply, reply.total_company_activity)
  if (outcome !== 'dropped') offerRetryIfEmpty(ids, 'team_stats', getMotionCompany)
}

function drawCompany(company: CompanyActivity, total: number): void {
  const { company_name, total_activity_metric: metric } = company
  drawTotals(ids, total, company.total_participants, metric)
  draw(
    `#${ids}_team_stats_title`,
    text(`${ids}_team_stats_title`, { '<company_name>': company_name }),
  )
  const teams = company.team_list ?? []
  draw(
    `#${ids}_team_stats`,
    drawEach(teams, (team, at) => teamRow(team, metric, at >= shownAtFirst)),
  )
  showIf(teams.length > shownAtFirst, `#${ids}_view_more_div`)
}

/** The number of teams that show before people tap "View more". */
const shownAtFirst = 5

const teamRow = (team: Team, metric: ActivityMetric, isHidden: boolean): Content => html`
  <li class=${isHidden ? 'hidden' : ''}>
    <div>
      ${team.name}
      <small>${text(`${ids}_team_stats_coach`)} ${team.team_captain}</small>
    </div>
    <div>${figureWithUnit(team.activity, metric)}</div>
  </li>`

export function viewMoreTeams(): void {
  PL.gaTrackEvent('mobile get active', 'company activity', 'view more teams button')
  show(`#${ids}_team_stats li`)
  hide(`#${ids}_view_more_div`)
}
