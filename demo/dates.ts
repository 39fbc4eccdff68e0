// All dates of the demo are counted from today, so that its events never become outdated.

function daysAhead(days: number): Date {
  const date = new Date()
  date.setDate(date.getDate() + days)
  return date
}

/** Returns a day as "2027-05-15". */
function isoDay(date: Date): string {
  const [month, day] = [date.getMonth() + 1, date.getDate()].map((part) =>
    String(part).padStart(2, '0'),
  )
  return `${date.getFullYear()}-${month}-${day}`
}

export const today = isoDay(new Date())

/** Returns the Saturday in so many weeks, or before today if negative. The demo's events are on Saturdays. */
export function saturday(weeks: number): string {
  return isoDay(daysAhead(weeks * 7 + 6 - new Date().getDay()))
}

// Made once, because `daysAgo` writes hundreds of dates, and a format for each would delay the start.
const longDate = new Intl.DateTimeFormat('en-US', { dateStyle: 'long' })

/** Returns a day as "May 15, 2027". */
export function daysAgo(days: number): string {
  return longDate.format(daysAhead(-days))
}

/** Returns a day as "Saturday, May 15, 2027". */
export function inWords(day: string): string {
  return new Date(`${day}T00:00`).toLocaleDateString('en-US', { dateStyle: 'full' })
}
