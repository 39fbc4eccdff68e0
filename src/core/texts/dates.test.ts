import { afterEach, expect, test } from 'vitest'
import { appCfg } from '../config'
import { dateFromISO, getFormattedDate, localDate } from './dates'

afterEach(() => {
  appCfg.db_language = 'en'
})

test.each([
  ['en', 'Saturday, May 15, 2027', 'Saturday, May 15, 2027'],
  ['fr', 'Saturday, May 15, 2027', '15 mai 2027'],
  ['fr', '2022-02-01', '1 février 2022'],
  ['es', 'December 31, 2021', '31 diciembre 2021'],
  ['es', '2021-06-05 23:30:00', '5 junio 2021'],
  // Texts without a full date stay as they are.
  ['fr', 'hier', 'hier'],
  ['fr', 'Spring 2027', 'Spring 2027'],
  ['fr', 'May 15-16, 2027', 'May 15-16, 2027'],
  ['fr', '', ''],
])('with the event in "%s" the date "%s" reads "%s"', (language, received, shown) => {
  appCfg.db_language = language
  expect(localDate(received)).toBe(shown)
})

test.each([
  ['en', '11/28/2026'],
  ['fr', '28 novembre 2026'],
])('with the event in "%s" November 28, 2026, is written as %s', (language, shown) => {
  appCfg.db_language = language
  expect(getFormattedDate('2026-11-28 00:00:00')).toBe(shown)
})

test('a date text is read as UTC, whatever stands between its numbers', () => {
  expect(dateFromISO('2027-05-15T09:30:05.250Z').toISOString()).toBe('2027-05-15T09:30:05.250Z')
  expect(dateFromISO('2027-05-15').toISOString()).toBe('2027-05-15T00:00:00.000Z')
})
