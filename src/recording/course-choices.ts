import { all, type Content, fieldValue, find, html } from '../core/drawing'
import { check, rule } from '../core/parts/forms'
import { backgroundOf } from '../core/parts/picture'
import { PL } from '../core/pl'
import { typedFigure } from '../core/texts/numbers'
import { text } from '../core/texts/text'
import { asset, mapCategory } from './assets'
import {
  type CourseStep,
  chosenOption,
  options,
  reportCourseChoice,
  takeCourseStep,
} from './course-step'
import { metric } from './metric'
import type { MotionCourseBackground, MotionCourseLength } from './state'

/** Whether courses are heart-shaped: people type any length, and set the course up on pages, not in dialogs. */
export const hasHeartMap = (): boolean =>
  PL.motion_map_custom_non_lightbox && PL.motion_map_custom_amount_label !== ''

export const asksForMarker = (): boolean =>
  PL.motion_map_custom_marker && PL.motion_map_markers.length > 0
export const asksForBackground = (): boolean =>
  PL.motion_map_custom_background && PL.motion_map_backgrounds.length > 0

/** Takes over the chosen or typed length; returns false, and marks the field, without one. */
export function takeLength(field: string, offered?: string): boolean {
  const amount = Number(offered ?? typedFigure(fieldValue(field), metric()))
  const message = 'mobile_motion_tracking_non_lightbox_distance_required'
  if (!check([rule(field, !(amount > 0), message)], { button: 'close_text' })) return false
  PL.selectedDistance = amount
  return true
}

const typedField = 'mobile_motion_map_length_typed'
const lengths = 'mobile_motion_map_length_radio'

/** Asks for the length of the course: one of the offered ones, or a typed one if the event has a field for it. */
export function chooseLength(offered: MotionCourseLength[]): Promise<boolean> {
  // A negative length stands for the field.
  const fixed = offered.filter(({ length }) => Number(length) > 0)
  const label = PL.motion_map_custom_amount_label
  return takeCourseStep({
    title: 'motion_tracking_control_map_length_title',
    message: [text('motion_tracking_control_map_length_subtitle')],
    choices: html`
      ${options(
        lengths,
        fixed.map(({ name, length }) => ({
          label: name,
          value: length,
          tapped() {
            reportCourseChoice(name)
            forgetTyped()
          },
        })),
      )}
      ${
        label &&
        html`<label>${label}<input id=${typedField} inputmode="decimal" maxlength="50"
          @input=${forgetChosen} /></label>`
      }`,
    confirm: 'motion_tracking_control_map_length_next_button',
    cancel: (closedBy) => reportCourseChoice(`distance ${closedBy}`),
    take() {
      if (!takeLength(`#${typedField}`, chosenOption(lengths))) return false
      reportCourseChoice('distance next button')
      return true
    },
  })
}

/** Empties the field when an offered length is chosen; `forgetChosen` does the opposite. */
function forgetTyped(): void {
  const field = find<HTMLInputElement>(`#${typedField}`)
  if (field) field.value = ''
}
function forgetChosen(): void {
  for (const option of all(`[name=${lengths}]`)) (option as HTMLInputElement).checked = false
}

export const markerChoices = (group: string, before?: number): Content =>
  pictures(
    options(
      group,
      PL.motion_map_markers.map(({ name, non_selected_filename, selected_filename }) => ({
        label: name,
        picture: non_selected_filename,
        chosenPicture: selected_filename,
      })),
      before,
    ),
  )

export const backgroundChoices = (group: string, before?: number): Content =>
  pictures(
    options(
      group,
      PL.motion_map_backgrounds.map((background) => ({
        label: background.name,
        picture: background.thumbnail_filename,
        chosenPicture: background.thumbnail_filename_selected,
        // For heart-shaped courses, `takeTheme` reports the choice once it is confirmed.
        tapped: () => hasHeartMap() || reportCourseChoice(background.name),
      })),
      before,
    ),
  )

const pictures = (choices: Content) => html`<div class="course-pictures">${choices}</div>`

/** Takes over the chosen marker. One of the radio buttons is always chosen, and its value is an index. */
export function takeMarker(group: string): void {
  const { id, name } = PL.motion_map_markers[Number(chosenOption(group))]
  PL.motion_map_selected_marker_id = id
  PL.gaTrackEvent(mapCategory(), 'player icon', name)
}

function takeBackground(group: string): MotionCourseBackground {
  const background = PL.motion_map_backgrounds[Number(chosenOption(group))]
  PL.selected_map_background_name = background.name
  const ground = backgroundOf(asset('maps', background.filename))
  for (const picture of all('.course')) picture.style.backgroundImage = ground
  return background
}

/** Takes over the chosen background, which heart-shaped courses call a theme. */
export function takeTheme(group: string): void {
  PL.gaTrackEvent(mapCategory(), 'map choice', takeBackground(group).name)
}

/** Lets participants change their marker during a recording. */
export function switchMarker(): Promise<boolean> {
  const group = 'motion_map_marker'
  const before = PL.motion_map_markers.findIndex(
    ({ id }) => id === PL.motion_map_selected_marker_id,
  )
  return takeCourseStep({
    title: 'motion_tracking_control_switch_icon_modal_header',
    message: [
      text('motion_tracking_control_switch_icon_modal_description_1'),
      text('motion_tracking_control_switch_icon_modal_description_2'),
    ],
    choices: markerChoices(group, before),
    confirm: 'motion_tracking_control_switch_icon_modal_confirm',
    take() {
      takeMarker(group)
      return true
    },
  })
}

/** Asks for the background of the course, before or during a recording. */
export const chooseBackground = (): Promise<boolean> =>
  chooseGround(takeAndReportBackground, {
    title: 'motion_tracking_control_map_background_title',
    message: [
      text('motion_tracking_control_map_background_subtitle', { '<event>': PL.current_event }),
    ],
    confirm: 'motion_tracking_control_map_background_confirm_button',
    cancel: (closedBy) => reportCourseChoice(`background ${closedBy}`),
  })

/** Asks for the background of a heart-shaped course during a recording. */
export const chooseTheme = (): Promise<boolean> =>
  chooseGround(takeTheme, {
    title: 'motion_tracking_control_switch_theme_modal_header',
    message: [
      text('motion_tracking_control_switch_theme_modal_description_1'),
      text('motion_tracking_control_switch_theme_modal_description_2'),
    ],
    confirm: 'motion_tracking_control_switch_theme_modal_confirm',
  })

function takeAndReportBackground(group: string): void {
  takeBackground(group)
  reportCourseChoice('background confirm')
}

/** Asks for the background, or "theme", in a dialog. `takeOver` gets the name of the radio buttons. */
function chooseGround(
  takeOver: (group: string) => void,
  words: Omit<CourseStep, 'choices' | 'take'>,
): Promise<boolean> {
  const group = 'motion_map_background'
  const before = PL.motion_map_backgrounds.findIndex(
    ({ name }) => name === PL.selected_map_background_name,
  )
  return takeCourseStep({
    ...words,
    choices: backgroundChoices(group, before),
    take() {
      takeOver(group)
      return true
    },
  })
}
