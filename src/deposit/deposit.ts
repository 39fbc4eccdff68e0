import { appCfg } from '../core/config'
import type { PageName } from '../core/page-names'
import { registrationHere } from '../core/store'
import { exactMoneyText } from '../core/texts/money'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'
import type { CreditTarget } from './credit'

/** What its review asks about the donor, by the names under which it is posted. */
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

/** What the vendor finds fault with on a check. */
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
  /** As it shows: typed, read by the vendor, or corrected. */
  amount: string
  isCompany: boolean
  /** Its number in the vendor's session. */
  ItemNumber?: number
  /** How the vendor reads it; nothing before the vendor has it. */
  reading?: { amount: string; number: string; front?: string; back?: string; risks: DepositRisk[] }
  /** Somebody has changed it since the vendor read it: that reading can't be confirmed any more. */
  isCorrected: boolean
  /** As the review stands, and as it was last saved. */
  donor?: Donor
  saved?: Donor
}

type Deposit = {
  credit: CreditTarget
  /** Those that the vendor has. */
  checks: Check[]
  /** The one that the pages show. */
  check: Check
  /** Where it goes on; it has not begun without one. */
  page?: PageName
  /** What people read while the platform works on a step. */
  waiting?: TextKey
  /** The vendor's session is open within its period; it counts what has been added. */
  session: { period?: AbortSignal; added: number }
  /** It was posted: from then on it is never continued, so that nothing can be deposited twice. */
  isSent: boolean
}

export const newCheck = (): Check => ({ amount: '', isCompany: false, isCorrected: false })

/** Staff deposit checks for others: what they search through is nobody else's. */
export const isStaff = (): boolean => appCfg.checkAdmin

/** By whoever has begun it. In memory alone: checks show account numbers. */
const deposits = new Map<string, Deposit>()

/** Participants deposit in their event. Staff choose none, and may have no id there, but an account. */
function owner(): string {
  const { registration_id, sessionId, app_name } = appCfg
  return isStaff() ? `${registration_id || sessionId} ${app_name}` : registrationHere()
}

/** The one deposit of whoever is there; its pages only draw it. */
export function deposit(): Deposit {
  const found = deposits.get(owner())
  if (found) return found
  const session = { added: 0 }
  const fresh = { credit: noCredit(), checks: [], check: newCheck(), session, isSent: false }
  deposits.set(owner(), fresh)
  return fresh
}

export const forgetDeposit = (): boolean => deposits.delete(owner())

export const noCredit = (): CreditTarget => ({ within: 'Participant' })

/** Staff have saved it, and correct it now. */
export const isListed = ({ saved }: Check): boolean => isStaff() && saved !== undefined

/** Who gave it, as its review says. */
export const donorOf = ({ isCompany, saved }: Check): string =>
  (isCompany ? saved?.company : `${saved?.first_name} ${saved?.last_name}`) ?? ''

/** What a check is called, also before its donor is known. */
export const checkName = (
  amount: string,
  donor = plain('mobile_check_deposit_scan_title'),
): string => `${donor}, ${exactMoneyText(Number(amount))}`
