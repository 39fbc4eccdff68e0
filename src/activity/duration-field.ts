import { createOLMboxTwo } from '../core/dialogs/dialogs'
import { all, type Content, html } from '../core/drawing'
import { PL } from '../core/pl'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import './duration-field.css'

/** A field for a duration such as "01:05": people turn two wheels, or type with a keyboard or screen reader. */
export const durationField = (id: string, value: string): Content => html`<input
  id=${id}
  class="choice"
  inputmode=${PL.screenReader ? 'numeric' : 'none'}
  placeholder="00:00"
  autocomplete="off"
  value=${value}
  @input=${tidyDuration}
  @click=${PL.screenReader ? undefined : chooseDuration}
/>`

/** Formats typed digits from the right, as a microwave does, because the numeric keypad has no colon. */
function tidyDuration(event: Event): void {
  const input = event.target as HTMLInputElement
  const typed = input.value.replace(/\D/g, '')
  const digits = typed.replace(/^0+/, '').slice(0, 4)
  const isDeletion = (event as InputEvent).inputType?.startsWith('delete')
  const isEmpty = !typed || (!digits && isDeletion)
  input.value = isEmpty ? '' : digits.padStart(4, '0').replace(/(..)$/, ':$1')
}

function chooseDuration({ target }: Event): void {
  const field = target as HTMLInputElement
  const chosen = (field.value || '00:00').split(':').map(Number)
  createOLMboxTwo({
    title: text('select_duration'),
    message: html`<div class="wheels">
      ${wheel({ label: 'hours_text', count: 100, chosen, at: 0 })}
      ${wheel({ label: 'minutes_text', count: 60, chosen, at: 1 })}
    </div>`,
    buttons: [
      {
        text: text('ok_text'),
        onclick() {
          field.value = chosen.map(twoDigits).join(':')
          field.dispatchEvent(new Event('input', { bubbles: true }))
        },
      },
    ],
  })
  for (const [at, figures] of all('.wheels ol').entries()) {
    figures.scrollTop = chosen[at] * heightIn(figures)
  }
}

const twoDigits = (figure: number) => String(figure).padStart(2, '0')
/** The height of one figure of a wheel; all have the same. */
const heightIn = (figures: Element) => figures.children[0].getBoundingClientRect().height

/** `chosen` holds the hours and the minutes; `at` is the index of the one that the wheel sets. */
type Wheel = { label: TextKey; count: number; chosen: number[]; at: number }

/** A wheel of numbers: the one in the middle is chosen, and a tap on another scrolls it there. */
function wheel({ label, count, chosen, at }: Wheel): Content {
  const take = ({ currentTarget }: Event) => {
    const figures = currentTarget as Element
    chosen[at] = Math.round(figures.scrollTop / heightIn(figures))
  }
  const turn = ({ target }: Event) => (target as Element).scrollIntoView({ block: 'center' })
  return html`<div>
    <small>${text(label)}</small>
    <ol tabindex="0" aria-label=${plain(label)} @scroll=${take} @click=${turn}>
      ${Array.from({ length: count }, (_, figure) => html`<li>${twoDigits(figure)}</li>`)}
    </ol>
  </div>`
}
