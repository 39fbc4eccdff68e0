import { subSource } from '../core/links/source'
import type { PageName } from '../core/page-names'
import type { FormValues } from '../core/server/request'
import { tellAbout } from '../core/server/save'
import { colon, text } from '../core/texts/text'
import { takeStep } from './course'
import { nameOfCredit } from './credit'
import { checkName, deposit, donorOf, isStaff, newCheck } from './deposit'
import { isAtDeposit, showDeposit } from './deposit-pages'
import { tidiedDonor } from './donor-rules'
import { giftArrives } from './listed-gifts'
import { reportCheck } from './report'
import { toVendor, vendorCall } from './vendor-session'

/** Saves the reviewed check. Staff continue on the page `next`; a participant's only check is posted at once. */
export async function keepReviewed(next: PageName): Promise<void> {
  const current = deposit()
  current.check.saved = tidiedDonor(current.check)
  if (!isStaff()) return postChecks()
  // The saved check stays in `checks`, the list of the whole deposit.
  current.check = newCheck()
  showDeposit(next)
}

/** The fields of a posted check; those without a value are sent empty. */
const postedFields = [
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
] as const

/** The fields of all checks in one request. */
function batch(): FormValues {
  const { credit, checks } = deposit()
  const values: FormValues = {}
  checks.forEach(({ saved, ItemNumber, isCompany, reading }, at) => {
    const check: Partial<Record<(typeof postedFields)[number], unknown>> = {
      ...saved,
      ItemNumber,
      sub_source: subSource(isStaff() ? 'checkdepositadmin' : 'checkdeposit'),
      check_number: reading?.number,
      is_company: isCompany ? 'YES' : 'NO',
      donation_form_id: credit.form?.form_id,
      donation_level_id: credit.form?.donation_level_id,
      // The vendor has returned each corrected amount in a new `reading`.
      amount: reading?.amount,
    }
    for (const field of postedFields) values[`data_array[${at}][${field}]`] = check[field] ?? ''
  })
  return values
}

/** Posts all checks of the deposit at once. */
export async function postChecks(): Promise<void> {
  const { checks, credit } = deposit()
  const [first] = checks
  if (!first) return
  const gifts = checks
    .map((check) => checkName(check.reading?.amount ?? '', donorOf(check)))
    .join('; ')
  const credited = nameOfCredit(credit)
  const name = credited ? `${credited}${colon()} ${gifts}` : gifts
  // After a missing answer, the first check in the platform's list of donations means that all have arrived. For
  // staff that stays unknown, because `giftArrives` has no earlier list to compare with.
  const listedName = first.saved?.anonymous === 'YES' ? '' : donorOf(first)
  const isForTeam = !isStaff() && first.saved?.donation_credit === 'My Team'
  const list = isForTeam ? 'teamDonors' : 'myDonors'
  const reply = await takeStep({
    name,
    send: () => toVendor(vendorCall('postCheckDepositMultiple'), batch()),
    message: 'mobile_check_deposit_waiting_message',
    hasArrived: giftArrives(listedName, Number(first.reading?.amount), list),
    unanswered: isForTeam ? 'check_deposit_unanswered_team' : undefined,
  })
  if (!reply) return
  reportCheck(checks.length > 1 ? 'complete multiple check deposit' : 'review submit check deposit')
  showPosted(isStaff() ? 'check-deposit-complete' : 'check-deposit-confirmation', name)
}

/** Opens the page that confirms the deposit; people who have left its pages get a message instead. */
export function showPosted(page: PageName, name: string): void {
  showDeposit(page)
  if (isAtDeposit()) return
  const done = 'mobile_check_deposit_confirmation'
  const words = [text(`${done}_subtitle`), ' ', text(`${done}_void`)]
  tellAbout(name, words, { title: `${done}_title` })
}
