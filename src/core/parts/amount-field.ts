import { type Content, find, html } from '../drawing'
import { exactMoneyText, figureText, typedAmount } from '../texts/money'
import { plain } from '../texts/text'

type AmountField = { id: string; label: Content; value?: string; keep(typed: string): void }

/** A field for dollars; `keep` gets what stands there after each change, to be read by `typedAmount`. */
export const amountField = ({ id, label, value = '', keep }: AmountField): Content => html`<label>
  ${label}
  <input
    id=${id}
    class="money"
    .value=${rewritten(value, exactMoneyText)}
    inputmode="decimal"
    placeholder=${plain('amount_hint')}
    autocomplete="off"
    autocorrect="off"
    autocapitalize="off"
    spellcheck="false"
    @input=${({ target }: Event) => keep((target as HTMLInputElement).value)}
  />
</label>`

/** What is no amount stays as it was typed. */
function rewritten(typed: string, form: (amount: number) => string): string {
  const amount = typedAmount(typed)
  return amount ? form(Number(amount)) : typed
}

/** Every field of the class `money`, wherever it stands, shows its amount once somebody has left it. */
export function watchAmountFields(): void {
  document.addEventListener('focusin', ({ target }) => rewrite(target, figureText))
  document.addEventListener('focusout', ({ target }) => rewrite(target, exactMoneyText))
  document.addEventListener('click', leaveField, true)
}

function rewrite(field: EventTarget | null, form: (amount: number) => string): void {
  if (!(field instanceof HTMLInputElement && field.matches('.money'))) return
  const { value, selectionStart, selectionEnd } = field
  field.value = rewritten(value, form)
  // Whoever comes by a key finds all of it selected, and types another amount in its place.
  const isSelected = value !== '' && selectionStart === 0 && selectionEnd === value.length
  if (isSelected && field.matches(':focus')) field.select()
}

/** On some devices a tap on a button leaves the cursor in the field. Who presses Enter stays there. */
function leaveField({ target, detail }: MouseEvent): void {
  if (detail === 0) return
  const field = find('.money:focus')
  const place = field?.closest('label') ?? field
  if (!place?.contains(target as Node)) field?.blur()
}
