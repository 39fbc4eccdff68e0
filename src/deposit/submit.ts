import { check } from '../core/parts/forms'
import { PL } from '../core/pl'
import { askToCancel } from './cancel'
import { isCompanyCheck } from './donor'
import { donorRules, unfoldProblems } from './donor-rules'
import { processCheckDepositCurrentInformation, updateCheckDeposit } from './findings'
import { postCheckDeposit } from './posting'
import { askToDelete } from './removal'
import { report, staff, staffSpace } from './report'
import { currentCheck } from './session'
import { isEps } from './steps'

const action = 'review donation capture'
const entity = () => (isCompanyCheck() ? 'company' : 'donor')

export function submitReview(): Promise<void> {
  if (PL.comingFromEditClickCheckReviewDeposits) {
    report([staff, action, 'capture save changes button'])
  } else {
    const event = `capture ${entity()} next button`
    report([staff, action, event], `${event} check deposit`)
  }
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
  unfoldProblems()
  const rules = donorRules()
  if (!check(rules)) return reportProblem(rules.filter(({ isBroken }) => isBroken))
  const isSameAmount = Number(PL.shownCheckAmount) === Number(PL.originalAmount)
  if (isEps() || isSameAmount) postCheckDeposit()
  else {
    const reply = await updateCheckDeposit()
    if (reply) processCheckDepositCurrentInformation(reply, { isReviewed: true })
  }
}

/** Staff's analytics hear of the first problem, where it is one of these. */
function reportProblem([{ message }]: { message: string }[]): void {
  const problems: [RegExp, string][] = [
    [/required|missing/, 'name and address error'],
    [/invalid_zip/, 'no zip error'],
    [/invalid_email/, 'invalid email error'],
  ]
  const problem = problems.find(([pattern]) => pattern.test(message))
  if (problem) report([staffSpace, action, problem[1]])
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
