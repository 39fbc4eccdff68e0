import { fieldValue } from '../core/drawing'
import { check, type Rule, save, setValue } from '../core/forms'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { isName, loadAccountRecord } from './account-form'
import markup from './my-personal-info.html?raw'
import { mySaveSuccess } from './my-save-success'

export const myPersonalInfo: Page = {
  id: 'my-personal-info',
  markup,
  beforeShow: getMyPersonalInfo,
}

const field = (name: string) => `#mobile_my_personal_info_${name}_textarea`

export function getMyPersonalInfo(): Promise<void> {
  return loadAccountRecord('my-personal-info', ({ first_name, last_name, email, mobile_phone }) => {
    setValue(field('first_name'), first_name)
    setValue(field('last_name'), last_name)
    setValue(field('email'), email)
    setValue(field('phone'), mobile_phone)
  })
}

const email = /^[\w.-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,4}$/
const phone = /^\(?\d{3}\)?[ .-]?\d{3}[ .-]?\d{4}$/

/** A tap on Save. */
export async function savePersonalInfo(): Promise<void> {
  PL.gaTrackEvent('mobile settings', 'my account', 'save contact info')
  await myPersonalInfoValidation()
}

export async function myPersonalInfoValidation(): Promise<void> {
  const values = {
    first_name: fieldValue(field('first_name')),
    last_name: fieldValue(field('last_name')),
    email: fieldValue(field('email')),
    phone: fieldValue(field('phone')),
  }
  const isValid = check([
    ...nameRules('first_name', values.first_name),
    ...nameRules('last_name', values.last_name),
    { field: field('email'), isBroken: !values.email, message: 'mobile_my_personal_info_required' },
    {
      field: field('email'),
      isBroken: values.email.length > 250,
      message: 'mobile_my_personal_info_charcount_250',
    },
    {
      field: field('email'),
      isBroken: !email.test(values.email),
      message: 'mobile_my_personal_info_invalid_email',
    },
    {
      field: field('phone'),
      isBroken: values.phone.length > 50,
      message: 'mobile_my_personal_info_charcount_50',
    },
    {
      field: field('phone'),
      isBroken: values.phone !== '' && !phone.test(values.phone),
      message: 'mobile_my_personal_info_invalid_phone',
    },
  ])
  if (isValid) await myPersonalInfoSave(values)
}

const nameRules = (name: string, value: string): Rule[] => [
  { field: field(name), isBroken: !value, message: 'mobile_my_personal_info_required' },
  {
    field: field(name),
    isBroken: value.length > 50,
    message: 'mobile_my_personal_info_charcount_50',
  },
  {
    field: field(name),
    isBroken: !isName(value),
    message: 'mobile_my_personal_info_invalid_name',
  },
]

export function myPersonalInfoSave(values: Record<string, string>): Promise<void> {
  const problem = {
    title: 'mobile_my_personal_info_error',
    message: 'mobile_my_personal_info_save_error',
  } as const
  return save('updateUserInfo', values, problem, () => mySaveSuccess('personalInfo'))
}
