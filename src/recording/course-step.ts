import { closeDialog, createOLMbox } from '../core/dialogs/dialogs'
import { type Content, find, html } from '../core/drawing'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { asset } from './assets'

/** A question about the virtual course, a map on which a marker shows the participant's progress. */
export type CourseStep = {
  title: TextKey
  /** The paragraphs of the message. */
  message: Content[]
  choices: Content
  confirm: TextKey
  /** Takes over the choice; returns whether it was valid, so that the dialog can close. */
  take(): boolean
  /** Reports a cancelled choice. Without it the dialog has no cancel button, as during a recording. */
  cancel?(control: 'cancel button' | 'close lightbox'): void
}

/** Asks the question in a dialog; returns whether people have made a choice. */
export function takeCourseStep(step: CourseStep): Promise<boolean> {
  return new Promise((resolve) => {
    let isTaken = false
    const dialog = createOLMbox({
      className: 'course-step',
      title: text(step.title),
      message: html`${step.message.map((part) => html`<p>${part}</p>`)}
        <form class="course-form">${step.choices}
          <button
            class="btn take"
            @click=${() => {
              if (!step.take()) return
              isTaken = true
              closeDialog(dialog)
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

/** Reports a choice to analytics, under the place where it began: a start button, or "change background". */
export function reportCourseChoice(label: string): void {
  const { category, action } = PL.gaMotionStartOrigin
  PL.gaTrackEvent(category, action, label)
}

type Option = {
  label: string
  /** The index in the list by default. */
  value?: string | number
  picture?: string
  /** Styles show this one instead of `picture` while the option is chosen. */
  chosenPicture?: string
  tapped?(): unknown
}

/** Draws radio buttons; `chosenAt` is the index of the chosen one, or -1 to choose the first. */
export function options(group: string, entries: Option[], chosenAt = 0): Content {
  const chosen = entries[chosenAt] ? chosenAt : 0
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
