import { appCfg } from '../core/config'
import { drawDashes, showIf } from '../core/drawing'
import { backEnd } from '../core/edition/back-end'
import { type Page, whenNextPageIs } from '../core/pages'
import { markSection } from '../core/parts/sections'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import { loadCompanyTeams } from './company-teams'
import markup from './general-team.html?raw'
import { getTeamPage } from './roster'

const bar = 'general_team_selection_table'
const { tabBar, tabTaps } = tabSet({
  generalTeamSelectionTeamManagementClick: {
    bar,
    id: 'mobile_general_team_selection_team_management',
    label: 'mobile_general_team_selection_team_management_short',
    panel: '#general_team_team_segment, #mobile_general_team_title',
  },
  generalTeamSelectionCompanyManagementClick: {
    bar,
    id: 'mobile_general_team_selection_company_management',
    label: 'mobile_general_team_selection_company_management_short',
    panel: '#general_team_company_segment, #mobile_general_company_title',
  },
})

export { tabTaps }

/** The page of the participant's team, and of the company to which the team may belong. */
export const generalTeam: Page = {
  id: 'general-team',
  markup: markup.replace('{tabs}', tabBar(bar, { hiddenAtFirst: 'bar' })),
  beforeShow: generalTeamPageBeforeShow,
}

function generalTeamPageBeforeShow(): void {
  markSection('Team')
  PL.gaTrackEvent('mobile nav', 'bar', 'team')
  tabTaps.generalTeamSelectionTeamManagementClick()
  offerControls()
  loadTeam()
  // Asks for a rating in the app store, if it is time for that.
  PL.reviewApp()
}

/** Loads the latest figures when people return to the app and this page is open. */
export function renewTeam(): void {
  PL.getFundraisingProgress()
  loadTeam()
}

/** Loads all that the page shows; "Retry" runs it again. */
function loadTeam(): void {
  // Home has usually loaded the totals already.
  if (!PL.teamAchieved) PL.getFundraisingProgress()
  PL.loadTeamPagePhoto()
  // Loads the team's name and story. Figures that are still missing afterwards are replaced by dashes.
  PL.loadTeamPage().then(() => drawDashes('#general_team_team_segment'))
  PL.participantKnown().then((outcome) => outcome === 'success' && loadCompany())
  // Loads the members. The community may have answered meanwhile, which decides whether people can chat.
  getTeamPage(loadTeam).then(offerControls)
}

/** Shows the chat to all who may use it, and to captains the controls for the team that the back end allows. */
function offerControls(): void {
  const canManage = appCfg.team_captain && backEnd() !== 'RallyboundClass'
  const isOn = (...backEnds: string[]) => backEnds.includes(backEnd() ?? '')
  showIf(canManage, '#edit_team_page_link')
  // Renaming is allowed unless the event's setting forbids it; most events don't have the setting.
  const mayRename = canManage && PL.mobile_edit_team_name !== false
  showIf(mayRename && !isOn('ClassyClass', 'DonorDriveClass'), '#edit_team_name_link')
  showIf(canManage && !isOn('DonorDriveClass'), '#team_page_totals_goal_icon_edit')
  showIf(canManage, '#team_header_photo_icon')
  showIf(canChat(), '#contactTeam-general')
}

const canChat = () => PL.community_enabled && PL.community_user_banned === 'none'

function loadCompany(): void {
  const company = PL.responses.getUserInfo?.company
  const hasCompany = PL.enable_company && Number(company?.id) > 0
  showIf(hasCompany, `#${bar}`)
  const controls = '#team_company_edit_name_link, #team_company_header_photo_icon'
  showIf(hasCompany && appCfg.company_coordinator, controls)
  if (!hasCompany) return
  PL.loadCompanyPagePhoto()
  PL.loadCompanyPage().then(() => drawDashes('#general_team_company_segment'))
  loadCompanyTeams(loadCompany)
}

/** Opens the team's posts in the community; people who haven't accepted its terms see those first. */
export function chatWithWholeTeam(): void {
  PL.gaTrackEvent('team page', 'link', 'chat with team')
  whenNextPageIs('base-community', () => PL.viewTeamPosts())
  PL.accessCommunity('base')
}

/** Makes the page of the tapped link open on the tab of the team. */
export function editTeamPageFromTeam(): void {
  PL.gaTrackEvent('team page', 'link', 'edit team page')
  PL.routeTeamPage = true
}
