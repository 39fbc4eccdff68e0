import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { currentCheck } from './checks'
import type { DepositCheck, Donor } from './state'

/** The fields of the review form, by the names under which a check keeps them. */
export const donorFields: Record<keyof Donor, string> = {
  first_name: 'check_deposit_first_name',
  last_name: 'check_deposit_last_name',
  recognition_name: 'check_deposit_recognition_name',
  company: 'check_deposit_company_name',
  billing_street1: 'check_deposit_street',
  billing_street2: 'check_deposit_street2',
  billing_city: 'check_deposit_city',
  billing_state: 'check_deposit_state',
  billing_zip: 'check_deposit_zip',
  billing_email: 'check_deposit_email',
}

/** The donor as the form names them; back ends read only straight apostrophes. */
export function reviewedDonor(): Donor {
  const fields = Object.entries(donorFields).map(([name, id]) => {
    const typed = find<HTMLInputElement>(`#${id}`)?.value.trim() ?? ''
    return [name, typed.replace(/[‘’]/g, "'")]
  })
  return Object.fromEntries(fields)
}

export const isCompanyCheck = (): boolean => currentCheck()?.is_company === 'YES'

/** Who gave the check, as far as that is known when its review begins. */
export function knownDonor(check: DepositCheck): Partial<Record<keyof Donor, string | null>> {
  if (!check.firstTimeGoingThroughCheckDeposit) return check
  if (PL.admin_check_donor_search_enabled && PL.checkConsts) {
    const { ConsName, HomeAddress } = PL.checkConsts
    return {
      first_name: ConsName?.FirstName,
      last_name: ConsName?.LastName,
      billing_street1: HomeAddress?.Street1,
      billing_street2: HomeAddress?.Street2,
      billing_city: HomeAddress?.City,
      billing_state: HomeAddress?.State,
      billing_zip: HomeAddress?.Zip,
    }
  }
  const payer = PL.checkPayerInformationData
  const name = isCompanyCheck()
    ? { company: payer?.company }
    : { first_name: payer?.first_name, last_name: payer?.last_name }
  return {
    ...name,
    billing_street1: payer?.street_1,
    billing_city: payer?.city,
    billing_state: payer?.state,
    billing_zip: payer?.zip,
  }
}
