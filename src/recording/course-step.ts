import { createOLMbox } from '../core/dialogs'
import { type Content, find, html } from '../core/drawing'
import { PL } from '../core/pl'
import { text } from '../core/text'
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
  /** What analytics call the step, where they count who leaves it. */
  counted?: 'distance' | 'background'
  hasWayBack?: boolean
}

/** Where a step leads: to the next one, to the one before, or nowhere when it was left. */
export type Way = 'on' | 'back' | undefined

export function takeCourseStep(step: CourseStep): Promise<Way> {
  return new Promise((resolve) => {
    let way: Way
    const back = {
      text: text('motion_tracking_non_lightbox_markers_back'),
      class: 'ghost',
      onclick() {
        way = 'back'
      },
    }
    const reportExit = (way: string) => step.counted && reportFromStart(`${step.counted} ${way}`)
    createOLMbox({
      className: 'course-step',
      title: text(step.title),
      message: html`${step.message.map((part) => html`<p>${part}</p>`)}${step.choices}
        <button
          class="btn take"
          @click=${({ currentTarget }: Event) => {
            if (!step.take()) return
            way = 'on'
            const box = (currentTarget as Element).closest('.modal')
            // As a tap beside the box: its close control would count as leaving.
            ;(box?.previousElementSibling as HTMLElement | null)?.click()
          }}
        >${text(step.confirm)}</button>`,
      buttons: [
        ...(step.hasWayBack ? [back] : []),
        {
          text: text('motion_tracking_control_map_length_cancel_button'),
          class: 'ghost',
          onclick: () => reportExit('cancel button'),
        },
      ],
      closeGaEvent: () => reportExit('close lightbox'),
      closesAlone: true,
      // The box closes before its button acts.
      gone: () => queueMicrotask(() => resolve(way)),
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
  tapped?(): unknown
}

/** One of them is always chosen: the first one, until somebody has chosen before. */
export function options(group: string, entries: Option[], before = 0): Content {
  const drawn = entries.map(
    ({ label, value, picture, tapped }, at) => html`<label class="check">
      <input type="radio" name=${group} value=${value ?? at}
        ?checked=${at === Math.max(before, 0)} @change=${tapped} />
      ${picture ? html`<img src=${asset('maps', picture)} alt="" />` : ''}${label}
    </label>`,
  )
  return entries.some(({ picture }) => picture)
    ? html`<div class="course-pictures">${drawn}</div>`
    : drawn
}

export const chosenOption = (group: string): string | undefined =>
  find<HTMLInputElement>(`[name=${group}]:checked`)?.value
