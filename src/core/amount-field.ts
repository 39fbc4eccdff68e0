import { appCfg } from './config'
import { displayMsgTwo } from './dialogs'
import { type Content, find, html } from './drawing'
import { dollars } from './money'
import { text } from './text'

type AmountField = { id: string; label: Content; value?: string; keep(amount: string): void }

/** A field for dollars; `keep` gets the amount as it stands there after each change. */
export function amountField({ id, label, value = '', keep }: AmountField): Content {
  const onInput = (event: Event) => keep(tidyAmount(event.target as HTMLInputElement))
  return html`<label>
    ${label}
    <input
      id=${id}
      class="money"
      .value=${value}
      inputmode="decimal"
      maxlength="13"
      placeholder="$0.00"
      autocomplete="off"
      autocorrect="off"
      autocapitalize="off"
      spellcheck="false"
      @keypress=${(event: KeyboardEvent) => isAmountKey(event) || event.preventDefault()}
      @input=${onInput}
    />
  </label>`
}

/** Lies over the editor, where the amount can be mended. */
export const refuseAmount = (field: string): void =>
  displayMsgTwo(
    text('mobile_home_invalid_amount_prompt'),
    text('mobile_home_invalid_amount_title'),
    text('ok_text'),
    () => find(`#${field}`)?.focus(),
  )

export function isAmountKey({ key }: KeyboardEvent): boolean {
  return key !== ' ' && key !== '-'
}

/** What is pasted or comes from an on-screen keyboard has passed no key filter. */
export function tidyAmount(field: HTMLInputElement): string {
  const typed = field.value.replace(/[\s-]/g, '')
  const amount = appCfg.mobileOS === 'android' ? typed : inCents(typed)
  if (field.value !== amount) field.value = amount
  return amount
}

/** Digits enter from the right, as on a cash register, and make the one form that the platform reads. */
function inCents(typed: string): string {
  return dollars.format(Number(typed.replace(/\D/g, '')) / 100)
}
