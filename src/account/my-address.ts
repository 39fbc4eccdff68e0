import { fieldValue } from '../core/drawing'
import type { Page } from '../core/pages'
import { check, type Rule, rule, setChoice, setValue } from '../core/parts/forms'
import { states } from '../core/parts/states'
import { PL } from '../core/pl'
import { isName, loadAccountRecord, saveAccount } from './account-form'
import { addressCountries } from './countries'
import markup from './my-address.html?raw'

export const myAddress: Page = {
  id: 'my-address',
  markup,
  beforeShow: getMyAddress,
}

const field = (name: string) => `#mobile_my_address_${name}_textarea`
const choice = (name: string) => `#mobile_my_address_${name}_select`

function getMyAddress(): Promise<void> {
  return loadAccountRecord('my-address', ({ address }) => {
    setValue(field('street_1'), address?.street1)
    setValue(field('street_2'), address?.street2)
    setValue(field('city'), address?.city)
    setValue(field('zip'), address?.zip)
    setChoice(choice('state'), states, address?.state)
    setChoice(choice('country'), addressCountries, address?.country)
  })
}

const street = /^[\p{L}\p{M}\p{N}\s!-~‘’]*$/u
const zip = /^(\d{5}([- ]\d{4})?|[A-Z]\d[A-Z] *\d[A-Z]\d)$/

export function saveAddress(): void {
  PL.gaTrackEvent('mobile settings', 'my account', 'save my address')
  myAddressValidation()
}

/** Saves the address, unless something is wrong with it. */
async function myAddressValidation(): Promise<void> {
  const values = {
    street1: fieldValue(field('street_1')),
    street2: fieldValue(field('street_2')),
    city: fieldValue(field('city')),
    state: fieldValue(choice('state')),
    zip: fieldValue(field('zip')),
    country: fieldValue(choice('country')),
  }
  const isValid = check([
    ...streetRules('street_1', values.street1),
    ...streetRules('street_2', values.street2),
    rule(field('city'), values.city.length > 64, 'mobile_my_address_charcount_64'),
    rule(
      field('city'),
      values.city !== '' && !isName(values.city),
      'mobile_my_address_invalid_city',
    ),
    rule(field('zip'), !values.zip, 'mobile_my_address_info_required'),
    rule(field('zip'), values.zip.length > 40, 'mobile_my_address_charcount_40'),
    rule(field('zip'), !zip.test(values.zip), 'mobile_my_address_invalid_zip'),
  ])
  if (isValid) await saveAccount(form, values)
}

const streetRules = (name: string, line: string): Rule[] => [
  rule(field(name), line.length > 128, 'mobile_my_address_charcount_128'),
  rule(field(name), !street.test(line), 'mobile_my_address_invalid_street'),
]

const form = { page: 'my-address', kind: 'address', endpoint: 'updateUserAddressInfo' } as const
