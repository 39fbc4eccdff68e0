import { PL } from '../core/pl'
import { askToCancel } from './cancel'
import { currentCheck } from './checks'
import { isCompanyCheck } from './donor'
import { donorRules } from './donor-rules'
import { processCheckDepositCurrentInformation, updateCheckDeposit } from './findings'
import { postCheckDeposit } from './posting'
import { reportPressed } from './pressed'
import { askToDelete } from './removal'
import { report, staff, staffSpace } from './report'
import { firstProblem } from './told'
import { isEps } from './vendor'

const action = 'review donation capture'
const entity = () => (isCompanyCheck() ? 'company' : 'donor')

export function submitReview(): Promise<void> {
  reportPressed(() => {
    const event = `capture ${entity()} next button`
    if (PL.comingFromEditClickCheckReviewDeposits) {
      report([staff, action, 'capture save changes button'])
    } else report([staff, action, event], `${event} check deposit`)
  })
  PL.enterAnotherCheckButton = false
  return DepositReviewSubmit()
}

export function submitReviewForAnother(): Promise<void> {
  report([staff, action, `capture ${entity()} enter another check button`])
  PL.enterAnotherCheckButton = true
  return DepositReviewSubmit()
}

/** Saves the reviewed check; a changed amount goes to the vendor first. */
async function DepositReviewSubmit(): Promise<void> {
  if (!currentCheck()) return
  const problem = firstProblem(donorRules())
  if (problem) return problem.event ? report([staffSpace, action, problem.event]) : undefined
  const isSameAmount = Number(PL.shownCheckAmount) === Number(PL.originalAmount)
  if (isEps() || isSameAmount) postCheckDeposit()
  else {
    const reply = await updateCheckDeposit()
    if (reply) processCheckDepositCurrentInformation(reply, { isReviewed: true })
  }
}

export function deleteReviewedCheck(): void {
  report([staff, action, 'capture delete check button'])
  askToDelete()
}

export function cancelReview(): void {
  const event = `capture ${entity()} cancel button`
  report(
    [staff, action, isCompanyCheck() ? `${event} check deposit` : event],
    `${event} check deposit`,
  )
  askToCancel()
}
