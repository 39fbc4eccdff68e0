/*
 * Checks where the back buttons of the device and the browser lead, in the running app with its
 * demo server. The tests walk through pages with `goTo`, go back, and compare the page that opens
 * with the one expected; where the way back ends, the app must ask whether to exit. Some tests
 * hold back the settings of an event, to act while it is still opening. All tests share one app
 * and one browser history, so each begins at the login page and signs out at its end.
 */
import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import '../../assets/index.css'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, press, textIn, type } from '../../tests/open'
import { openEvent, signIn } from '../../tests/sign-in'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, fieldValue, find, isShown } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { currentPage, replacePage } from '../core/pages'
import { PL } from '../core/pl'
import { setLocalStorageObj } from '../core/store'

// The storage is emptied before the marks are set, or they would be lost again.
beforeEach(async () => {
  localStorage.clear()
  // Prevents the welcome page from showing before home, in the editions of Harbour Walk and Valley Ride.
  for (const edition of ['halden', 'zevora']) setLocalStorageObj(`loggedIn${edition}`, 1)
  await open('login')
})
// Mocks go first, so that signing out runs with the real functions. Waiting for the login page
// keeps a late page change out of the next test.
afterEach(async () => {
  vi.restoreAllMocks()
  closeModal()
  PL.logout()
  await opens('login')
})

/**
 * Opens the pages one after the other and waits for each, so that each is really visited before
 * the next. After `goTo('stories', 'story')` the way back holds both.
 */
async function goTo(...pages: PageName[]): Promise<void> {
  for (const page of pages) {
    PL.changePage(`#${page}`)
    await opens(page)
  }
}

/**
 * Returns right after the tap on the event, not when the event is open; callers wait for the sign
 * they need. If no row has the name, nothing is tapped and the caller's wait fails.
 */
async function switchTo(name: string): Promise<void> {
  await vi.waitUntil(() => find('.event_list_item'))
  click('#mobile_home_header_switch_events')
  // Takes the first row that contains the name, so the name must fit only one event.
  all('.event_list_item')
    .find((row) => row.textContent?.includes(name))
    ?.click()
}

/**
 * Closes the question without an answer, so the app stays on its page and the test can go on.
 */
async function asksToExit(): Promise<void> {
  await vi.waitFor(() => expect(textIn('.modal__message')).toBe('Are you sure you want to exit?'))
  closeModal()
}

/** Holds back the settings, without which no event opens, until the returned promise is resolved. */
function slowSettings(): PromiseWithResolvers<void> {
  // The test gets the promise together with its `resolve`, and so decides when the server replies.
  const slow = Promise.withResolvers<void>()
  worker.use(
    http.get('*/getMultipleConfig/*', async () => {
      // A resolved promise stays resolved, so later requests that reach this handler are answered
      // at once.
      await slow.promise
      return HttpResponse.json({ configs: {} })
    }),
  )
  // Callers must do this before they switch events, or the settings could arrive before the test
  // acts.
  return slow
}

// This test comes first, because the entry in the history stays as long as the app runs.
test('the first tap adds an entry to the browser’s history, since Safari’s back button would otherwise leave the app', () => {
  // This fails if an earlier test has already tapped something, because the state would then be 1.
  expect(history.state).toBe(0)
  click('#login')
  expect(history.state).toBe(1)
})

// Runs twice, once for each way to go back; the first item of each row replaces `%s` in the name.
test.each([
  ['the device’s', simulate.back],
  ['the browser’s', () => history.back()],
])('%s back button doesn’t lead into the former event', async (_, goBack) => {
  signIn()
  await openEvent('Harbour Walk')
  // These two pages belong to the former event, and going back must not reach them after the
  // switch.
  await goTo('stories', 'story')
  const slow = slowSettings()
  await switchTo('Valley Ride')
  // The new edition's name is set while its settings are still held back, so the event is now half
  // open.
  await vi.waitUntil(() => appCfg.app_name === 'zevora')
  // People go on to another page while the event is still opening.
  await goTo('my-account')
  slow.resolve()
  // The end of the opening must not take people away from the page that they chose meanwhile.
  await vi.waitUntil(() => isShown('#my-account') && !isShown('.pl-ui-loader'))
  // The way back is now my-account, then base-messages. The first step back opens my-account; the
  // second finds nothing before it and asks to exit, instead of opening `story`.
  await goTo('base-messages')
  goBack()
  await opens('my-account')
  goBack()
  await asksToExit()
  // The question alone must not change the page.
  expect(currentPage()).toBe('my-account')
})

// Here the tap during the opening is on a link in the app, and the opening ends on the home page
// all the same.
test('the back button still works after taps while another event opens', async () => {
  signIn('kim', 'kim')
  await openEvent('Pine School')
  // After a sign-in Kim is led on to the page of the school that she coordinates.
  await opens('qmr-team')
  await goTo('home')
  // Only now, because the first event had to open with its settings at once.
  const slow = slowSettings()
  await switchTo('River Walk')
  // `String`, because the app doesn't know the edition of this event.
  await vi.waitUntil(() => String(appCfg.app_name) === 'riverwalk')
  // Taps the team link while the settings are held back, so that this page change and the opening
  // of the event overlap.
  click('.baseTeamLink')
  slow.resolve()
  await vi.waitUntil(() => isShown('#home') && !isShown('.pl-ui-loader'))
  await goTo('my-account', 'base-fundraise')
  // The way is home, my-account, base-fundraise: two steps back pass my-account and home, and the
  // third asks to exit. The tapped team page must not turn up in between.
  for (const page of ['my-account', 'home']) {
    simulate.back()
    await opens(page)
  }
  simulate.back()
  await asksToExit()
})

test('the back button focuses the page, not the link in the bars that led away from it', async () => {
  signIn()
  await openEvent('Harbour Walk')
  await goTo('base-messages')
  const link = '#bottom_nav_container .baseFundraiseLink'
  await appears(link)
  // Gives the link the focus before the tap, so that the test would notice if going back returned
  // the focus to it.
  find(link)?.focus()
  click(link)
  await opens('base-fundraise')
  simulate.back()
  await opens('base-messages')
  // The element of a page has the page's name as its id, so this means that the page itself has
  // the focus.
  expect(document.activeElement?.id).toBe('base-messages')
})

// The way is home, my-account, stories, and then my-account takes the place of stories. A step
// back to the earlier my-account would seem to do nothing, so it must lead to home.
test('the back button skips an earlier visit of the open page', async () => {
  await open('home')
  await goTo('my-account', 'stories')
  replacePage('my-account')
  await opens('my-account')
  simulate.back()
  await opens('home')
})

// The first step back closes only the dialog with the choices. The second must ask to exit rather
// than return to the page for the deposit of checks, where staff begin.
test('staff who have switched to participant mode, and choose no event, can leave the app', async () => {
  signIn('staff', 'staff')
  await opens('check-deposit-admin-find-event')
  await goTo('my-account')
  click('#my_account_participant_switch_row')
  await appears('.modal .choices')
  simulate.back()
  // The dialog must be gone before the next step back, which would otherwise still meet it.
  await vi.waitUntil(() => !isShown('.modal'))
  simulate.back()
  await asksToExit()
})

// The browser has already gone back when the app hears of it, so the app must also restore the
// address if people stay.
test('the browser’s back button asks about a begun form as the device’s does', async () => {
  signIn()
  await openEvent('Harbour Walk')
  await goTo('my-account', 'my-personal-info')
  const name = '#mobile_my_personal_info_first_name_textarea'
  // Waits until the field holds a name, so that the typing changes a form that is already filled.
  await vi.waitUntil(() => fieldValue(name))
  type(name, 'Ana-Maria')
  // "Stay" comes first: the second round begins by checking that page and address are unchanged,
  // then goes back again and leaves. Only after that may my-account open.
  for (const answer of ['Stay', 'Leave']) {
    expect([currentPage(), location.hash]).toEqual(['my-personal-info', '#my-personal-info'])
    history.back()
    await appears('.question')
    press(answer)
  }
  await opens('my-account')
})

// Browsers limit how often a page may change its history, and throw an error beyond that.
test('pages change although the browser refuses to change the address', async () => {
  await open('home')
  // Home is opened before this, so only the two page changes below meet the refusal. `afterEach`
  // removes the mock.
  vi.spyOn(history, 'replaceState').mockImplementation(() => {
    throw new DOMException('More than 100 times in 10 seconds', 'SecurityError')
  })
  // `goTo` waits for each page, so an error that stopped the change would fail the test here.
  await goTo('my-account', 'home')
  // People stay signed in, as `open` has left them.
  expect(appCfg.isSignedIn).toBe(true)
})
