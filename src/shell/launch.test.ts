/*
 * Starts the app once through `launch`, with a stylesheet and a script of the test's own. Both
 * tests then only read what that start left behind, so their order doesn't matter. The mocks
 * report an iPhone and a text size of 85 percent.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { app } from '../../apps/halden/app'
import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { emit } from '../device/events'
import { launch } from './launch'

/**
 * Hoisted, because the mock factories run before ordinary constants of the module exist. The 0 is
 * neither 85 nor 100, so the last test fails if no size is set.
 */
const textSize = vi.hoisted(() => ({ percent: 0 }))
// An iPhone with a small text size.
vi.mock('@capacitor/device', () => {
  const getInfo = async () => ({ platform: 'ios' })
  return { Device: { getId: async () => undefined, getInfo } }
})
vi.mock('../device/accessibility', () => ({
  readAccessibility: () => emit('textZoom', 85),
  setTextZoom(percent: number) {
    textSize.percent = percent
  },
}))

const styles = `data:text/css,${encodeURIComponent('.btn { color: rgb(1, 2, 3) }')}`
let hadRooms: boolean | undefined
const script = async () => {
  // A function of the room `community`, which loads after the login page.
  hadRooms = 'accessCommunity' in PL
}

beforeAll(() => launch(app, 'mobile', { styles, script }))

test('the app’s own styles apply after all others, and its script runs after all rooms', async () => {
  expect(hadRooms).toBe(true)
  const button = find('#login .btn') as HTMLElement
  await vi.waitUntil(() => getComputedStyle(button).color === 'rgb(1, 2, 3)')
})

test('the app doesn’t draw small text on an iPhone, which would then zoom in at each field', () =>
  expect(textSize.percent).toBe(100))
