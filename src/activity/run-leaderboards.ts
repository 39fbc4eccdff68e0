/*
 * Builds a foldable home card with two leaderboards, "my" and "team", under a bar of two tabs. One
 * description of the tabs yields both the bar's markup and the tap handlers, and the card starts
 * by running the first tab's handler itself.
 */
import { ofKylmar } from '../core/edition/editions'
import { tabSet } from '../core/parts/tabs'
import type { Card } from '../core/pl'
import { boardWithRank } from './leaderboards'

const bar = 'home_kylmar_my_activity_leaderboard_selection'

/**
 * Each key becomes the name of a handler in `tabTaps`, and `begin` below uses the first, so a
 * renamed key must change there too. The ids extend `bar`: the first is
 * `home_kylmar_my_activity_leaderboard_selection_my_rankings_th`.
 */
const { tabBar, tabTaps } = tabSet({
  homeKylmarEventLeaderboardMyRankingsClick: {
    bar,
    id: `${bar}_my_rankings_th`,
    label: 'home_kylmar_my_activity_leaderboard_my_rankings',
    panel: '#home_kylmar_my_activity_rankings',
    report: ['mobile home', 'my activity', 'my rankings tab'],
  },
  homeKylmarEventLeaderboardTeamRankingsClick: {
    bar,
    id: `${bar}_team_rankings_th`,
    label: 'home_kylmar_my_activity_leaderboard_team_ranking',
    panel: '#home_kylmar_team_activity_rankings',
    report: ['mobile home', 'my activity', 'team rankings tab'],
  },
})

export { tabTaps as runBoardTaps }

/** The card on home with the activity leaderboards of Kylmar's runs. */
export const runLeaderboards: Card = {
  editions: ofKylmar,
  markup: `
    <section id="run_leaderboards" class="card">
      <details class="fold">
        <summary>
          <span class="if-closed" langId="motion_leaderboard_expand"></span>
          <span class="if-open" langId="motion_leaderboard_collapse"></span>
          <i class="icon-chevron-down"></i>
        </summary>
        <h2 langId="home_kylmar_my_activity_my_leaderboard_heading"></h2>
        ${tabBar(bar)}
        ${boardWithRank('my', 'kylmar')}${boardWithRank('team', 'kylmar')}
      </details>
    </section>`,
  // Each visit of home begins with the first tab, and reports it like a tap.
  begin: tabTaps.homeKylmarEventLeaderboardMyRankingsClick,
}
