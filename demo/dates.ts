// The demo never ages: its dates are counted from today.

function daysAhead(days: number): Date {
  const date = new Date()
  date.setDate(date.getDate() + days)
  return date
}

/** "2027-05-15" */
function isoDay(date: Date): string {
  const [month, day] = [date.getMonth() + 1, date.getDate()].map((part) =>
    String(part).padStart(2, '0'),
  )
  return `${date.getFullYear()}-${month}-${day}`
}

export const today = isoDay(new Date())

/** The Saturday so many weeks ahead, or back: that is when people walk. */
export function saturday(weeks: number): string {
  return isoDay(daysAhead(weeks * 7 + 6 - new Date().getDay()))
}

// One for all: there are hundreds of dates, and each format of its own delays the start.
const longDate = new Intl.DateTimeFormat('en-US', { dateStyle: 'long' })

/** "May 15, 2027" */
export function daysAgo(days: number): string {
  return longDate.format(daysAhead(-days))
}

/** "Saturday, May 15, 2027" */
export function inWords(day: string): string {
  return new Date(`${day}T00:00`).toLocaleDateString('en-US', { dateStyle: 'full' })
}
