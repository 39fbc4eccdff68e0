import { appCfg } from '../core/config'
import { all, type Content, draw, find, hide, isShown, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { currentPage, type Page, reopenPage } from '../core/pages'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { markSection } from '../core/parts/sections'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import { colon, text } from '../core/texts/text'
import { companyActivity, getMotionCompany, hasCompany } from './company-activity'
import { connectPanel } from './connect-panel'
import { offerActivity } from './gate'
import './hub.css'
import { boardTabs, getMotionLeaderBoards, hubBoards } from './leaderboards'
import { drawMissingActivities, myActivity } from './my-activity'
import { getMotionActivityData } from './summary'
import { getMotionTeam, teamActivity } from './team-activity'

const bar = 'get_active_selection_table'
const tab = (name: 'my_activity' | 'team_activity' | 'company_activity' | 'challenges') =>
  ({
    bar,
    id: `mobile_get_active_selection_${name}`,
    label: `mobile_get_active_selection_${name}`,
    shortLabel: `mobile_get_active_selection_${name}_short`,
    panel: `#mobile_get_active_${name}_segment`,
  }) as const

const { tabBar, tabTaps } = tabSet({
  getActiveSelectionMyActivityClick: {
    ...tab('my_activity'),
    report: ['mobile get active', 'click', 'my activity tab'],
  },
  getActiveSelectionTeamActivityClick: {
    ...tab('team_activity'),
    report: ['mobile get active', 'click', 'team activity tab'],
  },
  getActiveSelectionCompanyActivityClick: {
    ...tab('company_activity'),
    report: ['mobile get active', 'click', 'company activity tab'],
  },
  getActiveSelectionChallengesClick: {
    ...tab('challenges'),
    report: ['mobile get active', 'click', 'challenges tab'],
  },
})

export { tabTaps as hubTabTaps }

/**
 * The notice that the event counts no more activities, which `./period.ts` shows. Odd, but kept: the company's
 * tab doesn't have it.
 */
const closedNotice = '<p class="notice mobile_get_active_outside_range_banner hidden"></p>'

/** The activity page. Its `waiting-activity` lists recorded activities that the platform doesn't have yet. */
export const hub: Page = {
  id: 'get-active',
  // Tablets and desktop browsers don't have this page.
  phoneOnly: true,
  markup: `
    <h1 langId="mobile_get_active_title"></h1>
    <div class="notice waiting-activity hidden"></div>
    <div id="mobile_get_active_unknown" class="hidden"></div>
    ${connectPanel('getActive')}
    <div id="mobile_get_active_authed_div" class="segments hidden">
      ${tabBar(bar, { hiddenAtFirst: 'bar and later tabs' })}
      <div id="mobile_get_active_my_activity_segment" class="segments">
        ${closedNotice}
        <div class="columns"><div>${myActivity}</div><div>${hubBoards}</div></div>
      </div>
      <div id="mobile_get_active_team_activity_segment" class="segments hidden">
        ${closedNotice}${teamActivity}
      </div>
      <div id="mobile_get_active_company_activity_segment" class="segments hidden">
        ${companyActivity}
      </div>
      <div id="mobile_get_active_challenges_segment" class="segments hidden">
        ${closedNotice}
        <p class="sub" langId="mobile_get_active_challenges_subtitle"></p>
        <div id="mobile_get_active_challenges"></div>
        <p class="sub centred mobile_get_active_challenge_level hidden">
          <span id="mobile_get_active_challenges_current_level_id"></span>
          <button class="quiet mobile_get_active_challenges_challenge_level"
            data-action="modifyChallengeLevel"
            langId="mobile_get_active_challenges_select_level"></button>
        </p>
      </div>
    </div>
    <div id="mobile_get_active_badge_details" class="hidden"></div>`,
  beforeShow() {
    markSection('Active')
    PL.gaTrackEvent('mobile nav', 'bar', 'activity')
    hide('#mobile_get_active_badge_details')
    // Sends recorded activities that the platform doesn't have yet.
    PL.saveRecorded()
    askWhatShows()
    loadGetActivePageData()
    // Also loads the notifications that the bell counts.
    PL.loadInitialCommunity()
  },
  // The details of a challenge can have a video.
  beforeHide: () => PL.pauseLightBoxVideos(),
}

/** Shows a loading notice until it is known whether the figures or the ways to link a service show. */
async function askWhatShows(): Promise<void> {
  drawUnlessKnown(loadingNotice())
  await offerActivity()
  drawUnlessKnown(failureNotice(reopenPage))
}

/** Draws a notice, unless the figures or the panel to link a service (`connectPanel`) show by now. */
function drawUnlessKnown(notice: Content): void {
  const isKnown = isShown('#mobile_get_active_not_authed_div, #mobile_get_active_authed_div')
  draw('#mobile_get_active_unknown', isKnown ? '' : notice)
  showIf(!isKnown, '#mobile_get_active_unknown')
}

/** Loads the latest figures when people return to the app and this page is open. */
export function renewActivity(): void {
  PL.saveRecorded()
  askWhatShows()
  loadHub()
}

/** Loads all of the page, at each visit and after each change by the participant. */
export function loadGetActivePageData(): Promise<void> {
  // Shows the first leaderboard, as a tap on its tab does.
  boardTabs.tabTaps.getActiveEventLeaderboardMyRankingsClick()
  return loadHub()
}

async function loadHub(): Promise<void> {
  const closed = text('mobile_get_active_outside_range_banner', { '<eventname>': PL.current_event })
  draw('#get-active .mobile_get_active_outside_range_banner', closed)
  offerHubTabs()
  PL.showChallenges('#mobile_get_active_challenges')
  getMotionLeaderBoards()

  // The participant's record tells whether they belong to a company.
  const [outcome] = await Promise.all([getMotionActivityData(), PL.participantKnown()])
  if (outcome === 'dropped') return
  if (!PL.get_active_activity_data) drawMissingActivities(loadGetActivePageData)
  offerHubTabs()
  drawLevel()
  await Promise.all([getMotionTeam(), getMotionCompany()])
}

/** Runs when the fundraising progress has loaded, which tells whether people have a team or company. */
export function showActivityGroups(): void {
  if (currentPage() !== 'get-active') return
  offerHubTabs()
  getMotionTeam()
  getMotionCompany()
}

const teamTab = '#mobile_get_active_selection_team_activity'

/** Shows the tabs that apply to the participant; in the markup all but the first are hidden. */
export function offerHubTabs(): void {
  const isZevelm = isEdition('zevelm')
  const hasTeam = isZevelm ? appCfg.team_captain : PL.isOnTeam
  // In this edition for schools only the teacher has the team's tab, but a link of home can open it for others:
  // then it stays, so that the tabs lead back.
  showIf(hasTeam || find(teamTab)?.ariaPressed === 'true', teamTab)
  // In the same edition the leaderboard of the teams always shows, even to students, who have no team tab.
  if (!isZevelm) {
    showIf(hasTeam, '#mobile_get_active_my_activity_leaderboard_selection_team_rankings_th')
  }
  showIf(
    hasCompany(),
    `#mobile_get_active_selection_company_activity,
     #mobile_get_active_my_activity_leaderboard_selection_company_rankings_th`,
  )
  showIf(PL.areChallengesAvailable, '#mobile_get_active_selection_challenges')
  // A bar with a single tab is hidden.
  for (const tabs of all(`#${bar}, #mobile_get_active_my_activity_leaderboard_selection`)) {
    showIf(isShown(tabs.querySelectorAll(':scope > :not(:first-child)')), tabs)
  }
}

function drawLevel(): void {
  const { motion_challenge_levels = [], motion_challenge_level_id: chosen } =
    PL.get_active_activity_data ?? {}
  const level = motion_challenge_levels.find(({ id }) => String(id) === String(chosen))
  const label = text('mobile_get_active_challenges_level_label')
  draw(
    '#mobile_get_active_challenges_current_level_id',
    level ? [label, colon(), ' ', level.level_name] : '',
  )
  showIf(PL.motion_challenge_levels_enabled, '.mobile_get_active_challenge_level')
}
