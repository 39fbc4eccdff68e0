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

/** How the vendor reads a check; each of the two vendors has its own fields. */
export type DepositItemReply = ServerReply<{
  Item?: { Amount?: string | number; ItemReference?: string }
}> & {
  Amount?: string | number
  CheckNumber?: string
  CheckFront?: string
  CheckBack?: string
  Risks?: DepositRisk[]
}

/** One of the two vendors has calls of its own. */
export const isEps = (): boolean => PL.check_deposit_vendor === 'eps'
export const vendorCall = (name: string): string => (isEps() ? `${name}Eps` : name)

export const toVendor = (endpoint: string, values: FormValues): Promise<Answer<DepositItemReply>> =>
  toPlatform<DepositItemReply>(address(endpoint), {
    data: { ...values, ajax: 1 },
    isTaken: succeeded,
  })()

/** The Kylmar editions send each check by itself. */
export const hasSessions = (): boolean => !isKylmarEdition() || isEps()

export const isSessionOpen = (): boolean => deposit().session.period === currentPeriod()

/** The last end of a session: arriving late, it would take the next one along. Nobody waits for it for long. */
let ending: Promise<unknown> | undefined

/** Opens a session with the vendor, who gets all checks that were in a former one. */
export async function openSession(): Promise<Answer<DepositItemReply>> {
  const current = deposit()
  const { credit, checks } = current
  const period = currentPeriod()
  current.session = { added: 0 }
  if (ending) await within(15_000, ending)
  // By now somebody else may be there, whose session has no part in it.
  if (period.aborted) return { outcome: 'dropped' }
  let answer = await toVendor(vendorCall('createCheckDeposit'), {
    ...creditValues(credit),
    event_deposit: credit.event && !credit.form && credit.within === 'Event' ? 1 : undefined,
    ...deviceFields(),
  })
  for (const check of checks) {
    if (answer.outcome === 'taken') answer = await addCheck(check, check.reading?.amount)
  }
  if (answer.outcome === 'taken') current.session.period = period
  return answer
}

/** No number is given twice within a session, also after a removal. */
export async function addCheck(check: Check, amount = check.amount) {
  const { session } = deposit()
  check.ItemNumber = session.added
  const answer = await toVendor(vendorCall('addDepositItem'), itemValues(check, amount))
  if (answer.outcome !== 'taken') return answer
  session.added++
  if (!check.reading) return answer
  const anew = readingOf(answer.reply ?? {})
  check.reading.number = anew.number
  // What was corrected after the first reading has to be corrected after this one, too.
  const isSame = Number(anew.amount) === Number(amount)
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

/** A check as the vendor's calls have it. */
export const itemValues = ({ ItemNumber, front, back, amount }: Check, CheckAmount = amount) => ({
  ItemNumber,
  CheckFront: front,
  CheckBack: back,
  CheckAmount,
})

/** The amount and the number as the vendor has read them. */
export function readingOf(reply: DepositItemReply): { amount: string; number: string } {
  const { Amount = reply.Amount, ItemReference = reply.CheckNumber } = reply.data?.Item ?? {}
  return { amount: String(Amount ?? ''), number: ItemReference ?? '' }
}

/** Nobody waits for the end of it. What has not been posted is gone there. */
export function endSession(): void {
  const current = deposit()
  current.session = { added: 0 }
  if (isKylmarEdition()) return
  const isToStay = current.isSent && isEps()
  const call = isToStay ? 'endCheckDepositSessionNoDeleteEps' : vendorCall('endCheckDepositSession')
  ending = tellPlatform(call, {}, { ajax: 1 })
}
