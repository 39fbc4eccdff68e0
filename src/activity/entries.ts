import { type Content, html, nothing } from '../core/drawing'
import { PL } from '../core/pl'
import { dayIn, isoDay, localDate } from '../core/texts/dates'
import { labelFor, plain } from '../core/texts/text'
import type { TextKey } from '../strings'
import type { ActivityData, ActivityEntry } from './activity-data'
import { activityFigure, formatActivityFigure, motionDurationConverter, unitOf } from './figures'

/** Whether people can enter and change activities: the event allows it, and its activity period is open. */
export const canLog = (): boolean => PL.motion_manual_activity_enabled && PL.motion_inside_range

export const entryRow = (entry: ActivityEntry, summary: ActivityData): Content =>
  html`<li data-row=${entry.id ?? nothing}>
    <div>
      ${entry.type}
      <small>${localDate(entry.date)}</small>
      ${entry.activity_title ? html`<small>${entry.activity_title}</small>` : nothing}
      <small><b>${inLine(figuresOf(entry, summary))}</b></small>
    </div>
    ${entry.id && canLog() ? controls(entry, summary) : nothing}
  </li>`

/** Joins figures by "|", which screen readers skip. */
const inLine = (figures: string[]): Content =>
  figures.map((figure, at) => [at > 0 ? html` <span aria-hidden="true">|</span> ` : '', figure])

function controls(entry: ActivityEntry, summary: ActivityData): Content {
  const args = JSON.stringify([entry.id])
  const label = (key: TextKey) => labelFor(nameOf(entry, summary), key)
  return html`<button class="icon-button" data-action="deleteActivity" data-args=${args}
      aria-label=${label('mobile_get_active_my_activity_activities_delete')}
    ><i class="icon-trash-2"></i></button>
    <button class="icon-button" data-action="editActivity" data-args=${args}
      aria-label=${label('mobile_get_active_my_activity_activities_edit')}
    ><i class="icon-pencil"></i></button>`
}

/** Whether people enter and see how long an activity has lasted, whatever the metric. */
export const hasDurations = (summary?: ActivityData): boolean =>
  summary?.general_workout === 'workout'

/** Duration, distance and elevation, as far as the event counts them. */
function figuresOf({ amount, time, elevation }: ActivityEntry, summary: ActivityData): string[] {
  const metric = summary.total_activity_metric
  const unit = unitOf(metric)?.short
  return [
    hasDurations(summary) && motionDurationConverter(minutesIn(time)),
    unit && `${activityFigure(amount, metric)} ${plain(unit)}`,
    unit &&
      Number(elevation) > 0 &&
      `${formatActivityFigure(elevation)} ${plain('elevation_feet')}`,
  ].filter((figure): figure is string => Boolean(figure))
}

/** "May 15, 2027, 1 hr 5 min, 3.2 mi", the name of an activity in messages and for screen readers. */
export const nameOf = (entry: ActivityEntry, summary: ActivityData): string =>
  [localDate(entry.date), ...figuresOf(entry, summary)].join(', ')

export const entryWith = (id: string | number): ActivityEntry | undefined =>
  PL.get_active_activity_data?.activity_tracking_list?.find((one) => String(one.id) === String(id))

/** An activity as it was entered; `date` is "2027-05-15". */
export type Entered = { date: string; amount: string; duration: string }

/** How many activities of the loaded list have the same day, distance and duration. */
export function countAlike({ date, amount, duration }: Entered): number {
  const summary = PL.get_active_activity_data
  const metric = summary?.total_activity_metric
  // The platform may have rounded an amount. With the metric "duration" people enter none, so any amount fits.
  const tolerance = { steps: 1, miles: 0.1, km: 0.1, duration: Number.POSITIVE_INFINITY }
  const isAlike = (entry: ActivityEntry) =>
    isoDay(dayIn(entry.date)) === date &&
    (!hasDurations(summary) || minutesIn(entry.time) === minutesIn(duration)) &&
    Math.abs(entry.amount - Number(amount)) < tolerance[metric ?? 'miles']
  return summary?.activity_tracking_list?.filter(isAlike).length ?? 0
}

/** "01:05" are 65 minutes. */
export function minutesIn(time: string | undefined): number {
  const [hours, minutes] = (time ?? '').split(':').map(Number)
  return (hours || 0) * 60 + (minutes || 0)
}
