import { device } from '../../device/device'
import { type Content, find, html } from '../drawing'
import { exactMoneyText, figureText, latinDigits, typedAmount } from '../texts/money'
import { plain } from '../texts/text'

type AmountField = {
  id: string
  label: Content
  value?: string
  /** Anything else vanishes as it is typed, and an emptied field reads "$0.00". */
  takesOnlyDigits?: boolean
  keep(typed: string): void
}

/** What may stand around a pasted amount or group its thousands: the typing of a till would read it as cents. */
const beside = /\s|^[^\p{Nd}.,]+|\P{Nd}+$|[.,’'](?=\p{Nd}{3}(?!\p{Nd}))/gu

/**
 * A field for dollars; `keep` gets what stands there after each change, to be read by `typedAmount`. It
 * fills from the cents, as a till does, but on Android.
 */
export function amountField(field: AmountField): Content {
  const { id, label, value = '', takesOnlyDigits = false, keep } = field
  const isTill = device.platform !== 'Android'
  const follow = ({ target, inputType, data }: InputEvent) => {
    const input = target as HTMLInputElement
    const typed = latinDigits(input.value)
    const pasted =
      inputType === 'insertFromPaste' && typedAmount((data ?? '').replace(beside, ''), 1)
    if (isTill && pasted) input.value = exactMoneyText(Number(pasted))
    else if (isTill && (takesOnlyDigits || isFigure(typed))) input.value = asTill(typed)
    keep(withPoint(input.value))
  }
  // Behind the former amount a longer one would lose its end.
  const makeRoom = ({ target }: Event) => isTill && (target as HTMLInputElement).select()
  return html`<label>
    ${label}
    <input
      id=${id}
      class="money ${isTill ? 'till' : ''}"
      .value=${rewritten(value, exactMoneyText)}
      maxlength="13"
      inputmode="decimal"
      placeholder=${plain('amount_hint')}
      autocomplete="off"
      autocorrect="off"
      autocapitalize="off"
      spellcheck="false"
      @input=${follow}
      @paste=${makeRoom}
    />
  </label>`
}

const isFigure = (typed: string) => /^[\s$.,]*\d[\s\d$.,]*$/.test(typed)

/** "$12.34" for the digits 1 2 3 4. In French the sign stands last: who deletes it means the digit before. */
const asTill = (typed: string) =>
  exactMoneyText(Number(typed.replace(/\d\u00a0$/, '').replace(/\D/g, '')) / 100)

/** A keypad has the decimal mark of the phone's region, whatever the event's language. */
const withPoint = (typed: string) => typed.replace(/,(?=\d\d$)/, '.')

/** What is no amount stays as it was typed. */
function rewritten(typed: string, form: (amount: number) => string): string {
  const amount = typedAmount(withPoint(typed))
  return amount ? form(Number(amount)) : typed
}

/** Every other field of the class `money`, wherever it stands, shows its amount once somebody has left it. */
export function watchAmountFields(): void {
  document.addEventListener('focusin', ({ target }) => rewrite(target, figureText))
  document.addEventListener('focusout', ({ target }) => rewrite(target, exactMoneyText))
  document.addEventListener('click', leaveField, true)
  // Who sends by Enter never leaves it.
  document.addEventListener('keydown', ({ key, target }) => {
    if (key === 'Enter') rewrite(target, figureText)
  })
}

function rewrite(field: EventTarget | null, form: (amount: number) => string): void {
  if (!(field instanceof HTMLInputElement && field.matches('.money:not(.till)'))) return
  const { value, selectionStart, selectionEnd } = field
  // One that was only looked into gets its zero back.
  field.value = rewritten(value || field.defaultValue, form)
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
