import { all, type Content } from '../core/drawing'
import { isKylmarEdition } from '../core/edition/editions'
import { returnToPage } from '../core/pages'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { address, type FormValues, report, succeeded } from '../core/server/request'
import { type Answer, type Entry, save, toPlatform } from '../core/server/save'
import { exactMoneyText } from '../core/texts/money'
import { plain, text } from '../core/texts/text'
import { device } from '../device/device'
import type { TextKey } from '../strings'
import { noteGifts } from './listed-gifts'
import { type DepositCheck, type DepositItemReply, newDeposit, noCredit } from './state'
import {
  beginDeposit,
  isEps,
  returnToWork,
  showStep,
  turnDeposit,
  vendorCall,
  whileWaiting,
} from './steps'

/** Opens a deposit: a participant's own, or one that staff credit to what they have chosen. */
export async function InitializeDeposit(
  check: Partial<ReturnType<typeof newDeposit>> = {},
): Promise<void> {
  if (!beginDeposit()) return
  Object.assign(PL, newDeposit(), check)
  // What somebody has chosen as staff has no part in a deposit of their own.
  if (!PL.adminCheck) Object.assign(PL, noCredit())
  PL.resetStaticMenuColors()
  // Nor does a list of their own tell of what staff deposit for others.
  noteGifts(!PL.adminCheck)
  const isOpen =
    (isKylmarEdition() && !isEps()) ||
    (await takeStep({
      endpoint: vendorCall('createCheckDeposit'),
      values: {
        ...creditTarget(),
        event_deposit: creditsEvent() ? 1 : undefined,
        ...deviceFields(),
      },
      message: 'mobile_check_deposit_initializing_message',
    }))
  if (isOpen) showStep('check-deposit-scan')
}

const deviceFields = (): FormValues =>
  isEps()
    ? {
        DeviceSystemName: device.platform,
        DeviceSystemVersion: device.version,
        DeviceModel: device.model,
      }
    : {}

const creditsEvent = () => PL.adminCheck && !PL.checkDonationForm && PL.partteam === 'Event'

/** What staff credit a check to. A donation form goes with each check instead. */
export function creditTarget(): FormValues {
  if (!PL.adminCheck || PL.checkDonationForm) return {}
  return {
    event_esid: PL.checkEvent?.esid,
    user_esid: PL.partteam === 'Participant' ? PL.checkParticipant?.Participant.ConsId : undefined,
    team_esid: PL.partteam === 'Team' ? PL.checkTeam?.TeamId : undefined,
  }
}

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

type Step = Partial<Pick<Entry<DepositItemReply>, 'name' | 'hasArrived' | 'explain'>> & {
  endpoint: string
  values?: FormValues
  message?: TextKey
}

/**
 * Takes a step of the deposit, and answers the vendor's reply. One that fails ends the whole deposit:
 * nobody knows how much of it the vendor has.
 */
export async function takeStep(step: Step): Promise<DepositItemReply | undefined> {
  const { endpoint, values, message, hasArrived } = step
  const { name = plain('mobile_check_deposit_scan_title'), explain = refusal } = step
  const call = toPlatform<DepositItemReply>(address(endpoint), {
    data: { ...values, ajax: 1 },
    dataType: 'json',
    isTaken: (reply) => Boolean(reply && succeeded(reply)),
  })
  const send = async (): Promise<Answer<DepositItemReply>> => {
    const answer = await call()
    // Until a deposit is posted there is nothing that could have arrived.
    return answer.outcome === 'unanswered' && !hasArrived ? { outcome: 'refused' } : answer
  }
  const period = currentPeriod()
  const saving = () => save<DepositItemReply>({ name, send, hasArrived, explain })
  const { outcome, reply = {} } = (await whileWaiting(saving, message)) ?? {}
  if (outcome === 'taken') return reply
  if (!outcome || period.aborted) return
  if (outcome === 'refused') endDeposit()
  else if (outcome === 'unanswered') leaveUnanswered()
  else returnToWork()
}

/** The vendor "eps" explains itself in a place of its own; the platform's "failed" explains nothing. */
function refusal({ status, message }: DepositItemReply = {}): Content {
  const [found] = Object(message).ValidationResults ?? []
  if (found?.Message) return `${plain('mobile_check_deposit_error_eps')} ${found.Message}`
  return status && status !== 'failed' ? status : text('mobile_check_deposit_error')
}

/** Leads back to where the deposit began; what has been posted stays so. */
export function endDeposit(isPosted = false): void {
  Object.assign(PL, newDeposit())
  for (const form of all('[data-draft^=check]')) delete form.dataset.draft
  if (!isKylmarEdition()) {
    endCheckDepositSession(isPosted)
    PL.routeEnterDonations = !PL.adminCheck
  }
  turnDeposit(() =>
    returnToPage(PL.adminCheck ? 'check-deposit-admin-find-event' : 'base-fundraise'),
  )
}

/** The platform may have what was posted: a participant's donations tell. */
function leaveUnanswered(): void {
  endDeposit(true)
  PL.routeEnterDonations = false
}

/** Nobody waits for the end of it. */
function endCheckDepositSession(isPosted: boolean): void {
  const call =
    isPosted && isEps() ? 'endCheckDepositSessionNoDeleteEps' : vendorCall('endCheckDepositSession')
  report(call, {}, { ajax: 1 })
}
