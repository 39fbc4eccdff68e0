import { appCfg } from '../core/config'
import { createOLMbox } from '../core/dialogs/dialogs'
import { all, type Content, draw, hide, html, showIf } from '../core/drawing'
import { backEnd } from '../core/edition/back-end'
import { hasLeaderboardPerTab, hasMissions, isKylmarEdition } from '../core/edition/editions'
import { board, drawBoard, rankCell, readAmount } from '../core/parts/board-table'
import { tabSet } from '../core/parts/tabs'
import { type Card, PL } from '../core/pl'
import { address, fetchReply, hasFailed } from '../core/server/request'
import { moneyText } from '../core/texts/money'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import './leaderboards.css'

export type LeaderboardRow = { rank: number | string; name?: string; total?: number | string }

/** The part of ids, texts and fields that tells the boards apart; the board of participants has none. */
type Part = '' | 'team_' | 'company_'

type Board = {
  endpoint: string
  /** The field of `PL` with the complete list, for "Show all". */
  kept: `home${'' | 'Team' | 'Company'}FundraiserLeaderboard`
  invitation: TextKey
  /** The tab of the progress to which the board belongs. */
  whose: 'my' | 'team' | 'company'
  /** The fields of the reply with the number of entries and with the participant's own rank. */
  count: string
  rank: string
  isOffered(): boolean
}

/** Whether the back end has the boards of participants and teams; two don't. */
const hasBoards = () => !['ClassyClass', 'DonorDriveClass'].includes(backEnd() ?? '')

/** Whether the chosen tab of the progress shows the board of teams or that of participants. */
const isOnTab = (ranked: 'teams' | 'participants') =>
  !hasLeaderboardPerTab() || PL.isTeamInView === (ranked === 'teams')

const boards: Record<Part, Board> = {
  '': {
    endpoint: 'getFundraisingLeaderboard',
    kept: 'homeFundraiserLeaderboard',
    invitation: 'fundraiser_leaderboard_expand',
    whose: 'my',
    count: 'total_participants',
    rank: 'participant_rank',
    isOffered: () => hasBoards() && isOnTab('participants'),
  },
  team_: {
    endpoint: 'getFundraisingTeamLeaderboard',
    kept: 'homeTeamFundraiserLeaderboard',
    invitation: 'fundraiser_team_leaderboard_open',
    whose: 'team',
    count: 'total_teams',
    rank: 'team_rank',
    isOffered: () => hasBoards() && isOnTab('teams'),
  },
  company_: {
    endpoint: 'getFundraisingCompanyLeaderboard',
    kept: 'homeCompanyFundraiserLeaderboard',
    invitation: 'fundraiser_company_leaderboard_open',
    whose: 'company',
    count: 'total_companies',
    rank: 'company_rank',
    // All editions with a leaderboard per tab are Kylmar's, so the tabs don't matter here.
    isOffered: () => !isKylmarEdition(),
  },
}

const schoolBar = 'zevelm_leaderboard_selection_table'

/** The tabs for the boards of the school and of its region. */
const { tabBar, tabTaps: schoolTabTaps } = tabSet({
  zevelmLeaderboardSelectionMySchoolClick: {
    bar: schoolBar,
    id: 'mobile_zevelm_leaderboard_selection_my_school',
    label: 'mobile_zevelm_leaderboard_selection_my_school',
    panel: '.zevelm_leaderboard_card',
    report: ['mobile home', 'click', 'leaderboard my school'],
  },
  zevelmLeaderboardSelectionMyRegionClick: {
    bar: schoolBar,
    id: 'mobile_zevelm_leaderboard_selection_my_region',
    label: 'mobile_zevelm_leaderboard_selection_my_region',
    panel: '.home_page_original_leaderboard_card',
    report: ['mobile home', 'click', 'leaderboard my region'],
  },
})

export { schoolTabTaps }

/** The board of the participant's own school, though its ids say "region". The usual board shows the region. */
const schoolBoard = `
  ${tabBar(schoolBar, { hiddenAtFirst: 'bar' })}
  <table id="mobile_region_fundraising_leaderboard_table"
    class="rank zevelm_leaderboard_card hidden"></table>`

const cardOf = (part: Part) => `.home_page_${part}leaderboard_card`
const tableOf = (part: Part) => `mobile_${part}fundraising_leaderboard_table`
const showAllOf = (part: Part) => `mobile_${part}fundraising_leaderboard_show_all_rankings`

function markupOf(part: Part): string {
  const args = `data-args='["${part}"]'`
  return `
    <details class="fold ${cardOf(part).slice(1)} hidden">
      <summary id="mobile_${part}fundraising_leaderboard_header"
        data-action="reportLeaderboard" ${args}>
        <span class="if-closed" langId="${boards[part].invitation}"></span>
        <span class="if-open" langId="fundraiser_${part}leaderboard_collapse"></span>
        <i class="icon-chevron-down"></i>
      </summary>
      <div id="toggle_${part}leaderboard_content">
        ${part ? '' : schoolBoard}
        <div class="${part ? '' : 'home_page_original_leaderboard_card'}">
          <table id="${tableOf(part)}" class="rank"></table>
          <button id="${showAllOf(part)}" class="quiet hidden" data-action="showAllRankings" ${args}>
            <span langId="fundraiser_${part}leaderboard_show_all_rankings"></span>
            <i class="icon-chevron-right"></i>
          </button>
        </div>
      </div>
    </details>`
}

const parts = Object.keys(boards) as Part[]

/** The card with the leaderboards of participants, teams and companies. */
export const leaderboards: Card = {
  markup: `<section class="card boards">${parts.map(markupOf).join('')}</section>`,
  begin() {
    // Opens the tab of the school. Analytics counts that like a tap.
    if (hasMissions()) schoolTabTaps.zevelmLeaderboardSelectionMySchoolClick()
  },
  prepare: () => Promise.all(parts.map(loadLeaderboard)),
}

type Reply = Record<string, LeaderboardRow[] | number | undefined>

async function loadLeaderboard(part: Part): Promise<void> {
  const { endpoint, kept } = boards[part]
  showOrHide(part)
  const { reply, outcome } = await fetchReply<Reply>(address(endpoint), { silent: true })
  if (reply) return drawLeaderboard(part, reply)
  // Without a network the former board stays.
  if (!hasFailed(outcome) || (outcome === 'not sent' && PL[kept]?.length)) return
  PL[kept] = []
  hide(cardOf(part))
}

function drawLeaderboard(part: Part, reply: Reply): void {
  const rows = (reply[`fundraising_${part}leaderboard`] ?? []) as LeaderboardRow[]
  PL[boards[part].kept] = rows
  drawRank(part, reply)
  drawBoard(`#${tableOf(part)}`, headings(part), rows.slice(0, 10).map(cells))
  showIf(rows.length > mostWithoutShowAll(), `#${showAllOf(part)}`)
  if (isSchools(part)) drawSchool(reply.school_leaderboard)
  showOrHide(part)
}

/** Whether this is the board with tabs for the school and its region, which editions with missions have. */
const isSchools = (part: Part) => !part && hasMissions()

/** Shows or hides a board. Before its rows have loaded it shows, too, unless it was empty the last time. */
function showOrHide(part: Part): void {
  const hasRows = isSchools(part) || PL[boards[part].kept]?.length !== 0
  showIf(hasRows && boards[part].isOffered(), cardOf(part))
}

/** Shows the boards again after a change of the progress tab, because some editions show only its board. */
export const offerLeaderboards = (): void => parts.forEach(showOrHide)

/**
 * Boards with more rows than this have "Show all". Odd, but kept: editions with a leaderboard per tab have it
 * from ten rows on, though the board itself shows ten.
 */
const mostWithoutShowAll = () => (hasLeaderboardPerTab() ? 9 : 10)

function drawSchool(rows: Reply[string]): void {
  // Odd, but kept: the list is in `PL`, where only an app's own script could need it.
  PL.homeRegionFundraiserLeaderboard = (rows ?? []) as LeaderboardRow[]
  const shown = PL.homeRegionFundraiserLeaderboard.slice(0, 10)
  drawBoard('#mobile_region_fundraising_leaderboard_table', headings(''), shown.map(cells))
  showIf(true, `#${schoolBar}`)
}

/** Shows the rank beside the progress, in Kylmar's editions. */
function drawRank(part: Part, reply: Reply): void {
  const { whose, rank, count } = boards[part]
  if (whose === 'company') return
  const line = `fundraising_progress_kylmar_${whose}_rankings` as const
  const isKnown = isKylmarEdition() && Boolean(reply[rank])
  showIf(isKnown, `#${line}`)
  if (!isKnown) return
  const level = text(`${line}_current_ranking_level`)
  draw(`#${line}`, [level, ` - ${reply[rank]} `, text(`${line}_of`), ` ${reply[count]}`])
}

const headings = (part: Part): Content[] => [
  text('fundraiser_leaderboard_rank_heading'),
  text(`fundraiser_${part}leaderboard_name_heading`),
  text('fundraiser_leaderboard_total_raised_heading'),
]

const cells = ({ rank, name, total }: LeaderboardRow): Content[] => [
  rankCell(rank),
  name ?? '',
  // The platform writes amounts as in English.
  appCfg.db_language === 'fr' ? moneyText(readAmount(total)) : (total ?? ''),
]

/**
 * Reports a tap on a board's heading. It runs before the board opens or closes, so `[open]` is the former state.
 */
export function reportLeaderboard(part: Part): void {
  const isOpen = all(`${cardOf(part)}[open]`).length > 0
  const step = isOpen ? 'close leaderboard' : 'show leaderboard'
  PL.gaTrackEvent('home', `${boards[part].whose} progress`, step)
}

export function showAllRankings(part: Part): void {
  const { whose, kept } = boards[part]
  // Empty, "team " or "company ", as in the categories of analytics.
  const name = part.replace('_', ' ')
  const report = (step: string) =>
    PL.gaTrackEvent(`mobile ${name}fundraiser leaderboard`, `${name}fundraiser leaderboard`, step)
  if (hasLeaderboardPerTab()) report('show all rankings')
  else PL.gaTrackEvent('home', `${whose} progress`, 'show all rankings')

  const rows = (PL[kept] ?? []).map(cells)
  createOLMbox({
    // Odd, but kept: screen readers announce the list as an alert.
    role: 'alertdialog',
    focus: 'title',
    title: text(`fundraiser_${part}leaderboard_modal_heading`),
    message: html`<table class="rank">${board(headings(part), rows)}</table>`,
    // Keyboards and screen readers don't get the button in the corner, since "Close" does the same.
    closeByPointerOnly: true,
    // Analytics calls a tap on the button in the corner "lightbox".
    close: () => report('show all close lightbox'),
    buttons: [{ text: text('close_text'), onclick: () => reportLeaving(name) }],
  })
}

/** Odd, but kept: analytics has "Close" in a category of its own. */
function reportLeaving(name: string): void {
  PL.gaTrackEvent(
    `mobile get ${name}leaderboard`,
    `fundraiser ${name}leaderboard`,
    'show all close button',
  )
}
