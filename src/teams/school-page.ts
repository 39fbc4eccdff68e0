import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs'
import { draw, fieldValue, find, showIf } from '../core/drawing'
import { emptyForm } from '../core/forms'
import { openLink } from '../core/links'
import { showLoaderUntil } from '../core/loader'
import { failureNotice, loadingNotice } from '../core/notice'
import type { Page } from '../core/pages'
import { currentPeriod, PL } from '../core/pl'
import { markSection } from '../core/sections'
import { plain, text } from '../core/text'
import { getSchoolChallenges } from './school-challenges'
import './school.css'
import markup from './school-page.html?raw'
import { reloadSchool, type SchoolSearchCriteria, zevGetTeam } from './school-roster'
import { printTeamContent } from './student-list'

const report = (action: string, label: string) =>
  PL.gaTrackEvent('mobile\u00a0teams', action, label)

/** Where the coordinator of a school looks after its students. */
export const schoolPage: Page = {
  id: 'qmr-team',
  markup,
  beforeShow() {
    markSection('Team')
    PL.gaTrackEvent('mobile nav', 'bar', 'team')
    showIf(Boolean(helpFilm()), '#qmr_team_help')
    showOrHideInstant()
    showStudents()
    getSchoolChallenges()
  },
}

/** Those of the last visit stay until the platform has answered. */
export async function showStudents(): Promise<void> {
  if (PL.schoolTeam) printTeamContent()
  else draw('#team-members-list', loadingNotice())
  const period = currentPeriod()
  const isLoaded = await reloadSchool()
  if (period !== currentPeriod()) return
  if (isLoaded) printTeamContent()
  else if (!PL.schoolTeam) draw('#team-members-list', failureNotice(showStudents))
}

/** Some events have gifts that are handed out as soon as they are earned. */
export function showOrHideInstant(): void {
  showIf(Boolean(PL.isInstant), '#manageInstantGifts')
}

/** Shows those who match; a search without any leaves all as it is. */
export async function search(criteria: SchoolSearchCriteria): Promise<boolean> {
  const found = await showLoaderUntil(zevGetTeam(criteria))
  if (!found) {
    displayMsg(text('time_out'), text('connection_error'), text('ok_text'))
    return false
  }
  if (found.data.length === 0) {
    displayMsg(text('school_no_results'), text('school_search'), text('close_text'))
    return false
  }
  PL.lastSearchCriteria = criteria
  PL.searchTeam = found
  printTeamContent()
  return true
}

export async function searchQMRTeam(): Promise<void> {
  PL.gaTrackEvent('mobile teams', 'search', 'enter last name')
  find('#teamSearchTexbox')?.blur()
  await search({ last_name: fieldValue('#teamSearchTexbox') })
  emptyForm(schoolPage.id)
}

export async function showUndeliveredGifts(): Promise<void> {
  report('click', 'view undelivered gifts icon')
  await search({ instant_prize_status: '1', delivery: 'undelivered_instants' })
}

export function showAllStudents(): void {
  report('search', 'show all')
  PL.searchTeam = PL.lastSearchCriteria = undefined
  printTeamContent()
}

export function openSchoolFilter(): void {
  report('search', 'advanced search button')
  PL.changePage('#teamSearch-page')
}

/** Writes to the families of all students, whatever is searched for. */
export function contactSchool(): unknown {
  report('click', 'contact team')
  const { data = [], coordinator_email = '' } = PL.schoolTeam ?? {}
  return PL.openTeamEmailComposer({
    to: [coordinator_email.trim()],
    bcc: data.flatMap(({ email }) => email?.trim() || []),
    message: plain('mobile_team_email_message'),
  })
}

export function addOfflineParticipant(): void {
  report('click', 'add offline participants')
  PL.changePage('#addOfflineParticipant-page')
}

export function openSchoolResources(): void {
  report('click', 'resources')
  PL.openChildBrowser(appCfg.urls.resources ?? '', true)
}

const helpFilm = () => (appCfg.app_name === 'zevosk' ? '' : appCfg.school_help_film)

export function teamPageHelpVideo(): void {
  PL.gaTrackEvent('mobile teams', 'my school', 'info button')
  openLink(helpFilm())
}
