import { createOLMbox } from '../core/dialogs/dialogs'
import { all, html } from '../core/drawing'
import { namedLink, openUrl } from '../core/links/links'
import type { Destination } from '../core/page-names'
import { PL } from '../core/pl'
import { becomeLatest, onNextAnswer, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import { asset, mapCategory } from './assets'
import { asksForBackground, chooseBackground, chooseLength, hasHeartMap } from './course-choices'
import { amountText } from './metric'
import { requestSetUp } from './request'
import type {
  MotionCourseBackground,
  MotionCourseLength,
  MotionCourseMarker,
  MotionCourseStage,
} from './state'

export type MotionCourse = {
  data: MotionCourseStage[]
  motion_map_lengths_data: MotionCourseLength[]
  motion_map_backgrounds_data: MotionCourseBackground[]
  motion_map_markers_data: MotionCourseMarker[]
}

const page = '#motion-tracking-control-map'

/**
 * Loads the course, lets the participant set it up in dialogs and returns the record page. A heart-shaped
 * course is set up on `coursePages`, which start the recording themselves: nothing is returned then.
 */
export async function chooseCoursePage(): Promise<Destination | undefined> {
  const course = await requestSetUp<ServerReply & Partial<MotionCourse>>('getMotionMaps')
  if (!course) return
  PL.motion_maps = course.data ?? []
  PL.motion_map_backgrounds = course.motion_map_backgrounds_data ?? []
  PL.motion_map_markers = course.motion_map_markers_data ?? []
  PL.motion_map_current_milestone = 0
  if (PL.motion_maps.length === 0) return '#motion-tracking-control'

  const lengths = course.motion_map_lengths_data ?? []
  // A negative length stands for a field in which participants type their own.
  PL.motion_map_custom_amount_label = lengths.find(({ length }) => Number(length) < 0)?.name ?? ''
  // The first marker is the default.
  PL.motion_map_selected_marker_id ??= PL.motion_map_markers[0]?.id
  if (hasHeartMap()) return void PL.changePage('#motion-tracking-non-lightbox-distance')
  const asksForLength = PL.motion_map_custom_length && lengths.length > 0
  if (asksForLength && !(await chooseLength(lengths))) return
  if (asksForBackground() && !(await chooseBackground())) return
  return layCourse()
}

/** Prepares the stages for a new recording; with a chosen length, turns their percentages into amounts. */
export function layCourse(): Destination {
  const length = PL.selectedDistance
  for (const stage of PL.motion_maps) {
    stage.original_milestone ??= stage.milestone
    if (length) stage.milestone = (Number(stage.original_milestone) / 100) * length
    stage.completed = false
  }
  motionMapChangeCheck(0)
  return page
}

/** Whether the picture of a stage shows the participant's marker. */
const isMine = ({ marker_id }: MotionCourseStage) =>
  !PL.motion_map_custom_marker ||
  String(marker_id ?? '') === String(PL.motion_map_selected_marker_id ?? '')

/** Shows the next stage if its milestone is reached. */
export function motionMapChangeCheck(amount: number): void {
  const stage = PL.motion_maps.find(
    (one) => isMine(one) && !one.completed && Number(one.milestone) <= amount,
  )
  if (!stage) return
  stage.completed = true
  PL.motion_map_current_milestone = Number(stage.milestone)
  showPicture(asset('maps', stage.filename))
  const isFinish = PL.selectedDistance !== undefined && Number(stage.original_milestone) === 100
  if (isFinish && PL.motion_map_custom_completion_dialog) displayMotionMapCustomCompletionModal()
}

/** Shows a picture once it is loaded; after a failure, tries again when a request gets an answer. */
function showPicture(address: string): void {
  const isLatest = becomeLatest('course picture')
  const next = new Image()
  next.onload = () => {
    if (!isLatest()) return
    for (const picture of all('.motion_tracking_control_map_image'))
      picture.setAttribute('src', address)
  }
  next.onerror = () => onNextAnswer(() => isLatest() && showPicture(address))
  next.src = address
}

/** Shows the stage that an interrupted recording had reached. */
export function goOnFrom(amount: number): void {
  const passed = PL.motion_maps.filter(isMine).map(({ milestone }) => Number(milestone))
  PL.motion_map_current_milestone = Math.max(0, ...passed.filter((place) => place <= amount))
  showMarkersStage()
}

/** Shows the reached stage again, for example after a change of the marker; at the finish also its dialog. */
export function showMarkersStage(): void {
  const reached = PL.motion_map_current_milestone
  for (const stage of PL.motion_maps) stage.completed = Number(stage.milestone) < reached
  motionMapChangeCheck(reached)
}

const completion = 'motion_tracking_control_custom_completion'

function displayMotionMapCustomCompletionModal(): void {
  const name = PL.getUserInfoFirstName
  const share = () => {
    PL.gaTrackEvent(mapCategory(), 'finished lightbox', 'share')
    motionTrackingControlMapShare()
  }
  createOLMbox({
    title: html`${name ? `${name}, ` : ''}${text(`${completion}_header`)}`,
    message: html`<p>${text(`${completion}_subheading_1`)}</p>
      <p><b>${text(`${completion}_subheading_2`)}</b></p>
      <p>${text(`${completion}_subheading_3`)}</p>`,
    buttons: [{ text: text(`${completion}_share`), act: share }],
    onlyTells: true,
    goOn: () => PL.gaTrackEvent(mapCategory(), 'finished lightbox', 'close'),
  })
}

/** Returns the percentage of the course that the marker has covered. */
function percentReached(): number {
  const mine = PL.motion_maps.filter(isMine)
  const next = mine.findIndex(({ completed }) => !completed)
  const reached = Number((next < 0 ? mine.at(-1) : mine[next - 1])?.original_milestone ?? 0)
  if (PL.selectedDistance) return reached
  // Without a chosen length the milestones are amounts, not percentages.
  return Math.round((100 * reached) / Number(mine.at(-1)?.milestone)) || 0
}

/**
 * Opens the link that shares the progress. Its placeholder ":map" is filled last, because ":map_percent" begins
 * like it. Odd, but kept: if no background was chosen, ":map" itself stays in the link.
 */
export function motionTrackingControlMapShare(): void {
  const background = PL.selected_map_background_name
  const link = namedLink('motion_map_share')
    .replaceAll(':distance', encodeURIComponent(amountText(PL.motionAmountTracked)))
    .replaceAll(':map_percent', encodeURIComponent(percentReached()))
    .replaceAll(':map', background ? encodeURIComponent(background) : ':map')
  const channel = ['facebook', 'twitter', 'linkedin', 'snapchat'].find((name) =>
    link.includes(name),
  )
  if (channel) PL.gaTrackEvent('mobile record screen', 'share progress', channel)
  openUrl(link)
}

export function motionTrackingDetailsHelp(): void {
  openUrl(namedLink('map_help'))
}

export function motionTrackingDetailsArHelp(): void {
  openUrl(namedLink('ar_map_help'))
}
