import { plainLetters } from '../core/parts/plain-letters'
import { usStates } from '../core/parts/states'
import { showLoaderUntil } from '../core/server/loader'
import {
  address,
  fetchReply,
  type Outcome,
  type ServerReply,
  succeeded,
} from '../core/server/request'
import { type Donor, deposit, donorFields } from './deposit'
import { whileWaiting } from './deposit-pages'
import { plainName } from './donor-field'

/** What the platform has read about the payer on the front of a check. */
type PayerInformation = ServerReply &
  Record<
    'first_name' | 'last_name' | 'company' | 'street_1' | 'city' | 'state' | 'zip',
    string | undefined
  >

/** Fills in the donor at the first review of a check: the one that staff chose, or the payer on the check. */
export async function fillInDonor(): Promise<unknown> {
  const { check, credit } = deposit()
  if (check.donor) return
  if (!credit.knownDonor) return whileWaiting('mobile_check_deposit_loading_message', readPayer)
  const { ConsName, HomeAddress } = credit.knownDonor
  // A company's form doesn't show these names, so they are cleaned here, as nobody could correct them.
  const name = (known?: string | null) => (check.isCompany ? plainName(known ?? '') : known)
  check.donor = donorWith({
    first_name: name(ConsName?.FirstName),
    last_name: name(ConsName?.LastName),
    billing_street1: HomeAddress?.Street1,
    billing_street2: HomeAddress?.Street2,
    billing_city: HomeAddress?.City,
    billing_state: HomeAddress?.State,
    billing_zip: HomeAddress?.Zip,
  })
}

/** Lets the platform read the payer off the check; people type what it can't read. */
export async function readPayer(): Promise<Outcome> {
  const { check } = deposit()
  check.donor = donorWith({})
  const reading = fetchReply<PayerInformation>(address('getCheckPayerInformation'), {
    type: 'POST',
    data: { CheckFront: check.front, ajax: 1 },
    dataType: 'json',
    // People who leave meanwhile can begin a second reading: a late answer to the first would undo what they type then.
    onlyLatest: 'payer of a check',
  })
  const { outcome, reply } = await showLoaderUntil(reading)
  if (reply && succeeded(reply)) {
    const { first_name, last_name, company, street_1, city, state, zip } = reply
    check.donor = donorWith({
      ...(check.isCompany ? { company } : { first_name, last_name }),
      billing_street1: street_1,
      billing_city: city,
      billing_state: state,
      billing_zip: zip,
    })
  }
  return outcome
}

/** A complete donor in plain letters, the only ones that the back end accepts. */
function donorWith(known: Partial<Record<keyof Donor, string | null>>): Donor {
  const isForTeam = deposit().credit.recipient === 'Team'
  // The platform gets "My Participant Page" even for a whole event or a donation form.
  const donation_credit = isForTeam ? 'My Team' : 'My Participant Page'
  // The form can't show any other state, such as a misread one, which would then be posted unseen.
  const billing_state = usStates.find((state) => state === known.billing_state)
  const donor = { ...known, billing_state, anonymous: 'NO', donation_credit }
  return Object.fromEntries(
    // The platform may send the zip code as a number.
    donorFields.map((field) => [field, plainLetters(String(donor[field] ?? ''))]),
  ) as Donor
}
