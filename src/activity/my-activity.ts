/*
 * Holds the markup of the tab and fills it from the activity summary. The total comes from the
 * summary passed in, while the lists read the one stored in `PL`, so they can also be redrawn
 * without new figures, as when the activity period opens or closes. A remembered copy of what was
 * last drawn decides whether the short list is rebuilt, and rebuilding it also refreshes the full
 * list.
 */
import { appCfg } from '../core/config'
import { draw, drawDashes, drawEach, find, html, showIf } from '../core/drawing'
import { failureNotice } from '../core/parts/notice'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { ActivityData } from './activity-data'
import { canLog, entryRow } from './entries'
import { activityFigure, totalLabel } from './figures'

/**
 * Both constants are selectors; the markup cuts off the "#" with `slice(1)` to get the matching
 * id.
 */
const list = '#mobile_get_active_my_activity_activities_list'
const showAll = '#mobile_get_active_my_activity_activities_show_all'

/**
 * The participant's own tab of the activity page: their total and their latest activities. During a recording the
 * start button shows its time.
 */
export const myActivity = `
  <section id="mobile_get_active_my_activity_total_stats" class="card hero">
    <div>
      <small id="mobile_get_active_my_activity_total_label"></small>
      <strong id="mobile_get_active_my_activity_total_number" class="awaited"></strong>
    </div>
    <button class="btn light get_active_motion_tracking_start hidden" data-action="startTracking"
      data-args='["activity_page"]'>
      <i class="icon-play"></i><span class="motion_tracking_control_time"></span>
      <span langId="home_page_motion_tracking_start_button"></span></button>
  </section>
  <section class="card">
    <h2 langId="mobile_get_active_my_activity_activities_heading"></h2>
    <div class="row mobile_get_active_my_activities_resync_add_div hidden">
      <button class="quiet" data-action="resyncActivities">
        <span langId="mobile_get_active_my_activity_resync_activity_data"></span>
        <i class="icon-refresh-cw"></i></button>
      <button class="quiet" data-action="addActivity">
        <span langId="mobile_get_active_my_activity_add_activity"></span>
        <i class="icon-plus"></i></button>
    </div>
    <ul id="${list.slice(1)}" class="entries"></ul>
    <button id="${showAll.slice(1)}" class="quiet hidden" data-action="showAllActivities">
      <span langId="mobile_get_active_my_activity_activities_show_all_activity"></span>
      <i class="icon-chevron-right"></i></button>
  </section>`

/**
 * The summary must already be stored in `PL`, as `takeSummary` does before it calls this:
 * `drawActivities` takes no argument and reads it there.
 */
export function drawMyActivity(summary: ActivityData): void {
  const { total_activity, total_activity_metric: metric } = summary
  const label = 'mobile_get_active_my_activity_total_label'
  draw(`#${label}`, totalLabel(label, metric))
  draw('#mobile_get_active_my_activity_total_number', activityFigure(total_activity, metric))
  drawActivities()
}

let drawn = ''

/** Draws the latest activities. */
export function drawActivities(): void {
  // Comes before the check for a summary, so that these buttons follow `canLog` even while no
  // figures have arrived.
  showIf(canLog(), '.mobile_get_active_my_activities_resync_add_div')
  const summary = PL.get_active_activity_data
  if (!summary) return
  const entries = summary.activity_tracking_list ?? []
  // An unchanged list isn't drawn again, so that a focused button stays.
  const content = JSON.stringify([entries, canLog(), appCfg.language])
  // The search for a row matters because `drawn` outlives the page's elements: a list without rows
  // is filled again even if its content is the same.
  if (content === drawn && find(`${list} li`)) return
  drawn = content
  const latest = drawEach(entries.slice(0, 4), (entry) => entryRow(entry, summary))
  const none = html`<li>${text('mobile_recent_activity_title_none')}</li>`
  draw(list, latest.length > 0 ? latest : none)
  // Must match the limit of the slice above: 4 entries are all shown and the button stays hidden,
  // while 5 give four rows and the button.
  showIf(entries.length > 4, showAll)
  drawAllActivities()
}

export const allActivitiesId = 'mobile_get_active_all_activities'

/** Draws the list of all activities, if its dialog is open. */
export function drawAllActivities(): void {
  const summary = PL.get_active_activity_data
  if (!summary) return
  const rows = drawEach(summary.activity_tracking_list ?? [], (entry) => entryRow(entry, summary))
  draw(`#${allActivitiesId}`, rows)
}

/**
 * Puts dashes in place of the total and a notice in place of the list; `retry` is handed to that
 * notice.
 */
export function drawMissingActivities(retry: () => unknown): void {
  drawDashes('#mobile_get_active_my_activity_total_stats')
  draw(list, failureNotice(retry))
}
