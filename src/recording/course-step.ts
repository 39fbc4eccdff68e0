import { closeBox, createOLMbox } from '../core/dialogs/dialogs'
import { type Content, find, html } from '../core/drawing'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { asset } from './assets'

export type CourseStep = {
  title: TextKey
  /** Its paragraphs. */
  message: Content[]
  choices: Content
  confirm: TextKey
  /** Answers whether the box may close. */
  take(): boolean
  /** Where people can still turn back: on the way the cross of the box is enough, and nobody counts it. */
  cancel?(control: 'cancel button' | 'close lightbox'): void
}

/** Asks for a choice in a box; answers whether it was made. */
export function takeCourseStep(step: CourseStep): Promise<boolean> {
  return new Promise((resolve) => {
    let isTaken = false
    const box = createOLMbox({
      className: 'course-step',
      title: text(step.title),
      message: html`${step.message.map((part) => html`<p>${part}</p>`)}
        <form class="course-form">${step.choices}
          <button
            class="btn take"
            @click=${() => {
              if (!step.take()) return
              isTaken = true
              closeBox(box)
            }}
          >${text(step.confirm)}</button>
        </form>`,
      buttons: step.cancel && [
        {
          text: text('motion_tracking_control_map_length_cancel_button'),
          class: 'ghost',
          onclick: () => step.cancel?.('cancel button'),
        },
      ],
      close: () => step.cancel?.('close lightbox'),
      gone: () => resolve(isTaken),
    })
  })
}

/** Analytics ask where the recording was started. */
export function reportFromStart(label: string): void {
  const { category, action } = PL.gaMotionStartOrigin
  PL.gaTrackEvent(category, action, label)
}

type Option = {
  label: string
  /** Its place in the list, if it has none. */
  value?: string | number
  picture?: string
  /** In place of the picture, while it is chosen. */
  chosenPicture?: string
  tapped?(): unknown
}

/** One of them is always chosen: the first one, until somebody has chosen before. */
export function options(group: string, entries: Option[], before = 0): Content {
  const chosen = entries[before] ? before : 0
  return entries.map(
    ({ label, value, picture, chosenPicture, tapped }, at) => html`<label class="check">
      <input type="radio" name=${group} value=${value ?? at}
        ?checked=${at === chosen} @click=${tapped} />
      ${[picture, chosenPicture].map((file) => file && html`<img src=${asset('maps', file)} alt="" />`)}
      ${label}
    </label>`,
  )
}

export const chosenOption = (group: string): string | undefined =>
  find<HTMLInputElement>(`[name=${group}]:checked`)?.value
