import { find, hide, showIf } from '../core/drawing'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { offerByPeriod } from './period'
import { showSummary } from './summary'

/** An account with another service is linked; the phone's own health data are asked each time. */
export const isAccountLinked = (): boolean =>
  PL.motion_strava_connected || PL.motion_fitbit_connected || PL.motion_garmin_connected

/** Shows the figures of activity, or in their place how to connect a source of them. */
export function enableDisableMotionUI(isLinked: boolean): void {
  // Among the figures stands the way back to what is being recorded.
  const authorized = isLinked || PL.isRecording()
  const panel = find('.home_page_motion_div:not(.hidden)')
  const focused = document.activeElement
  const hasFocus = panel && (focused === document.body || panel.contains(focused))
  displayMotionAuthedOrNotAuthed(authorized)
  showIf(!authorized, '.home_page_motion_div')
  showIf(authorized, '#motion-activity-data')
  offerByPeriod()
  // The button that was tapped is gone: what has taken its place gets the focus.
  if (authorized && hasFocus) find('#motion-activity-data button')?.focus({ preventScroll: true })
  if (authorized) showSummary()
  PL.displayEventDayHomePage()
}

/** A source has just been linked: all that counts its activities follows. */
export function showLinked(): void {
  enableDisableMotionUI(true)
  if (currentPage() === 'get-active') PL.loadGetActivePageData()
}

/** Shows figures or ways to connect on the activity page and in the achievements, also without a card on home. */
export function displayMotionAuthedOrNotAuthed(authorized: boolean): void {
  showIf(authorized, '#mobile_get_active_authed_div, #achievements_data_challenges_motion')
  showIf(
    !authorized,
    `.home_page_motion_not_authed_div, #mobile_get_active_not_authed_div,
     #achievements_data_challenges_no_motion`,
  )
}

/** The event counts no activity, or the app runs on a tablet. */
export function hideActivity(): void {
  displayMotionAuthedOrNotAuthed(false)
  hide(
    `#motion-activity-data, .home_page_motion_div, #achievements_data_challenges,
     #achievements_data_selection_table`,
  )
}
