import { isKylmarEdition } from '../core/edition/editions'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import {
  address,
  type FormValues,
  type ServerReply,
  succeeded,
  tellPlatform,
} from '../core/server/request'
import { type Answer, toPlatform } from '../core/server/save'
import { within } from '../core/time'
import { device } from '../device/device'
import { creditValues } from './credit'
import { type Check, type DepositRisk, deposit } from './deposit'

/** The vendor's reading of a check; the two vendors use different fields. */
export type DepositItemReply = ServerReply<{
  Item?: { Amount?: string | number; ItemReference?: string }
}> & {
  Amount?: string | number
  CheckNumber?: string
  CheckFront?: string
  CheckBack?: string
  Risks?: DepositRisk[]
}

/** Whether the vendor is "eps", whose endpoints end in "Eps". `updateCheckDeposit` is for both vendors. */
export const isEps = (): boolean => PL.check_deposit_vendor === 'eps'
export const vendorCall = (name: string): string => (isEps() ? `${name}Eps` : name)

/** Calls the vendor by way of the platform. */
export const toVendor = (endpoint: string, values: FormValues): Promise<Answer<DepositItemReply>> =>
  toPlatform<DepositItemReply>(address(endpoint), {
    data: { ...values, ajax: 1 },
    isTaken: succeeded,
  })()

/**
 * Whether a deposit needs a session with the vendor. The Kylmar editions send each check separately, and only
 * open a session for the vendor "eps".
 */
export const hasSessions = (): boolean => !isKylmarEdition() || isEps()

export const isSessionOpen = (): boolean => deposit().session.period === currentPeriod()

/**
 * The request that ends the last session. If it arrived after the next session has begun, it would end that one.
 */
let ending: Promise<unknown> | undefined

/** Opens a session with the vendor, and adds the checks of the former session again. */
export async function openSession(): Promise<Answer<DepositItemReply>> {
  const current = deposit()
  const { credit, checks } = current
  const period = currentPeriod()
  current.session = { added: 0 }
  if (ending) await within(15_000, ending)
  // Another person may have signed in while the former session ended.
  if (period.aborted) return { outcome: 'dropped' }
  let answer = await toVendor(vendorCall('createCheckDeposit'), {
    ...creditValues(credit),
    // Staff can credit the event as a whole, instead of somebody in it.
    event_deposit: credit.recipient === 'Event' ? 1 : undefined,
    ...deviceFields(),
  })
  // The amount in `reading` is the last one that the vendor returned, even after a correction. What people typed
  // since is sent by the next step.
  for (const check of checks) {
    if (answer.outcome === 'taken') answer = await addCheck(check, check.reading?.amount)
  }
  if (answer.outcome === 'taken') current.session.period = period
  return answer
}

/** Adds a check to the session. Its number is never used twice there, not even after a removal. */
export async function addCheck(check: Check, amount = check.amount) {
  const { session } = deposit()
  check.ItemNumber = session.added
  const answer = await toVendor(vendorCall('addDepositItem'), itemValues(check, amount))
  if (answer.outcome !== 'taken') return answer
  session.added++
  // A new check has no reading yet.
  if (!check.reading) return answer
  const reread = readingOf(answer.reply ?? {})
  check.reading.number = reread.number
  // The vendor reads the picture anew, so an amount that people had corrected is corrected again.
  const isSame = Number(reread.amount) === Number(amount)
  return isSame ? answer : toVendor('updateCheckDeposit', itemValues(check, amount))
}

const deviceFields = (): FormValues =>
  isEps()
    ? {
        DeviceSystemName: device.platform,
        DeviceSystemVersion: device.version,
        DeviceModel: device.model,
      }
    : {}

/** The vendor's fields for a check. */
export const itemValues = ({ ItemNumber, front, back, amount }: Check, CheckAmount = amount) => ({
  ItemNumber,
  CheckFront: front,
  CheckBack: back,
  CheckAmount,
})

/** The amount, without commas between thousands, and the number that the vendor has read. */
export function readingOf(reply: DepositItemReply): { amount: string; number: string } {
  const { Amount = reply.Amount, ItemReference = reply.CheckNumber } = reply.data?.Item ?? {}
  return { amount: String(Amount ?? '').replace(/,(?=\d{3})/g, ''), number: ItemReference ?? '' }
}

/** Ends the session in the background. */
export function endVendorSession(): void {
  const current = deposit()
  current.session = { added: 0 }
  // Odd, but kept: the Kylmar editions leave their sessions open.
  if (isKylmarEdition()) return
  // "eps" deletes the checks of a session that ends, even posted ones, unless this call ends it.
  const keepsPosted = current.isSent && isEps()
  const call = keepsPosted
    ? 'endCheckDepositSessionNoDeleteEps'
    : vendorCall('endCheckDepositSession')
  ending = tellPlatform(call, {}, { ajax: 1 })
}
