import { afterEach, beforeEach, expect, test } from 'vitest'
import { open } from '../../tests/open'
import '../../assets/index.css'
import { closeModal, displayMsg } from '../core/dialogs/dialogs'

// What Chromium and WebKit do by themselves differs here: `ENGINE=webkit` runs this in the other one.

const part = (selector: string) => document.querySelector(selector) as HTMLElement

beforeEach(() => open('login'))
afterEach(closeModal)

test('a box is as high as what it holds', () => {
  displayMsg('Saved', 'Notice', 'OK')
  expect(part('.modal').offsetHeight).toBeCloseTo(175, -1)
})

test.each([
  ['keydown', '#submit', 'solid'],
  ['pointerdown', '#submit', 'none'],
  ['pointerdown', '#password', 'solid'],
])('after a %s the ring around %s is %s', (sign, control, ring) => {
  document.dispatchEvent(new Event(sign))
  part(control).focus()
  expect(getComputedStyle(part(control)).outlineStyle).toBe(ring)
})
