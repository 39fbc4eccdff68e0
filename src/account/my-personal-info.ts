import { fieldValue } from '../core/drawing'
import { check, emptyForm, save, setValue } from '../core/forms'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { isName, loadAccountRecord } from './account-form'
import markup from './my-personal-info.html?raw'
import { mySaveSuccess } from './my-save-success'

export const myPersonalInfo: Page = {
  id: 'my-personal-info',
  markup,
  beforeShow() {
    emptyForm('my-personal-info')
    getMyPersonalInfo()
  },
}

const field = (name: string) => `#mobile_my_personal_info_${name}_textarea`

export function getMyPersonalInfo(): void {
  loadAccountRecord(({ first_name, last_name, email, mobile_phone }) => {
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
  const { first_name, last_name } = values
  const isValid = check('mobile_my_personal_info_invalid_data', [
    {
      isBroken: !first_name || !last_name || !values.email,
      message: 'mobile_my_personal_info_required',
    },
    {
      isBroken: [first_name, last_name, values.phone].some((value) => value.length > 50),
      message: 'mobile_my_personal_info_charcount_50',
    },
    { isBroken: values.email.length > 250, message: 'mobile_my_personal_info_charcount_250' },
    {
      isBroken: !isName(first_name) || !isName(last_name),
      message: 'mobile_my_personal_info_invalid_name',
    },
    { isBroken: !email.test(values.email), message: 'mobile_my_personal_info_invalid_email' },
    {
      isBroken: values.phone !== '' && !phone.test(values.phone),
      message: 'mobile_my_personal_info_invalid_phone',
    },
  ])
  if (isValid) await myPersonalInfoSave(values)
}

export function myPersonalInfoSave(values: Record<string, string>): Promise<void> {
  const problem = {
    title: 'mobile_my_personal_info_error',
    message: 'mobile_my_personal_info_save_error',
  } as const
  return save('updateUserInfo', values, problem, () => mySaveSuccess('personalInfo'))
}
