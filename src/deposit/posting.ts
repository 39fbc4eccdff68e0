import { PL } from '../core/pl'
import type { FormValues } from '../core/request'
import { reportCheck } from './report'
import { checkDepositError, remainingChecks } from './session'
import type { DepositCheck } from './state'
import { showStep, takeStep, vendorCall } from './steps'

const posted: (keyof DepositCheck)[] = [
  'ItemNumber',
  'first_name',
  'last_name',
  'recognition_name',
  'anonymous',
  'sub_source',
  'billing_street1',
  'billing_street2',
  'billing_state',
  'billing_city',
  'billing_zip',
  'billing_email',
  'check_number',
  'donation_credit',
  'is_company',
  'company',
  'donation_form_id',
  'donation_level_id',
  'amount',
]

/** Posts all checks of the deposit at once. */
export async function postCheckDepositArray(): Promise<void> {
  const checks = remainingChecks()
  const values: FormValues = {}
  checks.forEach((check, at) => {
    for (const field of posted) values[`data_array[${at}][${field}]`] = check[field] ?? ''
  })
  await takeStep({
    endpoint: vendorCall('postCheckDepositMultiple'),
    values,
    message: 'mobile_check_deposit_waiting_message',
    goOn() {
      const label =
        checks.length > 1 ? 'complete multiple check deposit' : 'review submit check deposit'
      reportCheck(label)
      showStep(PL.adminCheck ? 'check-deposit-complete' : 'check-deposit-confirmation')
    },
    fail: checkDepositError,
  })
}
