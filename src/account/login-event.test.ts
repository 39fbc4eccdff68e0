import { http } from 'msw'
import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, click, open, opens, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { pickEvent, signIn } from '../../tests/sign-in'
import { appCfg } from '../core/config'
import { find, isShown } from '../core/drawing'
import { PL } from '../core/pl'
import { setLocalStorageObj } from '../core/store'
import { loginPageBeforeShow } from './login'

const requests = recordRequests()
const field = () => find<HTMLInputElement>('#login-select-event')?.value
const looksReady = () => !find('#submit')?.matches('.submit-disabled')

beforeEach(async () => {
  localStorage.clear()
  // Otherwise the first sign-in on this device would lead to the welcome screens.
  setLocalStorageObj('loggedInhalden', 1)
  await open('login')
  appCfg.theme.enable_login_pre_event_list = true
  await loginPageBeforeShow()
  requests.sent.length = 0
})
afterAll(() => {
  appCfg.theme.enable_login_pre_event_list = false
  PL.logout()
})

test('the event chosen before the sign-in opens right after it', async () => {
  signIn()
  await appears('#login-event-list .problem')
  expect(requests.to('login')).toHaveLength(0)
  expect(looksReady()).toBe(false)

  expect(textIn('#login-event-label')).toBe('Select Event')
  click('#login-select-event')
  await pickEvent('Lighthouse')
  expect(field()).toContain('Lighthouse Run')
  expect(find('#login-event-list .problem')).toBeUndefined()
  expect(looksReady()).toBe(true)

  signIn()
  await opens('home')
  // Ana in the Lighthouse Run, as in `demo/events.ts`.
  expect([appCfg.event_esid, appCfg.user_esid]).toEqual(['2702', '4410201'])
  expect(requests.to('login')[0].form.korvoEventID).toBe(appCfg.event_esid)

  // If people closed the app without a sign-out, its next start offers the same event.
  await open('login')
  await vi.waitUntil(() => field()?.includes('Lighthouse Run'))
  PL.logout()
  await loginPageBeforeShow()
  expect(field()).toBe('')
})

test('the message that an event is missing stays when the events load late', async () => {
  const slow = Promise.withResolvers<void>()
  const eventsBeforeSignIn = '*/myevents'
  // A handler without a reply leaves the answer to the demo.
  worker.use(http.get(eventsBeforeSignIn, () => slow.promise))
  const isPrepared = loginPageBeforeShow()
  signIn()
  await appears('#login-event-list .problem')
  slow.resolve()
  await isPrepared
  expect(find('#login-event-list .problem')).toBeDefined()
})

test('staff who chose an event still land in their search', async () => {
  click('#login-select-event')
  await pickEvent('Harbour')
  signIn('staff', 'staff')
  await opens('check-deposit-admin-find-event')
  expect(requests.to('setCurrentEvent')).toHaveLength(0)
  expect(isShown('.modal')).toBe(false)
})
