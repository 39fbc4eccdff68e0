import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, signedIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { badgeAction } from '../badges/badge-actions'
import { closeModal } from '../core/dialogs/dialogs'
import { find } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL } from '../core/pl'
import { signOut } from '../core/sign-out'
import { chooseDonorEntity } from '../deposit/scan'
import { chooseLength } from '../recording/course-choices'
import { gaTrackEvent } from './analytics'

const reported: string[] = []
const times = (report: string) => reported.filter((one) => one === report).length

beforeEach(async () => {
  await open('my-account')
  signedIn()
  PL.gaTrackEvent = (...report) => void reported.push(report.join(' / '))
  reported.length = 0
})

afterEach(() => {
  PL.gaTrackEvent = gaTrackEvent
  closeModal()
  vi.useRealTimers()
  useEdition('halden')
})

// Analytics counts how often these tabs show, not only the taps.
test.each([
  ['on home', 'halden', () => open('home'), ['mobile home / click / my progress']],
  ['on home', 'kylop', () => open('home'), ['mobile home / my activity / my rankings tab']],
  ['among the posts', 'halden', () => open('base-community'), ['community / forum / all']],
  [
    // A log-out unfolds home's cards, and returns them to their first tabs.
    'at a log-out',
    'halden',
    () => PL.logout(),
    [
      'home / whats next tile / expand card',
      'mobile home / click / my progress',
      'home / activity / my activity tab',
    ],
  ],
])(
  'a tab that the app itself opens %s in %s counts like a tap',
  async (_, edition, go, reports) => {
    useEdition(edition)
    go()
    await vi.waitFor(() => expect(reported).toEqual(expect.arrayContaining(reports)))
  },
)

test.each([
  [
    'a return to home after a while',
    'mobile nav / bar / home',
    async () => {
      await open('home')
      reported.length = 0
      const { to } = recordRequests()
      vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60 * 60_000 })
      simulate.resume()
      // The return loads home's data again.
      expect(to('getStories')).toHaveLength(1)
    },
  ],
  [
    'a sign-out that asks whether to stop the recording',
    'mobile record screen / click / stop',
    async () => {
      // The page of a recording in progress.
      PL.start_tracking_control_page = '#motion-tracking-control'
      signOut()
      await appears('.modal')
      PL.start_tracking_control_page = undefined
    },
  ],
  [
    'a tap on the kind of donor that is chosen already',
    'mobile fundraise / enter donations check / capture credit my participant page',
    // `false` chooses a person's check, the kind of each new one. Odd, but kept: its report speaks of a page.
    () => chooseDonorEntity(false),
  ],
  [
    'a badge that leads to the activity page',
    'mobile get active / click / my activity tab',
    async () => {
      badgeAction('MOTION')?.()
      await opens('get-active')
    },
  ],
])('%s is not counted as “%s”', async (_, report, act) => {
  await act()
  expect(times(report)).toBe(0)
})

test('a search counts once, whether people press a key or the button', async () => {
  await open('base-community')
  // The posts open only after the community's entrance has checked the membership.
  await vi.waitUntil(() => times('community / posts page / visit'))
  type('#post_search_field', 'shirts')
  find('#post_search_field')?.dispatchEvent(new Event('change'))
  await vi.waitUntil(() => times('community / search / posts'))
  click('#base-community .search button')
  expect(times('community / search / posts')).toBe(1)
})

test('in an edition of runs the link to the event’s website has one report, however many events people have', async () => {
  useEdition('kylop')
  await open('home')
  // In other editions the report has another name if people can switch between events.
  PL.eventsLength = 2
  click('#home_event_website')
  expect(times('home / event progress / visit website')).toBe(1)
})

test('a tap on the length that is chosen already counts', async () => {
  // For the length of a course, analytics counts the taps, not the changes.
  // Choices are reported under the button that started the recording.
  PL.gaMotionStartOrigin = { category: 'home', action: 'start' }
  chooseLength([{ id: 1, name: '5 km', length: 5 }])
  click('.course-step input')
  expect(times('home / start / 5 km')).toBe(1)
})
