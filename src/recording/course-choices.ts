import { createOLMbox, displayMsgTwo } from '../core/dialogs'
import { all, type Content, fieldValue, find, html } from '../core/drawing'
import { PL } from '../core/pl'
import { text } from '../core/text'
import type { TextKey } from '../strings'
import { asset, mapCategory } from './assets'
import type { MotionCourseLength } from './course'

type Choice = {
  title: TextKey
  message: Content
  choices: Content
  confirm: TextKey
  /** Answers whether the box may close. */
  take(): boolean
}

/** A step of the course's set-up; answers whether the participant went through with it. */
function choose({ title, message, choices, confirm, take }: Choice): Promise<boolean> {
  return new Promise((resolve) => {
    let isTaken = false
    createOLMbox({
      title: text(title),
      message: html`<p>${message}</p>
        ${choices}
        <button
          class="btn take"
          @click=${({ currentTarget }: Event) => {
            isTaken = take()
            const box = (currentTarget as Element).closest('.modal')
            if (isTaken) box?.querySelector<HTMLElement>('.modal__close')?.click()
          }}
        >${text(confirm)}</button>`,
      closesAlone: true,
      goOn: () => resolve(isTaken),
    })
  })
}

const report = (label: string) => {
  const { category, action } = PL.gaMotionStartOrigin
  PL.gaTrackEvent(category, action, label)
}

const radio = (group: string, label: Content, value: unknown, isChosen: boolean): Content =>
  html`<label class="check">
    <input type="radio" name=${group} value=${String(value)} ?checked=${isChosen} />${label}
  </label>`
const chosen = (group: string) => find<HTMLInputElement>(`[name=${group}]:checked`)?.value

const typedField = 'mobile_motion_tracking_non_lightbox_distance_textarea'

/** How far to go: one of the lengths on offer, or any other where the event takes it. */
export async function chooseLength(lengths: MotionCourseLength[]): Promise<number | undefined> {
  const fixed = lengths.filter(({ length }) => Number(length) > 0)
  const typed = lengths.find(({ length, name }) => Number(length) < 0 && name)
  let distance: number | undefined
  const take = () => {
    const own = fieldValue(`#${typedField}`).replace(',', '.')
    distance = Number(own || chosen('mobile_motion_map_length_radio'))
    if (distance > 0) {
      report('distance next button')
      return true
    }
    displayMsgTwo(
      text('mobile_motion_tracking_non_lightbox_distance_required'),
      text('error_text'),
      text('close_text'),
    )
    return false
  }
  const isTaken = await choose({
    title: 'motion_tracking_control_map_length_title',
    message: text('motion_tracking_control_map_length_subtitle'),
    choices: html`${fixed.map(({ name, length }, at) =>
      radio('mobile_motion_map_length_radio', name, length, at === 0),
    )}
    ${
      typed
        ? html`<label>${typed.name}<input id=${typedField} inputmode="decimal" maxlength="50" /></label>`
        : ''
    }`,
    confirm: 'motion_tracking_control_map_length_next_button',
    take,
  })
  return isTaken ? distance : undefined
}

/** Pictures to choose from, each with its name. */
function pictures(group: string, entries: { file: string; name: string }[], at: number): Content {
  return html`<div class="course-pictures">
    ${entries.map(({ file, name }, index) =>
      radio(group, html`<img src=${asset('maps', file)} alt="" />${name}`, index, index === at),
    )}
  </div>`
}

export function chooseMarker(): Promise<boolean> {
  const markers = PL.motion_map_markers
  const before = markers.findIndex(({ id }) => id === PL.motion_map_selected_marker_id)
  const group = 'motion_map_marker'
  return choose({
    title: 'motion_tracking_non_lightbox_markers_header',
    message: text('motion_tracking_non_lightbox_markers_description_1'),
    choices: pictures(
      group,
      markers.map(({ non_selected_filename: file, name }) => ({ file, name })),
      Math.max(before, 0),
    ),
    confirm: 'motion_tracking_control_switch_icon_modal_confirm',
    take() {
      const marker = markers[Number(chosen(group) ?? 0)]
      PL.motion_map_selected_marker_id = marker.id
      PL.gaTrackEvent(mapCategory(), 'player icon', marker.name)
      return true
    },
  })
}

export function chooseBackground(): Promise<boolean> {
  const backgrounds = PL.motion_map_backgrounds
  const before = backgrounds.findIndex(({ name }) => name === PL.selected_map_background_name)
  const group = 'motion_map_background'
  return choose({
    title: 'motion_tracking_control_map_background_title',
    message: text('motion_tracking_control_map_background_subtitle', {
      '<event>': PL.current_event,
    }),
    choices: pictures(
      group,
      backgrounds.map(({ thumbnail_filename: file, name }) => ({ file, name })),
      Math.max(before, 0),
    ),
    confirm: 'motion_tracking_control_map_background_confirm_button',
    take() {
      const background = backgrounds[Number(chosen(group) ?? 0)]
      PL.selected_map_background_name = background.name
      const image = asset('maps', background.filename)
      for (const picture of all('.course')) picture.style.backgroundImage = `url("${image}")`
      PL.gaTrackEvent(mapCategory(), 'map choice', background.name)
      return true
    },
  })
}
