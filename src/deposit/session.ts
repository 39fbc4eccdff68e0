import { all, type Content } from '../core/drawing'
import { isKylmarEdition } from '../core/edition/editions'
import { returnToPage } from '../core/pages'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import type { FormValues } from '../core/server/request'
import { type Answer, type Entry, save } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { currentCheck, remainingChecks } from './checks'
import { noteGifts } from './listed-gifts'
import { type DepositItemReply, newDeposit, noCredit } from './state'
import { beginDeposit, returnToWork, showStep, turnDeposit, whileWaiting } from './steps'
import { endSession, hasSessions, openSession, toVendor } from './vendor'

/**
 * Begins a deposit: a participant's own, or one that staff credit to what they have chosen. A check that
 * is there already goes to the vendor once it is complete.
 */
export async function InitializeDeposit(
  check?: Partial<ReturnType<typeof newDeposit>>,
): Promise<void> {
  if (!beginDeposit()) return
  // Whoever was led away from the former one has left checks with the vendor.
  if (PL.vendorSession === 'open' && remainingChecks().length > 0) endSession()
  Object.assign(PL, newDeposit(), check)
  // What somebody has chosen as staff has no part in a deposit of their own.
  if (!PL.adminCheck) Object.assign(PL, noCredit())
  PL.resetStaticMenuColors()
  // Nor does a list of their own tell of what staff deposit for others.
  noteGifts(!PL.adminCheck)
  const mayScan =
    check ||
    !hasSessions() ||
    (await takeStep({ message: 'mobile_check_deposit_initializing_message' }))
  if (mayScan) showStep('check-deposit-scan')
}

type Step = Partial<Pick<Entry<DepositItemReply>, 'name' | 'hasArrived' | 'explain'>> & {
  /** Without one the step only opens the vendor's session. */
  endpoint?: string
  /** Asked for once there is a session. */
  values?(): FormValues
  message?: TextKey
}

/** Takes a step of the deposit, and answers the vendor's reply. */
export async function takeStep(step: Step): Promise<DepositItemReply | undefined> {
  const { name = plain('mobile_check_deposit_scan_title'), message, hasArrived } = step
  const { explain = refusal } = step
  const why = (reply?: DepositItemReply) =>
    isToStay(reply) ? [explain(reply), ' ', text('check_deposit_kept')] : explain(reply)
  const period = currentPeriod()
  const saving = () =>
    save<DepositItemReply>({
      name,
      send: () => send(step),
      hasArrived,
      explain: why,
      button: 'close_text',
    })
  const { outcome, reply } = (await whileWaiting(saving, message)) ?? {}
  if (outcome === 'taken') return reply ?? {}
  if (!outcome || period.aborted) return
  if (outcome === 'unanswered') leaveUnanswered()
  else if (outcome === 'refused' && !isToStay(reply)) endDeposit()
  else {
    if (outcome === 'refused') breakOff()
    returnToWork()
  }
}

async function send({ endpoint, values, hasArrived }: Step): Promise<Answer<DepositItemReply>> {
  if (hasSessions() && PL.vendorSession === 'none') {
    const opening = await openSession()
    if (!endpoint || opening.outcome !== 'taken') return beforePosting(opening)
  }
  const answer = await toVendor(endpoint ?? '', values?.() ?? {})
  return hasArrived ? answer : beforePosting(answer)
}

/** Until a deposit is posted there is nothing that could have arrived. */
const beforePosting = (answer: Answer<DepositItemReply>): Answer<DepositItemReply> =>
  answer.outcome === 'unanswered' ? { outcome: 'refused' } : answer

/** One call that gets lost, or one check of several that is refused, costs nobody what they have entered. */
const isToStay = (reply?: DepositItemReply) =>
  reply
    ? PL.adminCheck && remainingChecks().some((check) => !check.firstTimeGoingThroughCheckDeposit)
    : PL.checkFront !== undefined || remainingChecks().length > 0

/** Nobody knows what the vendor has of it: the next step begins a new session, with the same checks. */
function breakOff(): void {
  endSession()
  const current = currentCheck()
  PL.arrayOfChecks = remainingChecks()
  PL.arrayOfChecks.forEach((check, at) => {
    check.ItemNumber = at
  })
  PL.currentCheckAdminCheckItemNumber = current?.ItemNumber
}

/** The vendor "eps" explains itself in a place of its own; the platform's "failed" explains nothing. */
function refusal({ status, message }: DepositItemReply = {}): Content {
  const [found] = Object(message).ValidationResults ?? []
  if (found?.Message) return `${plain('mobile_check_deposit_error_eps')} ${found.Message}`
  return status && status !== 'failed' ? status : text('mobile_check_deposit_error')
}

/** Forgets all of the deposit that has not been posted. */
export function dropDeposit(): void {
  endSession()
  Object.assign(PL, newDeposit())
  for (const form of all('[data-draft^=check]')) form.dataset.draft = ''
}

/** Leads back to where the deposit began; what has been posted stays so. */
export function endDeposit(): void {
  dropDeposit()
  if (!isKylmarEdition()) PL.routeEnterDonations = !PL.adminCheck
  turnDeposit(() =>
    returnToPage(PL.adminCheck ? 'check-deposit-admin-find-event' : 'base-fundraise'),
  )
}

/** The platform may have what was posted: a participant's donations tell. */
function leaveUnanswered(): void {
  PL.vendorSession = 'posted'
  endDeposit()
  PL.routeEnterDonations = false
}
