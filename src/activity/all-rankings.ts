import { closeModal, createOLMboxDetailsPopUps } from '../core/dialogs'
import { draw, find, html, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { tabSet } from '../core/tabs'
import { drawTexts, text } from '../core/text'
import { hasCompany } from './company-activity'
import type { Side } from './home-figures'
import { type Place, reportAllRankings, tableOf } from './leaderboards'

const bar = 'all_activity_rankings_selection'

const { tabBar, tabTaps } = tabSet({
  getActiveEventLeaderboardMyRankingsModalClick: {
    bar,
    id: `${bar}_my`,
    label: 'mobile_get_active_my_activity_leaderboard_my_rankings',
    panel: '#all_my_activity_rankings',
    report: ['duv uzadir', 'my activity leaderboards', 'individuals'],
  },
  getActiveEventLeaderboardTeamRankingsModalClick: {
    bar,
    id: `${bar}_team`,
    label: 'mobile_get_active_my_activity_leaderboard_team_ranking',
    panel: '#all_team_activity_rankings',
    report: ['duv uzadir', 'my activity leaderboards', 'teams'],
  },
  getActiveEventLeaderboardCompanyRankingsModalClick: {
    bar,
    id: `${bar}_company`,
    label: 'mobile_get_active_my_activity_leaderboard_comp_ranking',
    panel: '#all_company_activity_rankings',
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

/** The whole boards, where the page shows only their first rows; opens on the one that was tapped. */
export function showAllActivityRankings(whose: Side, place: Place): void {
  reportAllRankings(whose, place)
  const report = (step: string) =>
    PL.gaTrackEvent('mobile get active', 'my activity', `show all close ${step}`)
  createOLMboxDetailsPopUps({
    title: text('mobile_get_active_my_activity_leaderboard_activity_heading'),
    message: html`
      <div id="all_activity_rankings_tabs"></div>
      ${sides.map((side) => html`<table id="all_${side}_activity_rankings" class="rank"></table>`)}`,
    closeGaEvent: () => report('lightbox'),
    buttons: [
      {
        text: text('mobile_get_active_my_activity_leaderboard_close'),
        onclick() {
          report('button')
          closeModal()
        },
      },
    ],
  })
  const tabs = find('#all_activity_rankings_tabs')
  if (tabs) tabs.innerHTML = tabBar(bar)
  drawTexts()
  showIf(hasCompany(), `#${bar}_company`)
  for (const side of sides) draw(`#all_${side}_activity_rankings`, tableOf(side))
  openings[whose]()
}
