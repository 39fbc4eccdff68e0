import { appCfg } from '../config'

const dayAlone = /^\d{4}-\d\d-\d\d$/

/** Parses a date in local time. `Date` alone reads "2027-05-15" as UTC, which is the day before in America. */
export const dayIn = (text: string): Date => new Date(dayAlone.test(text) ? `${text}T00:00` : text)

/** "2027-05-15", the value of date fields, as dates are written in Swedish; empty for an invalid date. */
export const isoDay = (date: Date): string =>
  Number.isNaN(date.getTime()) ? '' : date.toLocaleDateString('sv-SE')

/** Translates a date of the platform into the event's language: "5 juin 2021". Unreadable text stays as it is. */
export function localDate(text: string): string {
  const date = dayIn(text)
  const language = appCfg.db_language
  if (!['fr', 'es'].includes(language) || !isWritten(date, text)) return text
  const month = date.toLocaleString(language, { month: 'long' })
  return `${date.getDate()} ${month} ${date.getFullYear()}`
}

/** Whether a text contains the parsed date: browsers turn almost any text into a date, such as "May 15-16". */
function isWritten(date: Date, text: string): boolean {
  const numbers = text.match(/\d+/g)?.map(Number) ?? []
  return numbers.includes(date.getDate()) && numbers.includes(date.getFullYear())
}

/**
 * Formats "2027-05-15 09:00:00" as "05/15/2027", and in other languages with the name of the month.
 * Odd, but kept: in English a day without a time has no leading zeros, so "2027-05-05" becomes "5/5/2027".
 */
export function getFormattedDate(date: string): string {
  if (appCfg.db_language !== 'en') return localDate(date.split(' ')[0])
  if (date.includes(' ')) {
    const [year, month, day] = date.split(' ')[0].split('-')
    return `${month}/${day}/${year}`
  }
  const read = dayIn(date)
  return `${read.getMonth() + 1}/${read.getDate()}/${read.getFullYear()}`
}

/**
 * Parses a post's date and time as UTC. Any characters may separate the numbers. Odd, but kept: a missing
 * month counts as January, but a missing day as 0, which is the last day of the month before.
 */
export function dateFromISO(text: string): Date {
  const [year, month, ...rest] = text.split(/\D/).map(Number)
  const [day = 0, hour = 0, minute = 0, second = 0, millisecond = 0] = rest
  return new Date(Date.UTC(year, (month || 1) - 1, day, hour, minute, second, millisecond))
}
