import { closeBox, createOLMsg } from '../core/dialogs/dialogs'
import { html } from '../core/drawing'
import { amountField } from '../core/parts/amount-field'
import { check, rule } from '../core/parts/forms'
import { typedAmount } from '../core/texts/money'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { deposit } from './deposit'

/** Returns the typed amount if it is valid for a check; if not, the field says why. */
export function acceptedAmount(
  field: string,
  typed: string,
  refusal: TextKey,
  onInvalid?: () => void,
): string | undefined {
  const amount = typedAmount(typed, 1)
  const least = String(deposit().credit.form?.level_value ?? 0)
  const isTooLow = Number(amount) < Number(least)
  const tooLow = {
    field,
    isBroken: isTooLow,
    message: 'mobile_check_deposit_error_low_amount_prompt',
    values: { '<level_value>': least },
  } as const
  const title = 'mobile_check_deposit_error_invalid_amount_title'
  if (check([tooLow, rule(field, !Number(amount), refusal)], { title })) return amount
  if (!isTooLow) onInvalid?.()
}

const field = 'mobile_check_deposit_review_change_check_amount'

/** Asks for the correct amount of the current check; `draw` then shows it. */
export function askForAmount(draw: () => void): void {
  let typed = ''
  const accept = (box: HTMLDialogElement) => {
    const refusal = 'mobile_check_deposit_error_invalid_amount_prompt'
    const amount = acceptedAmount(`#${field}`, typed, refusal)
    if (!amount) return
    closeBox(box)
    // Once the amount has changed, the vendor's first reading can no longer be confirmed.
    Object.assign(deposit().check, { amount, isCorrected: true })
    draw()
  }
  createOLMsg({
    title: text('mobile_check_deposit_review_update_amount_prompt'),
    content: html`<form>${amountField({
      id: field,
      label: text('mobile_check_deposit_scan_check_amount_label'),
      keep(value) {
        typed = value
      },
    })}</form>`,
    positionTop: true,
    buttons: [{ text: text('ok_text'), act: accept }, { text: text('cancel_text') }],
  })
}
