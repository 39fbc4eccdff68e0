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
  ['a tap on a button', 'in the button', () => {}, 'save'],
  ['a tap elsewhere', 'over the page', () => click('#remember'), 'pl-ui-reg-loader'],
  ['a tap on the title of a dialog', 'over it', () => click('.modal__title'), 'pl-ui-reg-loader'],
  ['Enter in a dialog', 'in its first button', pressEnter, 'ok'],
  ['a button that closes its dialog', 'in the button pressed before it', closeByOk, 'save'],
])('after %s the spinner shows %s', (pressed, _, press, place) => {
  find('#login')?.insertAdjacentHTML('beforeend', '<button id="save" class="btn">Save</button>')
  click('#save')
  if (pressed.includes('dialog'))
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
  const isAboveDialogs = turning[0]?.closest('.modal, :popover-open') !== null
  expect(isAboveDialogs).toBe(find('.modal') !== undefined)
  closeModal()
  find('#save')?.remove()
})

test('a list that is still loading keeps its own spinner', () => {
  draw('#login', loadingNotice())
  showLoader()
  hideLoader()
  expect(find('#login .pl-ui-loader')?.matches('.hidden')).toBe(false)
})
