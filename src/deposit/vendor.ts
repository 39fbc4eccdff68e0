import { isKylmarEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { address, type FormValues, report, succeeded } from '../core/server/request'
import { type Answer, toPlatform } from '../core/server/save'
import { device } from '../device/device'
import { creditTarget, currentCheck, readingOf, remainingChecks } from './checks'
import type { DepositCheck, DepositItemReply } from './state'

/** One of the two vendors has calls of its own. */
export const isEps = (): boolean => PL.check_deposit_vendor === 'eps'
export const vendorCall = (name: string): string => (isEps() ? `${name}Eps` : name)

export const toVendor = (endpoint: string, values: FormValues): Promise<Answer<DepositItemReply>> =>
  toPlatform<DepositItemReply>(address(endpoint), {
    data: { ...values, ajax: 1 },
    dataType: 'json',
    isTaken: (reply) => Boolean(reply && succeeded(reply)),
  })()

/** The Kylmar editions send each check by itself. */
export const hasSessions = (): boolean => !isKylmarEdition() || isEps()

/** Opens a session with the vendor, who gets all checks of the deposit that were in a former one. */
export async function openSession(): Promise<Answer<DepositItemReply>> {
  let answer = await toVendor(vendorCall('createCheckDeposit'), {
    ...creditTarget(),
    event_deposit: creditsEvent() ? 1 : undefined,
    ...deviceFields(),
  })
  for (const check of remainingChecks()) {
    if (answer.outcome === 'taken') answer = await addAgain(check)
  }
  if (answer.outcome === 'taken') PL.vendorSession = 'open'
  return answer
}

const creditsEvent = () => PL.adminCheck && !PL.checkDonationForm && PL.partteam === 'Event'

const deviceFields = (): FormValues =>
  isEps()
    ? {
        DeviceSystemName: device.platform,
        DeviceSystemVersion: device.version,
        DeviceModel: device.model,
      }
    : {}

async function addAgain(check: DepositCheck): Promise<Answer<DepositItemReply>> {
  const isCurrent = check === currentCheck()
  const answer = await toVendor(vendorCall('addDepositItem'), {
    ItemNumber: check.ItemNumber,
    CheckFront: isCurrent ? PL.checkFront : check.CheckFrontColor,
    CheckBack: isCurrent ? PL.checkBack : check.CheckBackColor,
    CheckAmount: check.amount,
  })
  if (answer.outcome === 'taken' && answer.reply) {
    check.check_number = readingOf(answer.reply).number
    if (isCurrent) PL.shownCheckNumber = check.check_number
  }
  return answer
}

/** Nobody waits for the end of it. What has not been posted is gone there. */
export function endSession(): void {
  const isToStay = PL.vendorSession === 'posted' && isEps()
  if (!isKylmarEdition()) {
    const call = isToStay
      ? 'endCheckDepositSessionNoDeleteEps'
      : vendorCall('endCheckDepositSession')
    report(call, {}, { ajax: 1 })
  }
  PL.vendorSession = 'none'
}
