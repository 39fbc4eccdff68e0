import { find } from '../core/drawing'
import { isEmail, type Rule } from '../core/parts/forms'
import { foreignLetters } from '../core/parts/plain-letters'
import { PL } from '../core/pl'
import type { TextKey } from '../strings'
import type { Check, Donor } from './deposit'
import type { RuleGroup } from './rule-groups'

/** The ids of the fields, by the names under which they are posted. */
export const donorIds = {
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

/** Returns the typed donor, trimmed and with straight apostrophes, because the back end refuses curly ones. */
export function tidiedDonor({ donor }: Check): Donor {
  const typed = Object.entries(donor ?? {})
  const values = typed.map(([field, value]) => [field, value.trim().replace(/[‘’]/g, "'")])
  return Object.fromEntries(values)
}

const name = /^[A-Za-z0-9\s'-]*$/
const city = /^[A-Za-z0-9\s'.-]*$/
// biome-ignore lint/suspicious/noControlCharactersInRegex: what ASCII is
const ascii = /^[\x00-\x7f]*$/
/** A street needs a letter and a digit. */
const street = /(?=.*[A-Za-z])(?=.*\d)/s
const zip = /^\d{5}(-\d{4})?$/

/** The greatest length by a setting: 40 without the setting, and no limit if it is 0 or not a number. */
const limit = (setting: string | undefined): number | undefined =>
  setting === undefined ? 40 : Number.parseInt(setting, 10) || undefined

export const nameLimits = () => ({
  first_name: limit(PL.check_deposit_first_name_length),
  last_name: limit(PL.check_deposit_last_name_length),
})

/** The names of the texts about problems, without their common beginning "mobile_check_deposit_review_". */
type Problem =
  Extract<
    TextKey,
    `mobile_check_deposit_review_${string}`
  > extends `mobile_check_deposit_review_${infer Name}`
    ? Name
    : never

/**
 * A dialog shows the `message` of the group, or else that of its first broken rule; under each field stands the
 * message of its own rule. `event` names the problem in analytics, which only counts the problems of staff.
 */
type DonorRules = RuleGroup & { event?: string }

/**
 * The rules of the deposit's back end for a check with a donor, the most important first. Donors have all fields;
 * those that don't apply, such as a person's `company`, are empty.
 */
export function donorRules(check: Check): DonorRules[] {
  const donor = tidiedDonor(check)
  const limits = nameLimits()
  const rule = (field: keyof typeof donorIds, isBroken: boolean, problem: Problem): Rule => ({
    field: `#${donorIds[field]}`,
    isBroken,
    message: `mobile_check_deposit_review_${problem}`,
  })
  // The fields replace letters such as "é" while people type; this rule finds those that stay, such as "λ".
  const foreign = (field: keyof typeof donorIds) => foreignLetters(`#${donorIds[field]}`)
  const missing = (field: keyof typeof donorIds, problem: Problem) =>
    rule(field, !donor[field], problem)
  const unusual = (field: keyof typeof donorIds, accepted = name) => [
    foreign(field),
    rule(field, !accepted.test(donor[field]), 'name_invalid'),
  ]
  const person = ['first_name', 'last_name'] as const
  const tooLong = (field: (typeof person)[number]) =>
    rule(field, donor[field].length > (limits[field] ?? Number.POSITIVE_INFINITY), 'name_length')
  const { isCompany } = check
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
      // Odd, but kept: the zip code isn't missing here, but wrong.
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
 * Marks the fields that need a correction, and returns whether there are any. Their messages show after a submit.
 */
export function markProblems(check: Check): boolean {
  const rules = donorRules(check).flatMap((group) => group.rules)
  const broken = new Set(rules.filter(({ isBroken }) => isBroken).map(({ field }) => field))
  for (const { field } of rules) {
    const input = find(field)
    if (input) input.ariaInvalid = broken.has(field) ? 'true' : null
  }
  // The hidden notice keeps its space, so that the button under a tapping finger doesn't move.
  const notice = find('#mobile_check_deposit_review_issue_div')
  if (notice) notice.style.visibility = broken.size > 0 ? '' : 'hidden'
  return broken.size > 0
}
