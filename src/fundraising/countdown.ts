import { draw, showIf } from '../core/drawing'

const hour = 3_600_000
const day = 24 * hour

/** Shows how many weeks, days and hours are left until the day of the event. */
export function updateCounter(month: string, date: string, year: string): void {
  const remaining = Math.max(new Date(+year, +month - 1, +date).getTime() - Date.now(), 0)
  const parts = {
    weeks: remaining / (7 * day),
    days: (remaining / day) % 7,
    hours: (remaining % day) / hour,
  }
  for (const [unit, amount] of Object.entries(parts)) {
    const shown = String(Math.floor(amount)).padStart(2, '0')
    draw(`#time-container .${unit}`, shown)
  }
  showIf(remaining > 0, '#time-container')
}
