import type { Content } from '../core/drawing'
import { isKylmarEdition } from '../core/edition/editions'
import { returnToPage } from '../core/pages'
import { PL } from '../core/pl'
import { checkConnection } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { once } from '../core/server/one-step'
import { type Answer, type Entry, save } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { deposit, forgetDeposit, isStaff } from './deposit'
import { hasBegun, isAtDeposit, openDeposit, whileWaiting } from './deposit-pages'
import { noteGifts } from './listed-gifts'
import {
  type DepositItemReply,
  endSession,
  hasSessions,
  isSessionOpen,
  openSession,
} from './vendor-session'

const searchPage = 'check-deposit-admin-find-event'

/** Leads to the deposit: the one that was begun and not sent, or else a new one. */
export async function InitializeDeposit(): Promise<void> {
  // A list of their own doesn't tell of what staff deposit for others.
  if (isStaff()) noteGifts()
  else noteGifts('myDonors', 'teamDonors')
  if (isToGoOn()) return openDeposit()
  dropSent()
  // Their checks are for somebody whom they choose first.
  const { credit } = deposit()
  if (isStaff() && !credit.event && !credit.form) return PL.changePage(`#${searchPage}`)
  if (hasSessions() && !checkConnection()) return
  PL.resetStaticMenuColors()
  deposit().page = 'check-deposit-scan'
  const opening =
    hasSessions() && takeStep({ message: 'mobile_check_deposit_initializing_message' })
  openDeposit()
  await opening
}

/** One that was begun goes on until it is sent, and still shows while that is on its way. */
export function isToGoOn(): boolean {
  const { isSent, waiting } = deposit()
  return hasBegun() && (!isSent || waiting !== undefined)
}

export function dropSent(): void {
  if (deposit().isSent) dropDeposit()
}

type Step = Partial<Pick<Entry<DepositItemReply>, 'name' | 'explain' | 'unanswered'>> & {
  /** Once there is a session. Without it the step only opens that. */
  send?(): Promise<Answer<DepositItemReply>>
  message?: TextKey
  /** For the step that deposits: looks whether it has arrived. */
  hasArrived?: Entry<DepositItemReply>['hasArrived']
}

/** Takes a step of the deposit, one at a time however often it is tapped, and answers the vendor's reply. */
export async function takeStep(step: Step): Promise<DepositItemReply | undefined> {
  const { name = plain('mobile_check_deposit_scan_title'), hasArrived, explain = refusal } = step
  const { message = 'mobile_check_deposit_loading_message' } = step
  const saving = () =>
    save<DepositItemReply>({
      name,
      send: () => whileWaiting(message, () => deliver(step)),
      hasArrived: hasArrived && (() => whileWaiting(message, hasArrived)),
      unanswered: step.unanswered,
      explain: (reply) =>
        isToStay(reply) ? [explain(reply), ' ', text('check_deposit_kept')] : explain(reply),
      button: 'close_text',
    })
  const { outcome, reply } = (await once('check deposit', saving)) ?? {}
  if (outcome === 'taken') return reply ?? {}
  if (outcome === 'refused' && !isToStay(reply)) endDeposit()
  // The platform may have it: a participant's donations tell.
  if (outcome === 'unanswered') endDeposit({ isEntering: false })
}

async function deliver({ send, hasArrived }: Step): Promise<Answer<DepositItemReply>> {
  const current = deposit()
  let answer: Answer<DepositItemReply> = { outcome: 'taken' }
  if (hasSessions() && !isSessionOpen()) answer = await openSession()
  if (send && answer.outcome === 'taken') {
    current.isSent = hasArrived !== undefined
    answer = await send()
    if (['refused', 'not sent'].includes(answer.outcome) || hasSessionEnded(answer.reply)) {
      current.isSent = false
    }
  }
  // Until a deposit is posted there is nothing that could have arrived.
  if (answer.outcome === 'unanswered' && !current.isSent) answer = { outcome: 'refused' }
  // Nobody knows what the vendor has of it: the next step begins a new session, with the same checks.
  if (['refused', 'unanswered'].includes(answer.outcome)) endSession()
  return answer
}

/** One call that gets lost, or one check of several that is refused, costs nobody what they have entered. */
function isToStay(reply?: DepositItemReply): boolean {
  const { checks, check } = deposit()
  if (reply) return isStaff() && checks.some(({ saved }) => saved)
  return checks.length > 0 || check.front !== undefined
}

/** The vendor "eps" explains itself in a place of its own; the platform's "failed" explains nothing. */
function refusal({ status, message }: DepositItemReply = {}): Content {
  const [found] = Object(message).ValidationResults ?? []
  if (found?.Message) return `${plain('mobile_check_deposit_error_eps')} ${found.Message}`
  return status && status !== 'failed' ? status : text('mobile_check_deposit_error')
}

function dropDeposit(): void {
  if (isSessionOpen()) endSession()
  forgetDeposit()
}

/** Forgets it, and leads back to where it began; what has been posted stays so. */
export function endDeposit({ isEntering = !isKylmarEdition() } = {}): void {
  dropDeposit()
  leaveDeposit(isEntering)
}

/** All of it stays: who comes back goes on with it. */
export function leaveDeposit(isEntering = true): void {
  if (!isAtDeposit()) return
  PL.routeEnterDonations = isEntering && !isStaff()
  returnToPage(isStaff() ? searchPage : 'base-fundraise')
}
