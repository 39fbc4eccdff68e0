import { draw, html, nothing } from '../core/drawing'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { askForAmount } from './amounts'
import { askToCancel, mayLeaveDeposit } from './cancel'
import { captureSide } from './capture'
import { checkCard } from './check-card'
import { checkName, currentCheck, readingOf, remainingChecks } from './checks'
import { titleWithHelp } from './help'
import { readPayer } from './payer'
import { postCheckDeposit } from './posting'
import { askToDelete } from './removal'
import { openReview } from './review'
import { takeStep } from './session'
import type { DepositItemReply } from './state'
import { showStep, whileWaiting } from './steps'

/** Takes over how the vendor reads the check, and leads to whatever is to be done about it. */
export function processCheckDepositCurrentInformation(
  reply: DepositItemReply,
  { isFirst = false, isReviewed = false },
): unknown {
  const { amount, number } = readingOf(reply)
  Object.assign(currentCheck() ?? {}, {
    amount,
    // One of the vendors returns no pictures of its own.
    CheckFront: reply.CheckFront || PL.checkFront,
    CheckBack: reply.CheckBack || PL.checkBack,
  })
  PL.originalAmount = PL.shownCheckAmount = amount
  PL.shownCheckNumber = number
  PL.depositRisks = reply.Risks ?? []

  // What only needs a confirmation is shown once: with the first reading.
  const isConfirmed =
    !isFirst && PL.depositRisks.every(({ IsConfirmable }) => IsConfirmable !== 'false')
  if (PL.depositRisks.length > 0 && !isConfirmed) return showFindings()
  return isReviewed ? postCheckDeposit() : goToReview()
}

/** A check whose review has begun returns to it as it was; for a new one its donor is looked up. */
async function goToReview(): Promise<void> {
  if (PL.isReviewBegun) return openReview()
  PL.comingFromEditClickCheckReviewDeposits = false
  if (!PL.admin_check_donor_search_enabled || !PL.checkConsts) {
    const reading = await whileWaiting(readPayer)
    if (!reading || reading.outcome === 'dropped') return
    PL.checkPayerInformationData = reading.payer
  }
  openReview()
}

/** What is to be confirmed or corrected before the vendor takes the check. */
export const errorPage: Page = {
  id: 'check-deposit-error',
  withoutBars: true,
  markup: `
    ${titleWithHelp('mobile_check_deposit_error_title', 'mobile_check_deposit_error_subtitle')}
    <div class="columns">
      <div><section id="check_deposit_error_check" class="card hero"></section></div>
      <section id="check_deposit_findings" class="card" tabindex="-1"></section>
    </div>`,
  beforeShow: drawFindings,
  back: askToCancel,
  mayLeave: mayLeaveDeposit,
}

function showFindings(): void {
  drawFindings()
  showStep(errorPage.id)
  document.querySelector<HTMLElement>('#check_deposit_findings')?.focus()
}

const isBeyondRepair = () =>
  PL.depositRisks.some(({ Severity, IsFixable }) => Number(Severity) === 3 && IsFixable === 'false')

function drawFindings(): void {
  const canCorrect = !isBeyondRepair()
  draw(
    '#check_deposit_error_check',
    checkCard({
      front: PL.checkFront,
      back: PL.checkBack,
      changeAmount: canCorrect ? 'correctCheckAmount' : undefined,
      retake: canCorrect ? { front: 'retakeCheckFront', back: 'retakeCheckBack' } : undefined,
    }),
  )
  draw(
    '#check_deposit_findings',
    html`
      ${canCorrect ? html`<h2>${text('mobile_check_deposit_error_list_header')}</h2>` : nothing}
      <div class="notice">
        <i class="icon-attention"></i>
        <div>
          ${PL.depositRisks.map(
            ({ RiskFactorLocalizedDescription = '' }) =>
              html`<p>${RiskFactorLocalizedDescription}</p>`,
          )}
        </div>
      </div>
      ${
        canCorrect
          ? html`<button class="btn" data-action="CheckDepositErrorNext">
              ${text('mobile_check_deposit_error_next')}
            </button>`
          : nothing
      }
      <button class="btn ghost" data-action="CheckDepositErrorCancel">
        ${text('mobile_check_deposit_error_cancel')}
      </button>`,
  )
}

export const retakeCheckFront = (): Promise<void> => retake('checkFront')
export const retakeCheckBack = (): Promise<void> => retake('checkBack')

async function retake(side: 'checkFront' | 'checkBack'): Promise<void> {
  PL.checkErrorEditOccurred = true
  await captureSide(side)
  drawFindings()
}

export function correctCheckAmount(): void {
  askForAmount((amount) => {
    PL.shownCheckAmount = amount
    PL.checkErrorEditOccurred = true
    drawFindings()
  })
}

/** Sends what has been corrected; what has not counts as confirmed. */
export async function CheckDepositErrorNext(): Promise<void> {
  const reply = PL.checkErrorEditOccurred ? await updateCheckDeposit() : PL.addDepositItemResponse
  if (reply) processCheckDepositCurrentInformation(reply, {})
}

/** Sends the check again, as it shows now. */
export const updateCheckDeposit = (): Promise<DepositItemReply | undefined> =>
  takeStep({
    name: checkName(PL.shownCheckAmount),
    endpoint: 'updateCheckDeposit',
    values: () => ({
      ItemNumber: PL.currentCheckAdminCheckItemNumber,
      CheckFront: PL.checkFront,
      CheckBack: PL.checkBack,
      CheckAmount: PL.shownCheckAmount,
    }),
  })

/** Among other checks this one goes alone. */
export function CheckDepositErrorCancel(): void {
  const hasOthers = PL.adminCheck && remainingChecks().length > 1
  if (hasOthers) askToDelete()
  else askToCancel()
}
