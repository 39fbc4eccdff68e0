import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { open, signedIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { all, find, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { settingsState } from '../core/edition/settings'
import { beginPeriod } from '../core/period'
import { PL, resetSession } from '../core/pl'
import { frame } from './frame'

const sections = () =>
  all('#bottom_nav_container a:not(.hidden)').map((link) => link.getAttribute('href')?.slice(1))

beforeEach(async () => {
  await open('my-account')
  signedIn()
  Object.assign(PL, settingsState.app())
  // The app has removed the sections of other editions from its bar, but these tests need all.
  const whole = document.createElement('div')
  whole.innerHTML = frame()
  const bar = whole.querySelector('#bottom_nav_container') as HTMLElement
  document.querySelector('#bottom_nav_container')?.replaceWith(bar)
})
afterEach(() => useEdition('halden'))

const main = ['home', 'base-messages', 'base-fundraise']

test.each([
  // participant, edition, whether they may see the team, back end, sections
  // "community-banned" opens the community for everybody who isn't banned.
  ['a captain', 'halden', true, '', [...main, 'general-team', 'community-banned', 'get-active']],
  [
    'a member who may not see the team',
    'halden',
    false,
    '',
    [...main, 'community-banned', 'get-active'],
  ],
  [
    'an event whose back end never has fundraising or a team in the app',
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
  'the bar of %s has the sections that belong to the event',
  async (_, edition, mayShowTeam, backEnd, expected) => {
    useEdition(edition)
    Object.assign(PL, {
      motion_strava_enabled: true,
      community_enabled: true,
      api_classname: { hasConfig: 1, config: backEnd },
    })
    PL.showTeam(mayShowTeam)
    expect(sections()).toEqual(expected)
  },
)

test.each([
  // page, edition, how people become staff, the coordinator of a school (who alone sees its team) or a volunteer
  ['check-deposit-admin-find-event', 'halden', () => (appCfg.checkAdmin = true)],
  ['addOfflineParticipant-page', 'zevosk', () => PL.showTeam(true)],
  ['admin-checkin', 'halden', () => (PL.volunteer_checkin_status = { volunteer_user: true })],
])('the address of %s opens it only for people who may use it', async (page, edition, allow) => {
  useEdition(edition)
  PL.showTeam(false)
  location.hash = page
  await vi.waitUntil(() => location.hash === '#my-account')
  expect(isShown(`#${page}`)).toBe(false)
  allow()
  await open(page)
  resetSession()
})

test('the first bar of an event waits until the team is known, and later ones begin with the person’s last sections', () => {
  const isWaiting = () => find('#bottom_nav_container')?.matches('.waiting')
  Object.assign(PL, { motion_strava_enabled: true, community_enabled: false })
  const visit = (event_esid: string, user_esid = 'ana') => {
    beginPeriod()
    Object.assign(appCfg, { event_esid, user_esid })
    PL.showOrHideNavBar()
    return [isWaiting(), ...sections()]
  }
  expect(visit('one')).toEqual([true, ...main, 'get-active'])
  PL.showTeam(true)
  const decided = [false, ...main, 'general-team', 'get-active']
  expect([isWaiting(), ...sections()]).toEqual(decided)
  expect(visit('two')[0]).toBe(true)
  expect(visit('one', 'leo')).toEqual([true, ...main, 'get-active'])
  expect(visit('one')).toEqual(decided)
})

test('the bar shows without a team if that is never known', () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  beginPeriod()
  appCfg.event_esid = 'three'
  PL.showOrHideNavBar()
  vi.runAllTimers()
  vi.useRealTimers()
  expect(find('#bottom_nav_container')?.matches('.waiting')).toBe(false)
})
