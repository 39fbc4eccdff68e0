import { expect, test } from 'vitest'
import { dateFromISO, fixProtocol, format, getRGB, versionCompare } from './utilities'

test.each([
  ['4.3', '4.3', 0],
  ['4.2.2', '4.3', -1],
  ['4.3.1', '4.3', 1],
  ['13', '4.3', 1],
  ['1.10', '1.9', 1],
  ['v4.3', '4.3', 0],
  ['', '4.3', Number.NaN],
])('version %s against %s gives %s', (one, other, result) => {
  expect(versionCompare(one, other)).toBe(result)
})

test('versions compare as texts or with missing parts as zero when asked to', () => {
  expect(versionCompare('1.10', '1.9', { lexicographical: true })).toBe(-1)
  expect(versionCompare('1.0', '1', { zeroExtend: true })).toBe(0)
})

test.each([
  ['rgb(255, 0, 10)', [255, 0, 10]],
  ['rgb(20%,0%,40%)', [51, 0, 102]],
  ['#08bfda', [8, 191, 218]],
  ['#fa0', [255, 170, 0]],
  ['red', undefined],
])('the colour %s is read as %s', (colour, channels) => {
  expect(getRGB(colour)).toEqual(channels)
})

test('a date text is read as UTC, whatever stands between its numbers', () => {
  expect(dateFromISO('2027-05-15T09:30:05.250Z').toISOString()).toBe('2027-05-15T09:30:05.250Z')
  expect(dateFromISO('2027-05-15').toISOString()).toBe('2027-05-15T00:00:00.000Z')
})

test('a numbered token without a value stays', () => {
  expect(format('{0} of {1}', 3)).toBe('3 of {1}')
})

test.each([
  ['//platform.example/ana.png', 'https://platform.example/ana.png'],
  ['http://platform.example/ana.png', 'http://platform.example/ana.png'],
  ['https://', 'https://'],
])('the picture at %s is loaded from %s', (address, fixed) => {
  expect(fixProtocol(address)).toBe(fixed)
})
