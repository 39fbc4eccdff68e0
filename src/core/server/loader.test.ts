import { afterEach, beforeEach, expect, test } from 'vitest'
import { click, open } from '../../../tests/open'
import '../../../assets/index.css'
import { closeModal, createOLMsg } from '../dialogs/dialogs'
import { draw, find, html } from '../drawing'
import { loadingNotice } from '../parts/notice'
import { hideLoader, showLoader } from './loader'

beforeEach(async () => {
  await open('login')
})
afterEach(hideLoader)

/** Opens a dialog with a form, whose button "ok" leaves it open. */
const openDialog = () =>
  createOLMsg({
    content: html`<form></form>`,
    buttons: [
      { id: 'ok', text: '', act() {} },
      { id: 'cancel', text: '' },
    ],
  })
const tapTitle = () => {
  openDialog()
  click('.modal__title')
}
const pressEnter = () => {
  openDialog()
  find<HTMLFormElement>('.modal form')?.requestSubmit()
}
/** Presses a button that goes with its dialog, so the spinner can't show in it. */
const cancelDialog = () => {
  openDialog()
  click('#cancel')
}
/** The id of the spinner over the page or dialog; the others are in buttons. */
const large = 'pl-ui-reg-loader'

test.each([
  ['a tap on a button', 'in the button', () => {}, 'save'],
  ['a tap elsewhere', 'over the page', () => click('#remember'), large],
  ['a tap on the title of a dialog', 'over it', tapTitle, large],
  ['Enter in a dialog', 'in its first button', pressEnter, 'ok'],
  ['a button that closes its dialog', 'in the button pressed before it', cancelDialog, 'save'],
])('after %s the spinner shows %s', (_pressed, _where, act, id) => {
  find('#login')?.insertAdjacentHTML('beforeend', '<button id="save" class="btn">Save</button>')
  click('#save')
  act()
  showLoader()
  const turning = (document.getAnimations() as CSSAnimation[])
    .filter(({ animationName }) => animationName === 'turn')
    .map(({ effect }) => (effect as KeyframeEffect).target)
  expect(turning.map((one) => one?.id)).toEqual([id])
  // An open dialog covers all that is neither within it nor a popover.
  const isOverDialog = turning[0]?.closest('.modal, :popover-open') !== null
  expect(isOverDialog).toBe(find('.modal') !== undefined)
  closeModal()
  find('#save')?.remove()
})

test('a list that is still loading keeps its own spinner', () => {
  draw('#login', loadingNotice())
  showLoader()
  hideLoader()
  expect(find('#login .pl-ui-loader')?.matches('.hidden')).toBe(false)
})
