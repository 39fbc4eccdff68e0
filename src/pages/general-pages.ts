import { appCfg } from '../core/config'
import { showIf } from '../core/drawing'
import { backEnd, backEndCan } from '../core/edition/back-end'
import { awaitEdition } from '../core/edition/load'
import type { Page } from '../core/pages'
import { markSection } from '../core/parts/sections'
import { tabSet } from '../core/parts/tabs'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { hasFailed, type Outcome } from '../core/server/request'
import './general-pages.css'
import type { Owner } from './owners'
import { segmentMarkup } from './segments'
import { loadPage } from './story'

const bar = 'general_pages_selection_table'

/** The tabs, which `home/role-controls.ts` shows to those who lead a team or company. */
const tabs = tabSet({
  generalPagesSelectionPersonalClick: {
    bar,
    id: 'mobile_general_pages_selection_personal',
    label: 'mobile_general_pages_selection_personal',
    panel: '#general_pages_personal_segment, #mobile_general_pages_personal_title',
    report: ['mobile pages', 'click', 'personal tab'],
  },
  generalPagesSelectionTeamClick: {
    bar,
    id: 'mobile_general_pages_selection_team',
    label: 'mobile_general_pages_selection_team',
    panel: '#general_pages_team_segment, #mobile_general_pages_team_title',
    report: ['mobile pages', 'click', 'team tab'],
  },
  generalPagesSelectionCompanyClick: {
    bar,
    id: 'mobile_general_pages_selection_company',
    label: 'mobile_general_pages_selection_company',
    panel: '#general_pages_company_segment, #mobile_general_pages_company_title',
    report: ['mobile pages', 'click', 'company tab'],
  },
})

export const tabTaps = {
  ...tabs.tabTaps,
  generalPagesSelectionTeamClick(): void {
    // Loads the scheduled posts ahead: captains who go on to the messages page find their tab there at once.
    PL.refreshScheduleChoices()
    tabs.tabTaps.generalPagesSelectionTeamClick()
  },
}

/** The page on which people edit their fundraising page, and those of the team and company that they lead. */
export const generalPages: Page = {
  id: 'general-pages',
  markup: `
    <h1 id="mobile_general_pages_personal_title" langId="mobile_general_pages_personal_title"></h1>
    <h1 id="mobile_general_pages_team_title" class="hidden"
      langId="mobile_general_pages_team_title"></h1>
    <h1 id="mobile_general_pages_company_title" class="hidden"
      langId="mobile_general_pages_company_title"></h1>
    ${tabs.tabBar(bar, { hiddenAtFirst: 'bar' })}
    ${segmentMarkup()}`,
  beforeShow() {
    // Loads the stickers, which people can put on a new photo of the page.
    PL.filtersLoad()
    markSection('Pages')
    openTab()
    PL.gaTrackEvent('mobile nav', 'icon', 'edit page')
    // Asks for a rating in the app store, if it is time for that.
    PL.reviewApp()
  },
  show: loadPages,
}

/** Opens the first tab, or that of the team or company if the tapped link has asked for it. */
function openTab(): void {
  const { routeTeamPage, routeCompanyPage } = PL
  PL.routeTeamPage = PL.routeCompanyPage = false
  if (routeTeamPage) tabTaps.generalPagesSelectionTeamClick()
  else if (routeCompanyPage) tabTaps.generalPagesSelectionCompanyClick()
  else tabTaps.generalPagesSelectionPersonalClick()
}

/** Hides what the event's back end doesn't support. */
function offerByBackEnd(): void {
  const isArtez = backEnd() === 'ArtezClass'
  showIf(
    !isArtez,
    `#personal_section, #personal-page-photo, #mobile_personal_edit_my_story,
     #personal_team_section, #team-page-photo, #mobile_team_edit_my_story`,
  )
  showIf(backEnd() !== 'RaisinClass', '#personalPageURL')
  showIf(
    !['DonorDriveClass', 'RaisinClass', 'ArtezClass'].includes(backEnd() ?? ''),
    '#teamPageURL',
  )
  showIf(backEndCan('keepMarkup'), '#general-pages .editor')
  showIf(!backEndCan('keepMarkup'), '#general-pages textarea')
}

/** Loads the amounts and stories again when people return to the app on this page; failures aren't shown. */
export function renewPages(): void {
  PL.getFundraisingProgress()
  loadAll()
}

/** Loads all data; one dialog tells of failures, and offers to retry. */
async function loadPages(): Promise<void> {
  if ((await whilePeriod(loadAll()))?.some(hasFailed)) showFailure(loadPages)
}

async function loadAll(): Promise<Outcome[]> {
  const period = currentPeriod()
  await awaitEdition()
  if (period.aborted) return []
  offerByBackEnd()
  return (await Promise.all([loadPage('personal'), loadLedPages()])).flat()
}

/** Loads the pages of the team and company, if the participant's record says that they lead those. */
async function loadLedPages(): Promise<Outcome[]> {
  const known = await PL.participantKnown()
  const led: Owner[] = []
  if (appCfg.team_captain && backEndCan('changeTeamPages')) led.push('team')
  if (appCfg.company_coordinator) led.push('company')
  return [known, ...(await Promise.all(led.map(loadPage))).flat()]
}
