import { closeModal, closing, createOLMboxWarning } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { checkName, currentCheck } from './checks'
import { takeStep } from './session'
import { newCheck } from './state'
import { showStep } from './steps'
import { vendorCall } from './vendor'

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

/** Takes the current check out of a deposit that holds others. */
async function depositReviewDelete(): Promise<void> {
  const check = currentCheck()
  if (!check) return
  const reply = await takeStep({
    name: checkName(check.amount),
    endpoint: vendorCall('removeCheckDeposit'),
    values: () => ({
      ItemNumber: check.ItemNumber,
      CheckFront: PL.checkFront,
      CheckBack: PL.checkBack,
      CheckAmount: check.amount,
      CheckNumber: check.check_number ?? '',
    }),
  })
  if (!reply) return
  check.checkDeleted = true
  Object.assign(PL, newCheck())
  showStep('check-deposit-review-deposits')
}
