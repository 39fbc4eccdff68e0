import { fieldValue } from '../core/drawing'
import type { Page } from '../core/pages'
import { rule, setChoice, setValue } from '../core/parts/forms'
import { states } from '../core/parts/states'
import { PL } from '../core/pl'
import {
  type AccountRules,
  checkAccountForm,
  isName,
  loadAccountRecord,
  saveAccount,
} from './account-form'
import { addressCountries } from './countries'
import markup from './my-address.html?raw'

export const myAddress: Page = {
  id: 'my-address',
  markup,
  beforeShow: getMyAddress,
}

const form = { page: 'my-address', kind: 'address', endpoint: 'updateUserAddressInfo' } as const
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

/** Letters and digits of any language, and all signs of ASCII, which `!-~` covers. */
const street = /^[\p{L}\p{M}\p{N}\s!-~‘’]*$/u
/** A ZIP code of the United States, or a Canadian postal code. */
const zipCode = /^(\d{5}([- ]\d{4})?|[A-Z]\d[A-Z] *\d[A-Z]\d)$/

export function saveAddress(): void {
  PL.gaTrackEvent('mobile settings', 'my account', 'save my address')
  const values = {
    street1: fieldValue(field('street_1')),
    street2: fieldValue(field('street_2')),
    city: fieldValue(field('city')),
    state: fieldValue(choice('state')),
    zip: fieldValue(field('zip')),
    country: fieldValue(choice('country')),
  }
  if (checkAccountForm('address', rules(values))) saveAccount(form, values)
}

/** Returns the rules in two groups, whose dialogs have different buttons. */
function rules(values: Record<'street1' | 'street2' | 'city' | 'zip', string>): AccountRules {
  const { street1, street2, city, zip } = values
  const isCityInvalid = city !== '' && !isName(city)
  const missingOrLong = [
    rule(field('zip'), !zip, 'mobile_my_address_info_required'),
    rule(field('street_1'), street1.length > 128, 'mobile_my_address_charcount_128'),
    rule(field('street_2'), street2.length > 128, 'mobile_my_address_charcount_128'),
    rule(field('city'), city.length > 64, 'mobile_my_address_charcount_64'),
    rule(field('zip'), zip.length > 40, 'mobile_my_address_charcount_40'),
  ]
  const characters = [
    rule(field('street_1'), !street.test(street1), 'mobile_my_address_invalid_street'),
    rule(field('street_2'), !street.test(street2), 'mobile_my_address_invalid_street'),
    rule(field('city'), isCityInvalid, 'mobile_my_address_invalid_city'),
    rule(field('zip'), !zipCode.test(zip), 'mobile_my_address_invalid_zip'),
  ]
  return { missingOrLong, characters }
}
