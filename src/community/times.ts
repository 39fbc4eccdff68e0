import { isSingular } from '../core/texts/numbers'
import { plain } from '../core/texts/text'
import type { TextKey } from '../strings'

const minute = 60_000
const hour = 60 * minute
const day = 24 * hour

/** Returns for example "3 hours ago", in the largest unit that fits. */
export function timeAgo(time: string | Date = ''): string {
  // A missing time counts as now, and so does one in the future, which a slow device clock leads to.
  const age = Math.max(Date.now() - new Date(time).getTime(), 0) || 0
  const days = Math.floor(age / day)
  const hours = Math.floor((age % day) / hour)
  if (days > 0) return ago(days, days === 1 ? 'community_time_day' : 'community_time_day_multiple')
  if (hours > 0)
    return ago(hours, hours === 1 ? 'community_time_hour' : 'community_time_hour_multiple')
  // Odd, but kept: minutes are rounded, so the last half minute of an hour shows as "60 min ago".
  return ago(Math.round((age % hour) / minute), 'community_time_minute')
}

const ago = (count: number, unit: TextKey) =>
  agreeing(count, plain(unit, { '<time_value>': count }))

/** Returns for example "3 comments". */
export const counted = (count: number, things: TextKey): string =>
  `${count} ${agreeing(count, plain(things))}`

/** Removes the last "s" for a single thing, as some texts are always plural: "comments", in French "minutes". */
const agreeing = (count: number, words: string) =>
  isSingular(count) ? words.replace(/s$/, '') : words

/**
 * Returns the date of a message, such as "Jan 5", in the device's language. Odd, but kept: a missing time gives
 * "Invalid Date".
 */
export function timeDate(time: string | Date = '', includeYear = false): string {
  const year = includeYear ? 'numeric' : undefined
  return new Date(time).toLocaleDateString([], { month: 'short', day: 'numeric', year })
}
