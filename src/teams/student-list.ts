import { type Content, draw, drawEach, find, html, nothing, redraw, showIf } from '../core/drawing'
import type { IconName } from '../core/icon-names'
import { currentPage } from '../core/pages'
import { type ActionName, PL } from '../core/pl'
import { rowsIn } from '../core/rows'
import { onNextAnswer } from '../core/server/request'
import { fullName } from '../core/texts/full-name'
import { exactMoneyText } from '../core/texts/money'
import { labelFor, text } from '../core/texts/text'
import { localGrade } from './grades'
import {
  inChosenOrder,
  listedRoster,
  reloadSchool,
  type StudentEntry,
  studentOf,
  undelivered,
} from './school-roster'
import { gifts } from './student-gifts'

/** Draws the results of the search, or all students, in the chosen order. */
export function printTeamContent(): void {
  const roster = listedRoster()
  // Until the list has loaded, a notice stands in its place.
  if (!roster) return
  roster.data = inChosenOrder(roster.data)
  drawStudents(roster.data)
}

function drawStudents(students: StudentEntry[]): void {
  // After the search for undelivered gifts another button, "Show all gifts", leads back to all students.
  const showsGifts = PL.lastSearchCriteria === undelivered
  const isPart = students.length !== (PL.schoolTeam?.data.length ?? 0)
  showIf(isPart && !showsGifts, '#showAllTextButton')
  draw('#school_student_count', text('school_students', { '<count>': students.length }))
  draw('#team-members-list', drawEach(students, row))
}

/** Shows the changes that the app already knows, then loads the students again. */
export async function refreshStudents(): Promise<void> {
  if (!PL.schoolTeam) return
  updateRows()
  const outcome = await reloadSchool()
  if (outcome === 'loaded') updateRows()
  // The next answer to any request shows that the network works again.
  else if (outcome === 'failed') onNextAnswer(refreshOpenPage)
}

/** Loads the students again if the page is open; otherwise the next visit loads them anyway. */
function refreshOpenPage(): void {
  if (currentPage() === 'qmr-team') refreshStudents()
}

/**
 * Draws the rows again in their present order, so that no other student moves under a tapping finger. New
 * students come last, and those who no longer match the search stay, until people sort or search again.
 */
export function updateRows(): void {
  const school = PL.schoolTeam?.data ?? []
  const roster = listedRoster()
  if (!roster) return
  const students = inChosenOrder(roster.data)
  const known = new Map([...school, ...students].map((one) => [String(one.offline_user_esid), one]))
  const shown = rowsIn(find('#team-members-list')).flatMap(
    ({ dataset }) => known.get(dataset.row ?? '') ?? [],
  )
  const order = [...shown, ...students.filter((one) => !shown.includes(one))]
  drawStudents(order)
  roster.data = order.filter((one) => students.includes(one))
}

/** Draws the row of one student again. */
export function redrawStudent(id: string): void {
  const student = studentOf(id)
  if (student) redraw(`#team-members-list > [data-row="${id}"]`, row(student))
}

function row(student: StudentEntry): Content {
  const { offline_user_esid: id, email } = student
  const button = (
    action: ActionName,
    icon: IconName,
    label: 'school_email_student' | 'school_add_donation',
  ) =>
    html`<button class="icon-button" data-action=${action}
      data-args=${JSON.stringify([id])} aria-label=${labelFor(fullName(student), label)}>
      <i class="icon-${icon}"></i>
    </button>`
  // The button also shows for an empty address, which people then type into the e-mail.
  const canEmail = email != null
  return html`<li data-row=${id}>
    <div>
      ${fullName(student)}
      <small>${schoolClass(student)}</small>
      <small><b>${text('school_amount')}</b> ${money(student)}</small>
    </div>
    <div class="inline">
      ${canEmail ? button('emailStudent', 'mail', 'school_email_student') : nothing}
      ${button('enterStudentDonation', 'banknote', 'school_add_donation')}
    </div>
    ${gifts(student)}
  </li>`
}

/** "Teacher: Ms Winter Grade: 1st" */
export const schoolClass = ({ teacher, grade_code, grade_name }: StudentEntry): Content => {
  const grade = localGrade(grade_code, grade_name)
  return [
    teacher
      ? html`<span class="school-fact"><b>${text('school_teacher')}</b> ${teacher}</span> `
      : nothing,
    grade
      ? html`<span class="school-fact"><b>${text('school_grade')}</b> ${grade}</span>`
      : nothing,
  ]
}

const money = ({ total_collected }: StudentEntry): string =>
  total_collected == null || total_collected === '' ? '' : exactMoneyText(Number(total_collected))

export function emailStudent(id: string): unknown {
  PL.gaTrackEvent('mobile teams', 'student list', 'email team member')
  return PL.openTeamEmailComposer({ to: [studentOf(id)?.email ?? ''] })
}
