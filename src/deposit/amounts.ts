import { amountField } from '../core/amount-field'
import { closeModal, createOLMsg, displayMsg } from '../core/dialogs'
import { find, html } from '../core/drawing'
import { PL } from '../core/pl'
import { text } from '../core/text'
import type { TextKey } from '../strings'

export const withoutSigns = (amount: string): string => amount.replace(/[$,]/g, '')

const amountRule = /^\d+(\.\d{1,2})?$/

/** Whether a check may have this amount; else a box says why not. */
export function acceptsAmount(amount: string, refusal: TextKey): boolean {
  const least = PL.checkDonationForm?.level_value
  const isTooLow = least !== undefined && Number.parseFloat(amount) < Number(least)
  if (!isTooLow && amountRule.test(amount) && Number(amount) > 0) return true
  displayMsg(
    isTooLow
      ? text('mobile_check_deposit_error_low_amount_prompt', { '<level_value>': least })
      : text(refusal),
    text('mobile_check_deposit_error_invalid_amount_title'),
    text('ok_text'),
  )
  return false
}

/** Asks for another amount than the check seems to have. */
export function askForAmount(take: (amount: string) => void): void {
  const accept = () => {
    closeModal()
    const amount = withoutSigns(PL.changeAmountValue)
    if (acceptsAmount(amount, 'mobile_check_deposit_error_invalid_amount_prompt')) take(amount)
  }
  PL.changeAmountValue = ''
  createOLMsg({
    title: text('mobile_check_deposit_review_update_amount_prompt'),
    content: html`<form @submit=${accept}>${amountField({
      id: 'mobile_check_deposit_review_change_check_amount',
      label: text('mobile_check_deposit_scan_check_amount_label'),
      keep(amount) {
        PL.changeAmountValue = amount
      },
    })}</form>`,
    positionTop: true,
    buttons: [
      { text: text('ok_text'), onclick: accept },
      { text: text('cancel_text'), onclick: closeModal },
    ],
    callback: () => find('#mobile_check_deposit_review_change_check_amount')?.focus(),
  })
}
