import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import '../../assets/index.css'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { click, open, opens, shownText, signedIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { closeModal } from '../core/dialogs/dialogs'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { browsers } from '../device/browsers'
import type { WelcomeScreen } from './welcome-page'

const requests = recordRequests()
const asked = () =>
  requests.sent.map(({ name }) => name).filter((name) => name.includes('getWelcomeScreens'))
const title = () => shownText('.mobile_welcome_page_title')
/** Taps "Next", and waits until the tap is handled, as there is time between two taps of a person. */
const next = () => {
  click('.mobile_welcome_page_next')
  return delay(0)
}

const screen = (sort_order: number | string, fields: Partial<WelcomeScreen> = {}) => ({
  sort_order,
  image: '//platform.example/pictures/walk.svg',
  header: `Screen ${sort_order}`,
  body: 'Welcome',
  external_url: null,
  ...fields,
})

/** Sets the platform's answer to the request for the first list of screens. */
function reply(body: object): void {
  worker.use(http.get('*/getWelcomeScreens', () => HttpResponse.json(body)))
}

beforeEach(async () => {
  localStorage.clear()
  await open('login')
  signedIn()
  requests.sent.length = 0
})

afterEach(() => {
  closeModal()
  PL.logout()
  return opens('login')
})

test('the screens show in their order before the page, where the back button asks whether to exit', async () => {
  const track = vi.spyOn(PL, 'gaTrackEvent')
  reply({ data: [screen('1'), screen(3), screen('0')] })
  await PL.openAfterWelcome('#my-account')
  await opens('welcome-page')
  expect(title()).toBe('Screen 0')
  await next()
  expect(title()).toBe('Screen 1')
  expect(document.activeElement?.textContent).toBe('Screen 1')
  expect(track.mock.lastCall).toEqual(['mobile welcome', 'Screen 0', 'next'])
  await next()
  await opens('my-account')
  simulate.back()
  expect(shownText('.modal__message')).toBe('Are you sure you want to exit?')
  track.mockRestore()
})

test('the back button shows the screen before, but never a screen from the page after them', async () => {
  reply({ data: [screen(0), screen(1), screen(2)] })
  await PL.openAfterWelcome('#my-account')
  await opens('welcome-page')
  await next()
  await next()
  simulate.back()
  await vi.waitUntil(() => title() === 'Screen 1')
  await next()
  await next()
  await opens('my-account')
  simulate.back()
  expect(shownText('.modal__message')).toBe('Are you sure you want to exit?')
})

test('the screens lead back to the page from which they were opened', async () => {
  PL.changePage('#home')
  await opens('home')
  reply({ data: [screen(0), screen(1)] })
  await PL.openAfterWelcome('#home')
  await opens('welcome-page')
  await next()
  await next()
  await opens('home')
})

test('"Skip" opens the page at once, and analytics get the name of the screen', async () => {
  const track = vi.spyOn(PL, 'gaTrackEvent')
  await PL.openAfterWelcome('#my-account')
  await opens('welcome-page')
  click('.mobile_welcome_page_skip')
  expect(track.mock.lastCall).toEqual(['mobile welcome', 'welcome 1', 'skip'])
  await opens('my-account')
  track.mockRestore()
})

test('each sign-in shows one list; the first one is for an edition new to the device', async () => {
  await PL.openAfterWelcome('#home')
  await opens('welcome-page')
  await PL.openAfterWelcome('#home')
  await opens('home')
  expect(asked()).toEqual(['halden/getWelcomeScreens'])

  PL.logout()
  await opens('login')
  signedIn()
  worker.use(
    http.get('*/getWelcomeScreensNotInitial', () => HttpResponse.json({ data: [screen(0)] })),
  )
  await PL.openAfterWelcome('#home')
  await opens('welcome-page')
  expect(asked()[1]).toBe('halden/getWelcomeScreensNotInitial')
})

test.each([{ data: [] }, { data: [screen(1)] }, { status: 'success' }])(
  'the reply %j has nothing to show: the later list is asked for, then the page opens',
  async (body) => {
    reply(body)
    await PL.openAfterWelcome('#home')
    await opens('home')
    expect(asked()).toHaveLength(2)
  },
)

test('a list that fails says so over the page', async () => {
  worker.use(http.get('*/getWelcomeScreens', () => HttpResponse.error()))
  await PL.openAfterWelcome('#my-account')
  await opens('my-account')
  expect(shownText('.modal__title')).toBe('Connection Unavailable')
})

test('a list that takes long is not waited for, and not shown when it comes', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  let arrive = () => {}
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve
  })
  worker.use(
    http.get('*/getWelcomeScreens', async () => {
      await arrival
      return HttpResponse.json({ data: [screen(0)] })
    }),
  )
  const isOpen = PL.openAfterWelcome('#my-account')
  vi.advanceTimersByTime(4000)
  await isOpen
  vi.runAllTimers()
  vi.useRealTimers()
  await opens('my-account')
  arrive()
  await delay(100)
  expect(currentPage()).toBe('my-account')
})

test('people who sign out while the list loads stay signed out', async () => {
  worker.use(http.get('*/getWelcomeScreens', () => delay(100).then(() => HttpResponse.json({}))))
  const isDecided = PL.openAfterWelcome('#home')
  PL.logout()
  await isDecided
  await delay(50)
  expect(currentPage()).toBe('login')
})

test.each([
  { external_url: 'https://charity.example/why', image: '//platform.example/walk.svg', taps: 2 },
  { external_url: 'https://charity.example/why', image: '//platform.example/walk.mp4', taps: 1 },
  { external_url: 'null', image: '//platform.example/walk.svg', taps: 0 },
  { external_url: 'javascript:alert(1)', image: null, taps: 0 },
])('with $external_url and $image taps open a link $taps times', async ({ taps, ...fields }) => {
  const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})
  reply({ data: [screen(0), screen(1, { ...fields, button_text: 'Why' })] })
  await PL.openAfterWelcome('#home')
  await opens('welcome-page')
  await next()
  for (const control of document.querySelectorAll<HTMLElement>(
    '.mobile_welcome_page_top > *, .mobile_welcome_page_image_button',
  )) {
    control.click()
  }
  expect(opened.mock.calls).toEqual(Array(taps).fill(['https://charity.example/why']))
  opened.mockRestore()
})

test('a missing picture is replaced by an icon, and "Next" stays in its place', async () => {
  reply({
    data: [
      screen(0, { image: 'https://', body: 'Short' }),
      screen(1, { header: 'Long '.repeat(30), body: 'Long '.repeat(500) }),
    ],
  })
  await PL.openAfterWelcome('#home')
  await opens('welcome-page')
  const isVisible = (part: string) =>
    document.querySelector(`.mobile_welcome_page_top ${part}`)?.checkVisibility()
  await vi.waitUntil(() => !isVisible('img'))
  expect(isVisible('i')).toBe(true)

  const place = () => document.querySelector('.mobile_welcome_page_next')?.getBoundingClientRect()
  const before = place()
  await next()
  expect(place()).toEqual(before)
  await vi.waitUntil(() => !isVisible('i'))
})
