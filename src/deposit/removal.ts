import { PL } from '../core/pl'
import { checkDepositError, currentCheck } from './session'
import { newCheck } from './state'
import { showStep, takeStep, vendorCall } from './steps'

/** Takes the current check out of a deposit that holds others. */
export async function depositReviewDelete(): Promise<void> {
  const check = currentCheck()
  if (!check) return
  await takeStep({
    endpoint: vendorCall('removeCheckDeposit'),
    values: {
      ItemNumber: check.ItemNumber,
      CheckFront: PL.checkFront,
      CheckBack: PL.checkBack,
      CheckAmount: check.amount,
      CheckNumber: check.check_number ?? '',
    },
    goOn() {
      check.checkDeleted = true
      Object.assign(PL, newCheck())
      showStep('check-deposit-review-deposits')
    },
    fail: checkDepositError,
  })
}
