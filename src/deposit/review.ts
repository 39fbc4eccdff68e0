import { draw, find, showIf } from '../core/drawing'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { askForAmount } from './amounts'
import { askToCancel, mayLeaveDeposit } from './cancel'
import { reviewedCheck } from './check-card'
import { currentCheck, draftName } from './checks'
import { isCompanyCheck } from './donor'
import { donorForm, onDonorChange } from './donor-form'
import { checkDepositReviewCheckAllInputs } from './donor-rules'
import { titleWithHelp } from './help'
import { report, staff } from './report'
import { showStep } from './steps'
import { isEps } from './vendor'

/** Corrects what was read off the check, before it joins the deposit. */
export const reviewPage: Page = {
  id: 'check-deposit-review',
  withoutBars: true,
  markup: `
    ${titleWithHelp('mobile_check_deposit_review_title', 'mobile_check_deposit_review_subtitle_cr')}
    <div class="columns">
      <div><section id="check_deposit_review_check" class="card hero"></section></div>
      <form id="check_deposit_review_form" class="card" novalidate></form>
    </div>`,
  back() {
    if (PL.comingFromEditClickCheckReviewDeposits) showStep('check-deposit-review-deposits')
    else askToCancel()
  },
  mayLeave: mayLeaveDeposit,
}

/** Shows the current check; its donor is filled in once, and then stays as it was typed. */
export function openReview(): void {
  if (!PL.isReviewBegun) {
    const form = find('#check_deposit_review_form')
    if (form) {
      form.onchange = onDonorChange
      form.addEventListener('focusout', checkDepositReviewCheckAllInputs)
      form.dataset.draft = draftName()
    }
    draw(form, donorForm())
    showIf(checkDepositReviewCheckAllInputs(), '#mobile_check_deposit_review_issue_div')
  }
  PL.isReviewBegun = true
  drawCheck()
  showStep(reviewPage.id)
}

function drawCheck(): void {
  const { CheckFront, CheckBack } = currentCheck() ?? {}
  const changeAmount = isEps() ? undefined : 'changeReviewedAmount'
  draw(
    '#check_deposit_review_check',
    reviewedCheck({ front: CheckFront, back: CheckBack, changeAmount }),
  )
}

export function changeReviewedAmount(): void {
  const isCompany = isCompanyCheck()
  report(
    [
      staff,
      'review donation capture',
      `capture edit ${isCompany ? 'company ' : ''}donation amount`,
    ],
    `capture edit ${isCompany ? 'company' : 'donor'} amount check deposit`,
  )
  askForAmount((amount) => {
    PL.shownCheckAmount = amount
    // Should the vendor refuse it, the first reading counts no more.
    PL.checkErrorEditOccurred = true
    drawCheck()
  })
}
