import { find } from '../core/drawing'
import { isEmail, type Rule } from '../core/parts/forms'
import { foreignLetters } from '../core/parts/plain-letters'
import { PL } from '../core/pl'
import type { TextKey } from '../strings'
import { donorFields, isCompanyCheck, reviewedDonor } from './donor'
import type { Donor } from './state'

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

/** What the deposit's back end would refuse, the gravest problem of each field first. */
export function donorRules(): Rule[] {
  const donor = reviewedDonor()
  const limits = nameLimits()
  const rule = (field: keyof Donor, isBroken: boolean, problem: Problem): Rule => ({
    field: `#${donorFields[field]}`,
    isBroken,
    message: `mobile_check_deposit_review_${problem}`,
  })
  const foreign = (field: keyof Donor) => foreignLetters(`#${donorFields[field]}`)
  const personName = (field: 'first_name' | 'last_name') => [
    rule(field, !donor[field], 'name_required'),
    foreign(field),
    rule(field, !name.test(donor[field]), 'name_invalid'),
    rule(field, donor[field].length > (limits[field] ?? Number.POSITIVE_INFINITY), 'name_length'),
  ]
  const names = isCompanyCheck()
    ? [
        rule('company', !donor.company, 'missing_required'),
        rule('company', !name.test(donor.company), 'name_invalid'),
        rule('company', donor.company.length > 50, 'comp_length'),
      ]
    : [...personName('first_name'), ...personName('last_name')]
  return [
    ...names,
    rule('billing_street1', !donor.billing_street1, 'street_missing'),
    foreign('billing_street1'),
    rule('billing_street1', !street.test(donor.billing_street1), 'invalid_street'),
    rule('billing_city', !donor.billing_city, 'city_missing'),
    foreign('billing_city'),
    rule('billing_city', !city.test(donor.billing_city), 'name_invalid'),
    rule('billing_state', !donor.billing_state, 'state_missing'),
    rule('billing_zip', !donor.billing_zip, 'zip_missing'),
    rule('billing_zip', !zip.test(donor.billing_zip), 'invalid_zip'),
    foreign('recognition_name'),
    rule('recognition_name', !name.test(donor.recognition_name), 'name_invalid'),
    foreign('billing_street2'),
    rule('billing_email', !ascii.test(donor.billing_email), 'ascii'),
    rule(
      'billing_email',
      donor.billing_email !== '' && !isEmail(donor.billing_email),
      'invalid_email',
    ),
  ]
}

/**
 * Marks what still needs a correction, and answers whether anything does; the words for it come once
 * somebody wants to go on.
 */
export function checkDepositReviewCheckAllInputs(): boolean {
  const rules = donorRules()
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

/** Fields that most people leave empty are folded away: not while something is wrong with them. */
export function unfoldProblems(): void {
  const fold = find<HTMLDetailsElement>('#check_deposit_review_form details')
  const isWrong = ({ field, isBroken }: Rule) => isBroken && fold?.querySelector(field)
  if (fold && donorRules().some(isWrong)) fold.open = true
}
