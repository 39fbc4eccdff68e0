import { fieldValue } from '../core/drawing'
import type { Page } from '../core/pages'
import { isEmail, type Rule, rule, setValue } from '../core/parts/forms'
import { PL } from '../core/pl'
import { checkAccount, isName, loadAccountRecord, saveAccount } from './account-form'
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
  if (checkAccount('personal_info', rules(values))) await saveAccount(form, values)
}

const isLongerThan = (limit: number) => (value: string) => value.length > limit

type Values = Record<'first_name' | 'last_name' | 'email' | 'phone', string>

function rules(values: Values): Rule[] {
  const broken = (
    names: (keyof Values)[],
    isBroken: (value: string) => boolean,
    problem:
      | 'required'
      | 'charcount_50'
      | 'charcount_250'
      | `invalid_${'name' | 'email' | 'phone'}`,
  ) =>
    names.map((name) =>
      rule(field(name), isBroken(values[name]), `mobile_my_personal_info_${problem}`),
    )
  return [
    ...broken(['first_name', 'last_name', 'email'], (value) => !value, 'required'),
    ...broken(['first_name', 'last_name', 'phone'], isLongerThan(50), 'charcount_50'),
    ...broken(['email'], isLongerThan(250), 'charcount_250'),
    ...broken(['first_name', 'last_name'], (value) => !isName(value), 'invalid_name'),
    ...broken(['email'], (value) => !isEmail(value), 'invalid_email'),
    ...broken(['phone'], (value) => value !== '' && !phone.test(value), 'invalid_phone'),
  ]
}

const form = {
  page: 'my-personal-info',
  kind: 'personal_info',
  endpoint: 'updateUserInfo',
} as const
