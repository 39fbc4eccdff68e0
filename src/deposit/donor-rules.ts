import { find } from '../core/drawing'
import { isEmail, type Rule } from '../core/parts/forms'
import { foreignLetters } from '../core/parts/plain-letters'
import { PL } from '../core/pl'
import type { TextKey } from '../strings'
import { donorFields, isCompanyCheck, reviewedDonor } from './donor'
import type { Donor } from './state'
import type { RuleGroup } from './told'

const name = /^[A-Za-z0-9\s'-]*$/
const city = /^[A-Za-z0-9\s'.-]*$/
// biome-ignore lint/suspicious/noControlCharactersInRegex: what ASCII is
const ascii = /^[\x00-\x7f]*$/
const street = /(?=.*[A-Za-z])(?=.*\d)/s
const zip = /^\d{5}(-\d{4})?$/

const limit = (setting: string | undefined): number | undefined =>
  setting === undefined ? 40 : Number.parseInt(setting, 10) || undefined

export const nameLimits = () => ({
  first_name: limit(PL.check_deposit_first_name_length),
  last_name: limit(PL.check_deposit_last_name_length),
})

type Problem =
  Extract<
    TextKey,
    `mobile_check_deposit_review_${string}`
  > extends `mobile_check_deposit_review_${infer Name}`
    ? Name
    : never

/** `event` is what staff's analytics call it. */
type DonorRules = RuleGroup & { event?: string }

/** What the deposit's back end would refuse, in the order in which it is told. */
export function donorRules(): DonorRules[] {
  const donor = reviewedDonor()
  const limits = nameLimits()
  const rule = (field: keyof Donor, isBroken: boolean, problem: Problem): Rule => ({
    field: `#${donorFields[field]}`,
    isBroken,
    message: `mobile_check_deposit_review_${problem}`,
  })
  const foreign = (field: keyof Donor) => foreignLetters(`#${donorFields[field]}`)
  const missing = (field: keyof Donor, problem: Problem) => rule(field, !donor[field], problem)
  const unusual = (field: keyof Donor, accepted = name) => [
    foreign(field),
    rule(field, !accepted.test(donor[field]), 'name_invalid'),
  ]
  const person = ['first_name', 'last_name'] as const
  const tooLong = (field: (typeof person)[number]) =>
    rule(field, donor[field].length > (limits[field] ?? Number.POSITIVE_INFINITY), 'name_length')
  const isCompany = isCompanyCheck()
  const title = 'mobile_check_deposit_review_invalid_data'
  return [
    {
      title: 'notice',
      message: 'mobile_check_deposit_review_missing_required_fields',
      event: 'name and address error',
      rules: [
        ...(isCompany
          ? [missing('company', 'missing_required')]
          : person.map((field) => missing(field, 'name_required'))),
        missing('billing_street1', 'street_missing'),
        missing('billing_city', 'city_missing'),
        missing('billing_state', 'state_missing'),
        missing('billing_zip', 'zip_missing'),
      ],
    },
    {
      title: 'notice',
      message: 'mobile_check_deposit_review_ascii',
      rules: [
        foreign('billing_street1'),
        foreign('billing_street2'),
        rule('billing_email', !ascii.test(donor.billing_email), 'ascii'),
      ],
    },
    {
      title: 'notice',
      message: 'mobile_check_deposit_review_name_invalid',
      rules: [
        ...(isCompany ? unusual('company') : person.flatMap((field) => unusual(field))),
        ...unusual('recognition_name'),
        ...unusual('billing_city', city),
      ],
    },
    { title: 'notice', rules: isCompany ? [] : person.map(tooLong) },
    { title: 'notice', rules: [rule('company', donor.company.length > 50, 'comp_length')] },
    {
      title,
      event: 'no zip error',
      rules: [rule('billing_zip', !zip.test(donor.billing_zip), 'invalid_zip')],
    },
    {
      title,
      event: 'invalid email error',
      rules: [
        rule(
          'billing_email',
          donor.billing_email !== '' && !isEmail(donor.billing_email),
          'invalid_email',
        ),
      ],
    },
    {
      title,
      rules: [rule('billing_street1', !street.test(donor.billing_street1), 'invalid_street')],
    },
  ]
}

/**
 * Marks what still needs a correction, and answers whether anything does; the words for it come once
 * somebody wants to go on.
 */
export function checkDepositReviewCheckAllInputs(): boolean {
  const rules = donorRules().flatMap((group) => group.rules)
  const broken = new Set(rules.filter(({ isBroken }) => isBroken).map(({ field }) => field))
  for (const { field } of rules) {
    const input = find(field)
    if (input) input.ariaInvalid = broken.has(field) ? 'true' : null
  }
  // It keeps its room: what a tap aims at must not move because a field is left.
  const notice = find('#mobile_check_deposit_review_issue_div')
  if (notice) notice.style.visibility = broken.size > 0 ? '' : 'hidden'
  return broken.size > 0
}
