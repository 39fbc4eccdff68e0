/*
 * Pairs each tab with its panel, under the name of the action that a tap runs.
 */
import { tabSet } from '../core/parts/tabs'

/**
 * `missions.ts` passes the same id to `tabBar` as a literal, so change both together.
 */
const bar = 'home_page_tabs_div'

/** The tabs of the school programme's card. */
export const schoolTabs = tabSet({
  homePageTabsMissionsClick: {
    bar,
    id: 'home_page_tabs_missions',
    label: 'home_page_tabs_missions_title',
    panel: '#home_page_missions',
  },
  homePageTabsThankYouGiftsClick: {
    bar,
    id: 'home_page_tabs_thank_you_gifts',
    label: 'home_page_tabs_thank_you_gifts_title',
    panel: '#home_page_thank_you_gifts_tab',
  },
})
