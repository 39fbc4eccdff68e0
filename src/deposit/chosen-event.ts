import { appCfg } from '../core/config'
import { dayIn } from '../core/texts/dates'
import { textOf } from '../core/texts/text'
import type { EventSearchHit } from './credit'
import { deposit } from './deposit'

/** "May 15, 2027", which distinguishes events of the same name. */
export function dayOf({ date }: EventSearchHit): string {
  const [dateText] = (date ?? '').split(' ')
  const day = dayIn(dateText)
  return Number.isNaN(day.getTime())
    ? dateText
    : day.toLocaleDateString(appCfg.db_language, { dateStyle: 'medium' })
}

/** The name and day of the event that staff have chosen. */
export function chosenEvent(): string {
  const { event } = deposit().credit
  return event ? [textOf(event.name ?? ''), dayOf(event)].filter(Boolean).join(', ') : ''
}
