import { all, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import type { TextKey } from '../strings'

type Tab = {
  bar: string
  id: string
  label: TextKey
  panel: string
  /** How a choice is reported: category, action and label. */
  report?: [string, string, string]
}

/** The tabs of home, each under the name of the operation that chooses it. */
const tabs = {
  fundraisingBasicDataSelectionMyProgressClick: {
    bar: 'fundraising_basic_data_selection_table',
    id: 'mobile_fundraising_basic_data_selection_my_progress',
    label: 'mobile_fundraising_basic_data_selection_my_progress_shorten',
    panel: '#my_progress_bar',
    report: ['mobile home', 'click', 'my progress'],
  },
  fundraisingBasicDataSelectionTeamProgressClick: {
    bar: 'fundraising_basic_data_selection_table',
    id: 'mobile_fundraising_basic_data_selection_team_progress',
    label: 'mobile_fundraising_basic_data_selection_team_progress_shorten',
    panel: '#team_progress_bar',
    report: ['mobile home', 'click', 'team progress'],
  },
  fundraisingBasicDataSelectionCompanyProgressClick: {
    bar: 'fundraising_basic_data_selection_table',
    id: 'mobile_fundraising_basic_data_selection_company_progress',
    label: 'mobile_fundraising_basic_data_selection_company_progress_shorten',
    panel: '#company_progress_bar',
    report: ['mobile home', 'click', 'company progress'],
  },
  fundraisingBasicDataSelectionEventDetailsClick: {
    bar: 'fundraising_basic_data_selection_table',
    id: 'mobile_fundraising_basic_data_selection_event_details',
    label: 'mobile_fundraising_basic_data_selection_event_details_shorten',
    panel: '#event_details_bar',
    report: ['mobile home', 'click', 'event details'],
  },
  achievementsDataSelectionBadgesClick: {
    bar: 'achievements_data_selection_table',
    id: 'mobile_achievements_data_selection_badges',
    label: 'mobile_achievements_data_selection_badges',
    panel: '#achievements_data_badges',
    report: ['home', 'my achievements', 'badges tab'],
  },
  achievementsDataSelectionChallengesClick: {
    bar: 'achievements_data_selection_table',
    id: 'mobile_achievements_data_selection_challenges',
    label: 'mobile_achievements_data_selection_challenges',
    panel: '#achievements_data_challenges',
    report: ['home', 'my achievements', 'challenges tab'],
  },
  zevelmLeaderboardSelectionMySchoolClick: {
    bar: 'zevelm_leaderboard_selection_table',
    id: 'mobile_zevelm_leaderboard_selection_my_school',
    label: 'mobile_zevelm_leaderboard_selection_my_school',
    panel: '.zevelm_leaderboard_card',
    report: ['mobile home', 'click', 'leaderboard my school'],
  },
  zevelmLeaderboardSelectionMyRegionClick: {
    bar: 'zevelm_leaderboard_selection_table',
    id: 'mobile_zevelm_leaderboard_selection_my_region',
    label: 'mobile_zevelm_leaderboard_selection_my_region',
    panel: '.home_page_original_leaderboard_card',
    report: ['mobile home', 'click', 'leaderboard my region'],
  },
  homePageTabsMissionsClick: {
    bar: 'home_page_tabs_div',
    id: 'home_page_tabs_missions',
    label: 'home_page_tabs_missions_title',
    panel: '#home_page_missions_tab',
  },
  homePageTabsThankYouGiftsClick: {
    bar: 'home_page_tabs_div',
    id: 'home_page_tabs_thank_you_gifts',
    label: 'home_page_tabs_thank_you_gifts_title',
    panel: '#home_page_thank_you_gifts_tab',
  },
} satisfies Record<string, Tab>

type Choice = keyof typeof tabs

const tabsOf = (bar: string) => Object.entries<Tab>(tabs).filter(([, tab]) => tab.bar === bar)

/** Shows the panel of one tab in place of the others of its bar. */
export function showTab(choice: Choice): void {
  for (const [name, { id, panel }] of tabsOf(tabs[choice].bar)) {
    for (const button of all(`#${id}`)) button.ariaPressed = String(name === choice)
    showIf(name === choice, panel)
  }
}

function tap(choice: Choice): void {
  showTab(choice)
  const { report }: Tab = tabs[choice]
  if (report) PL.gaTrackEvent(...report)
}

/** The taps on the tabs, also for rooms whose card opens on a certain one. */
export const tabTaps = Object.fromEntries(
  Object.keys(tabs).map((name) => [name, () => tap(name as Choice)]),
) as Record<Choice, () => void>

/** A bar with its first tab chosen. What waits for data is hidden: the bar, or each tab by itself. */
export function tabBar(bar: string, waiting: 'bar' | 'tabs'): string {
  const hidden = (part: typeof waiting) => (part === waiting ? 'hidden' : '')
  const buttons = tabsOf(bar).map(
    ([name, { id, label }], at) => `
      <button id="${id}" class="${hidden('tabs')}" aria-pressed="${at === 0}"
        data-action="${name}" langId="${label}"></button>`,
  )
  return `<div id="${bar}" class="tabs ${hidden('bar')}" role="group">${buttons.join('')}</div>`
}
