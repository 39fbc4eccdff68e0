import { draw, find, html, nothing } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { text } from '../core/texts/text'
import { askForAmount } from './amounts'
import { askToCancel } from './cancel'
import { captureSide } from './capture'
import { checkCard } from './check-card'
import { takeStep } from './course'
import { checkName, type DepositRisk, deposit, isStaff } from './deposit'
import { depositPage, showDeposit } from './deposit-pages'
import { fillInDonor } from './donor'
import { titleWithHelp } from './help'
import { keepReviewed } from './posting'
import { askToDelete } from './removal'
import { type DepositItemReply, itemValues, readingOf, toVendor } from './vendor-session'

/**
 * Stores the vendor's reading of the check, and opens the page with its problems, or else the review. After the
 * review a check without problems is saved instead, and staff go on to the page `next`.
 */
export function takeReading(
  reply: DepositItemReply,
  { isFirst = false, next }: { isFirst?: boolean; next?: PageName } = {},
): unknown {
  const { check } = deposit()
  const { amount, number } = readingOf(reply)
  const risks = reply.Risks ?? []
  check.amount = amount
  // Only one of the vendors returns its own pictures.
  const pictures = { front: reply.CheckFront || check.front, back: reply.CheckBack || check.back }
  check.reading = { amount, number, risks, ...pictures }
  // Problems that only need a confirmation show once, after the first reading.
  if (isFirst ? risks.length > 0 : !isConfirmable(risks)) return showDeposit(errorPage.id)
  return next ? keepReviewed(next) : goToReview()
}

const isConfirmable = (risks: DepositRisk[]) =>
  risks.every(({ IsConfirmable }) => IsConfirmable !== 'false')

function goToReview(): Promise<unknown> {
  showDeposit('check-deposit-review')
  return fillInDonor()
}

/** The page with the problems to confirm or correct before the vendor accepts the check. */
export const errorPage = depositPage({
  id: 'check-deposit-error',
  markup: `
    ${titleWithHelp('mobile_check_deposit_error_title', 'mobile_check_deposit_error_subtitle')}
    <div class="columns">
      <div><section id="check_deposit_error_check" class="card hero"></section></div>
      <section id="check_deposit_findings" class="card" tabindex="-1"></section>
    </div>`,
  beforeShow: drawFindings,
  back: leaveFindings,
})

function drawFindings(): void {
  const { front, back, reading } = deposit().check
  const risks = reading?.risks ?? []
  // Severity 3 is the highest: a problem of this kind that can't be fixed excludes the check from the deposit.
  const canCorrect = risks.every(
    ({ Severity, IsFixable }) => Number(Severity) !== 3 || IsFixable !== 'false',
  )
  draw(
    '#check_deposit_error_check',
    checkCard({
      front,
      back,
      changeAmount: canCorrect ? 'correctCheckAmount' : undefined,
      retake: canCorrect ? { front: 'retakeCheckFront', back: 'retakeCheckBack' } : undefined,
    }),
  )
  draw(
    '#check_deposit_findings',
    html`
      ${canCorrect ? html`<h2>${text('mobile_check_deposit_error_list_header')}</h2>` : nothing}
      <div class="notice">
        <i class="icon-triangle-alert"></i>
        <div>
          ${risks.map(
            ({ RiskFactorLocalizedDescription = '' }) =>
              html`<p>${RiskFactorLocalizedDescription}</p>`,
          )}
        </div>
      </div>
      ${
        canCorrect
          ? html`<button class="btn" data-action="confirmFindings">
              ${text('mobile_check_deposit_error_next')}
            </button>`
          : nothing
      }
      <button class="btn ghost" data-action="leaveFindings">
        ${text('mobile_check_deposit_error_cancel')}
      </button>`,
  )
}

export const retakeCheckFront = (): Promise<void> => retake('front')
export const retakeCheckBack = (): Promise<void> => retake('back')

async function retake(side: 'front' | 'back'): Promise<void> {
  // The check also counts as corrected if people cancel the camera; it is then sent again, which does no harm.
  deposit().check.isCorrected = true
  await captureSide(side)
  drawFindings()
}

export const correctCheckAmount = (): void => askForAmount(drawFindings)

/** Sends a check with a corrected amount or picture; others count as confirmed, if their problems allow that. */
export async function confirmFindings(): Promise<void> {
  const { isCorrected, reading } = deposit().check
  if (isCorrected) {
    const reply = await updateCheckDeposit()
    if (reply) await takeReading(reply)
  } else if (reading && isConfirmable(reading.risks)) await goToReview()
  // The focus moves to the problems, which have to be corrected.
  else find('#check_deposit_findings')?.focus()
}

/** Sends the corrected check to the vendor. */
export function updateCheckDeposit(): Promise<DepositItemReply | undefined> {
  const { check } = deposit()
  return takeStep({
    name: checkName(check.amount),
    send: () => toVendor('updateCheckDeposit', itemValues(check)),
  })
}

/** Gives up the check, or the whole deposit if it has no other. */
export function leaveFindings(): void {
  if (isStaff() && deposit().checks.length > 1) askToDelete()
  else askToCancel()
}
