import { beforeAll, expect, test } from 'vitest'
import { loadTexts } from '../strings'
import { activityGoalShare, formatActivityFigure, motionDurationConverter } from './figures'

beforeAll(loadTexts)

test.each([
  [undefined, '0 min'],
  ['0', '0 min'],
  [59.5, '59.5 min'],
  [60, '1 hr'],
  [61, '1 hr 1 min'],
  [119.7, '2 hr'],
  ['1,234', '20 hr 34 min'],
  ['1,234,567', '20576 hr 7 min'],
])('%s minutes read %s', (minutes, read) => {
  expect(motionDurationConverter(minutes)).toBe(read)
})

test.each([
  // Without a goal nothing is left to reach.
  [0, 0, 1, '100%'],
  [1500, 1000, 1, '100%'],
  [460, 1000, 0.46, '46%'],
  [4, 1000, 0.004, '0%'],
  ['1,500', '3,000', 0.5, '50%'],
  [undefined, 1000, 0, '0%'],
  [40, undefined, 1, '100%'],
])('%s of %s are a share of %s', (achieved, goal, value, text) => {
  expect(activityGoalShare(achieved, goal)).toEqual({ value, text })
})

test('figures keep three decimals and set their thousands apart', () => {
  expect([1234, 1234567.8914, 2.5, 0.12345, undefined].map(formatActivityFigure)).toEqual([
    '1,234',
    '1,234,567.891',
    '2.5',
    '0.123',
    '0',
  ])
})
