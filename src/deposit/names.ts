import { plain } from '../core/texts/text'
import type { DepositCheck, PersonName } from './state'

/** "Marcus Bell"; a part that is missing is left out. */
export const fullName = (name?: PersonName): string =>
  [name?.FirstName, name?.LastName].filter(Boolean).join(' ')

/** The platform reads these names in English alone. */
export const credits = ['My Participant Page', 'My Team'] as const
export type Credit = (typeof credits)[number]

export const creditName = (credit: Credit): string =>
  plain(credit === 'My Team' ? 'check_deposit_credit_team' : 'check_deposit_credit_page')

/** Who gave a check, as its review says. */
export const donorOf = ({ is_company, company, first_name, last_name }: DepositCheck): string =>
  (is_company === 'YES' ? company : `${first_name} ${last_name}`) ?? ''
