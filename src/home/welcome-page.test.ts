import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import '../../assets/index.css'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { click, open, opens, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { closeModal } from '../core/dialogs/dialogs'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { browsers } from '../device/browsers'
import { emit } from '../device/events'
import type { WelcomeScreen } from './welcome-page'

const requests = recordRequests()
const asked = () =>
  requests.sent.map(({ name }) => name).filter((name) => name.includes('getWelcomeScreens'))
const title = () => textIn('.mobile_welcome_page_title')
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
  // Without a screen at position 2, the one at 3 never shows.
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
  expect(textIn('.modal__message')).toBe('Are you sure you want to exit?')
  track.mockRestore()
})

test('Back returns to the previous screen, but not from the next page to the screens', async () => {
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
  expect(textIn('.modal__message')).toBe('Are you sure you want to exit?')
})

test('the page after the screens opens even if it was open before them', async () => {
  PL.changePage('#home')
  await opens('home')
  reply({ data: [screen(0), screen(1)] })
  await PL.openAfterWelcome('#home')
  await opens('welcome-page')
  await next()
  await next()
  await opens('home')
})

test('"Skip" opens the page at once, and reports the number of the screen to analytics', async () => {
  const track = vi.spyOn(PL, 'gaTrackEvent')
  await PL.openAfterWelcome('#my-account')
  await opens('welcome-page')
  click('.mobile_welcome_page_skip')
  expect(track.mock.lastCall).toEqual(['mobile welcome', 'welcome 1', 'skip'])
  await opens('my-account')
  track.mockRestore()
})

test('each sign-in shows its screens once; later ones have other screens than the first on this device', async () => {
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

test('if the screens can’t be loaded, the page opens with a dialog that says so', async () => {
  worker.use(http.get('*/getWelcomeScreens', () => HttpResponse.error()))
  await PL.openAfterWelcome('#my-account')
  await opens('my-account')
  expect(textIn('.modal__title')).toBe('Connection Unavailable')
})

test('after four seconds the page opens without the screens, which don’t show later either', async () => {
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
  const opening = PL.openAfterWelcome('#my-account')
  vi.advanceTimersByTime(4000)
  await opening
  // Once the real timers are back, those that are still waiting would never run.
  vi.runAllTimers()
  vi.useRealTimers()
  await opens('my-account')
  arrive()
  await delay(100)
  expect(currentPage()).toBe('my-account')
})

test('people who sign out while the list loads stay signed out', async () => {
  worker.use(http.get('*/getWelcomeScreens', () => delay(100).then(() => HttpResponse.json({}))))
  const opening = PL.openAfterWelcome('#home')
  PL.logout()
  await opening
  await delay(50)
  expect(currentPage()).toBe('login')
})

// The button opens the link, and so does a picture, but not a video.
test.each([
  { external_url: 'https://charity.example/why', image: '//platform.example/walk.svg', taps: 2 },
  { external_url: 'https://charity.example/why', image: '//platform.example/walk.mp4', taps: 1 },
  { external_url: 'null', image: '//platform.example/walk.svg', taps: 0 },
  { external_url: 'javascript:alert(1)', image: null, taps: 0 },
])(
  'with the link $external_url and the picture $image, $taps controls open the link',
  async (row) => {
    const { taps, ...fields } = row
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
  },
)

test('a missing picture is replaced by an icon, and "Next" stays in its place', async () => {
  worker.use(http.get('*/walk.svg', () => HttpResponse.error(), { once: true }))
  reply({
    data: [
      // `?new`, because browsers keep the picture that other tests have loaded.
      screen(0, { image: '//platform.example/pictures/walk.svg?new', body: 'Short' }),
      screen(1, { header: 'Long '.repeat(30), body: 'Long '.repeat(500) }),
    ],
  })
  await PL.openAfterWelcome('#home')
  await opens('welcome-page')
  const isVisible = (part: string) =>
    document.querySelector(`.mobile_welcome_page_top ${part}`)?.checkVisibility()
  await vi.waitUntil(() => !isVisible('img'))
  expect(isVisible('i')).toBe(true)
  emit('online', undefined)
  await vi.waitUntil(() => isVisible('img'))
  expect(isVisible('i')).toBe(false)

  const place = () => document.querySelector('.mobile_welcome_page_next')?.getBoundingClientRect()
  const before = place()
  await next()
  expect(place()).toEqual(before)
  await vi.waitUntil(() => !isVisible('i'))
})
