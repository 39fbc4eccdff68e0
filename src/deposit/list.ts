import { type Content, draw, html, nothing } from '../core/drawing'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { exactFigure } from '../core/texts/money'
import { labelFor, text, textOf } from '../core/texts/text'
import { askToCancel, mayLeaveDeposit } from './cancel'
import { checkName, remainingChecks } from './checks'
import { donorOf, fullName } from './names'
import { postCheckDepositArray } from './posting'
import { isStaff, report, reportCheck, staff } from './report'
import { openReview } from './review'
import { type DepositCheck, newCheck } from './state'
import { showStep } from './steps'
import { isEps } from './vendor'

const action = 'review deposit'

/** The checks that staff have entered, before they are posted together. */
export const listPage: Page = {
  id: 'check-deposit-review-deposits',
  mayOpen: isStaff,
  withoutBars: true,
  markup: `
    <h1><i class="icon-attention"></i> <span langId="mobile_check_deposit_rd_title"></span></h1>
    <p id="check_deposit_list_subtitle" class="sub"></p>
    <section class="card">
      <h2 id="check_deposit_list_credit"></h2>
      <table id="check_deposit_list" class="deposited"></table>
    </section>
    <button class="btn" data-action="submitDeposits" langId="mobile_check_deposit_rd_submit"></button>
    <button class="btn ghost" data-action="CheckDepositReviewDepositsDepositAnother"
      langId="mobile_check_deposit_rd_deposit_another"></button>
    <button class="btn ghost" data-action="cancelDeposits"
      langId="mobile_check_deposit_rd_cancel"></button>`,
  beforeShow() {
    const several = remainingChecks().length > 1 ? '_multiple' : ''
    draw('#check_deposit_list_subtitle', text(`mobile_check_deposit_rd_subtitle${several}`))
    drawCredit('#check_deposit_list_credit', 'mobile_check_deposit_rd_title_2')
    draw('#check_deposit_list', reviewDepositsDisplayTable(editPencil))
  },
  back: cancelDeposits,
  mayLeave: mayLeaveDeposit,
}

/** Whom the deposit is for. */
export function drawCredit(
  heading: string,
  label: 'mobile_check_deposit_rd_title_2' | 'mobile_check_deposit_complete_title_2',
): void {
  const names = {
    Participant: fullName(PL.checkParticipant?.Participant.ConsName),
    Team: PL.checkTeam?.Name,
    Event: textOf(PL.checkEvent?.name ?? ''),
  }
  const name = PL.checkDonationForm ? textOf(PL.checkDonationForm.title ?? '') : names[PL.partteam]
  draw(heading, name ? text(label, { '<PartTeamEvent>': name }) : '')
}

/** The checks of the deposit; `control` makes what stands at the end of each. */
export function reviewDepositsDisplayTable(control?: (check: DepositCheck) => Content): Content {
  const heads = ['0', '1', isEps() ? '2_eps' : '2', '3'] as const
  const head = (name: (typeof heads)[number]) =>
    html`<th scope="col">${text(`mobile_check_deposit_rd_header_${name}`)}</th>`
  const row = (check: DepositCheck) => html`<tr>
    <td>${donorOf(check)}</td>
    <td>${exactFigure(Number(check.amount))}</td>
    <td>${check.check_number}</td>
    ${control ? html`<td>${control(check)}</td>` : nothing}
  </tr>`
  return html`<thead><tr>${heads.slice(0, control ? 4 : 3).map(head)}</tr></thead><tbody>${remainingChecks().map(row)}</tbody>`
}

const editPencil = (check: DepositCheck): Content =>
  html`<button class="icon-button" data-action="reviewDepositsEditClick"
    data-args="[${check.ItemNumber}]"
    aria-label=${labelFor(checkName(check.amount, donorOf(check)), 'mobile_check_deposit_rd_header_3')}>
    <i class="icon-pencil"></i>
  </button>`

export function reviewDepositsEditClick(ItemNumber: number): void {
  reportTwice('review check edit arrow', 'review edit check deposit')
  const check = PL.arrayOfChecks[ItemNumber]
  Object.assign(PL, newCheck(), {
    currentCheckAdminCheckItemNumber: ItemNumber,
    checkFront: check.CheckFrontColor,
    checkBack: check.CheckBackColor,
    originalAmount: check.amount,
    shownCheckAmount: check.amount,
    shownCheckNumber: check.check_number,
    comingFromEditClickCheckReviewDeposits: true,
  })
  openReview()
}

export function CheckDepositReviewDepositsDepositAnother(): void {
  reportTwice('enter another check deposit button', 'review enter another check deposit')
  Object.assign(PL, newCheck(), { enterAnotherCheckButton: true })
  showStep('check-deposit-scan')
}

function reportTwice(staffLabel: string, label: string): void {
  PL.gaTrackEvent(staff, action, staffLabel)
  reportCheck(label)
}

export function submitDeposits(): Promise<void> {
  PL.gaTrackEvent(staff, action, 'submit check deposit button')
  return postCheckDepositArray()
}

export function cancelDeposits(): void {
  report([staff, action, 'cancel check deposit button'], 'review cancel check deposit')
  askToCancel()
}
