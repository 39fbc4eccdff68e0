import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../../demo'
import { open, signedIn } from '../../../tests/open'
import { isShown } from '../drawing'
import { hideLoader, showLoader } from './loader'
import { address, ajaxRequest } from './request'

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
  const step = ajaxRequest({ url: address('slowCall'), type: 'GET', silent })
  vi.advanceTimersByTime(7400)
  expect(isBusy()).toBe(true)
  vi.advanceTimersByTime(20_000)
  expect(isBusy()).toBe(stays)
  answer()
  await step
  vi.advanceTimersByTime(500)
  expect(isBusy()).toBe(false)
})
