import { closeDialog, createOLMsg } from '../core/dialogs/dialogs'
import { html } from '../core/drawing'
import { amountField } from '../core/parts/amount-field'
import { check as checkForm, rule } from '../core/parts/forms'
import { typedAmount } from '../core/texts/money'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { deposit } from './deposit'

/** The fewest digits after a point, if there is one: "25", "25.5" and "25.50" are all valid. */
const fewestDecimals = 1

/**
 * Returns the typed amount if it is valid for a check; if not, the field says why. `onNoAmount` runs if the text is
 * no amount, but not if the amount is only below the minimum of the donation form.
 */
export function acceptedAmount(
  field: string,
  typed: string,
  refusal: TextKey,
  onNoAmount?: () => void,
): string | undefined {
  const amount = typedAmount(typed, fewestDecimals)
  const minimum = String(deposit().credit.form?.level_value ?? 0)
  const isTooLow = amount !== undefined && Number(amount) < Number(minimum)
  const tooLow = {
    field,
    isBroken: isTooLow,
    message: 'mobile_check_deposit_error_low_amount_prompt',
    values: { '<level_value>': minimum },
  } as const
  const title = 'mobile_check_deposit_error_invalid_amount_title'
  if (checkForm([tooLow, rule(field, !Number(amount), refusal)], { title })) return amount
  if (!isTooLow) onNoAmount?.()
}

const amountFieldId = 'mobile_check_deposit_review_change_check_amount'

/** Asks for the correct amount of the current check, and stores it; `draw` then shows it. */
export function askForAmount(draw: () => void): void {
  let typed = ''
  const accept = (dialog: HTMLDialogElement) => {
    const refusal = 'mobile_check_deposit_error_invalid_amount_prompt'
    const amount = acceptedAmount(`#${amountFieldId}`, typed, refusal)
    if (!amount) return
    closeDialog(dialog)
    Object.assign(deposit().check, { amount, isCorrected: true })
    draw()
  }
  createOLMsg({
    title: text('mobile_check_deposit_review_update_amount_prompt'),
    content: html`<form>${amountField({
      id: amountFieldId,
      label: text('mobile_check_deposit_scan_check_amount_label'),
      keep(value) {
        typed = value
      },
    })}</form>`,
    positionTop: true,
    buttons: [{ text: text('ok_text'), act: accept }, { text: text('cancel_text') }],
  })
}
