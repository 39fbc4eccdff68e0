import { device } from '../../device/device'
import { type Content, find, html } from '../drawing'
import { exactMoneyText, figureText, typedAmount } from '../texts/money'
import { latinDigits } from '../texts/numbers'
import { plain } from '../texts/text'

type AmountField = {
  id: string
  label: Content
  value?: string
  /** Removes everything but digits while people type, except on Android; an emptied field shows "$0.00". */
  takesOnlyDigits?: boolean
  keep(typed: string): void
}

/** A pasted amount may have a single decimal, such as "25.5". */
const fewestDecimals = 1

/**
 * Characters that are removed from a pasted amount: blanks, the text before and after it, and the marks between
 * thousands. With these it wouldn't be read as an amount, and its digits would count as cents.
 */
const removedFromPasted = /\s|^[^\p{Nd}.,]+|\P{Nd}+$|[.,’'](?=\p{Nd}{3}(?!\p{Nd}))/gu

/**
 * A field for dollars; `keep` gets its text after each change, for `typedAmount`. The digits enter from the
 * cents, as on a cash register, but not on Android, whose keyboards lose the cursor when the text changes.
 */
export function amountField(field: AmountField): Content {
  const { id, label, value = '', takesOnlyDigits = false, keep } = field
  const isTill = device.platform !== 'Android'
  const follow = ({ target, inputType, data }: InputEvent) => {
    const input = target as HTMLInputElement
    const typed = latinDigits(input.value)
    const pasted =
      inputType === 'insertFromPaste' &&
      typedAmount((data ?? '').replace(removedFromPasted, ''), fewestDecimals)
    if (isTill && pasted) input.value = exactMoneyText(Number(pasted))
    else if (isTill && (takesOnlyDigits || isFigure(typed))) input.value = asTill(typed)
    keep(withPoint(input.value))
  }
  // Selects the former amount, since a pasted one after it would be cut off by `maxlength`.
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

/**
 * "$12.34" for the digits 1234. In French, "12,34 $", the delete key removes only the sign at the end: the digit
 * before it is removed here.
 */
const asTill = (typed: string) =>
  exactMoneyText(Number(typed.replace(/\d\u00a0$/, '').replace(/\D/g, '')) / 100)

/** Turns a decimal comma into a point: keypads have the mark of the phone's region, not the event's language. */
const withPoint = (typed: string) => typed.replace(/,(?=\d\d$)/, '.')

/** Formats an amount; other text stays as it was typed. */
function rewritten(typed: string, form: (amount: number) => string): string {
  const amount = typedAmount(withPoint(typed))
  return amount ? form(Number(amount)) : typed
}

/** Formats the amounts in all other fields with the class `money`: "$25.50", but "25.50" while people edit it. */
export function watchAmountFields(): void {
  document.addEventListener('focusin', ({ target }) => rewrite(target, figureText))
  document.addEventListener('focusout', ({ target }) => rewrite(target, exactMoneyText))
  document.addEventListener('click', leaveField, true)
  // Enter sends the form without leaving the field, so an amount such as "25,50" is corrected here.
  document.addEventListener('keydown', ({ key, target }) => {
    if (key === 'Enter') rewrite(target, figureText)
  })
}

function rewrite(field: EventTarget | null, form: (amount: number) => string): void {
  if (!(field instanceof HTMLInputElement && field.matches('.money:not(.till)'))) return
  const { value, selectionStart, selectionEnd } = field
  // An empty field gets its default back, such as "$0.00".
  field.value = rewritten(value || field.defaultValue, form)
  // Tab selects the whole text, and the selection has to survive the change.
  const isSelected = value !== '' && selectionStart === 0 && selectionEnd === value.length
  if (isSelected && field.matches(':focus')) field.select()
}

/** Takes the focus out of a field after a tap elsewhere, which some devices don't do. Enter isn't a tap. */
function leaveField({ target, detail }: MouseEvent): void {
  if (detail === 0) return
  const field = find('.money:focus')
  const place = field?.closest('label') ?? field
  if (!place?.contains(target as Node)) field?.blur()
}
