import { fieldValue } from '../core/drawing'
import type { Page } from '../core/pages'
import { check, isEmail, type Rule, rule, setValue } from '../core/parts/forms'
import { PL } from '../core/pl'
import { isName, loadAccountRecord, saveAccount } from './account-form'
import markup from './my-personal-info.html?raw'

export const myPersonalInfo: Page = {
  id: 'my-personal-info',
  markup,
  beforeShow: getMyPersonalInfo,
}

const field = (name: string) => `#mobile_my_personal_info_${name}_textarea`

function getMyPersonalInfo(): Promise<void> {
  return loadAccountRecord('my-personal-info', ({ first_name, last_name, email, mobile_phone }) => {
    setValue(field('first_name'), first_name)
    setValue(field('last_name'), last_name)
    setValue(field('email'), email)
    setValue(field('phone'), mobile_phone)
  })
}

const phone = /^\(?\d{3}\)?[ .-]?\d{3}[ .-]?\d{4}$/

export function savePersonalInfo(): void {
  PL.gaTrackEvent('mobile settings', 'my account', 'save contact info')
  myPersonalInfoValidation()
}

/** Saves who somebody is, unless something is wrong with it. */
async function myPersonalInfoValidation(): Promise<void> {
  const values = {
    first_name: fieldValue(field('first_name')),
    last_name: fieldValue(field('last_name')),
    email: fieldValue(field('email')),
    phone: fieldValue(field('phone')),
  }
  const isValid = check([
    ...nameRules('first_name', values.first_name),
    ...nameRules('last_name', values.last_name),
    rule(field('email'), !values.email, 'mobile_my_personal_info_required'),
    rule(field('email'), values.email.length > 250, 'mobile_my_personal_info_charcount_250'),
    rule(field('email'), !isEmail(values.email), 'mobile_my_personal_info_invalid_email'),
    rule(field('phone'), values.phone.length > 50, 'mobile_my_personal_info_charcount_50'),
    rule(
      field('phone'),
      values.phone !== '' && !phone.test(values.phone),
      'mobile_my_personal_info_invalid_phone',
    ),
  ])
  if (isValid) await saveAccount(form, values)
}

const nameRules = (name: string, value: string): Rule[] => [
  rule(field(name), !value, 'mobile_my_personal_info_required'),
  rule(field(name), value.length > 50, 'mobile_my_personal_info_charcount_50'),
  rule(field(name), !isName(value), 'mobile_my_personal_info_invalid_name'),
]

const form = {
  page: 'my-personal-info',
  kind: 'personal_info',
  endpoint: 'updateUserInfo',
} as const
