import { tabSet } from '../core/tabs'

export const { showTab, tabBar, tabTaps } = tabSet({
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
})
