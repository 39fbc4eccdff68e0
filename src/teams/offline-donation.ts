import { tellProblem, tellSuccess } from '../core/dialogs/dialogs'
import { draw, html } from '../core/drawing'
import { type Page, whileOpen } from '../core/pages'
import { check, emptyForm, type Rule } from '../core/parts/forms'
import { PL } from '../core/pl'
import { unansweredBox } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import { once } from '../core/server/one-step'
import {
  address,
  ajaxRequest,
  type FormValues,
  isRefused,
  type ServerReply,
} from '../core/server/request'
import { amountRules, amountsIn, type FieldOf, kinds } from './offline-money'
import { reportChanges, reportSchool } from './report'
import { forCoordinators, showAddition } from './school-page'
import { studentOf } from './school-roster'
import { schoolClass } from './student-list'

const report = (label: string) => reportSchool('student list', label)

const field: FieldOf = (kind) => `#offline_donation_${kind}`

const input = (kind: (typeof kinds)[number]) => `
  <label><span langId="mobile_offline_participant_${kind}"></span><input
    id="offline_donation_${kind}" class="money" inputmode="decimal" placeholder=""
    langId="amount_hint" autocomplete="off"></label>`

/** Enters what a student has brought to school on paper. */
export const offlineDonationPage: Page = {
  id: 'addOfflineDonation-page',
  withoutBars: true,
  ...forCoordinators,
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

const rules = (): Rule[] => [
  ...amountRules(field),
  {
    field: field('checks'),
    isBroken: amountsIn(field).every((amount) => amount === 0),
    message: 'school_no_amounts',
  },
]

/** Nobody waits for the end of it: the button is there for the next student. */
export function saveStudentDonation(): void {
  const student = PL.donatingStudent
  report('add save')
  if (!student) return
  const [check_amount, cash_amount] = amountsIn(field)
  if (!check(rules())) {
    if (Number.isNaN(check_amount + cash_amount)) report('add error numbers only')
    return
  }
  const donation = { student_id: student.offline_user_esid, check_amount, cash_amount }
  once(`addOfflineDonation ${Object.values(donation)}`, () => sendDonation(donation))
}

async function sendDonation(data: FormValues): Promise<void> {
  const isOpen = whileOpen()
  const saving = ajaxRequest<ServerReply>({
    url: address('addOfflineDonation'),
    type: 'POST',
    data,
    dataType: 'json',
    success(reply) {
      if (hasSessionEnded(reply)) return
      if (isRefused(reply)) return tellProblem('offlineDonations_save_error')
      showAddition(isOpen())
      tellSuccess('offlineDonations_save_success', () => report('add sucess close'))
    },
    error: () => unansweredBox(isOpen() ? () => showAddition(true) : undefined),
  })
  await showLoaderUntil(saving)
}

export function leaveStudentDonation(): void {
  report('add cancel')
  PL.changePage('#qmr-team')
}
