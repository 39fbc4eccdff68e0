import type { Content } from '../core/drawing'
import { isKylmarEdition } from '../core/edition/editions'
import { returnToPage } from '../core/pages'
import { PL } from '../core/pl'
import { checkConnection } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { unlessRunning } from '../core/server/one-step'
import { type Answer, type Entry, save } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { deposit, forgetDeposit, isStaff } from './deposit'
import { hasBegun, isAtDeposit, openDeposit, whileWaiting } from './deposit-pages'
import { noteGifts } from './listed-gifts'
import {
  type DepositItemReply,
  endVendorSession,
  hasSessions,
  isSessionOpen,
  openSession,
} from './vendor-session'

const searchPage = 'check-deposit-admin-find-event'

/** Continues the deposit that was begun and not sent, or begins a new one. */
export async function InitializeDeposit(): Promise<void> {
  // Notes the listed donations, because one more later means that the check has arrived. A check that is being
  // sent right now is still compared with the lists noted before. Staff have no lists of their own: for them the
  // call only forgets those of an earlier deposit.
  if (isStaff()) noteGifts()
  else noteGifts('myDonors', 'teamDonors')
  if (canContinue()) return openDeposit()
  dropSentDeposit()
  // Staff first choose to whom the checks are credited.
  const { credit } = deposit()
  if (isStaff() && !credit.event && !credit.form) return PL.changePage(`#${searchPage}`)
  if (hasSessions() && !checkConnection()) return
  deposit().page = 'check-deposit-scan'
  // Begins to open the vendor's session first, so that `openDeposit` shows the waiting page.
  const opening =
    hasSessions() && takeStep({ message: 'mobile_check_deposit_initializing_message' })
  openDeposit()
  await opening
}

/** Whether a deposit can be continued: it was begun, and is not sent, or is being sent right now. */
export function canContinue(): boolean {
  const { isSent, waiting } = deposit()
  return hasBegun() && (!isSent || waiting !== undefined)
}

/** Forgets a deposit that was sent, so that the next one begins empty. */
export function dropSentDeposit(): void {
  if (deposit().isSent) dropDeposit()
}

type Step = Partial<Pick<Entry<DepositItemReply>, 'name' | 'explain' | 'unanswered'>> & {
  /** Runs once the vendor's session is open; a step without `send` only opens the session. */
  send?(): Promise<Answer<DepositItemReply>>
  message?: TextKey
  /** Looks whether the deposit has arrived after a missing answer. */
  hasArrived?: Entry<DepositItemReply>['hasArrived']
}

/**
 * Runs one step of the deposit, never two at a time. Returns the vendor's reply, or undefined after a failure.
 */
export async function takeStep(step: Step): Promise<DepositItemReply | undefined> {
  const { name = plain('mobile_check_deposit_scan_title'), hasArrived, explain = refusal } = step
  const { message = 'mobile_check_deposit_loading_message' } = step
  const saving = () =>
    save<DepositItemReply>({
      name,
      send: () => whileWaiting(message, () => sendInSession(step)),
      hasArrived: hasArrived && (() => whileWaiting(message, hasArrived)),
      unanswered: step.unanswered,
      explain: (reply) =>
        canContinueAfter(reply)
          ? [explain(reply), ' ', text('check_deposit_kept')]
          : explain(reply),
      button: 'close_text',
    })
  const { outcome, reply } = (await unlessRunning('check deposit', saving)) ?? {}
  if (outcome === 'taken') return reply ?? {}
  if (outcome === 'refused' && !canContinueAfter(reply)) endDeposit()
  // The platform may have the check, so the deposit ends, and participants look at their list of donations.
  if (outcome === 'unanswered') endDeposit({ opensEntryTab: false })
}

async function sendInSession({ send, hasArrived }: Step): Promise<Answer<DepositItemReply>> {
  const current = deposit()
  let answer: Answer<DepositItemReply> = { outcome: 'taken' }
  if (hasSessions() && !isSessionOpen()) answer = await openSession()
  if (send && answer.outcome === 'taken') {
    // Only the step that posts the deposit has `hasArrived`.
    current.isSent = hasArrived !== undefined
    answer = await send()
    // `hasSessionEnded` is about the session of the signed-in person, not the vendor's.
    if (['refused', 'not sent'].includes(answer.outcome) || hasSessionEnded(answer.reply)) {
      current.isSent = false
    }
  }
  // A missing answer before the deposit is posted counts as a refusal: no money can have been booked yet.
  if (answer.outcome === 'unanswered' && !current.isSent) answer = { outcome: 'refused' }
  // It is unknown which checks the vendor has, so the next step opens a new session with all of them.
  if (['refused', 'unanswered'].includes(answer.outcome)) endVendorSession()
  return answer
}

/** Whether people can continue the deposit after a failure, and don't lose what they have entered. */
function canContinueAfter(reply?: DepositItemReply): boolean {
  const { checks, check } = deposit()
  // A reply means that the vendor has refused a check. Only staff have further checks to go on with.
  if (reply) return isStaff() && checks.some(({ saved }) => saved)
  // Without a reply people can try again, if there is a check or at least the picture of one.
  return checks.length > 0 || check.front !== undefined
}

/** The reason of a refusal. The vendor "eps" sends an object as `message`, and "failed" is no explanation. */
function refusal({ status, message }: DepositItemReply = {}): Content {
  const [found] = Object(message).ValidationResults ?? []
  if (found?.Message) return `${plain('mobile_check_deposit_error_eps')} ${found.Message}`
  return status && status !== 'failed' ? status : text('mobile_check_deposit_error')
}

function dropDeposit(): void {
  if (isSessionOpen()) endVendorSession()
  forgetDeposit()
}

/**
 * Ends the deposit, and leaves its pages. Posted checks stay posted. The Kylmar editions then open the list of
 * donations, the others the tab where gifts are entered.
 */
export function endDeposit({ opensEntryTab = !isKylmarEdition() } = {}): void {
  dropDeposit()
  leaveDeposit(opensEntryTab)
}

/**
 * Returns to the page where the deposit began; it can be continued later. With `opensEntryTab` the donations page
 * shows the tab where gifts are entered, and else the list of donations.
 */
export function leaveDeposit(opensEntryTab = true): void {
  if (!isAtDeposit()) return
  PL.routeEnterDonations = opensEntryTab && !isStaff()
  returnToPage(isStaff() ? searchPage : 'base-fundraise')
}
