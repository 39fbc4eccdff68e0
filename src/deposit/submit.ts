import type { PageName } from '../core/page-names'
import { askToCancel } from './cancel'
import { deposit, isListed } from './deposit'
import { donorRules } from './donor-rules'
import { takeReading, updateCheckDeposit } from './findings'
import { keepReviewed } from './posting'
import { reportUnlessEnter } from './pressed'
import { askToDelete } from './removal'
import { report, staffCategory, staffCategoryNbsp } from './report'
import { firstProblem } from './rule-groups'
import { isEps } from './vendor-session'

// `report` takes the analytics event for staff, and then the label of the one for participants, if they have one.
const action = 'review donation capture'
const entity = () => (deposit().check.isCompany ? 'company' : 'donor')

export function submitReview(): Promise<void> {
  // Analytics counts presses of the button, but not Enter in a field.
  reportUnlessEnter(() => {
    const event = `capture ${entity()} next button`
    // For a check that is already in the deposit's list, the same button saves the changes.
    if (isListed(deposit().check))
      report([staffCategoryNbsp, action, 'capture save changes button'])
    else report([staffCategoryNbsp, action, event], `${event} check deposit`)
  })
  return saveReview('check-deposit-review-deposits')
}

export function submitReviewForAnother(): Promise<void> {
  report([staffCategoryNbsp, action, `capture ${entity()} enter another check button`])
  return saveReview('check-deposit-scan')
}

/**
 * Saves the reviewed check; a changed amount is sent to the vendor first. Staff go on to the page `next`, while a
 * participant's only check is deposited at once.
 */
async function saveReview(next: PageName): Promise<void> {
  const { check } = deposit()
  const { amount, reading } = check
  // After a save this page stays open for a moment, while the next check has no donor yet.
  if (!check.donor) return
  // `firstProblem` also shows people the problem; analytics counts only some of them.
  const problem = firstProblem(donorRules(check))
  if (problem?.event) report([staffCategory, action, problem.event])
  if (problem) return
  // With the vendor "eps" the amount can't be changed on this page.
  if (isEps() || Number(amount) === Number(reading?.amount)) return keepReviewed(next)
  const reply = await updateCheckDeposit()
  if (reply) await takeReading(reply, { next })
}

export function deleteReviewedCheck(): void {
  report([staffCategoryNbsp, action, 'capture delete check button'])
  askToDelete()
}

export function cancelReview(): void {
  const event = `capture ${entity()} cancel button`
  const longEvent = `${event} check deposit`
  // Odd, but kept: for staff, only the event of a company's check has the long name.
  const forStaff = deposit().check.isCompany ? longEvent : event
  report([staffCategoryNbsp, action, forStaff], longEvent)
  askToCancel()
}
