import { activityCategory } from '../core/analytics'
import { createOLMboxDetailsPopUps } from '../core/dialogs/dialogs'
import { draw, find, html, showIf } from '../core/drawing'
import { boardRows } from '../core/parts/board-table'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import { drawTexts, text } from '../core/texts/text'
import type { Place } from './board-words'
import { hasCompany } from './company-activity'
import type { Side } from './home-figures'
import { reportAllRankings, rowsOf, tableOf } from './leaderboards'

const bar = 'all_activity_rankings_selection'

const { tabBar, tabTaps } = tabSet({
  getActiveEventLeaderboardMyRankingsModalClick: {
    bar,
    id: `${bar}_my`,
    label: 'mobile_get_active_my_activity_leaderboard_my_rankings',
    panel: '#all_my_activity_rankings',
    report: [activityCategory, 'my activity leaderboards', 'individuals'],
  },
  getActiveEventLeaderboardTeamRankingsModalClick: {
    bar,
    id: `${bar}_team`,
    label: 'mobile_get_active_my_activity_leaderboard_team_ranking',
    panel: '#all_team_activity_rankings',
    report: [activityCategory, 'my activity leaderboards', 'teams'],
  },
  getActiveEventLeaderboardCompanyRankingsModalClick: {
    bar,
    id: `${bar}_company`,
    label: 'mobile_get_active_my_activity_leaderboard_comp_ranking',
    panel: '#all_company_activity_rankings',
    // Analytics has this tab in another category than the two above.
    report: ['mobile get active', 'my activity', 'show all company rankings tab'],
  },
})

export { tabTaps as allRankingsTaps }

const openings: Record<Side, () => void> = {
  my: tabTaps.getActiveEventLeaderboardMyRankingsModalClick,
  team: tabTaps.getActiveEventLeaderboardTeamRankingsModalClick,
  company: tabTaps.getActiveEventLeaderboardCompanyRankingsModalClick,
}
const sides = Object.keys(openings) as Side[]
const tableId = (side: Side) => `all_${side}_activity_rankings`

/** The number of rows that are drawn at once. */
const batch = 100

/** Opens a dialog with the complete leaderboards; `place` is the page or card that has their first rows. */
export function showAllActivityRankings(whose: Side, place: Place): void {
  reportAllRankings(whose, place)
  // For analytics "lightbox" is the close button in the dialog's corner.
  const reportClosing = (by: 'lightbox' | 'button') =>
    PL.gaTrackEvent('mobile get active', 'my activity', `show all close ${by}`)
  createOLMboxDetailsPopUps({
    title: text('mobile_get_active_my_activity_leaderboard_activity_heading'),
    message: html`
      <div id="all_activity_rankings_tabs"></div>
      ${sides.map((side) => html`<table id=${tableId(side)} class="rank"></table>`)}`,
    close: () => reportClosing('lightbox'),
    buttons: [
      {
        text: text('mobile_get_active_my_activity_leaderboard_close'),
        onclick: () => reportClosing('button'),
      },
    ],
  })
  // `draw` would escape the markup of the tabs; `drawTexts` fills in their texts.
  const tabs = find('#all_activity_rankings_tabs')
  if (tabs) tabs.innerHTML = tabBar(bar)
  drawTexts()
  showIf(hasCompany(), `#${bar}_company`)
  for (const side of sides) {
    draw(`#${tableId(side)}`, tableOf(side, batch))
    addRows(side, batch)
  }
  openings[whose]()
}

/** Adds the rows after `from` in batches, each when people scroll near the table's end: all at once are slow. */
function addRows(side: Side, from: number): void {
  const table = find(`#${tableId(side)}`)
  const rows = rowsOf(side, from, from + batch)
  const last = table?.lastElementChild?.lastElementChild
  if (!table || !last || rows.length === 0) return
  const addOnceNear = ([{ isIntersecting }]: IntersectionObserverEntry[]) => {
    if (!isIntersecting) return
    observer.disconnect()
    const body = document.createElement('tbody')
    draw(body, boardRows(rows))
    table.append(body)
    addRows(side, from + batch)
  }
  const root = table.closest('.modal__message')
  const observer = new IntersectionObserver(addOnceNear, { root, rootMargin: '1500px' })
  observer.observe(last)
}
