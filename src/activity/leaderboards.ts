import { activityCategory } from '../core/analytics'
import { all, type Content, draw, hide, html, show, showIf } from '../core/drawing'
import { board, rankCell } from '../core/parts/board-table'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { type Place, wordsOf } from './board-words'
import { type ActivityMetric, activityFigure, totalLabel } from './figures'
import type { Side } from './home-figures'

type Row = { rank: number | string; name?: string; amount: number | string }

export type ActivityLeaderboard = {
  total_activity_metric: ActivityMetric
  participant_rank?: number | string
  total_participants?: number | string
  participant_leaderboard_list?: Row[]
  team_rank?: number | string
  total_teams?: number | string
  team_leaderboard_list?: Row[]
  company_rank?: number | string
  total_companies?: number | string
  company_leaderboard_list?: Row[]
}

type Board = {
  endpoint: string
  /** The field of `PL` that holds the latest reply, from which the complete board is drawn. */
  kept: `get_active_${Side}_leaderboard`
  list: 'participant_leaderboard_list' | 'team_leaderboard_list' | 'company_leaderboard_list'
  rank: 'participant_rank' | 'team_rank' | 'company_rank'
  count: 'total_participants' | 'total_teams' | 'total_companies'
  /** The fewest rows with a "Show all", which opens a dialog with all boards. */
  longFrom: number
  expand: TextKey
  collapse: TextKey
  /** What analytics gets on home: the action, and the labels for the board and its "Show all". */
  reports: { action: string; board: string; all: string }
}

const boards: Record<Side, Board> = {
  my: {
    endpoint: 'getMotionParticipantLeaderboard',
    kept: 'get_active_my_leaderboard',
    list: 'participant_leaderboard_list',
    rank: 'participant_rank',
    count: 'total_participants',
    longFrom: 11,
    expand: 'motion_leaderboard_expand',
    collapse: 'motion_leaderboard_collapse',
    reports: { action: 'activity', board: 'leaderboard', all: 'show all rankings' },
  },
  team: {
    endpoint: 'getMotionTeamLeaderboard',
    kept: 'get_active_team_leaderboard',
    list: 'team_leaderboard_list',
    rank: 'team_rank',
    count: 'total_teams',
    // Odd, but kept: teams have "Show all" from ten rows on, the other boards from eleven.
    longFrom: 10,
    expand: 'motion_team_leaderboard_expand',
    collapse: 'motion_team_leaderboard_collapse',
    reports: { action: 'activity', board: 'team leaderboard', all: 'show all team rankings' },
  },
  company: {
    endpoint: 'getMotionCompanyLeaderboard',
    kept: 'get_active_company_leaderboard',
    list: 'company_leaderboard_list',
    rank: 'company_rank',
    count: 'total_companies',
    longFrom: 11,
    expand: 'motion_company_leaderboard_expand',
    collapse: 'motion_company_leaderboard_collapse',
    reports: { action: 'company progress', board: 'leaderboard', all: 'show all rankings' },
  },
}
const sides = Object.keys(boards) as Side[]

/** The number of rows that a board shows on its page. */
const shownRows = 10

/** The ids of a board on the activity page ("hub"), on home, and on the card of Kylmar's editions. */
const boardIds: Record<Place, (whose: Side) => string> = {
  hub: (whose) => `mobile_get_active_my_activity_${whose}_rankings`,
  home: (whose) => `home_${whose}_activity_rankings`,
  kylmar: (whose) => `home_kylmar_${whose}_activity_rankings`,
}
const { hub: hubBoard, home: homeBoard } = boardIds

const bar = 'mobile_get_active_my_activity_leaderboard_selection'
export const boardTabs = tabSet({
  getActiveEventLeaderboardMyRankingsClick: {
    bar,
    id: `${bar}_my_rankings_th`,
    label: 'mobile_get_active_my_activity_leaderboard_my_rankings',
    panel: `#${hubBoard('my')}`,
    report: [activityCategory, 'my activity leaderboards', 'individuals'],
  },
  getActiveEventLeaderboardTeamRankingsClick: {
    bar,
    id: `${bar}_team_rankings_th`,
    label: 'mobile_get_active_my_activity_leaderboard_team_ranking',
    panel: `#${hubBoard('team')}`,
    report: [activityCategory, 'my activity leaderboards', 'teams'],
  },
  getActiveEventLeaderboardCompanyRankingsClick: {
    bar,
    id: `${bar}_company_rankings_th`,
    label: 'mobile_get_active_my_activity_leaderboard_comp_ranking',
    panel: `#${hubBoard('company')}`,
    // Analytics has this tab in another category than the two above.
    report: ['mobile get active', 'my activity', 'company rankings tab'],
  },
})

const showAll = (whose: Side, place: Place) => `
  <button class="quiet hidden all_${whose}_activity_rankings" data-action="showAllActivityRankings"
    data-args='["${whose}","${place}"]'>
    <span langId="${wordsOf(whose, place).showAll}"></span>
    <i class="icon-chevron-right"></i></button>`

/** The markup of one board behind a tab, below the line with the participant's own rank. */
export function boardWithRank(whose: Side, place: 'hub' | 'kylmar'): string {
  return `
    <div id="${boardIds[place](whose)}" class="${whose === 'my' ? '' : 'hidden'}">
      <p class="sub ${whose}_activity_rank"></p>
      <table class="rank"></table>
      ${showAll(whose, place)}
    </div>`
}

/** The card with the leaderboards on the activity page. */
export const hubBoards = `
  <section id="mobile_get_active_activity_leaderboards" class="card">
    <h2 langId="mobile_get_active_my_activity_leaderboard_activity_heading"></h2>
    ${boardTabs.tabBar(bar)}
    ${sides.map((whose) => boardWithRank(whose, 'hub')).join('')}
  </section>`

/** The markup of a board on home, folded below the figures. */
export const foldedBoard = (whose: Side): string => `
  <details id="${homeBoard(whose)}" class="fold hidden">
    <summary data-action="reportActivityLeaderboard" data-args='["${whose}"]'>
      <span class="if-closed" langId="${boards[whose].expand}"></span>
      <span class="if-open" langId="${boards[whose].collapse}"></span>
      <i class="icon-chevron-down"></i>
    </summary>
    <table class="rank"></table>
    ${showAll(whose, 'home')}
  </details>`

/** Loads the leaderboards of participants, teams and companies. */
export const getMotionLeaderBoards = () => Promise.all(sides.map(loadBoard))

async function loadBoard(whose: Side): Promise<void> {
  const { endpoint, kept, list } = boards[whose]
  const url = address(endpoint)
  const { outcome, reply } = await fetchReply<ActivityLeaderboard>(url, {
    silent: true,
    onlyLatest: endpoint,
  })
  // A refusal has no list, so the former board stays.
  if (reply?.[list]) {
    PL[kept] = reply
    drawBoard(whose, reply)
  }
  if (outcome === 'dropped' || PL[kept]) return
  hide(`#${homeBoard(whose)}`)
  draw(`.${whose}_activity_rank`, text('time_out'))
}

function drawBoard(whose: Side, reply: ActivityLeaderboard): void {
  const { list, longFrom } = boards[whose]
  const length = reply[list]?.length ?? 0
  for (const place of ['hub', 'home', 'kylmar'] as const) {
    const board = `#${boardIds[place](whose)}`
    // Home's activity card has no line for the own rank, so only its table is drawn.
    draw(`${board} .${whose}_activity_rank`, ownRank(whose, place, reply))
    draw(`${board} table`, tableOf(whose, shownRows, place))
  }
  showIf(length >= longFrom, `.all_${whose}_activity_rankings`)
  // Kylmar's card offers "Show all" only if there are more rows than it shows.
  showIf(length > shownRows, `#${boardIds.kylmar(whose)} .all_${whose}_activity_rankings`)
  show(`#${homeBoard(whose)}`)
}

/** "Your rank: 5 out of 120" */
function ownRank(whose: Side, place: Place, reply: ActivityLeaderboard): Content {
  const { rank, count } = boards[whose]
  if (!(Number(reply[rank]) > 0)) return ''
  const words = wordsOf(whose, place)
  return html`<b>${text(words.rank, { [`<${rank}>`]: reply[rank] })}</b>
    ${text(words.outOf)} ${text(words.count, { [`<${count}>`]: reply[count] })}`
}

/** The table with the first `most` rows of the latest reply. */
export function tableOf(whose: Side, most: number, place: Place = 'hub'): Content {
  const reply = PL[boards[whose].kept]
  if (!reply) return ''
  const { rankHeading, nameHeading, totalHeading } = wordsOf(whose, place)
  const total = totalLabel(totalHeading, reply.total_activity_metric)
  return board([text(rankHeading), text(nameHeading), total], rowsOf(whose, 0, most))
}

export function rowsOf(whose: Side, from: number, to: number): Content[][] {
  const { kept, list } = boards[whose]
  const reply = PL[kept]
  if (!reply) return []
  const figure = ({ amount }: Row) => activityFigure(amount, reply.total_activity_metric)
  const rows = reply[list]?.slice(from, to) ?? []
  return rows.map((row) => [rankCell(row.rank), row.name ?? '', figure(row)])
}

/** Reports a tap on a board's heading, before the board opens or closes: `[open]` still is the former state. */
export function reportActivityLeaderboard(whose: Side): void {
  const { action, board } = boards[whose].reports
  const isOpen = all(`#${homeBoard(whose)}[open]`).length > 0
  PL.gaTrackEvent('home', action, `${isOpen ? 'close' : 'show'} ${board}`)
}

export function reportAllRankings(whose: Side, place: Place): void {
  const { action, all } = boards[whose].reports
  if (place === 'home') return PL.gaTrackEvent('home', action, all)
  const page = place === 'hub' ? 'mobile get active' : 'mobile home'
  // Odd, but kept: on the activity page and Kylmar's card, analytics only counts the board of participants.
  if (whose === 'my') PL.gaTrackEvent(page, 'my activity', all)
}
