import { whenNextPageIs } from '../core/pages'
import { tabSet } from '../core/parts/tabs'
import { type Card, PL } from '../core/pl'
import type { TextKey } from '../strings'
import { connectPanel } from './connect-panel'
import { offerActivity } from './gate'
import './home-card.css'
import { progressBar, type Side } from './home-figures'
import { hubTabTaps, offerHubTabs } from './hub'
import { foldedBoard } from './leaderboards'

const bar = 'motion_activity_data_selection_table'
const tab = (name: 'my_activity' | 'team_activity' | 'company_activity' | 'activity_totals') =>
  ({
    bar,
    id: `mobile_motion_activity_data_selection_${name}`,
    label: `mobile_motion_activity_data_selection_${name}`,
    shortLabel: `mobile_motion_activity_data_selection_${name}_shorten`,
    panel: `#motion_activity_data_${name}, .motion_activity_data_${name}_link`,
  }) as const

const { tabBar, tabTaps } = tabSet({
  motionActivityDataSelectionMyActivityClick: {
    ...tab('my_activity'),
    report: ['home', 'activity', 'my activity tab'],
  },
  motionActivityDataSelectionTeamActivityClick: {
    ...tab('team_activity'),
    report: ['home', 'activity', 'my team tab'],
  },
  motionActivityDataSelectionCompanyActivityClick: {
    ...tab('company_activity'),
    report: ['home', 'activity', 'my company tab'],
  },
  motionActivityDataSelectionActivityTotalsClick: {
    ...tab('activity_totals'),
    report: ['home', 'activity', 'activity totals tab'],
  },
})

export { tabTaps }

/** The classes of an element that shows only with its tab, such as the tab's heading and link. */
const ofTab = (name: string) =>
  `motion_activity_data_${name}_link ${name === 'my_activity' ? '' : 'hidden'}`
const heading = (whose: Side) => `
  <h2 class="${ofTab(`${whose}_activity`)}" langId="home_page_motion_${whose}_activity_header"></h2>`
const link = (tab: string, label: TextKey) => `
  <a href="#get-active" langId="${label}" class="${ofTab(tab)}" data-action="viewActivity" data-args='["${tab}"]'></a>`

/** The attributes by which other code shows or hides the buttons that change a goal. */
const editors: Record<Side, string> = {
  my: 'id="motion_personal_progress_lower"',
  team: 'id="motion_team_progress_lower"',
  company: 'class="company_activity_goal_combo"',
}

/** The panel of a tab. Elements of the class `awaited` are grey until their figure has loaded. */
const panel = (whose: Side) => `
  <div id="motion_activity_data_${whose}_activity" class="activity-panel ${whose === 'my' ? '' : 'hidden'}">
    <div class="row">
      <div>
        <small class="home_page_motion_${whose}_activity_amount_label"></small>
        <strong><span class="home_page_motion_${whose}_activity_amount awaited"></span>
          <small id="${progressBar(whose)}_percentage"></small></strong>
      </div>
      <div class="editable-figure">
        <small langId="home_page_motion_${whose}_activity_goal_label"></small>
        <span ${editors[whose]}><button class="${whose}ActivityIconEdit"
          data-action="editActivityGoal" data-args='["${whose}"]'>
          <span class="icon-word" langId="home_page_motion_${whose}_activity_edit_goal_label"></span>
          <i class="icon-pencil"></i></button></span>
        <strong class="dim home_page_motion_${whose}_activity_goal awaited"></strong>
      </div>
    </div>
    <div class="bar"><div id="${progressBar(whose)}_overlay" style="width: 0"></div></div>
    ${foldedBoard(whose)}
  </div>`

/** The name by which `startTracking` knows the button of this card. */
const startPlace = 'home_page_motion_tracking'

const markup = `
  ${connectPanel('home')}
  <section id="motion-activity-data" class="card hidden">
    <div class="head">
      ${heading('my')}${heading('team')}${heading('company')}
      <h2 class="eventHeaderMotion ${ofTab('activity_totals')}"></h2>
      ${link('my_activity', 'home_view_all_activity')}
      ${link('team_activity', 'home_view_team_activity')}
      ${link('company_activity', 'home_view_all_activity')}
      ${link('activity_totals', 'home_visit_my_activity')}
    </div>
    ${tabBar(bar)}
    ${panel('my')}${panel('team')}${panel('company')}
    <dl id="motion_activity_data_activity_totals" class="figures hidden">
      <div>
        <dt class="home_page_motion_total_activity_amount_label"></dt>
        <dd class="home_page_motion_total_activity_amount"></dd>
      </div>
      <div id="home_page_motion_total_activity_details_walkers">
        <dt langId="home_page_motion_total_activity_walkers_label"></dt>
        <dd class="home_page_motion_total_activity_walkers"></dd>
      </div>
      <div>
        <dt langId="home_page_motion_total_activity_teams_label"></dt>
        <dd class="home_page_motion_total_activity_teams"></dd>
      </div>
    </dl>
    <button id="my_activity_start_tracking" class="btn ghost hidden" data-action="startTracking"
      data-args='["${startPlace}"]'>
      <i class="icon-play"></i><span class="motion_tracking_control_time"></span>
      <span langId="home_start_tracking"></span></button>
  </section>`

/** The activity card of home, with tabs for the participant, their team, their company and the whole event. */
export const activityCard: Card = { markup, prepare: offerActivity }

/** Reports which tab's link led to the activity page; the team's link also opens the team's tab there. */
export function viewActivity(tab: string): void {
  const labels: Record<string, string> = {
    team_activity: 'view team activity',
    activity_totals: 'totals tab visit activity',
  }
  PL.gaTrackEvent('home', 'activity', labels[tab] ?? 'view all activity')
  if (tab !== 'team_activity') return
  whenNextPageIs('get-active', () => {
    hubTabTaps.getActiveSelectionTeamActivityClick()
    // The team's tab is open now, so `offerHubTabs` shows it even to students, who otherwise don't have it.
    offerHubTabs()
  })
}
