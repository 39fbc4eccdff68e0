import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../../demo'
import { click, open, signedIn } from '../../../tests/open'
import '../../../assets/index.css'
import { closeModal, createOLMsg } from '../dialogs/dialogs'
import { find, html, isShown } from '../drawing'
import { hideLoader, showLoader } from './loader'
import { address, fetchReply } from './request'

const isBusy = () => isShown('.pl-ui-loader')

beforeEach(async () => {
  await open('login')
  await delay(100)
  signedIn()
  vi.useFakeTimers({ toFake: ['setTimeout'] })
})
afterEach(() => {
  vi.useRealTimers()
  hideLoader()
})

test.each([
  ['a step that the user waits for', false, true],
  ['background work', true, false],
])('after 7.5 seconds the busy indicator shows for %s: %s', async (_, silent, stays) => {
  let answer = () => {}
  const isAnswered = new Promise<void>((resolve) => (answer = resolve))
  worker.use(http.get('*/slowCall', () => isAnswered.then(() => HttpResponse.json({}))))
  showLoader()
  const step = fetchReply(address('slowCall'), { silent })
  vi.advanceTimersByTime(7400)
  expect(isBusy()).toBe(true)
  vi.advanceTimersByTime(20_000)
  expect(isBusy()).toBe(stays)
  answer()
  await step
  vi.advanceTimersByTime(500)
  expect(isBusy()).toBe(false)
})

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
])('after %s the busy ring turns %s', (pressed, _, press, place) => {
  find('#login')?.insertAdjacentHTML('beforeend', '<button id="save" class="btn">Save</button>')
  click('#save')
  if (pressed.includes('box'))
    createOLMsg({
      content: html`<form></form>`,
      buttons: [
        { id: 'ok', text: '' },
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
