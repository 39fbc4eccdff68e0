import { closeModal, createOLMsg } from '../core/dialogs/dialogs'
import { find, html } from '../core/drawing'
import { amountField } from '../core/parts/amount-field'
import { PL } from '../core/pl'
import { typedAmount } from '../core/texts/money'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { firstProblem } from './told'

/** The amount typed for a check, where one may have it; else the field says why not. */
export function acceptedAmount(
  field: string,
  typed: string,
  refusal: TextKey,
  onInvalid?: () => void,
): string | undefined {
  const amount = typedAmount(typed, 1)
  const least = String(PL.checkDonationForm?.level_value ?? 0)
  const tooLow = {
    field,
    isBroken: Number(amount) < Number(least),
    message: 'mobile_check_deposit_error_low_amount_prompt',
    values: { '<level_value>': least },
  } as const
  const invalid = { field, isBroken: !Number(amount), message: refusal }
  const title = 'mobile_check_deposit_error_invalid_amount_title'
  const problem = firstProblem([
    { title, rules: [tooLow] },
    { title, rules: [invalid] },
  ])
  if (problem?.rules[0] === invalid) onInvalid?.()
  return problem ? undefined : amount
}

const field = 'mobile_check_deposit_review_change_check_amount'

/** Asks for another amount than the check seems to have. */
export function askForAmount(take: (amount: string) => void): void {
  const accept = () => {
    const refusal = 'mobile_check_deposit_error_invalid_amount_prompt'
    const amount = acceptedAmount(`#${field}`, PL.changeAmountValue, refusal)
    if (!amount) return
    closeModal()
    take(amount)
  }
  PL.changeAmountValue = ''
  createOLMsg({
    title: text('mobile_check_deposit_review_update_amount_prompt'),
    content: html`<form @submit=${accept}>${amountField({
      id: field,
      label: text('mobile_check_deposit_scan_check_amount_label'),
      keep(typed) {
        PL.changeAmountValue = typed
      },
    })}</form>`,
    positionTop: true,
    buttons: [
      { text: text('ok_text'), onclick: accept },
      { text: text('cancel_text'), onclick: closeModal },
    ],
    callback: () => find(`#${field}`)?.focus(),
  })
}
