import { HttpResponse, http } from 'msw'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { worker } from '../../demo'
import { click, open, opens, signedIn } from '../../tests/open'
import '../../assets/index.css'
import { appCfg } from '../core/config'
import { all, find } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { below, columns } from '../core/home-places'
import { turnBack } from '../core/pages'
import { cards, PL, resetEvent } from '../core/pl'
import { registrationHere, setLocalStorageObj } from '../core/store'
import { patience } from './card-heights'

test('a card that loads moves nothing: the cards below wait the first time, and its height is reserved later', async () => {
  const step = { display: true, header: 'Next', sub_header: '', button_action: 'SETTINGS' }
  const place = () => find('#home [data-card=nextSteps]')
  const isBelowVisible = () =>
    getComputedStyle(find('#home_personal_page') as Element).visibility === 'visible'
  /** Opens home, where the card of the next step loads until the returned function is called. */
  const visit = async () => {
    const answered = Promise.withResolvers<void>()
    worker.use(
      http.get('*/getWhatsNext', () => answered.promise.then(() => HttpResponse.json(step))),
    )
    await open('home')
    return answered.resolve
  }

  // Home's time limit never ends here, because on a busy machine it could end before the test has looked.
  const realTimeout = window.setTimeout
  const withoutLimit = (step: TimerHandler, time?: number) =>
    time === patience ? 0 : realTimeout(step, time)
  vi.spyOn(window, 'setTimeout').mockImplementation(withoutLimit as typeof setTimeout)
  await open('my-account')
  resetEvent()
  signedIn({ event_esid: 'never seen' })
  // This edition has the card for the next step.
  useEdition('zevora')
  let answer = await visit()
  expect(isBelowVisible()).toBe(false)
  answer()
  await vi.waitFor(() => expect(isBelowVisible()).toBe(true))

  await open('my-account')
  answer = await visit()
  expect(isBelowVisible()).toBe(true)
  expect(Number.parseInt(place()?.style.minHeight ?? '', 10)).toBeGreaterThan(50)
  answer()
  await vi.waitFor(() => expect(place()?.style.minHeight).toBe(''))

  // A card that is missing this time leaves no space.
  await open('my-account')
  step.display = false
  answer = await visit()
  answer()
  await vi.waitFor(() => expect(place()?.offsetHeight).toBe(0))
  useEdition('halden')
  vi.restoreAllMocks()
})

test('an opened leaderboard is closed at the next visit, and only its closed height is reserved', async () => {
  signedIn()
  await open('home')
  const place = find('#home [data-card=leaderboards]') as HTMLElement
  const board = () => place.querySelector('.fold:not(.hidden)') as HTMLDetailsElement
  await vi.waitUntil(() => board() && !place.matches('.coming'))
  const height = (place.querySelector('.boards') as HTMLElement).offsetHeight
  board().open = true
  await open('my-account')
  await open('home')
  expect(place.style.minHeight).toBe(`${height}px`)
  expect(board().open).toBe(false)
})

const board = '#mobile_fundraising_leaderboard_header'

test.each([
  // tapped control, card, its column, width and height of the screen
  ['#mobile_home_whats_next_collapse', '#achievements-data', 1, 390, 844],
  [board, '#achievements-data', 1, 390, 844],
  // Here the leaderboard stands in the other column.
  [board, '#home_stories_card', 1, 1024, 768],
  // Here the story is moved below the leaderboard, whose height changes. Chromium keeps the story in place by
  // itself (scroll anchoring), so only WebKit can fail.
  [board, '#home_stories_card', 0, 1024, 768],
])(
  'after a tap on %s, back leads to %s in column %i of home, though each visit undoes the tap',
  async (control, id, column, ...size) => {
    await page.viewport(...size)
    signedIn()
    await open('home')
    const card = find(id) as HTMLElement
    const place = card.closest('.place') as HTMLElement
    const parent = all('#home .columns > div')[column]
    if (place.parentElement !== parent) parent.append(place)
    // The end of the page must not decide where the card is.
    place.style.marginBottom = '1000px'
    await vi.waitUntil(() => card.offsetHeight > 0 && !find('#home .coming'))
    click(control)
    card.scrollIntoView({ block: 'center' })
    const top = card.getBoundingClientRect().top
    PL.changePage('#base-messages')
    await opens('base-messages')
    turnBack()
    await opens('home')
    // The place may differ by 5 pixels.
    expect(card.getBoundingClientRect().top).toBeCloseTo(top, -1)
    place.style.marginBottom = ''
    await page.viewport(390, 844)
  },
)

test('on a tablet a card changes its column at the next visit of home, not when the app is resumed', async () => {
  signedIn({ event_esid: 'on a tablet', app_mode: 'tablet' })
  await open('home')
  const column = () => find('#home [data-card=personalPage]')?.parentElement
  const before = column()
  // Home evens its columns by moving cards, and stores the new column of each, 0 or 1.
  setLocalStorageObj(`movedCards${registrationHere()}`, { personalPage: 1 })
  PL.renewHome()
  expect(column()).toBe(before)
  await open('my-account')
  await open('home')
  expect(column()).not.toBe(before)
  appCfg.app_mode = 'mobile'
})

test('every place of home has a card', async () => {
  await open('my-account')
  expect([...columns.flat(), ...below].filter((card) => !cards()[card])).toEqual([])
})
