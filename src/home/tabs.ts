import { all, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import type { TextKey } from '../strings'

/** How a choice is reported: category, action and label. */
type Report = [string, string, string]
type Tab = { id: string; label: TextKey; panel: string; report?: Report }

const tab = (id: string, panel: string, report?: Report, label = id): Tab => ({
  id,
  label: label as TextKey,
  panel,
  report,
})

const progressTab = (name: string, panel: string) => {
  const id = `mobile_fundraising_basic_data_selection_${name}`
  return tab(id, panel, ['mobile home', 'click', name.replace('_', ' ')], `${id}_shorten`)
}

const achievementsTab = (name: string) =>
  tab(`mobile_achievements_data_selection_${name}`, `#achievements_data_${name}`, [
    'home',
    'my achievements',
    `${name} tab`,
  ])

const leaderboardTab = (name: string, panel: string) =>
  tab(`mobile_zevelm_leaderboard_selection_${name}`, panel, [
    'mobile home',
    'click',
    `leaderboard ${name.replace('_', ' ')}`,
  ])

/** The tab bars of home: each tab under the name of the operation that chooses it. */
const bars = {
  fundraising_basic_data_selection_table: {
    fundraisingBasicDataSelectionMyProgressClick: progressTab('my_progress', '#my_progress_bar'),
    fundraisingBasicDataSelectionTeamProgressClick: progressTab(
      'team_progress',
      '#team_progress_bar',
    ),
    fundraisingBasicDataSelectionCompanyProgressClick: progressTab(
      'company_progress',
      '#company_progress_bar',
    ),
    fundraisingBasicDataSelectionEventDetailsClick: progressTab(
      'event_details',
      '#event_details_bar',
    ),
  },
  achievements_data_selection_table: {
    achievementsDataSelectionBadgesClick: achievementsTab('badges'),
    achievementsDataSelectionChallengesClick: achievementsTab('challenges'),
  },
  zevelm_leaderboard_selection_table: {
    zevelmLeaderboardSelectionMySchoolClick: leaderboardTab(
      'my_school',
      '.zevelm_leaderboard_card',
    ),
    zevelmLeaderboardSelectionMyRegionClick: leaderboardTab(
      'my_region',
      '.home_page_original_leaderboard_card',
    ),
  },
  home_page_tabs_div: {
    homePageTabsMissionsClick: tab(
      'home_page_tabs_missions',
      '#home_page_missions_tab',
      undefined,
      'home_page_tabs_missions_title',
    ),
    homePageTabsThankYouGiftsClick: tab(
      'home_page_tabs_thank_you_gifts',
      '#home_page_thank_you_gifts_tab',
      undefined,
      'home_page_tabs_thank_you_gifts_title',
    ),
  },
}

type Bars = typeof bars
type TabOperation = { [Bar in keyof Bars]: keyof Bars[Bar] }[keyof Bars]

const operations = Object.values(bars).flatMap((bar) =>
  Object.entries<Tab>(bar).map(([name, tab]) => [name, () => choose(tab, Object.values(bar))]),
)

/** The operations that choose a tab, as a tap does. */
export const chooseTab: Record<TabOperation, () => void> = Object.fromEntries(operations)

function choose(chosen: Tab, bar: Tab[]): void {
  for (const tab of bar) {
    for (const button of all(`#${tab.id}`)) button.ariaSelected = String(tab === chosen)
    showIf(tab === chosen, tab.panel)
  }
  if (chosen.report) PL.gaTrackEvent(...chosen.report)
}

/** A bar whose first tab is chosen; who fills its panels shows what waits: the bar, or single tabs. */
export function tabBar(name: keyof Bars, waiting: 'bar' | 'tabs'): string {
  const hidden = (part: typeof waiting) => (part === waiting ? 'hidden' : '')
  const tabs = Object.entries<Tab>(bars[name]).map(
    ([action, { id, label }], at) => `
      <button id="${id}" class="${hidden('tabs')}" role="tab" aria-selected="${at === 0}"
        data-action="${action}" langId="${label}"></button>`,
  )
  return `<div id="${name}" class="tabs ${hidden('bar')}" role="tablist">${tabs.join('')}</div>`
}
