import { createOLMboxWarning } from '../core/dialogs/dialogs'
import { text } from '../core/texts/text'
import { takeStep } from './course'
import { type Check, checkName, deposit, newCheck } from './deposit'
import { showDeposit } from './deposit-pages'
import { isSessionOpen, itemValues, toVendor, vendorCall } from './vendor-session'

/** Asks whether to delete the current check; if people agree, calls `remove`. */
export function askToDelete(remove: () => unknown = removeCheck): void {
  createOLMboxWarning({
    title: text('check_deposit_delete_question'),
    buttons: [
      { text: text('mobile_check_deposit_rd_cancel_popup_continue') },
      { text: text('mobile_check_deposit_review_delete_check'), onclick: remove },
    ],
  })
}

/** Removes the current check, and keeps the deposit's others. */
async function removeCheck(): Promise<void> {
  const current = deposit()
  const { check } = current
  // Without an open session the vendor doesn't have the check, so there is nothing to remove there.
  if (isSessionOpen() && !(await removeAtVendor(check))) return
  current.checks = current.checks.filter((one) => one !== check)
  current.check = newCheck()
  showDeposit('check-deposit-review-deposits')
}

/** Asks the vendor to remove a check; returns the reply if the vendor has agreed, otherwise undefined. */
function removeAtVendor(check: Check): Promise<object | undefined> {
  // The vendor has the amount of its last reading; people may have typed another one since.
  const { amount = '', number } = check.reading ?? {}
  return takeStep({
    name: checkName(amount),
    send: () =>
      toVendor(vendorCall('removeCheckDeposit'), {
        ...itemValues(check, amount),
        // Odd, but kept: the vendor only gets the number of a check whose review was saved.
        CheckNumber: check.saved ? number : '',
      }),
  })
}
