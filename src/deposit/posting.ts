import { find } from '../core/drawing'
import { subSource } from '../core/links/source'
import type { PageName } from '../core/page-names'
import { PL } from '../core/pl'
import type { FormValues } from '../core/server/request'
import { tellOf } from '../core/server/save'
import { text } from '../core/texts/text'
import { checkName, currentCheck, remainingChecks } from './checks'
import { reviewedDonor } from './donor'
import { giftArrives } from './listed-gifts'
import { type Credit, donorOf } from './names'
import { reportCheck } from './report'
import { takeStep } from './session'
import { type DepositCheck, newCheck } from './state'
import { showStep } from './steps'
import { vendorCall } from './vendor'

/** Keeps the reviewed check; a participant's only one is posted at once. */
export function postCheckDeposit(): unknown {
  const check = currentCheck()
  if (!check) return
  Object.assign(check, reviewedDonor(), {
    CheckFrontColor: PL.checkFront,
    CheckBackColor: PL.checkBack,
    firstTimeGoingThroughCheckDeposit: false,
    anonymous: find<HTMLInputElement>('#anonymous_toggle')?.checked ? 'YES' : 'NO',
    sub_source: subSource(PL.adminCheck ? 'checkdepositadmin' : 'checkdeposit'),
    check_number: PL.shownCheckNumber,
    donation_credit: donationCredit(),
    donation_form_id: PL.checkDonationForm?.form_id ?? '',
    donation_level_id: PL.checkDonationForm?.donation_level_id ?? '',
  })
  if (!PL.adminCheck) return postCheckDepositArray()
  Object.assign(PL, newCheck())
  showStep(PL.enterAnotherCheckButton ? 'check-deposit-scan' : 'check-deposit-review-deposits')
}

/** Staff have chosen it before the deposit, participants on a team in the form. */
function donationCredit(): Credit {
  const chosen = find<HTMLSelectElement>('#check_deposit_donation_credit')?.value as Credit
  const isForTeam = PL.adminCheck && !PL.checkDonationForm && PL.partteam === 'Team'
  return chosen ?? (isForTeam ? 'My Team' : 'My Participant Page')
}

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

function batch(): FormValues {
  const values: FormValues = {}
  remainingChecks().forEach((check, at) => {
    for (const field of posted) values[`data_array[${at}][${field}]`] = check[field] ?? ''
  })
  return values
}

/** Posts all checks of the deposit at once. */
export async function postCheckDepositArray(): Promise<void> {
  const checks = remainingChecks()
  const [first] = checks
  if (!first) return
  const name = checks.map((check) => checkName(check.amount, donorOf(check))).join('; ')
  const reply = await takeStep({
    name,
    endpoint: vendorCall('postCheckDepositMultiple'),
    values: batch,
    message: 'mobile_check_deposit_waiting_message',
    hasArrived: giftArrives(first.anonymous === 'YES' ? '' : donorOf(first), Number(first.amount)),
  })
  if (!reply) return
  PL.vendorSession = 'posted'
  reportCheck(checks.length > 1 ? 'complete multiple check deposit' : 'review submit check deposit')
  showPosted(PL.adminCheck ? 'check-deposit-complete' : 'check-deposit-confirmation', name)
}

/** Whoever has gone elsewhere hears that it is done, and stays there. */
export function showPosted(page: PageName, name: string): void {
  if (showStep(page)) return
  const done = 'mobile_check_deposit_confirmation'
  const words = [text(`${done}_subtitle`), ' ', text(`${done}_void`)]
  tellOf(name, words, { title: `${done}_title` })
}
