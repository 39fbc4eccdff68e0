import { createOLMboxWarning } from '../core/dialogs/dialogs'
import { text } from '../core/texts/text'
import { takeStep } from './course'
import { type Check, checkName, deposit, newCheck } from './deposit'
import { showDeposit } from './deposit-pages'
import { isSessionOpen, itemValues, toVendor, vendorCall } from './vendor-session'

/** What was entered for the check is lost with it. */
export function askToDelete(remove: () => unknown = depositReviewDelete): void {
  createOLMboxWarning({
    title: text('check_deposit_delete_question'),
    buttons: [
      { text: text('mobile_check_deposit_rd_cancel_popup_continue') },
      { text: text('mobile_check_deposit_review_delete_check'), onclick: remove },
    ],
  })
}

/** Takes the check at hand out of a deposit that holds others. */
async function depositReviewDelete(): Promise<void> {
  const current = deposit()
  const { check } = current
  // Without a session the vendor has nothing of it, and may be refusing just this check.
  if (isSessionOpen() && !(await removeAtVendor(check))) return
  current.checks = current.checks.filter((one) => one !== check)
  current.check = newCheck()
  showDeposit('check-deposit-review-deposits')
}

function removeAtVendor(check: Check): Promise<unknown> {
  const { amount = '', number } = check.reading ?? {}
  return takeStep({
    name: checkName(amount),
    send: () =>
      toVendor(vendorCall('removeCheckDeposit'), {
        ...itemValues(check, amount),
        CheckNumber: check.saved ? number : '',
      }),
  })
}
