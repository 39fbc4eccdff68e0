import { delay } from 'msw'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { click, open } from '../../../tests/open'
import '../../../assets/index.css'
import { closeModal, createOLMsg } from '../dialogs/dialogs'
import { draw, find, html } from '../drawing'
import { loadingNotice } from '../parts/notice'
import { hideLoader, showLoader } from './loader'

beforeEach(async () => {
  await open('login')
  await delay(100)
})
afterEach(hideLoader)

const pressEnter = () => find<HTMLFormElement>('.modal form')?.requestSubmit()
const closeByOk = () => {
  click('#ok')
  closeModal()
}

test.each([
  ['a button', 'there', () => {}, 'save'],
  ['something else', 'over the page', () => click('#remember'), 'pl-ui-reg-loader'],
  ['the title of a box', 'over it', () => click('.modal__title'), 'pl-ui-reg-loader'],
  ['Enter in a box', 'in its first button', pressEnter, 'ok'],
  ['a button of a box that closes', 'in that which led to it', closeByOk, 'save'],
])('after %s the spinner shows %s', (pressed, _, press, place) => {
  find('#login')?.insertAdjacentHTML('beforeend', '<button id="save" class="btn">Save</button>')
  click('#save')
  if (pressed.includes('box'))
    createOLMsg({
      content: html`<form></form>`,
      buttons: [
        { id: 'ok', text: '', act() {} },
        { id: 'cancel', text: '' },
      ],
    })
  press()
  showLoader()
  const rings = (document.getAnimations() as CSSAnimation[]).filter(
    ({ animationName }) => animationName === 'turn',
  )
  const turning = rings.map(({ effect }) => (effect as KeyframeEffect).target)
  expect(turning.map((one) => one?.id)).toEqual([place])
  const isAboveBoxes = turning[0]?.closest('.modal, :popover-open') !== null
  expect(isAboveBoxes).toBe(find('.modal') !== undefined)
  closeModal()
  find('#save')?.remove()
})

test('a list that is still loading keeps its own spinner', () => {
  draw('#login', loadingNotice())
  showLoader()
  hideLoader()
  expect(find('#login .pl-ui-loader')?.matches('.hidden')).toBe(false)
})
