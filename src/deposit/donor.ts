import { plainLetters } from '../core/parts/plain-letters'
import { showLoaderUntil } from '../core/server/loader'
import {
  address,
  fetchReply,
  type Outcome,
  type ServerReply,
  succeeded,
} from '../core/server/request'
import { credits } from './credit'
import { type Donor, deposit, donorFields } from './deposit'
import { plainName } from './donor-field'
import { whileWaiting } from './steps'

/** What the platform reads of the payer on the front of a check. */
type PayerInformation = ServerReply &
  Record<
    'first_name' | 'last_name' | 'company' | 'street_1' | 'city' | 'state' | 'zip',
    string | undefined
  >

/** Once for each check: then its donor stays as corrected. */
export const lookUpDonor = async (): Promise<unknown> =>
  deposit().check.donor || whileWaiting('mobile_check_deposit_loading_message', findDonor)

/**
 * Who gave the check at hand, as far as that is known when its review begins: staff may have looked them up,
 * else the platform reads them off the check. What it can't read is typed.
 */
export async function findDonor(): Promise<Outcome> {
  const { check, credit } = deposit()
  const { form, within } = credit
  const nobody = Object.fromEntries(donorFields.map((field) => [field, ''])) as Donor
  const donation_credit = credits[within === 'Team' && !form ? 1 : 0]
  const donor: Donor = { ...nobody, anonymous: 'NO', donation_credit }
  check.donor = donor
  const fill = (known: Partial<Record<keyof Donor, string | null>>) => {
    for (const [field, value] of Object.entries(known)) {
      donor[field as keyof Donor] = plainLetters(value ?? '')
    }
  }
  if (credit.donor) {
    const { ConsName, HomeAddress } = credit.donor
    // Those of a company's check show nowhere, so nobody could correct them.
    const name = (known?: string | null) => (check.isCompany ? plainName(known ?? '') : known)
    fill({
      first_name: name(ConsName?.FirstName),
      last_name: name(ConsName?.LastName),
      billing_street1: HomeAddress?.Street1,
      billing_street2: HomeAddress?.Street2,
      billing_city: HomeAddress?.City,
      billing_state: HomeAddress?.State,
      billing_zip: HomeAddress?.Zip,
    })
    return 'success'
  }
  const reading = fetchReply<PayerInformation>(address('getCheckPayerInformation'), {
    type: 'POST',
    data: { CheckFront: check.front, ajax: 1 },
    dataType: 'json',
  })
  const { outcome, reply } = await showLoaderUntil(reading)
  if (reply && succeeded(reply)) {
    const { first_name, last_name, company, street_1, city, state, zip } = reply
    fill({
      ...(check.isCompany ? { company } : { first_name, last_name }),
      billing_street1: street_1,
      billing_city: city,
      billing_state: state,
      billing_zip: zip,
    })
  }
  return outcome
}
