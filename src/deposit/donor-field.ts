import { type Content, html, nothing } from '../core/drawing'
import { bare, plain } from '../core/texts/text'
import type { TextKey } from '../strings'
import { report, staffSpace } from './report'

export type DonorField = {
  id: string
  label: TextKey
  isRequired?: boolean
  limit?: number
  /** Characters that can't be typed. */
  refused?: RegExp
  inputmode?: string
  /** How analytics call it. */
  name?: string
}

/** Names on checks hold plain letters, digits, apostrophes and hyphens. */
export const notInNames = /[^A-Za-z0-9 '‘’-]/g

/** The mark shows while somebody is in its field: a tap on it must not take them out. */
const keepFocus = (event: Event) => event.preventDefault()

/** A text field with a mark that empties it. */
export function donorField(field: DonorField, value = ''): Content {
  const { id, label, isRequired = false, limit, refused, inputmode, name } = field
  const tidy = ({ target }: Event) => {
    const input = target as HTMLInputElement
    const typed = refused ? input.value.replace(refused, '') : input.value
    if (typed !== input.value) input.value = typed
  }
  const clear = ({ currentTarget }: Event) => {
    const input = (currentTarget as HTMLElement).previousElementSibling as HTMLInputElement
    input.value = ''
    input.focus()
    if (name) {
      const event = `capture remove ${name}`
      report([staffSpace, 'review donation capture', event], `${event} check deposit`)
    }
  }
  return html`<label class=${isRequired ? 'required' : nothing}>
    <span>${bare(label)}</span>
    <span class="clear">
      <input
        id=${id}
        .value=${value}
        maxlength=${limit ?? nothing}
        inputmode=${inputmode ?? nothing}
        aria-required=${String(isRequired)}
        data-name=${name ?? nothing}
        placeholder=" "
        autocomplete="off"
        @input=${tidy}
      />
      <button type="button" class="icon-button" aria-label=${plain('check_deposit_clear')}
        @mousedown=${keepFocus} @click=${clear}><i class="icon-x"></i></button>
    </span>
  </label>`
}
