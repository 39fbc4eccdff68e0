import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { draw, fieldValue, find, nothing, showIf } from '../core/drawing'
import { ofEdition, ofSchools } from '../core/edition/editions'
import { openNamedLink } from '../core/links/links'
import { type Page, whileOpen } from '../core/pages'
import { emptyForm } from '../core/parts/entry'
import { playFilm } from '../core/parts/film'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { hasSection, markSection } from '../core/parts/sections'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { becomeLatest, dropOlderAnswers } from '../core/server/request'
import { text } from '../core/texts/text'
import { reportSchool } from './report'
import { getSchoolChallenges } from './school-challenges'
import './school.css'
import markup from './school-page.html?raw'
import {
  findStudents,
  listedRoster,
  reloadSchool,
  type SchoolSearchCriteria,
  undelivered,
} from './school-roster'
import { prepareSort } from './school-sort'
import { printTeamContent, refreshStudents, updateRows } from './student-list'

/** Limits a page to the coordinators of schools, who alone have the section "Team". */
export const forCoordinators = { editions: ofSchools, mayOpen: () => hasSection('Team') }

/** The page on which coordinators manage the students of their school. */
export const schoolPage: Page = {
  id: 'qmr-team',
  markup,
  ...forCoordinators,
  beforeShow() {
    markSection('Team')
    PL.gaTrackEvent('mobile nav', 'bar', 'team')
    showIf(Boolean(helpFilm()), '#qmr_team_help')
    // Gifts that were taken back are only marked until the next visit.
    PL.takenBackGifts.clear()
    prepareSort()
    showOrHideInstant()
    loadSchool()
  },
}

/** Loads what the page shows, and the amount raised if home hasn't loaded it yet; "Retry" runs it again. */
function loadSchool(): void {
  if (!PL.teamAchieved) PL.getFundraisingProgress()
  showStudents()
  getSchoolChallenges()
}

/** Shows the students of the last visit or search until the platform has answered. */
async function showStudents(): Promise<void> {
  if (listedRoster()) printTeamContent()
  else {
    draw('#school_student_count', nothing)
    draw('#team-members-list', loadingNotice())
  }
  const period = currentPeriod()
  const outcome = await reloadSchool()
  if (period.aborted) return
  if (outcome === 'loaded') updateRows()
  else if (outcome === 'failed' && !listedRoster()) {
    draw('#team-members-list', failureNotice(loadSchool))
  }
}

/** Loads the latest figures when people return to the app and this page is open. */
export function renewSchool(): void {
  PL.getFundraisingProgress()
  refreshStudents()
}

/** After a new student or donation: leads to the list of all students, if its form is still open. */
export function leadToStudents(isOpen: boolean): void {
  if (!isOpen) return renewSchool()
  PL.getFundraisingProgress()
  PL.searchTeam = PL.lastSearchCriteria = undefined
  PL.changePage(`#${schoolPage.id}`)
}

/** Shows the controls for gifts that coordinators hand out at school, where the event has some. */
export function showOrHideInstant(): void {
  const areUndelivered = PL.searchTeam !== undefined && PL.lastSearchCriteria === undelivered
  showIf(Boolean(PL.isInstant) && !areUndelivered, '#manageInstantGifts')
  showIf(Boolean(PL.isInstant) && areUndelivered, '#showAllGifts')
}

/** The name that all searches for students share, so that only the latest one changes the list. */
const searches = 'students who match'

/**
 * Shows the students who match. If nobody matches, a notice says so, and the list stays as it is. Returns
 * undefined after a failure, or if people have left the page or searched for something else meanwhile.
 */
export async function search(
  criteria: SchoolSearchCriteria,
  onNoticeClosed?: () => void,
): Promise<'found' | 'none' | undefined> {
  const isOpen = whileOpen()
  const stillCounts = becomeLatest(searches)
  const found = await showLoaderUntil(findStudents(criteria))
  if (!isOpen() || !stillCounts()) return
  if (!found) {
    showFailure()
    return
  }
  if (found.data.length === 0) {
    displayMsg(text('school_no_results'), text('school_search'), text('close_text'), onNoticeClosed)
    return 'none'
  }
  PL.lastSearchCriteria = criteria
  PL.searchTeam = found
  printTeamContent()
  showOrHideInstant()
  return 'found'
}

/** Brings the list into view, which on a phone is at the end of the page. */
export function scrollToStudents(): void {
  find('#school_students')?.scrollIntoView()
  find('#school_student_count')?.focus({ preventScroll: true })
}

export function searchQMRTeam(): void {
  // Odd, but kept: this category has a usual space, that of `reportSchool` a non-breaking one.
  PL.gaTrackEvent('mobile teams', 'search', 'enter last name')
  // Moving the focus out of the field closes the phone's keyboard.
  find('#qmr-team [data-action=searchQMRTeam]')?.focus({ preventScroll: true })
  searchByName(fieldValue('#teamSearchTexbox'))
}

async function searchByName(last_name: string): Promise<void> {
  const outcome = await search({ last_name })
  // Empties the field, unless people have already typed the next search.
  if (outcome && fieldValue('#teamSearchTexbox') === last_name) emptyForm(schoolPage.id)
  if (outcome === 'found') scrollToStudents()
}

export async function showUndeliveredGifts(): Promise<void> {
  reportSchool('click', 'view undelivered gifts icon')
  if ((await search(undelivered)) === 'found') scrollToStudents()
}

export function showAllStudents(): void {
  reportSchool('search', 'show all')
  endSearch()
}

export function showAllGifts(): void {
  // Odd, but kept: a usual space, as in `searchQMRTeam`.
  PL.gaTrackEvent('mobile teams', 'click', 'show all gifts icon')
  endSearch()
  scrollToStudents()
}

function endSearch(): void {
  dropOlderAnswers(searches)
  PL.searchTeam = PL.lastSearchCriteria = undefined
  if (PL.schoolTeam) printTeamContent()
  else showStudents()
  showOrHideInstant()
}

export function openSchoolFilter(): void {
  reportSchool('search', 'advanced search button')
  PL.changePage('#teamSearch-page')
}

/** Opens an e-mail to the families of all students, not only of those that the list shows. */
export async function contactSchool(): Promise<unknown> {
  reportSchool('click', 'contact team')
  const isOpen = whileOpen()
  const school = PL.schoolTeam ?? (await showLoaderUntil(findStudents()))
  if (!isOpen()) return
  if (!school) return showFailure()
  const { data, coordinator_email = '' } = school
  return PL.openTeamEmailComposer({
    to: [coordinator_email.trim()],
    bcc: data.flatMap(({ email }) => email?.trim() || []),
  })
}

export function addOfflineParticipant(): void {
  reportSchool('click', 'add offline participants')
  PL.changePage('#addOfflineParticipant-page')
}

export function openSchoolResources(): void {
  reportSchool('click', 'resources')
  openNamedLink('resources')
}

const helpFilm = () => ofEdition(appCfg.school_help_films) ?? ''

export function teamPageHelpVideo(): void {
  reportSchool('my school', 'info button')
  playFilm(helpFilm())
}
