import { appCfg } from '../core/config'
import { draw, fieldValue, html, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { type Page, whenNextPageIs } from '../core/pages'
import { emptyForm } from '../core/parts/entry'
import { check, type Rule } from '../core/parts/forms'
import { PL } from '../core/pl'
import { latinDigits } from '../core/texts/numbers'
import { text } from '../core/texts/text'
import { gradeChoices } from './grades'
import { reportChanges, reportSchool } from './report'
import markup from './school-filter.html?raw'
import { forCoordinators, scrollToStudents, search } from './school-page'
import type { SchoolSearchCriteria } from './school-roster'

/**
 * Reports a tap to analytics, which has two categories "mobile teams": one with a usual space, for closing the
 * page and for choices from lists (" - " in the label), and one with a non-breaking space, by `reportSchool`.
 */
const report = (label: string) =>
  label.includes(' - ')
    ? PL.gaTrackEvent('mobile teams', 'advanced search', label)
    : reportSchool('advanced search', label)

/** The page of the advanced search for students. */
export const filterPage: Page = {
  id: 'teamSearch-page',
  withoutBars: true,
  markup,
  ...forCoordinators,
  beforeShow() {
    emptyForm(filterPage.id)
    draw('#team_grade', [
      html`<option value="">${text('school_sort_grade')}</option>`,
      gradeChoices(),
    ])
    // `instantType` names the set of gifts that the school hands out.
    const gifts = Object.entries(appCfg.school_gifts[String(PL.instantType)] ?? {})
    draw('#team_badge', [
      html`<option value=""></option>`,
      gifts.map(([id, name]) => html`<option value=${id}>${name}</option>`),
    ])
    // Coordinators in "zevund" see the gifts only in the list of students, and don't search by them.
    showIf(gifts.length > 0 && !isEdition('zevund'), '#team_gift_filter')
    reportChanges('#teamSearch-page form', reports, report)
  },
}

/** The analytics labels of changes, by the id of the field. The chosen text follows those that end in " - ". */
const reports = {
  team_last_name: 'last name',
  team_teacher: 'teacher name',
  team_amount: 'amount raised',
  team_grade: 'grade - ',
  team_amountFilter: 'amount filter - ',
  team_badge: 'badge type - ',
  team_delivered: 'delivered badge',
  team_undelivered: 'not delivered badge',
}

/** The platform's names of the searches for gifts, by the status of the gifts. */
const deliveries: Record<string, string> = { 1: 'undelivered_instants', 2: 'delivered_instants' }

export async function filterStudents(): Promise<void> {
  const value = (field: string) => fieldValue(`#team_${field}`)
  const [relation, grade] = ['amountFilter', 'grade'].map(value)
  const amount = latinDigits(value('amount'))
  const status = fieldValue('[name=team_delivery]:checked')
  const message = 'base_teamsearch_page_amount_error'
  const rules: Rule[] = [
    { field: '#team_amount', isBroken: !amount && relation !== '', message },
    { field: '#team_amountFilter', isBroken: amount !== '' && !relation, message },
  ]
  if (!check(rules, { button: 'close_text' })) return
  const criteria: SchoolSearchCriteria = {
    last_name: value('last_name'),
    teacher: value('teacher'),
    // The platform expects a decimal point, and people who write French type a comma.
    amount: appCfg.db_language === 'fr' ? amount.replace(',', '.') : amount,
    equivalence_relation: relation,
    instant_prize_id: value('badge'),
    instant_prize_status: status,
    // Without a chosen grade the platform expects an empty `grade` in place of `grade_code`.
    ...(grade ? { grade_code: grade } : { grade: '' }),
    ...(status && { delivery: deliveries[status] }),
  }
  if ((await search(criteria, () => report('no results close'))) !== 'found') return
  whenNextPageIs('qmr-team', scrollToStudents)
  PL.changePage('#qmr-team')
}

export function leaveSchoolFilter(): void {
  PL.gaTrackEvent('mobile teams', 'advanced search', 'closes window')
  PL.changePage('#qmr-team')
}
