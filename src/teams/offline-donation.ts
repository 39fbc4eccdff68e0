import { tellProblem, tellSuccess } from '../core/dialogs'
import { draw, fieldValue, html } from '../core/drawing'
import { tellExpiredSession } from '../core/expired-session'
import { check, emptyForm, type Rule } from '../core/forms'
import { showLoaderUntil } from '../core/loader'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { address, ajaxRequest, isRefused, type ServerReply } from '../core/request'
import { plain } from '../core/text'
import type { TextKey } from '../strings'
import { reportChanges, reportSchool } from './report'
import { studentOf } from './school-roster'
import { schoolClass } from './student-list'

const report = (label: string) => reportSchool('student list', label)

const kinds = ['checks', 'cash'] as const
const field = (kind: (typeof kinds)[number]) => `#offline_donation_${kind}`
const value = (kind: (typeof kinds)[number]) => fieldValue(field(kind))

const input = (kind: (typeof kinds)[number]) => `
  <label><span langId="mobile_offline_participant_${kind}"></span><input
    id="offline_donation_${kind}" class="money" inputmode="decimal" placeholder="$0.00"
    autocomplete="off"></label>`

/** Enters what a student has brought to school on paper. */
export const offlineDonationPage: Page = {
  id: 'addOfflineDonation-page',
  markup: `
    <h1 langId="school_donation_title"></h1>
    <form class="card" novalidate>
      <div id="offline_donation_student"></div>
      ${kinds.map(input).join('')}
      <button class="btn" data-action="saveStudentDonation"
        langId="mobile_offline_participant_save"></button>
      <button type="button" class="btn ghost" data-action="leaveStudentDonation"
        langId="mobile_offline_participant_cancel"></button>
    </form>`,
  beforeShow() {
    emptyForm(offlineDonationPage.id)
    reportChanges(`#${offlineDonationPage.id} form`, reports, report)
    const student = PL.donatingStudent
    if (!student) return
    draw(
      '#offline_donation_student',
      html`<h2>${student.first_name} ${student.last_name}</h2>
        <p class="sub">${schoolClass(student)}</p>`,
    )
  },
}

const reports = {
  offline_donation_checks: 'add total offline checks',
  offline_donation_cash: 'add total offline cash',
}

export function enterStudentDonation(id: string): void {
  report('add offline student donation')
  PL.donatingStudent = studentOf(id)
  PL.changePage(`#${offlineDonationPage.id}`)
}

const amount = /^(\d+(,\d{3})*(\.\d{2})?)?$/
const amountOf = (kind: (typeof kinds)[number]) => Number(value(kind).replaceAll(',', ''))

function rules(): Rule[] {
  const isEmpty = kinds.every((kind) => !value(kind))
  const numbers = kinds.map((kind): Rule => {
    const label: TextKey = `mobile_offline_participant_${kind}`
    return {
      field: field(kind),
      isBroken: !amount.test(value(kind)),
      message: 'school_numbers_only',
      values: { '<field>': plain(label).toLowerCase() },
    }
  })
  return [{ field: field('checks'), isBroken: isEmpty, message: 'school_no_amounts' }, ...numbers]
}

export async function saveStudentDonation(): Promise<void> {
  const student = PL.donatingStudent
  report('add save')
  if (!student) return
  if (!check(rules())) {
    if (kinds.some((kind) => !amount.test(value(kind)))) report('add error numbers only')
    return
  }
  const fail = () => tellProblem('offlineDonations_save_error')
  const saving = ajaxRequest<ServerReply>({
    url: address('addOfflineDonation'),
    type: 'POST',
    data: {
      student_id: student.offline_user_esid,
      check_amount: amountOf('checks'),
      cash_amount: amountOf('cash'),
    },
    dataType: 'json',
    success(reply) {
      if (tellExpiredSession(reply)) return
      if (isRefused(reply)) fail()
      else showSaved()
    },
    error: fail,
  })
  await showLoaderUntil(saving)
}

function showSaved(): void {
  PL.searchTeam = undefined
  PL.getFundraisingProgress()
  PL.changePage('#qmr-team')
  tellSuccess('offlineDonations_save_success', () => report('add sucess close'))
}

export function leaveStudentDonation(): void {
  report('add cancel')
  PL.changePage('#qmr-team')
}
