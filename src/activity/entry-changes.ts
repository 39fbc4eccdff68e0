import { PL } from '../core/pl'
import { dayIn } from '../core/texts/dates'
import type { ActivityData, ActivityEntry } from './activity-data'
import { type Entered, entryWith, minutesIn } from './entries'
import { changeSummary } from './summary'

/**
 * Shows a changed activity in the loaded list at once, until the platform sends a new list. Without `id` the activity
 * is new, without `entered` it was deleted.
 */
export function showChange(id: ActivityEntry['id'], entered?: Entered): void {
  const summary = PL.get_active_activity_data
  if (!summary) return
  const { activity_tracking_list: list = [], total_activity } = summary
  const before = id ? entryWith(id) : undefined
  const after = entered && entryFrom(entered, before)
  const kept = list.flatMap((entry) => (entry === before ? (after ?? []) : entry))
  changeSummary({
    total_activity: total_activity + countedFor(after, summary) - countedFor(before, summary),
    activity_tracking_list: after && !before ? [after, ...kept] : kept,
  })
}

/** A new activity has no `type` until the platform's next list names it. */
export const entryFrom = (
  { date, duration, amount }: Entered,
  before?: ActivityEntry,
): ActivityEntry => ({
  ...(before ?? { type: '' }),
  date: inWords(date),
  time: duration,
  amount: Number(amount),
})

/** "May 15, 2027", as the platform writes days in its list. */
export const inWords = (day: string): string =>
  dayIn(day).toLocaleDateString('en-US', { dateStyle: 'long' })

function countedFor(entry: ActivityEntry | undefined, summary: ActivityData): number {
  if (!entry) return 0
  return summary.total_activity_metric === 'duration' ? minutesIn(entry.time) : entry.amount
}
