import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import '../../assets/index.css'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, painted, press, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { openEvent, pickEvent, signIn } from '../../tests/sign-in'
import { appCfg } from '../core/config'
import { find, isShown } from '../core/drawing'
import { awaitEdition } from '../core/edition/load'
import { isFirstPage } from '../core/pages'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { address, fetchReply } from '../core/server/request'
import { save, toPlatform } from '../core/server/save'
import { setLocalStorageObj } from '../core/store'
import { pause } from '../core/time'

// The ids in `demo/events.ts`
const harbourWalk = '2701'
const lighthouseRun = '2702'
const valleyRide = '3301'
const mapleSchool = '4101'
const [ana, leo] = ['4410201', '4410202']

const requests = recordRequests()
const switcher = '#mobile_home_header_switch_events'
/** The button that opens the list, once the events have loaded. */
const readySwitcher = `${switcher}:not([disabled])`

beforeEach(async () => {
  localStorage.clear()
  // Prevents the welcome page from showing before home, in the editions of Harbour Walk and Valley Ride.
  for (const edition of ['halden', 'zevora']) setLocalStorageObj(`loggedIn${edition}`, 1)
  await open('login')
})
afterEach(async () => {
  PL.logout()
  await opens('login')
})

async function openList(): Promise<void> {
  await appears(readySwitcher)
  click(switcher)
  expect(isShown('#eventList')).toBe(true)
}

async function switchTo(name: string): Promise<void> {
  await openList()
  const rows = [...document.querySelectorAll<HTMLElement>('.event_list_item')]
  rows.find((row) => row.textContent?.includes(name))?.click()
}

/** Holds back the settings of Valley Ride's edition until the returned promise is resolved. */
function slowSettings(): PromiseWithResolvers<void> {
  const slow = Promise.withResolvers<void>()
  worker.use(
    http.get('*/mobiles/zevora/getMultipleConfig/*', async () => {
      await slow.promise
      return HttpResponse.json({ configs: {} })
    }),
  )
  return slow
}

test.each([
  ['#12324a', 'rgb(255, 255, 255)'],
  ['#fdf0ef', 'rgb(20, 23, 28)'],
])(
  'the greeting and the names of events are readable on an event’s own colour %s',
  async (colour, textColour) => {
    signIn()
    await openEvent('Harbour Walk')
    PL.background_color = colour
    await open('my-account')
    await open('home')
    await openList()
    const colourOf = (place: string) => getComputedStyle(find(place) as HTMLElement).color
    const places = ['#fundraising-name-welcome', '.eventname', '#home .card:not(.hero) h2']
    await vi.waitUntil(() => colourOf('.eventname') === textColour)
    // The last one is on a card, which stays white.
    expect(places.map(colourOf)).toEqual([textColour, textColour, 'rgb(20, 23, 28)'])
  },
)

test('the list marks the current event, and closes by a tap beside it or by Escape', async () => {
  // Prevents the dialog in which Leo, who is new, chooses his social channels.
  worker.use(http.get('*/getUserSocialChannels', () => HttpResponse.error()))
  signIn()
  await openEvent('Leo')
  await openList()
  expect(textIn('.event_list_item[aria-current] .eventname')).toContain('Leo Torres')
  click('.switch_events_backdrop')
  expect(isShown('#eventList')).toBe(false)

  click(switcher)
  find('.event_list_item')?.focus()
  document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }))
  expect(isShown('#eventList')).toBe(false)
  expect(document.activeElement).toBe(find(switcher))
})

test('after the event of a family member, the account’s owner enters their own events again', async () => {
  signIn()
  await openEvent('Leo')
  requests.sent.length = 0
  await switchTo('Harbour Walk')
  await vi.waitUntil(() => appCfg.event_esid === harbourWalk)
  expect([appCfg.user_esid, requests.to('setCurrentEvent')[0].name]).toEqual([
    ana,
    `halden/setCurrentEvent/${harbourWalk}/${ana}`,
  ])
})

test.each([
  ['one event', '', true],
  ['several', 'My Events', false],
])('for people with %s the label above the event’s name is "%s"', async (_, label, hasOne) => {
  // If the platform leaves these two ids empty, `id` and the account's own id count.
  const data = [{ esid: '', id: harbourWalk, user_esid: '', name: 'Harbour Walk' }]
  if (hasOne) worker.use(http.get('*/myEvents', () => HttpResponse.json({ success: true, data })))
  signIn()
  if (!hasOne) await pickEvent('Harbour Walk')
  await opens('home')
  // The events load at the sign-in, and again for the switcher.
  await vi.waitUntil(() => requests.to('myEvents').length > 1)
  await vi.waitUntil(() => find<HTMLButtonElement>(switcher)?.disabled === hasOne)
  expect(
    isShown('#mobile_home_header_my_events') ? textIn('#mobile_home_header_my_events') : '',
  ).toBe(label)
})

test('a family in one event keeps its list while home loads anew', async () => {
  const subUsers = [
    { id: ana, first_name: 'Ana', last_name: 'Torres' },
    { id: leo, first_name: 'Leo', last_name: 'Torres' },
  ]
  const data = [{ id: lighthouseRun, name: 'Lighthouse Run', subUsers }]
  worker.use(http.get('*/myEvents', () => HttpResponse.json({ success: true, data })))
  signIn()
  await openEvent('Ana')
  await appears(readySwitcher)
  const loading = PL.getEventsHomePage()
  expect(isShown('#mobile_home_header_my_events')).toBe(true)
  await loading
})

test('a garbled dash in the name of an event is repaired everywhere', async () => {
  const garbled = (place: string) => `${place} \u00e2\u20ac\u201c Halifax`
  const events = [
    { id: harbourWalk, name: garbled('Walk') },
    { id: lighthouseRun, name: garbled('Run') },
  ]
  const info = { name: 'Walk', display_name: garbled('Harbour'), date: '2027-05-15' }
  worker.use(
    http.get('*/myEvents', () => HttpResponse.json({ success: true, data: events })),
    http.get('*/myEventInfo', () => HttpResponse.json({ data: info })),
  )
  signIn()
  await openEvent('Walk - Halifax')
  await vi.waitUntil(() => textIn('#topnavbar_event_name_text') === 'Harbour - Halifax')
})

test('a refused list of events leaves the one that is there', async () => {
  signIn()
  await openEvent('Harbour Walk')
  await appears(readySwitcher)
  worker.use(http.get('*/myEvents', () => HttpResponse.json({ success: false, status: 'failed' })))
  await PL.getEventsHomePage()
  expect(textIn('.modal__title')).toBe('Connection Unavailable')
  click('.modal__close')
  await openList()
  expect(PL.eventsLength).toBeGreaterThan(1)
})

test('after an event of a linked edition, one of our own brings our settings and links back', async () => {
  const link = (content: string) => ({ data: [{ urls: { name: 'register', content } }] })
  worker.use(
    http.get('*/mobiles/zevora/getUrls', () => HttpResponse.json(link('https://ride.example/'))),
    http.get('*/mobiles/halden/getUrls', () => HttpResponse.json(link(''))),
  )
  signIn()
  await openEvent('Valley Ride')
  await vi.waitUntil(() => appCfg.urls.register === 'https://ride.example/')
  requests.sent.length = 0
  await switchTo('Harbour Walk')
  await vi.waitUntil(() => appCfg.event_esid === harbourWalk && isShown('#home'))
  expect(appCfg.server_url).toContain('/mobiles/halden')
  expect(requests.to('getMultipleConfig')[0].name).toContain('halden')

  await switchTo('Valley Ride')
  await vi.waitUntil(() => appCfg.urls.register === 'https://ride.example/')
  PL.logout()
  await opens('login')
  expect(isShown('#login-register-link')).toBe(false)
})

test('an event opens without its edition’s settings if they take long, and home has them once they come', async () => {
  const slow = slowSettings()
  signIn()
  await appears('.modal .choices')
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const opening = openEvent('Valley Ride')
  await vi.waitUntil(() => appCfg.app_name === 'zevora')
  expect(isShown('.pl-ui-loader')).toBe(true)
  // The login form stays as it is until home opens.
  expect(find<HTMLInputElement>('#username')?.value).toBe('demo')
  vi.advanceTimersByTime(5000)
  await opening
  vi.useRealTimers()
  requests.sent.length = 0
  slow.resolve()
  // Home loads anew, now with the settings.
  await vi.waitUntil(() => requests.to('myEventInfo').length > 0)
})

test('while the first event opens, the focus is not on the blocked login page', async () => {
  const slow = slowSettings()
  signIn()
  await appears('.modal .choices')
  find('.modal .choices .btn:last-child')?.focus()
  const opening = openEvent('Valley Ride')
  await vi.waitUntil(() => appCfg.app_name === 'zevora')
  await painted()
  expect(document.activeElement).toBe(document.body)
  slow.resolve()
  await opening
  expect(document.activeElement?.id).toBe('home')
})

/** Sends an entry, for which a change of event has to wait. */
const enter = () => save({ name: 'Ana Bell, $25.00', send: toPlatform(address('addGift')) })

test('a chain of uploads ends with its event, and doesn’t keep people from leaving it', async () => {
  const upload = toPlatform(address('saveAppleWorkout'))
  worker.use(
    http.post('*/saveAppleWorkout', async () => {
      await delay(20)
      return HttpResponse.json({})
    }),
  )
  signIn()
  await openEvent('Harbour Walk')
  const uploading = (async () => {
    while ((await upload()).outcome === 'taken');
  })()
  await switchTo('Lighthouse Run - Ana')
  await vi.waitUntil(() => appCfg.event_esid === lighthouseRun)
  await uploading
})

test('an entry waits during a change of event, and is sent if the change is refused', async () => {
  signIn()
  await openEvent('Harbour Walk')
  const refusal = Promise.withResolvers<Response>()
  worker.use(
    http.get('*/setCurrentEvent/*', () => refusal.promise),
    http.post('*/addGift', () => HttpResponse.json({ success: true })),
  )
  requests.sent.length = 0
  await switchTo('Valley Ride')
  await vi.waitUntil(() => requests.to('setCurrentEvent').length > 0)
  // Every page is blocked, not only the open one.
  expect(find('#general-cash-donation')?.inert).toBe(true)
  const entry = enter()
  await pause(50)
  expect(requests.to('addGift')).toHaveLength(0)
  refusal.resolve(HttpResponse.json({ status: 'failed', message: 'Closed' }))
  await appears('.modal')
  expect(textIn('.modal__message')).toBe('Closed')
  expect((await entry).outcome).toBe('taken')
  expect(find('#home')?.inert).toBe(false)
})

test.each([
  ['Retry', 'home', valleyRide],
  ['Log Out', 'login', undefined],
])('after a change of event without an answer people can choose "%s"', async (way, page, event) => {
  signIn()
  await openEvent('Harbour Walk')
  const lost = () => HttpResponse.error()
  const refused = () => HttpResponse.json({ status: 'failed', message: 'Closed' })
  // Later requests get the demo's reply.
  const replies = [lost, refused]
  worker.use(http.get('*/setCurrentEvent/*', () => replies.shift()?.()))
  requests.sent.length = 0
  await switchTo('Valley Ride')
  await appears('.question')
  const entry = enter()
  expect(textIn('.question .modal__message')).toContain('connect to the internet')
  expect(textIn('.question .modal__buttons')).toBe('RetryLog Out')
  // Back means Retry here: people can't stay, because the lost request may have changed the event all the same.
  simulate.back()
  await vi.waitUntil(() => textIn('.question .modal__message') === 'Closed')
  press(way)
  await opens(page)
  await vi.waitUntil(() => appCfg.event_esid === event)
  expect((await entry).outcome).toBe('dropped')
  expect(requests.to('addGift')).toHaveLength(0)
  const events = requests.to('setCurrentEvent').map(({ name }) => name.split('/')[2])
  expect(new Set(events)).toEqual(new Set([valleyRide]))
})

test('a change of event names the slow entry for which it waits', async () => {
  signIn()
  await openEvent('Harbour Walk')
  await appears(readySwitcher)
  worker.use(http.post('*/addGift', () => new Promise<Response>(() => {})))
  enter()
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true })
  await switchTo('Valley Ride')
  // After 5 seconds the app asks whether to go on, and then waits 15 more for the entry's answer.
  vi.advanceTimersByTime(5000)
  await appears('.question')
  press('Continue')
  await vi.waitUntil(() => !isShown('.question'))
  await pause(50)
  vi.advanceTimersByTime(15_000)
  await appears('.question')
  vi.useRealTimers()
  expect(textIn('.question .modal__message')).toMatch(/^Ana Bell, \$25.00 This is still on its way/)
  press('Close')
})

test('people stay in their event if the network is gone during a change', async () => {
  signIn()
  await openEvent('Harbour Walk')
  await appears(readySwitcher)
  worker.use(http.get('*', () => HttpResponse.error()))
  requests.sent.length = 0
  await switchTo('Valley Ride')
  await appears('.question')
  expect(textIn('.question .modal__buttons')).toBe('RetryClose')
  press('Close')
  await vi.waitUntil(() => !find('#home')?.inert)
  expect([appCfg.event_esid, requests.to('setCurrentEvent')]).toEqual([harbourWalk, []])
})

test('a spinner shows between two events, even if another request ends meanwhile', async () => {
  signIn()
  await openEvent('Harbour Walk')
  const slow = slowSettings()
  await switchTo('Valley Ride')
  await vi.waitUntil(() => !isShown('.page'))
  await showLoaderUntil(Promise.resolve())
  expect(isShown('.pl-ui-loader')).toBe(true)
  slow.resolve()
  await vi.waitUntil(() => isShown('#home') && !isShown('.pl-ui-loader'))
})

test('a page that people open during a change of event is blocked until the answer comes', async () => {
  signIn()
  await openEvent('Harbour Walk')
  const refusal = Promise.withResolvers<Response>()
  worker.use(http.get('*/setCurrentEvent/*', () => refusal.promise))
  await switchTo('Valley Ride')
  PL.changePage('#my-account')
  await opens('my-account')
  expect([find('#my-account')?.inert, isShown('.pl-ui-loader[data-page]')]).toEqual([true, true])
  refusal.resolve(HttpResponse.json({ status: 'failed', message: 'Closed' }))
  await appears('.modal')
  expect(isShown('.pl-ui-loader[data-page]')).toBe(false)
  click('.modal .btn')
})

const wayOut = 'Are you sure you want to exit?'

test.each([
  ['home', ['recent-activity', 'home'], []],
  ['a page of the former event', ['base-messages', 'base-fundraise'], []],
  [
    'a page of the former event, followed by welcome screens,',
    ['base-messages', 'base-fundraise'],
    ['welcome-page'],
  ],
] as const)(
  'after a change of event on %s the back button asks whether to exit',
  async (_, pages, between) => {
    signIn()
    await openEvent('Harbour Walk')
    await appears(readySwitcher)
    for (const page of pages) {
      PL.changePage(`#${page}`)
      await opens(page)
    }
    const data = between.map(() => ({ sort_order: 0, header: 'Welcome', body: 'Here' }))
    worker.use(http.get('*/getWelcomeScreensNotInitial', () => HttpResponse.json({ data })))
    await switchTo('Lighthouse Run - Ana')
    await vi.waitUntil(() => appCfg.event_esid === lighthouseRun)
    for (const page of [...between, 'home']) {
      await vi.waitUntil(() => isShown(`#${page}`))
      simulate.back()
      expect(textIn('.modal__message')).toBe(wayOut)
      click('.modal__buttons .btn:last-child')
      if (page === 'welcome-page') click('.mobile_welcome_page_next')
    }
  },
)

test('a page that people open while the next event loads stays open', async () => {
  signIn()
  await openEvent('Harbour Walk')
  // Back must not lead to these pages of the former event later.
  for (const page of ['register-info', 'base-messages'] as const) {
    PL.changePage(`#${page}`)
    await opens(page)
  }
  const slow = slowSettings()
  await switchTo('Valley Ride')
  await vi.waitUntil(() => !isShown('.page'))
  location.hash = 'my-account'
  await opens('my-account')
  slow.resolve()
  await awaitEdition()
  await vi.waitUntil(isFirstPage)
  expect([isShown('#my-account'), isShown('#home')]).toEqual([true, false])
  // The number on the bell doesn't wait for a visit of home.
  await vi.waitUntil(() => isShown('#navbar-bell-circle'))
  simulate.back()
  expect(textIn('.modal__message')).toBe(wayOut)
})

test('the next event opens although the entry for which it has waited changes the page', async () => {
  signIn()
  await openEvent('Harbour Walk')
  const slow = Promise.withResolvers<void>()
  const send = () => slow.promise.then(() => ({ outcome: 'taken' }) as const)
  save({ name: 'Ana Bell, $25.00', send }).then(() => PL.changePage('#base-fundraise'))
  await switchTo('Lighthouse Run - Ana')
  slow.resolve()
  await vi.waitUntil(() => appCfg.event_esid === lighthouseRun && isShown('#home'))
})

test.each([
  ['request', '*/addWalk', 'Lighthouse Run - Ana'],
  ['request for an edition’s settings', '*/mobiles/zevora/getMultipleConfig/*', 'Valley Ride'],
])(
  'the next person can enter an event although the former one’s %s is unanswered',
  async (_, call, event) => {
    signIn()
    await openEvent('Harbour Walk')
    const [asked, slow] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()]
    worker.use(
      http.all(call, async () => {
        asked.resolve()
        await slow.promise
        return HttpResponse.json({ success: true })
      }),
    )
    const walking = fetchReply(address('addWalk'), { type: 'POST', silent: true })
    await switchTo(event)
    await asked.promise
    PL.logout()
    await opens('login')
    signIn('kim', 'kim')
    await pickEvent('Maple School')
    await vi.waitUntil(() => appCfg.event_esid === mapleSchool && isShown('.page:not(#login)'))
    await vi.waitUntil(() => !isShown('.pl-ui-loader'))
    slow.resolve()
    await walking
  },
)
