import { type Content, html, nothing } from '../core/drawing'
import { plainLetters, rewriting } from '../core/parts/plain-letters'
import { bare, plain } from '../core/texts/text'
import type { TextKey } from '../strings'
import type { Donor } from './deposit'
import { ignoreEnter } from './pressed'
import { report, staffCategory } from './report'

export type DonorField = {
  id: string
  /** The value of the donor that people enter here. */
  field: keyof Donor
  value?: string
  label: TextKey
  isRequired?: boolean
  limit?: number
  /** Rewrites the text while it is typed, into what the platform accepts. */
  tidy?: (typed: string) => string
  inputmode?: string
  /** The name of the field in analytics. */
  name?: string
  /** With `false` the Enter key doesn't submit the form. */
  sendsAtEnter?: false
}

const without =
  (signs: RegExp) =>
  (typed: string): string =>
    plainLetters(typed).replace(signs, '').replace(/ +/g, ' ')

/**
 * These remove the punctuation that the platform refuses: it accepts only apostrophes and hyphens in names, and
 * full stops in cities, too.
 */
export const plainName = without(/(?!['-])[!-/:-@[-`{-~]/g)
export const plainCity = without(/(?!['.-])[!-/:-@[-`{-~]/g)

/** A text field with a button that empties it; styles hide the button by the blank placeholder. */
export function donorField(options: DonorField): Content {
  const { id, field, value = '', label, isRequired = false, limit, tidy, inputmode, name } = options
  const rewrite = tidy && rewriting(tidy)
  return html`<div class="field">
    <label for=${id} class=${isRequired ? 'required' : nothing}><span>${bare(label)}</span></label>
    <span class="clear">
      <input
        id=${id}
        name=${field}
        .value=${value}
        maxlength=${limit ?? nothing}
        inputmode=${inputmode ?? nothing}
        autocapitalize=${inputmode === 'email' ? 'none' : nothing}
        aria-required=${String(isRequired)}
        data-name=${name ?? nothing}
        placeholder=" "
        autocomplete="off"
        @input=${rewrite}
        @compositionend=${rewrite}
        @keydown=${options.sendsAtEnter === false ? ignoreEnter : undefined}
      />
      ${clearButton(name)}
    </span>
  </div>`
}

/** The button that empties the field before it; it only shows if the field isn't empty. */
export function clearButton(name?: string): Content {
  const clear = ({ currentTarget }: Event) => {
    const field = (currentTarget as HTMLElement).previousElementSibling as HTMLInputElement
    // Each change of focus marks empty fields as missing, so the field is focused while it still has its text.
    field.focus()
    field.value = ''
    field.dispatchEvent(new Event('input', { bubbles: true }))
    if (!name) return
    // Staff and participants have analytics events of their own.
    const event = `capture remove ${name}`
    report([staffCategory, 'review donation capture', event], `${event} check deposit`)
  }
  return html`<button type="button" class="icon-button" aria-label=${plain('check_deposit_clear')}
    @click=${clear}><i class="icon-x"></i></button>`
}
