import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, press, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { openEvent, pickEvent, signIn } from '../../tests/sign-in'
import { appCfg } from '../core/config'
import { closeModal, createOLMbox } from '../core/dialogs/dialogs'
import { fieldValue, find, isShown } from '../core/drawing'
import { settingsState } from '../core/edition/settings'
import { currentPage, reopenPage } from '../core/pages'
import { PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { biometrics } from '../device/biometrics'
import { browsers } from '../device/browsers'
import { facebook } from '../device/facebook'
import { files } from '../device/files'
import { type Credentials, phonePasswords } from '../device/phone-passwords'
import { credentials } from './credentials'
import { getEvents } from './event-choice'
import { loginPageBeforeShow } from './login'

const requests = recordRequests()
const sentTo = requests.to
/** Waits until all cards of home have loaded. */
const homeIsComplete = () => vi.waitUntil(() => !find('#home .coming'))
const isTicked = (box: string) => document.querySelector<HTMLInputElement>(box)?.checked

beforeEach(async () => {
  localStorage.clear()
  // Prevents the welcome page from showing before home.
  for (const edition of ['halden', 'zevora']) setLocalStorageObj(`loggedIn${edition}`, 1)
  await open('login')
  requests.sent.length = 0
})

afterEach(async () => {
  closeModal()
  simulate.network('wifi')
  PL.logout()
  appCfg.mobileOS = 'html5'
  await opens('login')
})

test.each([
  ['', 'demo', 'Please enter your username.'],
  ['demo', '', 'Please enter your password.'],
])(
  'a sign-in with the name "%s" and the password "%s" says what is missing and sends nothing',
  async (name, password, message) => {
    signIn(name, password)
    await appears('#loginForm .problem')
    expect(textIn('#loginForm .problem')).toBe(message)
    expect([textIn('.modal__title'), textIn('.modal__buttons')]).toEqual(['Error', 'Try again'])
    // "Log In" is grey while a field is empty, but can be tapped.
    expect(find('#submit')?.matches('.submit-disabled')).toBe(true)
    expect(sentTo('login')).toHaveLength(0)
  },
)

test('screen readers tell whether the password shows', () => {
  const eye = find('#password + button')
  expect([eye?.ariaLabel, eye?.ariaPressed]).toEqual(['Show the password', 'false'])
  eye?.click()
  expect(eye?.ariaPressed).toBe('true')
})

test.each([
  { success: false },
  { success: 'false', sessionId: '1' },
  { success: 0, sessionId: '1' },
  { success: true },
])('the reply %j is a refusal, of which nothing is kept or sent again', async (reply) => {
  appCfg.mobileOS = 'ios'
  worker.use(http.post('*/login', () => HttpResponse.json(reply)))
  signIn('demo', 'typo')
  await appears('.modal')
  expect(textIn('.modal__title')).toBe('Invalid Credentials')
  expect(textIn('.modal__buttons')).toBe('Forgot info?Try again')
  // At a return to the app an accepted sign-in, kept in `refresh_post_data`, is sent again to renew the session.
  simulate.resume()
  expect(sentTo('loginKeepAlive')).toHaveLength(0)
  expect(PL.refresh_post_data).toBeUndefined()
  // The iPhone wasn't asked to keep the wrong password.
  expect(simulate.handedOver).toEqual([])
})

test('a sign-in is accepted if its reply has a session, and the id can be a number', async () => {
  const reply = { sessionId: '1', user_esid: 4410201 }
  worker.use(http.post('*/login', () => HttpResponse.json(reply)))
  signIn()
  await appears('.modal .choices')
  expect([appCfg.sessionId, appCfg.user_esid]).toEqual(['1', '4410201'])
})

test('the store review counts each answer to a sign-in, refusals included', async () => {
  signIn('demo', 'typo')
  await appears('.modal')
  closeModal()
  signIn()
  await appears('.modal .choices')
  expect(getLocalStorageObj('amountOfLoginshalden')).toBe(2)
})

test('a second tap while the sign-in is under way sends nothing more', async () => {
  signIn()
  click('#submit')
  await appears('.modal .choices')
  expect(sentTo('login')).toHaveLength(1)
})

test('the login page is blocked until the event is open', async () => {
  const isBlocked = () => find('#socialLogin')?.closest('[inert]') !== null
  // The demo answers, but only after this delay.
  worker.use(http.get(/myEvents|getWelcome/, () => delay(200)))
  signIn()
  await vi.waitUntil(() => sentTo('myEvents').length > 0)
  expect(isBlocked()).toBe(true)
  await pickEvent('Harbour Walk')
  await vi.waitUntil(() => appCfg.event_name)
  expect(isBlocked()).toBe(true)
  await opens('home')
  await vi.waitUntil(() => !isBlocked())
})

test('a server that does not answer leaves the form as it was, with a clear message', async () => {
  worker.use(http.post('*/login', () => HttpResponse.error()))
  signIn()
  await appears('.modal')
  expect(textIn('.modal__title')).toBe('Connection Unavailable')
  expect(document.querySelector<HTMLInputElement>('#username')?.value).toBe('demo')
  expect(document.querySelector('#submit')?.ariaBusy).toBeNull()
})

// Text that isn't JSON, a number, and a record with values of the wrong kind
test.each(['unreadable', '7', '{"help":{},"register":[]}'])(
  'with "%s" in place of all stored values people sign in as on a new device',
  async (data) => {
    signIn()
    await openEvent('Harbour Walk')
    await homeIsComplete()
    PL.logout()
    await opens('login')
    const unsentActivities = 'finished_2701_4410201'
    for (const key of [...Object.keys(localStorage), unsentActivities])
      localStorage.setItem(key, data)
    await loginPageBeforeShow()
    await vi.waitUntil(() => isShown('#biometric-login-box-fieldset'))
    signIn()
    await openEvent('Harbour Walk')
    await homeIsComplete()
    expect(isShown('#bottom_nav_container .baseTeamLink')).toBe(true)
  },
)

/** Resets the app as a restart does, after which nobody is signed in. */
function restart(): void {
  appCfg.isSignedIn = false
  location.hash = 'login'
}

test('the chosen event becomes the current one, and is taken without asking the next time', async () => {
  signIn()
  // Two people of this account take part in the Lighthouse Run, Ana and Leo.
  await openEvent('Leo')
  expect([appCfg.event_esid, appCfg.user_esid, appCfg.event_name]).toEqual([
    '2702',
    '4410202',
    'Lighthouse Run',
  ])
  restart()
  await opens('login')
  signIn()
  await opens('home')
  expect([appCfg.event_esid, appCfg.user_esid]).toEqual(['2702', '4410202'])
})

/** Chooses an event, and restarts the app without a sign-out. */
async function leaveEvent(name: string): Promise<void> {
  signIn()
  await openEvent(name)
  await homeIsComplete()
  requests.sent.length = 0
  restart()
  // The last request of the login page.
  await vi.waitUntil(() => sentTo('getStrings').length > 0)
  requests.sent.length = 0
}

/** Holds back the demo's answers to a request; returns the function that releases them. */
function hold(path: string): () => void {
  const { promise, resolve } = Promise.withResolvers<void>()
  worker.use(http.all(path, () => promise))
  return resolve
}

test('a return to the last event loads everything in parallel, and home requests nothing twice', async () => {
  await leaveEvent('Harbour Walk')
  const [releaseList, releaseWelcome] = ['*/myEvents', '*/getWelcomeScreensNotInitial'].map(hold)
  signIn()
  await vi.waitUntil(() => sentTo('setCurrentEvent').length > 0)
  releaseList()
  await vi.waitUntil(() => sentTo('myFundraising').length > 0)
  releaseWelcome()
  await opens('home')
  await homeIsComplete()
  const names = requests.sent.map(({ name }) => name)
  // Only the list of events in the top bar is loaded again.
  expect(names.filter((name, at) => names.indexOf(name) < at)).toEqual(['halden/myEvents'])
})

test('the first home of a session begins with the team in the bar, if its data have come before', async () => {
  const releaseWelcome = hold('*/getWelcomeScreensNotInitial')
  signIn()
  await pickEvent('Harbour Walk')
  await vi.waitUntil(() => PL.responses.getUserInfo)
  releaseWelcome()
  await opens('home')
  expect(find('#bottom_nav_container')?.matches('.waiting')).toBe(false)
  expect(isShown('#bottom_nav_container .baseTeamLink')).toBe(true)
})

test('the request for an event that is gone is answered before the next event is requested', async () => {
  await leaveEvent('Harbour Walk')
  const releaseFormer = hold('*/setCurrentEvent/2701/*')
  const data = [{ id: '2702', name: 'Lighthouse Run' }]
  worker.use(http.get('*/myEvents', () => HttpResponse.json({ success: true, data })))
  signIn()
  // The form loses the password once the list of events has loaded.
  await vi.waitUntil(() => !fieldValue('#password'))
  expect(sentTo('setCurrentEvent').map(({ name }) => name)).toEqual([
    'halden/setCurrentEvent/2701/4410201',
  ])
  releaseFormer()
  await vi.waitUntil(() => appCfg.event_esid === '2702')
})

test.each([
  ['got lost', () => HttpResponse.error()],
  ['takes longer than 15 seconds', () => new Promise<Response>(() => {})],
])('the return to an event can be retried if its request %s', async (_, answer) => {
  await leaveEvent('Harbour Walk')
  worker.use(http.get('*/setCurrentEvent/*', answer, { once: true }))
  // The limit of 15 seconds lasts only one in this test.
  const { timeout } = AbortSignal
  const limits = vi.spyOn(AbortSignal, 'timeout')
  limits.mockImplementation((limit) => timeout.call(AbortSignal, limit === 15_000 ? 1000 : limit))
  signIn()
  await appears('.question')
  limits.mockRestore()
  expect(textIn('.question .modal__title')).toBe('Connection Unavailable')
  expect(textIn('.question .modal__buttons')).toBe('RetryLog Out')
  press('Retry')
  await opens('home')
  expect(sentTo('setCurrentEvent')).toHaveLength(2)
})

test('a sign-in doesn’t lead to the last event of another person', async () => {
  await leaveEvent('Harbour Walk')
  signIn('kim', 'kim')
  await appears('.modal .choices')
  expect(sentTo('setCurrentEvent')).toHaveLength(0)
})

test('back from the first page after a sign-in asks whether to leave', async () => {
  signIn()
  await openEvent('Harbour Walk')
  simulate.back()
  expect(textIn('.modal__message')).toBe('Are you sure you want to exit?')
})

test('people who are signed in can’t open the login page by its address', async () => {
  signIn()
  await openEvent('Harbour Walk')
  location.hash = 'login'
  await vi.waitUntil(() => location.hash === '#home')
  expect([currentPage(), appCfg.isSignedIn]).toEqual(['home', true])
})

test('after a sign-out the browser’s back button leads nowhere', async () => {
  signIn()
  await openEvent('Harbour Walk')
  PL.changePage('#my-account')
  await opens('my-account')
  PL.logout()
  await opens('login')
  requests.sent.length = 0
  history.back()
  await vi.waitUntil(() => textIn('.modal__message') === 'Are you sure you want to exit?')
  expect([currentPage(), location.hash]).toEqual(['login', '#login'])
  expect(sentTo('getUserInfo')).toHaveLength(0)
})

test('back from home asks whether to leave, even if people have opened another page before', async () => {
  signIn()
  await openEvent('Harbour Walk')
  PL.changePage('#recent-activity')
  await opens('recent-activity')
  PL.changePage('#home')
  await opens('home')
  simulate.back()
  expect(textIn('.modal__message')).toBe('Are you sure you want to exit?')
})

/** Chooses an event in the list under the top bar. */
async function switchTo(name: string): Promise<void> {
  await appears('.event_list_item')
  const rows = [...document.querySelectorAll<HTMLElement>('.event_list_item')]
  rows.find((row) => row.textContent?.includes(name))?.click()
}

test('a refused event leaves the former one in place', async () => {
  signIn()
  await openEvent('Harbour Walk')
  PL.teamMemberEmailList = { 7: 'leo@example.org' }
  worker.use(
    http.get('*/setCurrentEvent/*', () =>
      HttpResponse.json({ status: 'failed', message: 'Closed' }),
    ),
  )
  await switchTo('Valley Ride')
  await appears('.modal')
  expect(textIn('.modal__message')).toBe('Closed')
  // Text that looks like a number is read from the device's storage as one.
  expect([appCfg.event_esid, getLocalStorageObj('event_esid')]).toEqual(['2701', 2701])
  expect(PL.teamMemberEmailList).toEqual({ 7: 'leo@example.org' })
})

test('without a network another event can still be chosen', async () => {
  signIn()
  await appears('.modal .choices')
  simulate.network('none')
  click('.modal .choices button')
  await appears('.question')
  expect(textIn('.question .modal__title')).toBe('Connection Unavailable')
  press('Close')
  expect(textIn('.modal__title')).toBe('Select an Event:')
  await vi.waitUntil(() => !document.querySelector('.choices')?.matches('[inert]'))
})

test('a choice of event without an answer can be retried, or ends in a sign-out', async () => {
  signIn()
  worker.use(http.get('*/setCurrentEvent/*', () => HttpResponse.error()))
  await pickEvent('Harbour Walk')
  await appears('.question')
  expect(textIn('.question .modal__buttons')).toBe('RetryLog Out')
  press('Log Out')
  await vi.waitUntil(() => !appCfg.isSignedIn)
})

test.each([{ success: 'false' }, { success: true, data: { success: false } }])(
  'people without an event are told so, even if the platform replies %j',
  async (reply) => {
    worker.use(http.get('*/myEvents', () => HttpResponse.json(reply)))
    signIn()
    await appears('.modal')
    expect(textIn('.modal__title')).toBe('No Events')
    click('.modal__buttons .btn')
    await vi.waitUntil(() => !appCfg.isSignedIn)
  },
)

const refusal = { status: 'failed', message: 'Closed' }

test.each([
  ['is refused', 'wifi', refusal, 'Closed'],
  ['is out of reach', 'none', refusal, 'connect to the internet'],
  ['comes after the end of the session', 'wifi', { expiredToken: true }, 'Please relogin'],
])('people whose only event %s are told why and signed out', async (_, network, answer, reason) => {
  worker.use(
    http.get('*/setCurrentEvent/*', () => HttpResponse.json(answer)),
    http.get('*/myEvents', () => {
      simulate.network(network)
      return HttpResponse.json({ success: true, data: [{ id: '2702', name: 'Lighthouse Run' }] })
    }),
  )
  signIn()
  await appears('.modal')
  expect(textIn('.modal__message')).toContain(reason)
  expect(appCfg.isSignedIn).toBe(true)
  click('.modal__buttons .btn:last-child')
  await vi.waitUntil(() => !appCfg.isSignedIn)
})

test('a call in the background that never ends holds up no event', async () => {
  worker.use(http.post('*/setChannelId', () => new Promise(() => {})))
  signIn()
  await vi.waitUntil(() => sentTo('setChannelId').length > 0)
  await openEvent('Harbour Walk')
})

test('of two quick taps on different events the first counts', async () => {
  signIn()
  await appears('.modal .choices')
  for (const button of document.querySelectorAll<HTMLElement>('.modal .choices button'))
    button.click()
  await opens('home')
  expect(sentTo('setCurrentEvent')).toHaveLength(1)
  expect(appCfg.event_esid).toBe('2701')
})

test('an event that was still loading at a sign-out doesn’t open for the next person', async () => {
  const slow = Promise.withResolvers<void>()
  const accept = () => slow.promise.then(() => HttpResponse.json({ status: 'success' }))
  worker.use(http.get('*/setCurrentEvent/2701/*', accept))
  signIn()
  await pickEvent('Harbour Walk')
  // While the event loads, Back signs out.
  simulate.back()
  await vi.waitUntil(() => !appCfg.isSignedIn)
  signIn('kim', 'kim')
  await appears('.modal .choices')
  slow.resolve()
  await pickEvent('Maple School')
  await vi.waitUntil(() => appCfg.event_name)
  await PL.participantKnown()
  expect([appCfg.event_name, PL.getUserInfoFirstName]).toEqual(['Maple School Heart Week', 'Kim'])
})

test('an event of a linked edition opens with that edition’s settings, and sign-out leads back', async () => {
  signIn()
  await openEvent('Harbour Walk')
  appCfg.team_captain = true
  worker.use(
    http.get('*/mobiles/zevora/getMultipleConfig/*', () =>
      HttpResponse.json({ configs: { background_color: { hasConfig: 1, config: '#eef' } } }),
    ),
  )
  await switchTo('Valley Ride')
  await vi.waitUntil(() => PL.background_color === '#eef' && appCfg.event_esid === '3301')
  expect(appCfg.app_name).toBe('zevora')
  expect(appCfg.team_captain).toBe(false)
  // The account's events can be listed here, too.
  await getEvents({ showDialog: true })
  expect(textIn('.modal .choices')).toContain('Lighthouse Run')
  PL.logout()
  expect(appCfg.server_url).toContain('/mobiles/halden')
})

test('a sign-in after an event of another edition is sent for the edition of the app again', async () => {
  signIn()
  await openEvent('Valley Ride')
  expect(appCfg.app_name).toBe('zevora')
  await open('login')
  signIn()
  await opens('home')
  expect(sentTo('login').map(({ name }) => name)).toEqual(['halden/login', 'halden/login'])
})

test('settings that fail to load on the login page load again at the sign-in', async () => {
  signIn()
  await openEvent('Valley Ride')
  const failed = vi.fn(() => HttpResponse.error())
  worker.use(http.get('*/mobiles/halden/getMultipleConfig/*', failed, { once: true }))
  PL.logout()
  await opens('login')
  await vi.waitUntil(() => failed.mock.calls.length > 0)
  closeModal()
  PL.background_color = 'of Valley Ride'
  signIn()
  await openEvent('Harbour Walk')
  expect(PL.background_color).not.toBe('of Valley Ride')
})

/** Makes the next request for the settings of an edition fail. */
function failSettings(edition: string): void {
  const url = `*/mobiles/${edition}/getMultipleConfig/*`
  worker.use(http.get(url, () => HttpResponse.error(), { once: true }))
}

test('settings that fail to load with an event load again with home', async () => {
  failSettings('zevora')
  signIn()
  await openEvent('Valley Ride')
  // The demo has this setting only in the edition of the Valley Ride.
  await vi.waitFor(() => expect(PL.previous_event_logic_enabled).toBe(true))
})

test.each(['Valley Ride', 'Harbour Walk'])(
  'home loads nothing twice if the settings have failed to load after the %s',
  async (former) => {
    signIn()
    await openEvent(former)
    failSettings('halden')
    PL.logout()
    await opens('login')
    closeModal()
    signIn()
    await openEvent('Harbour Walk')
    requests.sent.length = 0
    PL.changePage('#my-account')
    await opens('my-account')
    PL.changePage('#home')
    await opens('home')
    await appears('.event_list_item')
    for (const call of ['myEventInfo', 'getUserInfo']) {
      expect(sentTo(call).length).toBeLessThan(2)
    }
  },
)

test('the linked edition is taken only as an edition code', async () => {
  worker.use(
    http.get('*/setCurrentEvent/*', () =>
      HttpResponse.json({ status: 'success', event: { linked_db: '../../evil.example' } }),
    ),
  )
  signIn()
  await openEvent('Harbour Walk')
  expect(appCfg.app_name).toBe('halden')
})

const listOfEvents = (reply: () => Response | Promise<never>) => () =>
  worker.use(http.get('*/myEvents', reply))

test.each([
  [
    'closes the list of events',
    () => {},
    async () => {
      await appears('.modal .choices')
      // The form has lost the password, so "Log In" is grey.
      expect(find('#submit')?.matches('.submit-disabled')).toBe(true)
      click('.modal__close')
    },
  ],
  ['gets no list of events', listOfEvents(HttpResponse.error), () => {}],
  [
    'is refused the list of events',
    listOfEvents(() => HttpResponse.json({ status: 'failed' })),
    () => {},
  ],
  [
    'goes on to register before the list comes',
    listOfEvents(() => new Promise(() => {})),
    async () => {
      await vi.waitUntil(() => sentTo('myEvents').length > 0)
      click('#login-register-link')
    },
  ],
])('a person who %s is signed out, and leaves nothing behind', async (_, prepare, leave) => {
  prepare()
  signIn()
  await leave()
  await vi.waitUntil(() => sentTo('logout').length > 0)
  expect([appCfg.isSignedIn, appCfg.sessionId, appCfg.user_esid]).toEqual([
    false,
    undefined,
    undefined,
  ])
  expect(PL.refresh_post_data).toBeUndefined()
})

test('a sign-out whose request got lost is sent again', async () => {
  signIn()
  await openEvent('Harbour Walk')
  worker.use(http.get('*/logout', () => HttpResponse.error(), { once: true }))
  PL.logout()
  await vi.waitUntil(() => sentTo('logout').length === 2)
})

test('a sign-in that is answered after a sign-out signs nobody in', async () => {
  const slow = Promise.withResolvers<void>()
  worker.use(http.post('*/login', () => slow.promise))
  signIn()
  await vi.waitUntil(() => sentTo('login').length > 0)
  PL.logout()
  slow.resolve()
  await delay(300)
  expect([appCfg.isSignedIn, sentTo('myEvents')]).toEqual([false, []])
})

test('a slow sign-in is ended if people have gone on to the registration', async () => {
  worker.use(
    http.post('*/login', async () => {
      await delay(100)
      return HttpResponse.json({ success: true, sessionId: 'late' })
    }),
  )
  signIn()
  await open('register-info')
  // `open` has set it to true.
  appCfg.isSignedIn = false
  await vi.waitUntil(() => sentTo('logout').length > 0)
  expect([currentPage(), appCfg.isSignedIn]).toEqual(['register-info', false])
})

test('staff who sign in after a participant find none of their events', async () => {
  signIn()
  await openEvent('Harbour Walk')
  await appears('.event_list_item')
  PL.logout()
  await opens('login')
  signIn('staff', 'staff')
  await opens('check-deposit-admin-find-event')
  expect(isShown('#mobile_home_header_switch_events')).toBe(false)
  expect(textIn('#eventList')).toBe('')
})

test('staff who choose no event for participant mode can switch back to staff mode', async () => {
  signIn('staff', 'staff')
  await opens('check-deposit-admin-find-event')
  await open('my-account')
  click('#my_account_participant_switch_row')
  await appears('.modal .choices')
  click('.modal__close')
  expect(isShown('#my_account_check_admin_switch_row')).toBe(true)
  expect(isShown('#bottom_nav_container')).toBe(false)
  expect(isShown('#topnavbarbell')).toBe(false)
})

test('staff who choose an event without a network can choose again', async () => {
  signIn('staff', 'staff')
  await opens('check-deposit-admin-find-event')
  await open('my-account')
  click('#my_account_participant_switch_row')
  await appears('.modal .choices')
  simulate.network('none')
  await pickEvent('Harbour Walk')
  await appears('.question')
  expect(textIn('.question .modal__buttons')).toBe('RetryClose')
  press('Close')
  closeModal()
  await vi.waitUntil(() => !find('#my-account')?.inert)
  simulate.network('wifi')
  click('#my_account_switch_events_row')
  await openEvent('Harbour Walk')
})

test('staff land in their search and can switch to participant mode and back', async () => {
  signIn('staff', 'staff')
  await opens('check-deposit-admin-find-event')
  await open('my-account')
  await vi.waitUntil(() => isShown('#my_account_user_guide_row'))
  expect(isShown('#my_account_participant_switch_row')).toBe(true)
  click('#my_account_participant_switch_row')
  await openEvent('Harbour Walk')
  await open('my-account')
  expect(isShown('#my-account .back')).toBe(false)
  click('#my_account_check_admin_switch_row')
  await opens('check-deposit-admin-find-event')
  expect(appCfg.checkAdmin).toBe(true)
  await open('my-account')
  click('#my-account .back')
  await opens('check-deposit-admin-find-event')
})

test.each([
  ['their event', 'Harbour Walk'],
  ['its edition', 'Valley Ride'],
])('staff who are back from participant mode have left %s', async (_, event) => {
  signIn('staff', 'staff')
  await opens('check-deposit-admin-find-event')
  await open('my-account')
  click('#my_account_participant_switch_row')
  await openEvent(event)
  await open('my-account')
  click('#my_account_check_admin_switch_row')
  await opens('check-deposit-admin-find-event')
  // The demo has this vendor only in the edition of the Valley Ride.
  expect([appCfg.app_name, PL.check_deposit_vendor]).toEqual(['halden', undefined])
  // Neither a push message nor an address opens participants' pages, such as the AR garden (`tellgrove`).
  simulate.push('', { callFunction: 'openHome' })
  for (const page of ['home', 'tellgrove']) {
    location.hash = page
    await vi.waitUntil(() => location.hash === '#check-deposit-admin-find-event')
  }
  expect(currentPage()).toBe('check-deposit-admin-find-event')
  simulate.back()
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('exit')
})

test('a remembered name shows after the sign-out, and an enabled face sign-in works', async () => {
  click('#remember')
  click('#biometric_input')
  signIn()
  await openEvent('Harbour Walk')
  PL.logout()
  await opens('login')
  expect(document.querySelector<HTMLInputElement>('#username')?.value).toBe('demo')
  expect(document.querySelector<HTMLInputElement>('#password')?.value).toBe('')
  await vi.waitUntil(() => isShown('#bio_submit'))
  simulate.biometrics({ kind: 'face' }, false)
  click('#bio_submit')
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('Bio Authentication failed')
  closeModal()
  simulate.biometrics({ kind: 'face' }, true)
  await vi.waitUntil(() => !document.querySelector('#bio_submit')?.ariaBusy)
  // Unticks the checkbox, so that the name is forgotten.
  click('#remember')
  click('#bio_submit')
  await openEvent('Harbour Walk')
  expect(localStorage.getItem('bioAuth')).toBe('true')
  expect(credentials.rememberedName()).toBeUndefined()
})

test('a face sign-in with an old password doesn’t show the password', async () => {
  credentials.saveBiometrics({ username: 'demo', password: 'old secret' })
  loginPageBeforeShow()
  await vi.waitUntil(() => isShown('#bio_submit'))
  click('#bio_submit')
  await appears('.modal')
  expect(sentTo('login')[0].form.password).toBe('old secret')
  expect([fieldValue('#username'), fieldValue('#password')]).toEqual(['demo', ''])
})

test('nothing of a sign-in is stored without a ticked checkbox', async () => {
  loginPageBeforeShow()
  signIn()
  await appears('.modal .choices')
  expect(fieldValue('#password')).toBe('')
  await openEvent('Harbour Walk')
  PL.logout()
  await opens('login')
  expect([fieldValue('#username'), fieldValue('#password')]).toEqual(['', ''])
  expect(JSON.stringify(localStorage)).not.toContain('"demo"')
})

test('an iPhone stores a typed sign-in once, and offers it at a tap on the field for the name', async () => {
  simulate.handedOver.length = 0
  loginPageBeforeShow()
  // The system is known only after the form shows.
  appCfg.mobileOS = 'ios'
  const ask = vi.spyOn(phonePasswords, 'ask')
  click('#username')
  expect(ask).toHaveBeenCalledOnce()
  await ask.mock.results[0].value
  ask.mockRestore()
  // The owner has closed the offer to type instead, so a second tap doesn't repeat it.
  simulate.password({ username: 'kim', password: 'kim' })
  click('#username')
  for (const _ of ['new', 'known']) {
    signIn()
    await openEvent('Harbour Walk')
    PL.logout()
    await opens('login')
  }

  // This time the offer is accepted, which signs Kim in.
  click('#username')
  await pickEvent('Maple School')
  expect(sentTo('login').map(({ form }) => form.username)).toEqual(['demo', 'demo', 'kim'])
  const entry = { url: 'loadprod.platform.example', username: 'demo', password: 'demo' }
  await vi.waitUntil(() => appCfg.event_name)
  const stored = simulate.handedOver.filter(({ kind }) => kind === 'password')
  expect(stored).toEqual([{ kind: 'password', ...entry }])
})

test('the checkboxes that one person has ticked don’t store the sign-in of the next', async () => {
  credentials.rememberName('kim')
  credentials.saveBiometrics({ username: 'kim', password: 'kim' })
  loginPageBeforeShow()
  expect(isTicked('#remember') && isTicked('#biometric_input')).toBe(true)
  type('#username', 'demo')
  document.querySelector('#username')?.dispatchEvent(new Event('change', { bubbles: true }))
  signIn()
  await openEvent('Harbour Walk')
  expect(credentials.rememberedName()).toBeUndefined()
  expect(await credentials.forBiometrics()).toEqual({ username: '', password: '' })
})

test('a face sign-in stays enabled with its own name, even after another name was typed', async () => {
  const demo = { username: 'demo', password: 'demo' }
  credentials.rememberName('demo')
  credentials.saveBiometrics(demo)
  loginPageBeforeShow()
  await vi.waitUntil(() => isShown('#bio_submit'))
  // An iPhone is asked first whether its owner allows the app to use the face.
  appCfg.mobileOS = 'ios'
  type('#username', 'demi')
  document.querySelector('#username')?.dispatchEvent(new Event('change', { bubbles: true }))
  click('#bio_submit')
  await openEvent('Harbour Walk')
  expect(credentials.rememberedName()).toBe('demo')
  expect(await credentials.forBiometrics()).toEqual(demo)
})

test('the next person’s sign-in removes the former one’s Facebook session and lists, even without a sign-out', async () => {
  simulate.facebook('token of Kim')
  // A volunteer's list of participants, and the note about an unfinished photo.
  const traces = ['halden_2701_volunteer.txt', 'begun.json']
  for (const name of traces) await files.write(name, '[{"name":"Priya Nair"}]')
  const accountOfKim = '4410401'
  setLocalStorageObj('latest_account', accountOfKim)
  signIn()
  await openEvent('Harbour Walk')
  await vi.waitUntil(async () => !(await facebook.accessToken()))
  await vi.waitUntil(async () => !(await files.names()).some((name) => traces.includes(name)))
  simulate.facebook('token of Ana')
  PL.logout()
  await vi.waitUntil(async () => !(await facebook.accessToken()))
})

test('a single sign-on changes neither the remembered name nor the face sign-in', async () => {
  credentials.rememberName('demo')
  credentials.saveBiometrics({ username: 'demo', password: 'demo' })
  loginPageBeforeShow()
  click('#socialLogin')
  await appears('.in-app-browser')
  simulate.browserLoads('https://loadprod.platform.example/done?consid=1001')
  await openEvent('Harbour Walk')
  expect(credentials.rememberedName()).toBe('demo')
  expect(await credentials.forBiometrics()).toEqual({ username: 'demo', password: 'demo' })
})

test('a single sign-on without a network says so once', async () => {
  click('#socialLogin')
  await appears('.in-app-browser')
  simulate.network('none')
  simulate.browserLoads('https://loadprod.platform.example/done?consid=1001')
  await appears('.modal')
  await delay(50)
  expect(document.querySelectorAll('.modal')).toHaveLength(1)
})

test('single sign-on takes a token only from the platform’s own pages', async () => {
  click('#socialLogin')
  await appears('.in-app-browser')
  simulate.browserLoads('https://evil.example/?consid=77')
  simulate.browserLoads('http://loadprod.platform.example/?consid=77')
  expect(sentTo('loginWithConsID')).toHaveLength(0)
  simulate.browserLoads('https://loadprod.platform.example/done?consid=1001')
  await openEvent('Harbour Walk')
  expect(sentTo('loginWithConsID')[0].form.consID).toBe('1001')
})

test.each([
  [
    'by password',
    async () => {
      const answer = hold('*/login')
      signIn()
      await vi.waitUntil(() => sentTo('login').length > 0)
      return answer
    },
  ],
  [
    'on a web page',
    async () => {
      click('#socialLogin')
      await appears('.in-app-browser')
      return () => simulate.browserLoads('https://loadprod.platform.example/done?consid=1001')
    },
  ],
  [
    'by face',
    async () => {
      credentials.saveBiometrics({ username: 'demo', password: 'demo' })
      const recognition = Promise.withResolvers<boolean>()
      const asked = vi.spyOn(biometrics, 'prompt').mockReturnValueOnce(recognition.promise)
      click('#bio_submit')
      await vi.waitUntil(() => asked.mock.calls.length > 0)
      return () => recognition.resolve(true)
    },
  ],
  [
    'with a password of their iPhone',
    async () => {
      appCfg.mobileOS = 'ios'
      const choice = Promise.withResolvers<Credentials>()
      const ask = vi.spyOn(phonePasswords, 'ask').mockReturnValueOnce(choice.promise)
      click('#username')
      expect(ask).toHaveBeenCalledOnce()
      return () => choice.resolve({ username: 'demo', password: 'demo' })
    },
  ],
])('the events of a registration no longer open once people sign in %s', async (_, begin) => {
  simulate.position({ latitude: 44.6, longitude: -63.6 })
  const release = hold('*/getEventsByDistance')
  const searching = PL.getDeviceLocation(true)
  await vi.waitUntil(() => sentTo('getEventsByDistance').length > 0)
  const accept = await begin()
  release()
  await searching
  accept()
  await openEvent('Harbour Walk')
})

test('a second tap on "Log In" does nothing while the app still loads its rooms', async () => {
  const rooms = Promise.withResolvers<boolean>()
  const loading = vi.spyOn(PL, 'loadRooms').mockReturnValueOnce(rooms.promise)
  signIn()
  await vi.waitUntil(() => loading.mock.calls.length > 0)
  click('#submit')
  rooms.resolve(true)
  await openEvent('Harbour Walk')
  expect(sentTo('login')).toHaveLength(1)
  loading.mockRestore()
})

test('a second tap on the face sign-in does nothing while the settings still load', async () => {
  credentials.saveBiometrics({ username: 'demo', password: 'demo' })
  const release = hold('*/getMultipleConfig/*')
  loginPageBeforeShow()
  await vi.waitUntil(() => isShown('#bio_submit'))
  const prompt = vi.spyOn(biometrics, 'prompt')
  click('#bio_submit')
  await vi.waitUntil(() => isShown('.pl-ui-loader'))
  click('#bio_submit')
  release()
  await openEvent('Harbour Walk')
  expect(prompt).toHaveBeenCalledOnce()
  prompt.mockRestore()
})

test('a tap on "Log In" does nothing while a sign-in with a password of the iPhone waits for the settings', async () => {
  appCfg.mobileOS = 'ios'
  simulate.password({ username: 'demo', password: 'demo' })
  const release = hold('*/getMultipleConfig/*')
  loginPageBeforeShow()
  click('#username')
  await vi.waitUntil(() => isShown('.pl-ui-loader'))
  click('#submit')
  release()
  await openEvent('Harbour Walk')
  expect(sentTo('login')).toHaveLength(1)
})

test('the rows that depend on home’s requests appear even while My Account is open', async () => {
  const held = Promise.withResolvers<void>()
  // A handler without a reply leaves the answer to the demo.
  worker.use(
    ...['getRssFeed', 'checkProcessingEnabled'].map((call) =>
      http.get(`*/${call}`, () => held.promise),
    ),
  )
  signIn()
  await openEvent('Harbour Walk')
  await open('my-account')
  const rows = ['#my_account_event_news_row', '#my_account_event_questions_row']
  expect(rows.map((row) => isShown(row))).toEqual([false, false])
  // The rows appear under an open dialog, too.
  createOLMbox({ title: 'Strava', message: 'Disconnect?' })
  held.resolve()
  await vi.waitFor(() => expect(rows.map((row) => isShown(row))).toEqual([true, true]))
})

test('an event without a help page of its own leads to the support site, where there is one', async () => {
  const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})
  signIn()
  await openEvent('Harbour Walk')
  appCfg.urls.help = ''
  await open('my-account')
  expect(isShown('#my_account_need_help_row')).toBe(true)
  click('#my_account_need_help_row')
  expect(opened).toHaveBeenCalledWith('https://support.example/app')
  opened.mockRestore()
  const { support_site } = appCfg
  appCfg.support_site = ''
  reopenPage()
  expect(isShown('#my_account_need_help_row')).toBe(false)
  appCfg.support_site = support_site
})

const on = { hasConfig: 1, config: 'true' }

/** Shows the login page as on a phone that has never reached the platform. */
async function startWithoutSettings(): Promise<void> {
  Object.assign(PL, settingsState.app())
  worker.use(http.get('*/getMultipleConfig/*', () => HttpResponse.error(), { once: true }))
  await loginPageBeforeShow()
  expect(isShown('#participant_tracking_card')).toBe(false)
  const configs = { participant_tracking_enabled: on, selfcheckin_frictionlessregistration: on }
  worker.use(http.get('*/getMultipleConfig/*', () => HttpResponse.json({ configs })))
}

test.each([
  ['the app returns', simulate.resume],
  [
    'the network is back',
    () => {
      simulate.network('none')
      simulate.network('wifi')
    },
  ],
])(
  'a login page that opened without its settings completes itself once %s',
  async (_, comeBack) => {
    await startWithoutSettings()
    type('#username', 'half written')
    comeBack()
    await vi.waitUntil(() => isShown('#participant_tracking_card'))
    expect(textIn('#login-register-link')).toBe('Register Now')
    expect(fieldValue('#username')).toBe('half written')
  },
)

test('people who could not sign in for a while can do so without a new start of the app', async () => {
  const configs = { login_unavailable_prompt: on }
  worker.use(
    http.get('*/getMultipleConfig/*', () => HttpResponse.json({ configs }), { once: true }),
  )
  await loginPageBeforeShow()
  signIn()
  await appears('.modal')
  expect(textIn('.modal__title')).toBe('Login Unavailable')
  closeModal()
  signIn()
  await appears('.modal .choices')
})

test('the registration finds the app’s events even before the settings have loaded', async () => {
  await startWithoutSettings()
  // The registration begins with the events near this position.
  simulate.position({ latitude: 44.6, longitude: -63.6 })
  click('#login-register-link')
  await opens('register-zip')
})

test('the registration link shows a message if people can register neither in the app nor by a link', async () => {
  const { urls } = appCfg
  appCfg.urls = {}
  Object.assign(PL, settingsState.app())
  click('#login-register-link')
  await appears('.connection-box')
  appCfg.urls = urls
})

/** Signs in on the web page of the Classy back end; `reply` is the platform's answer to the token. */
async function signInByClassy(reply: object): Promise<void> {
  const configs = { api_classname: { hasConfig: 1, config: 'ClassyClass' } }
  worker.use(
    http.get('*/getMultipleConfig/*', () => HttpResponse.json({ configs })),
    http.post('*/loginWithConsID', () => HttpResponse.json(reply)),
  )
  await loginPageBeforeShow()
  expect(isShown('#login .credentials')).toBe(false)
  click('#submit')
  await appears('.in-app-browser')
  simulate.browserLoads('https://loadprod.platform.example/done?accessToken=7&state=a')
  expect(isShown('#login')).toBe(false)
}

test('after a Classy sign-in the login page shows, and is busy until the event is open', async () => {
  const releaseWelcome = hold('*/getWelcomeScreensNotInitial')
  const data = [{ id: '2701', name: 'Harbour Walk' }]
  worker.use(http.get('*/myEvents', () => HttpResponse.json({ success: true, data })))
  await signInByClassy({ sessionId: '1', user_esid: '4410201' })
  await vi.waitUntil(() => sentTo('getWelcomeScreensNotInitial').length > 0)
  expect(['#login', '.pl-ui-loader'].map(isShown)).toEqual([true, true])
  releaseWelcome()
  await opens('home')
  expect(['#login', '.pl-ui-loader'].map(isShown)).toEqual([false, false])
  // Loads the demo's settings again for the next test.
  worker.resetHandlers()
  await loginPageBeforeShow()
})

test('a Classy event signs in on its own page; a refusal brings the login page back', async () => {
  await signInByClassy({ success: false })
  await appears('.modal')
  // Odd, but kept: parameters that follow the token are sent with it.
  expect(sentTo('loginWithConsID')[0].form.consID).toBe('7&state=a')
  await vi.waitUntil(() => isShown('#login'))
  expect(isShown('.pl-ui-loader')).toBe(false)
  worker.resetHandlers()
  await loginPageBeforeShow()
  expect(isShown('#login .credentials')).toBe(true)
})

test('after a Classy event people can sign in by name and password at once, even if no settings load', async () => {
  const configs = { api_classname: { hasConfig: 1, config: 'ClassyClass' } }
  worker.use(http.get('*/mobiles/zevora/getMultipleConfig/*', () => HttpResponse.json({ configs })))
  signIn()
  await openEvent('Valley')
  expect(isShown('#login .credentials')).toBe(false)
  worker.use(http.get('*/getMultipleConfig/*', () => HttpResponse.error()))
  PL.logout()
  await opens('login')
  expect(isShown('#login .credentials')).toBe(true)
  signIn()
  await appears('.modal .choices')
})

test('an idle hour and each return renew the session; after sign-out nothing does', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const hour = 60 * 60_000
  signIn()
  await openEvent('Harbour Walk')
  vi.advanceTimersByTime(hour - 60_000)
  document.dispatchEvent(new Event('touchstart'))
  vi.advanceTimersByTime(hour - 60_000)
  expect(sentTo('loginKeepAlive')).toHaveLength(0)
  vi.advanceTimersByTime(60_000)
  await vi.waitUntil(() => sentTo('loginKeepAlive').length === 1)
  expect(sentTo('loginKeepAlive')[0].form.username).toBe('demo')
  simulate.resume()
  await vi.waitUntil(() => sentTo('loginKeepAlive').length === 2)
  PL.logout()
  simulate.resume()
  vi.advanceTimersByTime(2 * hour)
  vi.useRealTimers()
  expect(sentTo('loginKeepAlive')).toHaveLength(2)
})

test('a renewal that fails is tried once more, however many calls are refused', async () => {
  signIn()
  await openEvent('Harbour Walk')
  const ended = () => HttpResponse.json({ expiredToken: true })
  worker.use(
    http.post('*/loginKeepAlive', () => HttpResponse.error()),
    http.get('*/getThings', ended),
  )
  const before = sentTo('loginKeepAlive').length
  simulate.resume()
  await Promise.all(Array.from({ length: 9 }, () => fetchReply(address('getThings'))))
  expect(sentTo('loginKeepAlive')).toHaveLength(before + 2)
  expect(textIn('.modal__title')).toBe('Session Timeout')
})

test.each([
  [0, 100, ''],
  [100, 0, ''],
  [0, 100, ', at the second try'],
])(
  'an ended session is renewed unnoticed at a return, in %i ms, with a refusal after %i ms%s',
  async (renewing, refusing, secondTry) => {
    signIn()
    await openEvent('Harbour Walk')
    let hasEnded = true
    const renew = async () => {
      await delay(renewing)
      hasEnded = false
      return HttpResponse.json({ success: true })
    }
    const answer = async () => {
      const reply = hasEnded ? { expiredToken: true } : { success: true }
      await delay(refusing)
      return HttpResponse.json(reply)
    }
    worker.use(http.post('*/loginKeepAlive', renew), http.get('*/getThings', answer))
    // A phone that wakes up has its network only a moment later.
    if (secondTry)
      worker.use(http.post('*/loginKeepAlive', () => HttpResponse.error(), { once: true }))
    const asking = fetchReply(address('getThings'))
    simulate.resume()
    expect((await asking).reply).toEqual({ success: true })
    expect(isShown('.session-box')).toBe(false)
  },
)
