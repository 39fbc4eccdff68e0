import { appCfg } from '../core/config'
import { plain } from '../core/texts/text'
import type { Challenge } from './challenge'

/**
 * Returns "3 days until challenge starts" or, once it has begun, "4 days left". Odd, but kept: 0 days until the
 * start count as 1 in the details and in the list of upcoming challenges (`zeroIsOne`).
 */
export function daysLine(challenge: Challenge, { zeroIsOne }: { zeroIsOne: boolean }): string {
  const { days_until_start, days_left } = challenge
  const untilStart = days_until_start === 0 && zeroIsOne ? 1 : Number(days_until_start)
  if (untilStart > 0) return `${untilStart}${plain('mobile_get_active_challenges_until_start')}`
  const left = Number(days_left)
  return left > 0 ? `${left}${plain('mobile_get_active_challenges_days_left')}` : ''
}

/** "7 Days" */
export function dayCount(days: number | string): string {
  return plain('mobile_get_active_badge_details_duration_days', {
    '<x>': days,
    '<s>': Number(days) === 1 ? '' : 's',
  })
}

/** "May 3 - 17", without converting time zones; undefined for a challenge without an end. */
export function dateRange({ start_date, end_date }: Challenge): string | undefined {
  const [start, end] = [start_date, end_date].map(dayOf)
  if (!start || !end) return undefined
  const days = new Intl.DateTimeFormat(appCfg.db_language, { month: 'long', day: 'numeric' })
  const range = days.formatRange(start, end)
  // Removes the years of a range that crosses the new year: in Spanish editions they follow "de".
  return range.replace(/(,| de)? \d{4}/g, '').replace(/\s*–\s*/, ' - ')
}

function dayOf(date: string | null | undefined): Date | undefined {
  const day = date?.match(/^\d{4}-\d\d-\d\d/)?.[0]
  const read = new Date(`${day}T00:00`)
  return Number.isNaN(read.getTime()) ? undefined : read
}
