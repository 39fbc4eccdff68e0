import { PL } from '../core/pl'
import type { FormValues } from '../core/server/request'
import { exactMoneyText } from '../core/texts/money'
import { plain } from '../core/texts/text'
import type { DepositCheck, DepositItemReply } from './state'

export const currentCheck = (): DepositCheck | undefined =>
  PL.arrayOfChecks[PL.currentCheckAdminCheckItemNumber ?? -1]

export const remainingChecks = (): DepositCheck[] =>
  PL.arrayOfChecks.filter(({ checkDeleted }) => !checkDeleted)

/** What a check is called, also before its donor is known. */
export const checkName = (
  amount: string,
  donor = plain('mobile_check_deposit_scan_title'),
): string => `${donor}, ${exactMoneyText(Number(amount))}`

/** What is typed for one check belongs to no other: the picture tells them apart. */
export const draftName = (): string => `check ${PL.initialCheckAmount} ${PL.checkFront?.slice(-99)}`

/** The amount and the number as the vendor has read them; each vendor has its own fields. */
export function readingOf(reply: DepositItemReply): { amount: string; number: string } {
  const { Amount = reply.Amount, ItemReference = reply.CheckNumber } = reply.data?.Item ?? {}
  return { amount: String(Amount ?? ''), number: ItemReference ?? '' }
}

/** What staff credit a check to. A donation form goes with each check instead. */
export function creditTarget(): FormValues {
  if (!PL.adminCheck || PL.checkDonationForm) return {}
  return {
    event_esid: PL.checkEvent?.esid,
    user_esid: PL.partteam === 'Participant' ? PL.checkParticipant?.Participant.ConsId : undefined,
    team_esid: PL.partteam === 'Team' ? PL.checkTeam?.TeamId : undefined,
  }
}
