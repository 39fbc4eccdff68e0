import type { Content } from '../core/drawing'
import { text } from '../core/texts/text'

const minute = 60_000
const hour = 60 * minute
const day = 24 * hour

/** How long ago something was, in the largest unit that fits. */
export function timeAgo(time: string | Date = ''): Content {
  const age = Date.now() - new Date(time).getTime()
  const days = Math.floor(age / day)
  const hours = Math.floor((age % day) / hour)
  if (days > 0) return counted(days, 'community_time_day')
  if (hours > 0) return counted(hours, 'community_time_hour')
  return text('community_time_minute', { '<time_value>': Math.round((age % hour) / minute) || 0 })
}

const counted = (count: number, unit: 'community_time_day' | 'community_time_hour'): Content =>
  text(count === 1 ? unit : `${unit}_multiple`, { '<time_value>': count })

/** "Jan 5", as the device writes it. */
export function timeDate(time: string | Date = '', includeYear = false): string {
  const year = includeYear ? 'numeric' : undefined
  return new Date(time).toLocaleDateString([], { month: 'short', day: 'numeric', year })
}
