import { subSource } from '../core/device-identity'
import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { reviewedDonor } from './donor'
import { postCheckDepositArray } from './posting'
import { currentCheck } from './session'
import { newCheck } from './state'
import { showStep } from './steps'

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
function donationCredit(): string {
  const chosen = find<HTMLSelectElement>('#check_deposit_donation_credit')?.value
  const isForTeam = PL.adminCheck && !PL.checkDonationForm && PL.partteam === 'Team'
  return chosen ?? (isForTeam ? 'My Team' : 'My Participant Page')
}
