import { fieldValue, find } from '../core/drawing'
import type { Page } from '../core/pages'
import { isEmail, rule, setValue } from '../core/parts/forms'
import { rewriting } from '../core/parts/plain-letters'
import { PL } from '../core/pl'
import {
  type AccountRules,
  checkAccountForm,
  isName,
  loadAccountRecord,
  saveAccount,
} from './account-form'
import markup from './my-personal-info.html?raw'

export const myPersonalInfo: Page = {
  id: 'my-personal-info',
  markup,
  beforeShow() {
    // Added at each visit, because a sign-out or another event replaces the field. A second time does nothing.
    find(field('phone'))?.addEventListener('input', rewritePhone)
    getMyPersonalInfo()
  },
}

const field = (name: string) => `#mobile_my_personal_info_${name}_textarea`

function getMyPersonalInfo(): Promise<void> {
  return loadAccountRecord('my-personal-info', ({ first_name, last_name, email, mobile_phone }) => {
    setValue(field('first_name'), first_name)
    setValue(field('last_name'), last_name)
    setValue(field('email'), email)
    setValue(field('phone'), plainPhone(String(mobile_phone ?? '')))
  })
}

/** Removes the country code, which phones fill in, and the invisible characters of numbers copied from contacts. */
const plainPhone = (written: string): string =>
  written
    .replace(/\p{Cf}/gu, '')
    .replace(/\s/g, ' ')
    .replace(/\p{Pd}/gu, '-')
    .replace(/^ *\+?1[ .-]*(?=(\D*\d){10}\D*$)/, '')
const rewritePhone = rewriting(plainPhone)

const phoneNumber = /^\(?\d{3}\)?[ .-]?\d{3}[ .-]?\d{4}$/

export function savePersonalInfo(): void {
  PL.gaTrackEvent('mobile settings', 'my account', 'save contact info')
  const values = {
    first_name: fieldValue(field('first_name')),
    last_name: fieldValue(field('last_name')),
    email: fieldValue(field('email')),
    phone: fieldValue(field('phone')),
  }
  if (checkAccountForm('personal_info', rules(values))) saveAccount(form, values)
}

function rules(
  values: Record<'first_name' | 'last_name' | 'email' | 'phone', string>,
): AccountRules {
  const { first_name, last_name, email, phone } = values
  const isNoPhone = phone !== '' && !phoneNumber.test(phone)
  const missingOrLong = [
    rule(field('first_name'), !first_name, 'mobile_my_personal_info_required'),
    rule(field('last_name'), !last_name, 'mobile_my_personal_info_required'),
    rule(field('email'), !email, 'mobile_my_personal_info_required'),
    rule(field('first_name'), first_name.length > 50, 'mobile_my_personal_info_charcount_50'),
    rule(field('last_name'), last_name.length > 50, 'mobile_my_personal_info_charcount_50'),
    rule(field('phone'), phone.length > 50, 'mobile_my_personal_info_charcount_50'),
    rule(field('email'), email.length > 250, 'mobile_my_personal_info_charcount_250'),
  ]
  const characters = [
    rule(field('first_name'), !isName(first_name), 'mobile_my_personal_info_invalid_name'),
    rule(field('last_name'), !isName(last_name), 'mobile_my_personal_info_invalid_name'),
    rule(field('email'), !isEmail(email), 'mobile_my_personal_info_invalid_email'),
    rule(field('phone'), isNoPhone, 'mobile_my_personal_info_invalid_phone'),
  ]
  return { missingOrLong, characters }
}

const form = {
  page: 'my-personal-info',
  kind: 'personal_info',
  endpoint: 'updateUserInfo',
} as const
