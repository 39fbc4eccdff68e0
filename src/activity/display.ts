import { find, hide, showIf } from '../core/drawing'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { offerByActivityPeriod } from './period'
import { renewSummary } from './summary'

/** Whether an account with an online service is linked. For the phone's own health data see `phone-link.ts`. */
export const isAccountLinked = (): boolean =>
  PL.motion_strava_connected || PL.motion_fitbit_connected || PL.motion_garmin_connected

/** Shows the activity figures, or in their place the panels that link a service. */
export function enableDisableMotionUI(isLinked: boolean): void {
  // During a recording the figures show anyway, because they hold the button that leads back to it.
  const hasFigures = isLinked || PL.isRecording()
  const panel = find('.home_page_motion_div:not(.hidden)')
  const focused = document.activeElement
  // A tapped button can lose the focus to `body`, which therefore counts, too.
  const hasFocus = panel && (focused === document.body || panel.contains(focused))
  displayMotionAuthedOrNotAuthed(hasFigures)
  showIf(hasFigures, '#motion-activity-data')
  // Recording, entries and goals are offered only during the event's activity period.
  offerByActivityPeriod()
  // The panel with the tapped button is hidden, so the focus moves to the figures.
  if (hasFigures && hasFocus) find('#motion-activity-data button')?.focus({ preventScroll: true })
  if (hasFigures) renewSummary()
  // Home greets people on the event day, but not beside the panel that links a service.
  PL.displayEventDayHomePage()
}

/** Shows the figures once a service has been linked. */
export function showLinked(): void {
  enableDisableMotionUI(true)
  if (currentPage() === 'get-active') PL.loadGetActivePageData()
}

/**
 * Without figures, shows the panels that link a service, and in home's achievements a button that leads there. With
 * them, the activity page has its figures instead, and the achievements have a link to all challenges.
 */
export function displayMotionAuthedOrNotAuthed(hasFigures: boolean): void {
  showIf(hasFigures, '#mobile_get_active_authed_div, #achievements_data_challenges_motion')
  showIf(
    !hasFigures,
    `.home_page_motion_div, #mobile_get_active_not_authed_div,
     #achievements_data_challenges_no_motion`,
  )
}

/** Hides all activity on home, because the event counts none or the app runs on a tablet. */
export function hideActivity(): void {
  // The activity page takes a missing panel for a failure to load. Home's panel is hidden again below.
  displayMotionAuthedOrNotAuthed(false)
  hide(
    `#motion-activity-data, .home_page_motion_div, #achievements_data_challenges,
     #achievements_data_selection_table`,
  )
}
