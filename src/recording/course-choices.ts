import { displayMsgTwo } from '../core/dialogs'
import { all, fieldValue, html } from '../core/drawing'
import { PL } from '../core/pl'
import { text } from '../core/text'
import { typedFigure } from '../core/typed-figure'
import type { TextKey } from '../strings'
import { asset, mapCategory } from './assets'
import type { MotionCourseLength } from './course'
import {
  type CourseStep,
  chosenOption,
  options,
  reportFromStart,
  takeCourseStep,
  type Way,
} from './course-step'
import { metric } from './metric'

/** Events with a heart-shaped course take any length, and speak of it in words of their own. */
export const hasHeartMap = (): boolean =>
  PL.motion_map_custom_non_lightbox && PL.motion_map_custom_amount_label !== ''

export const asksForMarker = (): boolean =>
  PL.motion_map_custom_marker && PL.motion_map_markers.length > 0
export const asksForBackground = (): boolean =>
  PL.motion_map_custom_background && PL.motion_map_backgrounds.length > 0

const toHeartMapTheme = (): TextKey =>
  asksForBackground()
    ? 'motion_tracking_non_lightbox_next_heart_map_theme'
    : 'motion_tracking_non_lightbox_confirm_selection'

const typedField = 'mobile_motion_tracking_non_lightbox_distance_textarea'
const lengths = 'mobile_motion_map_length_radio'

function chosenLength(): number {
  const typed = fieldValue(`#${typedField}`)
  return Number(typed ? typedFigure(typed, metric()) : chosenOption(lengths))
}

/** How far to go: one of the lengths on offer, or any other where the event takes it. */
export function chooseLength(offered: MotionCourseLength[]): Promise<Way> {
  const isHeart = hasHeartMap()
  const fixed = isHeart ? [] : offered.filter(({ length }) => Number(length) > 0)
  const label = PL.motion_map_custom_amount_label
  return takeCourseStep({
    ...(isHeart ? heartLength() : plainLength()),
    choices: html`
      ${options(
        lengths,
        fixed.map(({ name, length }) => ({
          label: name,
          value: length,
          tapped: () => reportFromStart(name),
        })),
      )}
      ${
        label &&
        html`<label>${label}<input id=${typedField} inputmode="decimal" maxlength="50" /></label>`
      }`,
    take() {
      const length = chosenLength()
      if (!(length > 0)) {
        tellMissingLength()
        return false
      }
      PL.selectedDistance = length
      if (isHeart) PL.gaTrackEvent(mapCategory(), 'distance', fieldValue(`#${typedField}`))
      else reportFromStart('distance next button')
      return true
    },
  })
}

type Words = Omit<CourseStep, 'choices' | 'take'>

const plainLength = (): Words => ({
  title: 'motion_tracking_control_map_length_title',
  message: [text('motion_tracking_control_map_length_subtitle')],
  confirm: 'motion_tracking_control_map_length_next_button',
  counted: 'distance',
})

const heartLength = (): Words => ({
  title: 'motion_tracking_non_lightbox_distance_header',
  message: [text('motion_tracking_non_lightbox_distance_description')],
  confirm: asksForMarker() ? 'motion_tracking_non_lightbox_next_player_icon' : toHeartMapTheme(),
})

const tellMissingLength = () =>
  displayMsgTwo(
    text('mobile_motion_tracking_non_lightbox_distance_required'),
    text('error_text'),
    text('close_text'),
  )

/** Who the participant is on the course: before it starts, or on the way. */
export function chooseMarker(isOnTheWay = false): Promise<Way> {
  const markers = PL.motion_map_markers
  const before = markers.findIndex(({ id }) => id === PL.motion_map_selected_marker_id)
  const group = 'motion_map_marker'
  const part = isOnTheWay
    ? 'motion_tracking_control_switch_icon_modal'
    : 'motion_tracking_non_lightbox_markers'
  return takeCourseStep({
    title: `${part}_header`,
    message: [text(`${part}_description_1`), text(`${part}_description_2`)],
    hasWayBack: !isOnTheWay,
    choices: options(
      group,
      markers.map(({ non_selected_filename: picture, name: label }) => ({ picture, label })),
      before,
    ),
    confirm: isOnTheWay ? 'motion_tracking_control_switch_icon_modal_confirm' : toHeartMapTheme(),
    take() {
      const marker = markers[Number(chosenOption(group))]
      PL.motion_map_selected_marker_id = marker.id
      PL.gaTrackEvent(mapCategory(), 'player icon', marker.name)
      return true
    },
  })
}

/** Where the course lies: before it starts, or on the way. */
export function chooseBackground(isOnTheWay = false): Promise<Way> {
  const isHeart = hasHeartMap()
  const backgrounds = PL.motion_map_backgrounds
  const before = backgrounds.findIndex(({ name }) => name === PL.selected_map_background_name)
  const group = 'motion_map_background'
  return takeCourseStep({
    ...(isHeart ? heartTheme(isOnTheWay) : plainBackground()),
    hasWayBack: isHeart && !isOnTheWay,
    choices: options(
      group,
      backgrounds.map(({ thumbnail_filename: picture, name: label }) => ({
        picture,
        label,
        tapped: () => isHeart || reportFromStart(label),
      })),
      before,
    ),
    take() {
      const { name, filename } = backgrounds[Number(chosenOption(group))]
      PL.selected_map_background_name = name
      const image = asset('maps', filename)
      for (const picture of all('.course')) picture.style.backgroundImage = `url("${image}")`
      if (isHeart) PL.gaTrackEvent(mapCategory(), 'map choice', name)
      else reportFromStart('background confirm')
      return true
    },
  })
}

const plainBackground = (): Words => ({
  title: 'motion_tracking_control_map_background_title',
  message: [
    text('motion_tracking_control_map_background_subtitle', { '<event>': PL.current_event }),
  ],
  confirm: 'motion_tracking_control_map_background_confirm_button',
  counted: 'background',
})

function heartTheme(isOnTheWay: boolean): Words {
  const part = isOnTheWay
    ? 'motion_tracking_control_switch_theme_modal'
    : 'motion_tracking_non_lightbox_backgrounds'
  return {
    title: `${part}_header`,
    message: [text(`${part}_description_1`), text(`${part}_description_2`)],
    confirm: isOnTheWay
      ? 'motion_tracking_control_switch_theme_modal_confirm'
      : 'motion_tracking_non_lightbox_confirm_selection',
  }
}
