import { tabSet } from '../core/parts/tabs'

export const { showTab, tabBar, tabTaps } = tabSet({
  fundraisingBasicDataSelectionMyProgressClick: {
    bar: 'fundraising_basic_data_selection_table',
    id: 'mobile_fundraising_basic_data_selection_my_progress',
    label: 'mobile_fundraising_basic_data_selection_my_progress',
    shortLabel: 'mobile_fundraising_basic_data_selection_my_progress_shorten',
    panel: '#my_progress_bar',
    report: ['mobile home', 'click', 'my progress'],
  },
  fundraisingBasicDataSelectionTeamProgressClick: {
    bar: 'fundraising_basic_data_selection_table',
    id: 'mobile_fundraising_basic_data_selection_team_progress',
    label: 'mobile_fundraising_basic_data_selection_team_progress',
    shortLabel: 'mobile_fundraising_basic_data_selection_team_progress_shorten',
    panel: '#team_progress_bar',
    report: ['mobile home', 'click', 'team progress'],
  },
  fundraisingBasicDataSelectionCompanyProgressClick: {
    bar: 'fundraising_basic_data_selection_table',
    id: 'mobile_fundraising_basic_data_selection_company_progress',
    label: 'mobile_fundraising_basic_data_selection_company_progress',
    shortLabel: 'mobile_fundraising_basic_data_selection_company_progress_shorten',
    panel: '#company_progress_bar',
    report: ['mobile home', 'click', 'company progress'],
  },
  fundraisingBasicDataSelectionEventDetailsClick: {
    bar: 'fundraising_basic_data_selection_table',
    id: 'mobile_fundraising_basic_data_selection_event_details',
    label: 'mobile_fundraising_basic_data_selection_event_details',
    shortLabel: 'mobile_fundraising_basic_data_selection_event_details_shorten',
    panel: '#event_details_bar',
    report: ['mobile home', 'click', 'event details'],
  },
})
