import { draw, find, hide, html, show } from '../core/drawing'
import type { Page } from '../core/pages'
import { emptyForm } from '../core/parts/entry'
import { check, type Rule } from '../core/parts/forms'
import { PL } from '../core/pl'
import { address } from '../core/server/request'
import { save, tellAbout, toPlatform } from '../core/server/save'
import { fullName } from '../core/texts/full-name'
import { exactMoneyText } from '../core/texts/money'
import { plain, text } from '../core/texts/text'
import { kinds, offlineMoney } from './offline-money'
import { reportChanges, reportSchool } from './report'
import { forCoordinators, leadToStudents } from './school-page'
import { entriesOf, type StudentEntry, studentOf } from './school-roster'
import { refreshStudents, schoolClass } from './student-list'

const report = (label: string) => reportSchool('student list', label)

/** The page on which coordinators enter the checks and cash that a student has brought to school. */
export const offlineDonationPage: Page = {
  id: 'addOfflineDonation-page',
  withoutBars: true,
  ...forCoordinators,
  // `data-waits` holds for the forms that `addForm` puts into the element.
  markup: `
    <h1 langId="school_donation_title"></h1>
    <section class="card">
      <div id="offline_donations" data-waits></div>
      <button class="btn ghost" data-action="leaveStudentDonation"
        langId="mobile_offline_participant_cancel"></button>
    </section>`,
  beforeShow() {
    const student = PL.donatingStudent
    if (!student) return
    emptyForm(offlineDonationPage.id)
    hide('#offline_donations > form')
    if (!find(form())) addForm(student)
    show(form())
  },
}

/** The selector of the student's own form, in which a donation stays until the platform has taken it. */
const form = () => `#offline_donation_${PL.donatingStudent?.offline_user_esid}`
const field = (kind: string) => `${form()}_${kind}`
/** Reads the amounts. People who type only one digit of the cents, as in "10.5", are asked to correct that. */
const money = offlineMoney(field, { fewestDecimals: 2 })

function addForm(student: StudentEntry): void {
  const added = document.createElement('form')
  added.id = form().slice(1)
  draw(
    added,
    html`<div><h2>${fullName(student)}</h2><p class="sub">${schoolClass(student)}</p></div>
      ${kinds.map(
        (kind) => html`<label>
          <span>${text(`mobile_offline_participant_${kind}`)}</span>
          <input id=${field(kind).slice(1)} class="money" inputmode="decimal" autocomplete="off"
            placeholder=${plain('amount_hint')} />
        </label>`,
      )}
      <button class="btn" data-action="saveStudentDonation">
        ${text('mobile_offline_participant_save')}
      </button>`,
  )
  find('#offline_donations')?.append(added)
  const changes = kinds.map((kind) => [field(kind).slice(1), `add total offline ${kind}`])
  reportChanges(form(), Object.fromEntries(changes), report)
}

export function enterStudentDonation(id: string): void {
  report('add offline student donation')
  PL.donatingStudent = studentOf(id)
  PL.changePage(`#${offlineDonationPage.id}`)
}

const rules = (): Rule[] => [
  ...money.rules(),
  {
    field: field('checks'),
    isBroken: money.amounts().every((amount) => amount === 0),
    message: 'school_no_amounts',
  },
]

export async function saveStudentDonation(): Promise<void> {
  const student = PL.donatingStudent
  report('add save')
  if (!student) return
  const [check_amount, cash_amount] = money.amounts()
  if (!check(rules(), { button: 'close_text' })) {
    if (Number.isNaN(check_amount + cash_amount)) report('add error numbers only')
    return
  }
  const amount = check_amount + cash_amount
  const name = `${fullName(student)}, ${exactMoneyText(amount)}`
  const from = find(form())
  const { offline_user_esid: student_id } = student
  // The student can be in two lists: that of the school, and the results of a search. Lists that load before the
  // answer may already have the donation.
  const entries = entriesOf(student_id)
  const { outcome, isTaken, isHere } = await save({
    name,
    from,
    send: toPlatform(address('addOfflineDonation'), {
      data: { student_id, check_amount, cash_amount },
      dataType: 'json',
    }),
    // Undefined means "unknown": the list only has the sum of a student's donations, which others change as well.
    hasArrived: async () => undefined,
    explain: () => text('offlineDonations_save_error'),
    button: 'close_text',
  })
  // Without an answer the student's new total may tell whether the donation arrived.
  if (outcome === 'unanswered') refreshStudents()
  if (!isTaken) return
  from?.remove()
  for (const entry of entries) entry.total_collected = total(entry) + amount
  leadToStudents(isHere)
  tellAbout(name, text('offlineDonations_save_success'), {
    title: 'success_text',
    button: 'close_text',
    // The misspelling stays, because analytics compares the reports of several years.
    goOn: () => report('add sucess close'),
  })
}

const total = ({ total_collected }: StudentEntry) => Number(total_collected ?? 0)

export function leaveStudentDonation(): void {
  report('add cancel')
  // Discards the student's form, except while its donation is being sent ("resting").
  find(`${form()}:not([data-entry=resting])`)?.remove()
  PL.changePage('#qmr-team')
}
