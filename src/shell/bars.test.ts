import { HttpResponse, http } from 'msw'
import { beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { open, signedIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { all, find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { settingsState } from '../core/edition/settings'
import { PL, resetSession } from '../core/pl'
import { frame } from './frame'

const sections = () =>
  all('#bottom_nav_container a:not(.hidden)').map((link) => link.dataset.destination?.slice(1))

beforeEach(async () => {
  // The login page, where the app starts, must not bring its settings in the middle of a test.
  worker.use(http.get('*/getMultipleConfig/*', () => HttpResponse.error()))
  await open('my-account')
  signedIn()
  Object.assign(PL, settingsState.run())
  // Every section, also those that this build does not have yet.
  const whole = document.createElement('div')
  whole.innerHTML = frame()
  const bar = whole.querySelector('#bottom_nav_container') as HTMLElement
  document.querySelector('#bottom_nav_container')?.replaceWith(bar)
})

const main = ['home', 'base-messages', 'base-fundraise']

test.each([
  ['a captain', 'halden', true, '', [...main, 'general-team', 'community-banned', 'get-active']],
  [
    'a member who may not see the team',
    'halden',
    false,
    '',
    [...main, 'community-banned', 'get-active'],
  ],
  [
    'an event without fundraising in the app',
    'halden',
    true,
    'ArtezClass',
    ['home', 'base-messages', 'general-pages', 'community-banned', 'get-active'],
  ],
  [
    'a school',
    'zevelm',
    true,
    '',
    [...main, 'base-games', 'general-team', 'community-banned', 'get-active'],
  ],
])(
  '%s finds the sections that belong to the event',
  async (_, edition, mayShowTeam, backEnd, expected) => {
    useEdition(edition)
    Object.assign(PL, {
      motion_strava_enabled: true,
      community_enabled: true,
      api_classname: { hasConfig: 1, config: backEnd },
    })
    PL.showTeam(mayShowTeam)
    appCfg.app_name = 'halden'
    expect(sections()).toEqual(expected)
  },
)

test.each([
  ['check-deposit-admin-find-event', 'halden', () => (appCfg.checkAdmin = true)],
  ['addOfflineParticipant-page', 'zevosk', () => PL.showTeam(true)],
  ['admin-checkin', 'halden', () => (PL.volunteer_checkin_status = { volunteer_user: true })],
])('the address of %s opens it for those alone whose menu has it', async (page, edition, allow) => {
  useEdition(edition)
  PL.showTeam(false)
  location.hash = page
  await vi.waitUntil(() => location.hash === '#my-account')
  expect(isShown(`#${page}`)).toBe(false)
  allow()
  await open(page)
  resetSession()
  useEdition('halden')
})

const touch = (place: string) =>
  find(place)?.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))

test.each([
  ['a page opens', 'one', () => PL.showOrHideNavBar()],
  ['something else is touched', 'two', () => touch('#my-account')],
])(
  'sections keep their room until %s, and the next time the bar begins as it stood',
  async (_, event, goOn) => {
    const places = [...main, 'general-team', 'community-banned', 'get-active']
    appCfg.event_esid = event
    Object.assign(PL, { motion_strava_enabled: true, community_enabled: false })
    PL.showOrHideNavBar()
    expect(sections()).toEqual(places)
    vi.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 5000)
    PL.showTeam(false)
    expect(all('#bottom_nav_container .awaited')).toHaveLength(2)
    touch('#bottom_nav_container')
    expect(sections()).toEqual(places)

    goOn()
    expect(sections()).toEqual([...main, 'get-active'])
    for (const next of ['another event', event]) {
      appCfg.event_esid = next
      PL.showOrHideNavBar()
    }
    expect(sections()).toEqual([...main, 'get-active'])
  },
)

test('a bar that has just come closes its gaps at once', () => {
  appCfg.event_esid = 'three'
  Object.assign(PL, { motion_strava_enabled: true, community_enabled: false })
  PL.showOrHideNavBar()
  PL.showTeam(false)
  expect(sections()).toEqual([...main, 'get-active'])
})
