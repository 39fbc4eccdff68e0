import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import {
  appears,
  click,
  open,
  opens,
  painted,
  press,
  signedIn,
  textIn,
  type,
} from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { pickEvent, signIn } from '../../tests/sign-in'
import { appCfg } from '../core/config'
import { closeModal, createOLMsg } from '../core/dialogs/dialogs'
import { all, fieldValue, find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { openLinkAttempt } from '../core/links/link-attempt'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { onNextAnswer } from '../core/server/request'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { watchForIdleness } from './idle-logout'
import { findRoute } from './start-route'

beforeEach(async () => {
  await open('login')
  // Tells the app the time again, because the test before can have set the clock ahead.
  simulate.resume()
  signedIn()
})

afterEach(() => {
  closeModal()
  vi.useRealTimers()
})

test('each page has the bars that belong to it', async () => {
  expect(isShown('.topnavbar, .nav')).toBe(false)
  await open('my-account')
  expect([isShown('.topnavbar'), isShown('#bottom_nav_container')]).toEqual([true, true])
  // Staff have no bar with sections.
  appCfg.checkAdmin = true
  PL.showOrHideNavBar()
  expect([isShown('.topnavbar'), isShown('#bottom_nav_container')]).toEqual([true, false])
  appCfg.checkAdmin = false
})

test('a screen reader finds the sections above the page', async () => {
  await open('my-account')
  simulate.screenReader(true)
  expect([isShown('#top_bottom_nav_container'), isShown('#bottom_nav_container')]).toEqual([
    true,
    false,
  ])
  simulate.screenReader(false)
  expect([isShown('#top_bottom_nav_container'), isShown('#bottom_nav_container')]).toEqual([
    false,
    true,
  ])
})

test('in a real build a desktop browser says what takes a phone', async () => {
  // By another address the module loads again, without the demo, which plays a phone.
  const real = '../device/hand-over.ts?real'
  const { handOver }: typeof import('../device/hand-over') = await import(/* @vite-ignore */ real)
  const sent = vi.fn()
  expect(await handOver('email', {}, sent)).toBe(false)
  expect(sent).not.toHaveBeenCalled()
  await vi.waitUntil(() => textIn('.modal').includes('only in the app on a phone'))
})

test('markup can only name permitted actions', async () => {
  const page = await open('my-account')
  const logout = vi.spyOn(PL, 'logout')
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {})
  for (const name of ['logout', 'constructor']) {
    page.insertAdjacentHTML('beforeend', `<button data-action="${name}"></button>`)
    click('#my-account > :last-child')
  }
  await vi.waitFor(() => expect(complaint).toHaveBeenCalledTimes(2))
  expect(logout).not.toHaveBeenCalled()
  expect(currentPage()).toBe('my-account')
  vi.restoreAllMocks()
})

test('the back button closes a dialog, opens the page before, and asks on the first one whether to exit', async () => {
  await open('home')
  await open('my-account')
  createOLMsg({ content: 'A form' })
  simulate.back()
  expect(document.querySelector('.modal')).toBeNull()
  expect(currentPage()).toBe('my-account')
  simulate.back()
  await opens('home')
  PL.logout()
  await opens('login')
  simulate.back()
  expect(textIn('.modal__message')).toBe('Are you sure you want to exit?')
})

test('back leads one page back each time, whatever the page’s own way back is', async () => {
  const pages = ['home', 'my-account', 'recent-activity', 'base-messages'] as const
  for (const page of pages) {
    PL.changePage(`#${page}`)
    await opens(page)
  }
  for (const page of pages.slice(0, -1).reverse()) {
    simulate.back()
    await opens(page)
  }
})

test('a link opens the top of a page, and the back button restores its scroll position and focus', async () => {
  // Without these styles hidden pages would have a height.
  await import('../../assets/base.css')
  const home = await open('home')
  home.style.minHeight = '3000px'
  const control = document.createElement('button')
  control.style.cssText = 'position: absolute; top: 400px'
  home.append(control)
  for (const [lead, place, focused] of [
    [() => PL.changePage('#home'), 0, home] as const,
    [simulate.back, 200, control] as const,
  ]) {
    scrollTo(0, 200)
    control.focus()
    PL.changePage('#my-account')
    await opens('my-account')
    lead()
    await opens('home')
    expect(scrollY).toBe(place)
    expect(document.activeElement).toBe(focused)
  }
  control.remove()
})

test('a tap on a film within a link doesn’t open the link', async () => {
  const page = await open('my-account')
  page.insertAdjacentHTML('beforeend', '<a href="#home"><video controls></video></a>')
  const film = page.querySelector('a > video') as HTMLElement
  const click = new MouseEvent('click', { bubbles: true, cancelable: true })
  film.dispatchEvent(click)
  film.parentElement?.remove()
  expect(click.defaultPrevented).toBe(true)
})

test.each([
  ['my-account', 'halden', 'My Account'],
  ['ar-kylop-coloring', 'kylop', 'Coloring Pages'],
] as const)(
  'the page %s is announced by its heading, not by all of its text',
  async (id, edition, name) => {
    useEdition(edition)
    const page = await open(id)
    const heading = document.getElementById(page.getAttribute('aria-labelledby') ?? '')
    expect(heading?.textContent).toBe(name)
    useEdition('halden')
  },
)

test('in the morning an app that was left open shows the new day', async () => {
  await open('home')
  const daysLeft = () =>
    7 * Number(textIn('#time-container .weeks')) + Number(textIn('#time-container .days'))
  await vi.waitUntil(daysLeft)
  const before = daysLeft()
  const { to } = recordRequests()
  simulate.resume()
  expect(to('myEvents')).toHaveLength(0)
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 60 * 60_000 })
  simulate.resume()
  simulate.resume()
  expect(to('myEvents')).toHaveLength(1)
  await vi.waitUntil(() => daysLeft() === before - 1)
})

/** Leaves the app, moves the clock on, and returns. */
function returnAfter(minutes: number): void {
  simulate.pause()
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + minutes * 60_000 })
  simulate.resume()
}

test('what an event offers, its messages and its posts to schedule are loaded anew each day', async () => {
  await open('base-messages')
  await vi.waitUntil(() => find('.send_message_page .rows') && PL.scheduledChoices)
  const { to, allAnswered } = recordRequests()
  // People use the app past midnight, and return soon after they have left it.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 60 * 60_000 })
  returnAfter(1)
  await vi.waitUntil(() => to('getSendMessagesList').length > 0)
  await open('home')
  await vi.waitUntil(() => to('getMultipleConfig').length > 0 && to('getStrings').length > 0)
  await allAnswered()
  await delay(100)
  // Settings that are as before don't load home a second time.
  expect(to('myEvents')).toHaveLength(1)
  await open('base-messages')
  await vi.waitUntil(() => to('getSelectedScheduledChoiceUserChannels').length > 0)
})

test.each([
  ['home', 'myFundraising', 0],
  ['get-active', 'getMotionActivityData', 0],
  ['base-fundraise', 'myDonors', 0],
  // This page also loads at an early return, because its story can have been changed elsewhere.
  ['general-pages', 'myFundraising', 1],
  ['general-team', 'myFundraising', 0],
])(
  'a return to %s after a while loads the page again, as soon as there is a network',
  async (page, call, atOnce) => {
    await open(page)
    await vi.waitUntil(() => !find('.pl-ui-loader:not(.hidden)'))
    const { to } = recordRequests()
    returnAfter(5)
    expect(to(call)).toHaveLength(atOnce)
    returnAfter(15)
    expect(to(call)).toHaveLength(atOnce + 1)
    simulate.network('none')
    returnAfter(15)
    expect(to(call)).toHaveLength(atOnce + 1)
    simulate.network('wifi')
    expect(to(call)).toHaveLength(atOnce + 2)
  },
)

test('a return after a short absence loads nothing again, even after a long visit', async () => {
  await open('home')
  const { to } = recordRequests()
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 20 * 60_000 })
  returnAfter(1)
  expect(to('myFundraising')).toHaveLength(0)
})

test.each([
  ['get-active', 'getMotionActivityData'],
  ['base-fundraise', 'myDonors'],
] as const)('a tap on its section in the bar loads %s again', async (page, call) => {
  await open(page)
  await vi.waitUntil(() => !find('.pl-ui-loader:not(.hidden)'))
  const { to } = recordRequests()
  PL.changePage(`#${page}`)
  expect(to(call)).toHaveLength(1)
})

async function openWithoutServers(page: string): Promise<void> {
  // Waits for the requests of the login page, so that none is answered later.
  await PL.getStrings()
  await PL.updateUrls()
  worker.use(http.all('*', () => HttpResponse.error()))
  await open(page)
}

test('a page that a return couldn’t load loads later, even if the phone reports late that it has no network', async () => {
  await openWithoutServers('home')
  const { to, allAnswered } = recordRequests()
  returnAfter(15)
  simulate.network('none')
  await allAnswered()
  worker.resetHandlers()
  simulate.network('wifi')
  expect(to('myFundraising')).toHaveLength(2)
  // The third request is the test's own: a loaded page doesn't load again when the network changes.
  await PL.getFundraisingProgress()
  simulate.network('cellular')
  expect(to('myFundraising')).toHaveLength(3)
})

test('a page that a return couldn’t load loads after the next answer, if the phone never reported a lost network', async () => {
  await openWithoutServers('home')
  const { to, allAnswered } = recordRequests()
  returnAfter(15)
  await allAnswered()
  worker.resetHandlers()
  await PL.getBadges()
  expect(to('myFundraising')).toHaveLength(2)
})

test('a return doesn’t wait for a message about the connection to close, and loads the page only once', async () => {
  await openWithoutServers('general-pages')
  await appears('.connection-box')
  const { to } = recordRequests()
  returnAfter(20)
  expect(to('myFundraising')).toHaveLength(1)
  closeModal()
  await delay(50)
  expect(to('myFundraising')).toHaveLength(1)
})

test('a return keeps opened rows and tabs, and waits until a dialog with a form has closed', async () => {
  await open('home')
  await appears('.home_page_leaderboard_card')
  click('.home_page_leaderboard_card summary')
  click('#mobile_home_whats_next_collapse')
  returnAfter(20)
  expect(find('.home_page_leaderboard_card[open]')).toBeDefined()
  expect(find('#mobile_home_whats_next_collapse.hidden')).toBeDefined()

  await open('base-fundraise')
  click('#mobile_base_fundraise_selection_team_donations')
  await appears('.send_messages_list_team summary')
  click('.send_messages_list_team summary')
  const { to } = recordRequests()
  returnAfter(20)
  const answered = new Promise<void>(onNextAnswer)
  await vi.waitUntil(() => to('myFundraising').length === 1)
  // Only the list of the open tab loads again.
  expect([to('teamDonors').length, to('myDonors').length]).toEqual([1, 0])
  expect(isShown('#base_fundraise_team_donations_segment')).toBe(true)
  expect(all('.send_messages_list_team details[open]')).toHaveLength(1)

  // If this answer came after the second return, it would be taken for the answer to that one.
  await answered
  createOLMsg({ content: 'A form' })
  returnAfter(20)
  await delay(50)
  expect(to('teamDonors')).toHaveLength(1)
  closeModal()
  await vi.waitUntil(() => to('teamDonors').length === 2)
})

test('a return that waits for an open dialog loads nothing after a sign-out', async () => {
  await open('home')
  createOLMsg({ content: 'A form' })
  returnAfter(20)
  const { to } = recordRequests()
  PL.logout()
  await opens('login')
  await delay(50)
  expect(to('myFundraising')).toHaveLength(0)
})

test('a return after thanking a donor keeps the focus on the same button', async () => {
  await open('base-fundraise')
  await appears('.send_messages_list summary')
  all('.send_messages_list summary').at(-1)?.click()
  const button = (await appears('.send_messages_list .emailComposer')) as HTMLElement
  button.focus()
  const { to } = recordRequests()
  returnAfter(20)
  await vi.waitUntil(() => to('myFundraising').length === 1)
  expect(document.activeElement).toBe(button)
})

test('a double tap on a back button leads one page back', async () => {
  for (const page of ['my-account', 'home', 'recent-activity'] as const) {
    PL.changePage(`#${page}`)
    await opens(page)
  }
  // Two taps on a button "Back" that leads home.
  PL.changePage('#home')
  PL.changePage('#home')
  await opens('home')
  await delay(50)
  expect(currentPage()).toBe('home')
})

test('a push message shows formatted if it has a text, and closes without the form beneath', async () => {
  createOLMsg({ content: 'A form' })
  simulate.push('')
  simulate.push('<b>Hello</b><img src=x onerror=alert(1)><button data-action="x">')
  const message = (await appears('.modaltwo .modal__message')) as HTMLElement
  expect(message.querySelector('b')?.textContent).toBe('Hello')
  expect(message.querySelector('[onerror], button')).toBeNull()
  click('.modaltwo .btn')
  expect(textIn('.modal__message')).toBe('A form')
})

test('a push message opens its page after it was closed, and asks before it leaves an unfinished form', async () => {
  await open('my-personal-info')
  const name = '#mobile_my_personal_info_first_name_textarea'
  await vi.waitUntil(() => fieldValue(name))
  type(name, 'Ana-Maria')
  const extras = { callFunction: 'openHome' }
  // A silent message opens no page while a form is unfinished.
  simulate.push('Quiet', { ...extras, silentMode: '1' })
  for (const answer of ['Stay', 'Leave']) {
    simulate.push('News', extras)
    await appears('.modaltwo')
    expect(find('.question')).toBeUndefined()
    click('.modaltwo .btn')
    await appears('.question')
    expect([currentPage(), fieldValue(name)]).toEqual(['my-personal-info', 'Ana-Maria'])
    press(answer)
  }
  await opens('home')
})

test.each([
  ['back', simulate.back],
  ['a tap on the bar', () => click('.baseHomeLink')],
])(
  '%s asks before it leaves a form that people have begun, but not an unchanged one',
  async (_, leave) => {
    await open('home')
    for (const typed of ['', 'Ana-Maria']) {
      await open('my-personal-info')
      const name = '#mobile_my_personal_info_first_name_textarea'
      await vi.waitUntil(() => fieldValue(name) && isShown('#my-personal-info form'))
      find(name)?.focus()
      if (typed) type(name, typed)
      leave()
      if (typed) {
        await appears('.modal.question')
        press('Leave')
      }
      await opens('home')
    }
  },
)

test('a push message runs only the listed actions, none without an event, and is ignored after a sign-out', async () => {
  const logout = vi.spyOn(PL, 'logout')
  simulate.push('Hello', { callFunction: 'logout' })
  await appears('.modaltwo')
  closeModal()
  // A message is silent whatever the value of `silentMode`: it shows no dialog, and opens its page at once.
  const silent = { silentMode: '0', callFunction: 'openMyAccount' }
  appCfg.event_esid = undefined
  simulate.push('Quiet', silent)
  expect(location.hash).toBe('#login')
  signedIn()
  await open('base-messages')
  simulate.push('Quiet', silent)
  expect(document.querySelector('.modal')).toBeNull()
  expect(location.hash).toBe('#my-account')
  expect(logout).not.toHaveBeenCalled()
  logout.mockRestore()
  // The phone still gets the messages for a person who has signed out.
  appCfg.isSignedIn = false
  simulate.push('A new gift of $50')
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(document.querySelector('.modal')).toBeNull()
})

test.each([
  ['the same person', '4410201', 'my-account'],
  ['the first person on this phone', '', 'my-account'],
  ['somebody else', '4410401', 'home'],
])(
  'a message that has opened the app shows at once; its page follows home if %s signs in',
  async (_, latest_account, page) => {
    PL.logout()
    await opens('login')
    setLocalStorageObj('latest_account', latest_account)
    // The welcome screens come before home, as on a new phone.
    setLocalStorageObj('loggedInhalden', 0)
    PL.displayedWelcomeScreens = false
    simulate.push('A new gift of $50', { callFunction: 'openMyAccount' }, true)
    await appears('.modaltwo')
    press('Close')
    signIn()
    await pickEvent('Harbour Walk')
    await opens('welcome-page')
    click('[data-action=skipWelcomeScreens]')
    await opens(page)
    await delay(100)
    expect(currentPage()).toBe(page)
  },
)

test.each(['home', 'login'])(
  'a message that comes with the list of events stays until it is closed, and its page follows home: closed on %s',
  async (place) => {
    PL.logout()
    await opens('login')
    setLocalStorageObj('loggedInhalden', 1)
    signIn()
    await appears('.modal .choices')
    simulate.push('A new gift of $50', { callFunction: 'openMyAccount' }, true)
    await appears('.modaltwo')
    if (place === 'login') press('Close')
    await pickEvent('Harbour Walk')
    if (place === 'home') {
      await opens('home')
      press('Close')
    }
    await opens('my-account')
    // The next person must not read it.
    simulate.push('A new gift of $50')
    await appears('.modaltwo')
    PL.logout()
    expect(find('.modaltwo')).toBeUndefined()
  },
)

test('a code at the app’s own address counts only for the sign-in that is open, and for its state', () => {
  const onCode = vi.fn()
  // Fitbit leads back to this address of the app. What follows "#" doesn't count.
  const open = (query: string) => simulate.openAddress(`tmhalden://tokenurl=?${query}#x`)
  expect(() => simulate.openAddress('tmhalden://[')).not.toThrow()
  open('code=stolen')
  const state = openLinkAttempt(onCode)
  open('code=foreign&state=guess')
  expect(onCode).not.toHaveBeenCalled()
  open(`code=abc&state=${state}`)
  open(`code=again&state=${state}`)
  expect(onCode.mock.calls).toEqual([['abc']])
})

test('if the phone ends the app while people link an account, a message says that it isn’t linked', async () => {
  // A second copy of the module plays the app before it ended: this one knows nothing of the attempt.
  const path = '../core/links/link-attempt.ts?before'
  const before: typeof import('../core/links/link-attempt') = await import(/* @vite-ignore */ path)
  const state = before.openLinkAttempt(() => {})
  simulate.openAddress(`tmhalden://localhost?code=abc&state=${state}`)
  await vi.waitUntil(() => textIn('.modal__message').includes('link it once more'))
})

test('a day without a touch signs out, a touch in between does not', () => {
  vi.useFakeTimers()
  const logout = vi.spyOn(PL, 'logout').mockImplementation(() => {})
  const day = 24 * 60 * 60_000
  watchForIdleness()
  vi.advanceTimersByTime(day - 60_000)
  document.dispatchEvent(new Event('mousemove'))
  vi.advanceTimersByTime(day - 60_000)
  // Days during which the phone slept don't count.
  vi.setSystemTime(Date.now() + 3 * day)
  simulate.resume()
  expect(logout).not.toHaveBeenCalled()
  vi.advanceTimersByTime(60_000)
  expect(logout).toHaveBeenCalledOnce()
  expect(textIn('.modal__message')).toContain('timed out due to inactivity')
  logout.mockRestore()
})

test('a typed password is removed if people return to the app hours later', async () => {
  await open('login')
  appCfg.isSignedIn = false
  type('#password', 'secret')
  // The hours count from the last touch.
  document.dispatchEvent(new Event('mousemove'))
  simulate.resume()
  expect(fieldValue('#password')).toBe('secret')
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * 60 * 60_000)
  simulate.resume()
  clock.mockRestore()
  expect(fieldValue('#password')).toBe('')
})

test.each([0, 150])(
  'a page with a reply returns to %i px above its end when the keyboard closes',
  async (left) => {
    await page.viewport(390, 844)
    const account = await open('my-account')
    const filler = document.createElement('div')
    filler.innerHTML =
      '<p style="height: 3000px"></p><div class="reply"><textarea></textarea></div>'
    account.append(filler)
    const scrolled = async () => {
      await painted()
      return scrollY
    }
    scrollTo(0, document.documentElement.scrollHeight - innerHeight - left)
    filler.querySelector('textarea')?.focus({ preventScroll: true })
    const before = await scrolled()
    await page.viewport(390, 514)
    const above = await scrolled()
    await page.viewport(390, 844)
    const after = await scrolled()
    filler.remove()
    // The page scrolls by the height of the keyboard.
    expect([above, after]).toEqual([before + 844 - 514, before])
  },
)

test('very large text is capped', () => {
  simulate.textZoom(130)
  expect(document.documentElement.style.fontSize).toBe('125%')
  document.documentElement.style.fontSize = ''
})

// With smaller text an iPhone would zoom in on the focused field.
test.each([
  ['ios', '100%'],
  ['android', '85%'],
] as const)('small text on %s is drawn at %s', (system, size) => {
  appCfg.mobileOS = system
  simulate.textZoom(85)
  appCfg.mobileOS = 'html5'
  expect(document.documentElement.style.fontSize).toBe(size)
  document.documentElement.style.fontSize = ''
})

test('sign-out leaves nothing of the participant', async () => {
  Object.assign(PL, {
    getUserInfoFirstName: 'Ana',
    register_password: 'secret',
    forceParticipantMode: true,
    feeds: { a: 1 },
  })
  setLocalStorageObj('username', 'ana')
  const page = await open('home')
  Object.assign(appCfg, { checkAdmin: true, TwitterConnected: true })
  page.append('Ana')
  PL.logout()
  await opens('login')
  expect([
    PL.getUserInfoFirstName,
    PL.register_password,
    PL.forceParticipantMode,
    PL.feeds,
  ]).toEqual(['', undefined, false, {}])
  expect([appCfg.checkAdmin, appCfg.user_esid, appCfg.TwitterConnected]).toEqual([
    false,
    undefined,
    false,
  ])
  expect(page.textContent).not.toContain('Ana')
  // The login page fills in the name that people have let it remember.
  expect(getLocalStorageObj('username')).toBe('ana')
  // This note on the device is for charities' own scripts.
  expect(getLocalStorageObj('logoutFunctionCalled')).toBe(true)
})

test('signing out without a network ends at the login page, without a complaint', async () => {
  await open('home')
  // The edition's settings have loaded, so the login page can do without new ones.
  PL.api_classname = { hasConfig: 1, config: 'ConvioClass' }
  closeModal()
  simulate.network('none')
  PL.logout()
  await opens('login')
  await delay(50)
  expect(document.querySelector('.modal')).toBeNull()
  simulate.network('wifi')
})

const phone = 'Mozilla/5.0 (Linux; Android 14; Pixel) Mobile'
const tablet = 'Mozilla/5.0 (Linux; ANDROID 14; Tab)'

test.each([
  ['a phone', phone, {}, 'mobile.html#login'],
  ['a tablet where it is offered', tablet, { tablet_enabled: 'true' }, 'tablet.html#login'],
  ['a tablet without a connection', tablet, undefined, 'tablet.html#login'],
  // The version of this app is 1.7, which "01.7" names as well.
  [
    'a tablet with the version under review',
    tablet,
    { tablet_enabled: 'false', notablet: '{"review_version":"01.7","notablet_message":"x"}' },
    'tablet.html#login',
  ],
  [
    'a tablet where it is not offered',
    tablet,
    {
      tablet_enabled: 'false',
      notablet: '{"review_version":"1.6","notablet_message":"À bientôt"}',
    },
    'mobile.html?notablet_message=%C3%80+bient%C3%B4t#notablet',
  ],
  // Only a complete notice turns tablets away.
  ['a tablet without a notice', tablet, { tablet_enabled: 'false' }, 'tablet.html#login'],
  [
    'a tablet with an incomplete notice',
    tablet,
    { tablet_enabled: 'false', notablet: '{"notablet_message":"x"}' },
    'tablet.html#login',
  ],
])('%s opens its shell', async (_, userAgent, settings, route) => {
  worker.use(
    http.get('*/mobiles/halden/doesConfigExist/:key', ({ params }) =>
      settings
        ? HttpResponse.json({
            hasConfig: 1,
            config: (settings as Record<string, string>)[String(params.key)],
          })
        : HttpResponse.error(),
    ),
  )
  expect(await findRoute(userAgent)).toBe(route)
})

test('a tablet opens its shell after 5 s if the platform keeps it waiting', async () => {
  worker.use(http.get('*/doesConfigExist/:key', () => delay('infinite')))
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const opened = vi.fn()
  findRoute(tablet).then(opened)
  await vi.advanceTimersByTimeAsync(5000)
  expect(opened).toHaveBeenCalledWith('tablet.html#login')
})
