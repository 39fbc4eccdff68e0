import { closeModal, closing, createOLMboxWarning } from '../core/dialogs/dialogs'
import { text } from '../core/texts/text'
import { checkName, deposit, newCheck } from './deposit'
import { takeStep } from './session'
import { showDeposit } from './steps'
import { itemValues, toVendor, vendorCall } from './vendor'

/** What was entered for the check is lost with it. */
export function askToDelete(remove: () => unknown = depositReviewDelete): void {
  createOLMboxWarning({
    title: text('check_deposit_delete_question'),
    buttons: [
      { text: text('mobile_check_deposit_rd_cancel_popup_continue'), onclick: closeModal },
      closing(text('mobile_check_deposit_review_delete_check'), remove),
    ],
  })
}

/** Takes the check at hand out of a deposit that holds others. */
async function depositReviewDelete(): Promise<void> {
  const current = deposit()
  const { check } = current
  const { amount = '', number } = check.reading ?? {}
  const reply = await takeStep({
    name: checkName(amount),
    send: () =>
      toVendor(vendorCall('removeCheckDeposit'), {
        ...itemValues(check, amount),
        CheckNumber: check.saved ? number : '',
      }),
  })
  if (!reply) return
  current.checks = current.checks.filter((one) => one !== check)
  current.check = newCheck()
  showDeposit('check-deposit-review-deposits')
}
