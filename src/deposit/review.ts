import { draw, showIf } from '../core/drawing'
import { askToLeave } from '../core/pages'
import { askForAmount } from './amounts'
import { askToCancel } from './cancel'
import { reviewedCheck } from './check-card'
import { deposit, isListed, newCheck } from './deposit'
import { depositPage, showDeposit } from './deposit-pages'
import { donorForm } from './donor-form'
import { markProblems, tidiedDonor } from './donor-rules'
import { titleWithHelp } from './help'
import { report, staffCategoryNbsp } from './report'
import { isEps } from './vendor-session'

/** The page on which people correct the donor and amount that were read off the check. */
export const reviewPage = depositPage({
  id: 'check-deposit-review',
  markup: `
    ${titleWithHelp('mobile_check_deposit_review_title', 'mobile_check_deposit_review_subtitle_cr')}
    <div class="columns">
      <div><section id="check_deposit_review_check" class="card hero"></section></div>
      <div id="check_deposit_review_donor"></div>
    </div>`,
  beforeShow() {
    const { check } = deposit()
    drawCheck()
    // Without a donor the deposit is at another page, which `depositPage` opens instead.
    if (!check.donor) return
    draw('#check_deposit_review_donor', donorForm(check))
    // The notice is about details that couldn't be read, so it shows only if some are missing from the start.
    showIf(markProblems(check), '#mobile_check_deposit_review_issue_div')
  },
  back: () => (isListed(deposit().check) ? leaveListedCheck() : askToCancel()),
})

function drawCheck(): void {
  // With the vendor "eps" the amount can't be changed on this page.
  const changeAmount = isEps() ? undefined : 'changeReviewedAmount'
  const { front, back } = deposit().check.reading ?? {}
  draw('#check_deposit_review_check', reviewedCheck({ front, back, changeAmount }))
}

/** Leaves a listed check without saving; asks first if there are changes, which are lost. */
async function leaveListedCheck(): Promise<void> {
  const current = deposit()
  const { check } = current
  // Saving sends a corrected amount to the vendor, who returns it in a new `reading`.
  const savedAmount = check.reading?.amount ?? ''
  const isSaved =
    check.amount === savedAmount &&
    JSON.stringify(tidiedDonor(check)) === JSON.stringify(check.saved)
  if (!isSaved && !(await askToLeave())) return
  Object.assign(check, { amount: savedAmount, donor: check.saved })
  current.check = newCheck()
  showDeposit('check-deposit-review-deposits')
}

export function changeReviewedAmount(): void {
  const { isCompany } = deposit().check
  const labelForStaff = `capture edit ${isCompany ? 'company ' : ''}donation amount`
  const labelForParticipants = `capture edit ${isCompany ? 'company' : 'donor'} amount check deposit`
  report([staffCategoryNbsp, 'review donation capture', labelForStaff], labelForParticipants)
  askForAmount(drawCheck)
}
