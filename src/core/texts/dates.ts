import { appCfg } from '../config'

const dayAlone = /^\d{4}-\d\d-\d\d$/

/** Without a time the device would read a day as one in UTC: in Halifax, the day before. */
export const dayIn = (text: string): Date => new Date(dayAlone.test(text) ? `${text}T00:00` : text)

/** "2027-05-15", as date fields have it; nothing for a date that can't be read. */
export const isoDay = (date: Date): string =>
  Number.isNaN(date.getTime()) ? '' : date.toLocaleDateString('sv-SE')

/** A date text of the platform in the event's language: "5 juin 2021". One that can't be read stays. */
export function localDate(text: string): string {
  const date = dayIn(text)
  const language = appCfg.db_language
  if (!['fr', 'es'].includes(language) || !isWritten(date, text)) return text
  const month = date.toLocaleString(language, { month: 'long' })
  return `${date.getDate()} ${month} ${date.getFullYear()}`
}

/** Devices make a date of almost any text, "May 15-16" too: it counts only if the text holds it. */
function isWritten(date: Date, text: string): boolean {
  const numbers = text.match(/\d+/g)?.map(Number) ?? []
  return numbers.includes(date.getDate()) && numbers.includes(date.getFullYear())
}

/** "2027-05-15 09:00:00" reads 05/15/2027; other languages, where the day comes first, name the month. */
export function getFormattedDate(date: string): string {
  if (appCfg.db_language !== 'en') return localDate(date.split(' ')[0])
  if (date.includes(' ')) {
    const [year, month, day] = date.split(' ')[0].split('-')
    return `${month}/${day}/${year}`
  }
  const read = dayIn(date)
  return `${read.getMonth() + 1}/${read.getDate()}/${read.getFullYear()}`
}

/** Reads a date-time text as UTC, whatever stands between its numbers. */
export function dateFromISO(text: string): Date {
  const [year, month, ...rest] = text.split(/\D/).map(Number)
  const [day = 0, hour = 0, minute = 0, second = 0, millisecond = 0] = rest
  return new Date(Date.UTC(year, (month || 1) - 1, day, hour, minute, second, millisecond))
}
