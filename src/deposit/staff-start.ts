import { PL } from '../core/pl'
import { displayFindDonorPage } from './find-donor'
import { startStaffDeposit } from './start-deposit'

/** Once it is clear whom the checks are for: some events want their donor looked up first. */
export function goOnWithCredit(): void {
  if (PL.admin_check_donor_search_enabled) displayFindDonorPage()
  else startStaffDeposit()
}
