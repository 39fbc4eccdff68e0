import { appCfg } from '../core/config'
import type { PageName } from '../core/page-names'
import { registrationHere } from '../core/store'
import { exactMoneyText } from '../core/texts/money'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'
import type { CreditTarget } from './credit'

/** The fields of the donor, by the names under which they are posted. */
export const donorFields = [
  'first_name',
  'last_name',
  'recognition_name',
  'anonymous',
  'company',
  'billing_street1',
  'billing_street2',
  'billing_city',
  'billing_state',
  'billing_zip',
  'billing_email',
  'donation_credit',
] as const
export type Donor = Record<(typeof donorFields)[number], string>

/** A problem that the vendor has found on a check. */
export type DepositRisk = {
  RiskFactorLocalizedDescription?: string
  Severity?: number | string
  IsFixable?: string
  IsConfirmable?: string
}

export type Check = {
  /** The pictures of both sides, as base64 text. */
  front?: string
  back?: string
  /** The shown amount: typed, read by the vendor, or corrected. */
  amount: string
  isCompany: boolean
  /** The number of the check in the vendor's session. */
  ItemNumber?: number
  /** What the vendor has read off the check; undefined until the vendor has it. */
  reading?: { amount: string; number: string; front?: string; back?: string; risks: DepositRisk[] }
  /** Whether people have changed the check after the vendor's reading. Then it is sent again, not confirmed. */
  isCorrected: boolean
  /** The donor as typed on the review page. */
  donor?: Donor
  /** The donor as last saved there; undefined before the first review is complete. */
  saved?: Donor
}

type Deposit = {
  credit: CreditTarget
  /** The checks that the vendor has. */
  checks: Check[]
  /** The check that the pages show. */
  check: Check
  /** The page at which the deposit continues; undefined before it has begun. */
  page?: PageName
  /** The message while the platform works on a step. */
  waiting?: TextKey
  /** The vendor's session: the period in which it was opened, and the number of added checks. */
  session: { period?: AbortSignal; added: number }
  /** The deposit was posted; it is never continued after that, so that no check is deposited twice. */
  isSent: boolean
}

export const newCheck = (): Check => ({ amount: '', isCompany: false, isCorrected: false })

/** Whether staff are signed in, who deposit checks for others. */
export const isStaff = (): boolean => appCfg.checkAdmin

/** The deposits by owner. They are only in memory, because checks show account numbers. */
const deposits = new Map<string, Deposit>()

/** Returns the key of the owner: a participant in an event, or a staff account, by its id or else its session. */
function owner(): string {
  const { registration_id, sessionId, app_name } = appCfg
  return isStaff() ? `${registration_id || sessionId} ${app_name}` : registrationHere()
}

/** The deposit of whoever is signed in. */
export function deposit(): Deposit {
  const found = deposits.get(owner())
  if (found) return found
  const session = { added: 0 }
  const fresh = { credit: noCredit(), checks: [], check: newCheck(), session, isSent: false }
  deposits.set(owner(), fresh)
  return fresh
}

export const forgetDeposit = (): boolean => deposits.delete(owner())

/** The credit before staff have chosen one; their search begins with participants. */
export const noCredit = () => ({ recipient: 'Participant' }) as const

/** Whether staff are correcting a check that is already on their list. */
export const isListed = ({ saved }: Check): boolean => isStaff() && saved !== undefined

/** The saved name of the donor. */
export function donorOf({ isCompany, saved }: Check): string {
  if (!saved) return ''
  return isCompany ? saved.company : `${saved.first_name} ${saved.last_name}`
}

/** The name of a check in messages: "Ana Bell, $25.00", or "Check Deposit, $25.00" before its donor is known. */
export const checkName = (
  amount: string,
  donor = plain('mobile_check_deposit_scan_title'),
): string => `${donor}, ${exactMoneyText(Number(amount))}`
