import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { click, open, opens, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { leadToTeam } from '../account/team-link'
import { all, find, hide, isShown, show } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { PL, resetSession } from '../core/pl'
import { loadRecentActivity } from './recent-activity'

const requests = recordRequests()
const list = '#mobile_recent_activity_records_div'
const row = '.mobile_recent_activity_records_row'
const shows = (expected: string) => vi.waitUntil(() => textIn(list).includes(expected))

/** Returns what screen readers read for the bell. */
const bellLabel = () =>
  all('#topnavbarbell > :not(.hidden)')
    .map((part) => part.textContent)
    .join(' ')
    .replace(/\s+/g, ' ')
    .trim()

function platformHas(total_not_viewed: number | null, ...activity_records: object[]): void {
  const reply = { success: 1, total_not_viewed, activity_records }
  worker.use(http.get('*/getRecentActivity', () => HttpResponse.json(reply)))
}

/** A notification that leads to the team, because it has no `type`. Its tags show as they are. */
const gift = { activity: 'Marcus gave "<b>$50</b>"', date: 'December 21, 2026', viewed: 0 }

beforeEach(async () => {
  await open('my-account')
  signedIn()
  requests.sent.length = 0
})

afterEach(() => {
  simulate.network('wifi')
  resetSession()
})

// Above 99 only a dot shows, but screen readers read the number.
test.each([
  [7, '7', 'Recent Activity 7 unread notifications'],
  [42, '42', 'Recent Activity 42 unread notifications'],
  [120, '', 'Recent Activity 120 unread notifications'],
])('home shows %i new notifications on the bell', async (count, number, label) => {
  platformHas(count)
  expect(isShown('#navbar-bell-circle')).toBe(false)
  await open('home')
  await vi.waitUntil(() => isShown('#navbar-bell-circle'))
  expect(textIn('#navbar-bell-number:not(.visually-hidden)')).toBe(number)
  expect(bellLabel()).toBe(label)
})

test('without new notifications the bell has no number, and the next person sees no old one', async () => {
  platformHas(7)
  await open('home')
  await vi.waitUntil(() => isShown('#navbar-bell-circle'))
  platformHas(null)
  PL.getRecentNotifications()
  await vi.waitUntil(() => !isShown('#navbar-bell-circle'))
  expect(bellLabel()).toBe('Recent Activity')

  platformHas(7)
  PL.getRecentNotifications()
  await vi.waitUntil(() => isShown('#navbar-bell-circle'))
  resetSession()
  expect(isShown('#navbar-bell-circle')).toBe(false)
})

test('a visit lists the notifications, the new ones bold, and clears the bell', async () => {
  // The platform marks new notifications by the number 0; any other value counts as viewed, even the text "0".
  platformHas(1, gift, { ...gift, viewed: 1 }, { ...gift, viewed: '0' })
  await open('home')
  await vi.waitUntil(() => isShown('#navbar-bell-circle'))
  await open('recent-activity')
  await shows('Marcus')
  expect(textIn(row)).toBe('Marcus gave "<b>$50</b>" December 21, 2026')
  expect(all('.bold_record')).toHaveLength(1)
  await vi.waitUntil(() => !isShown('#navbar-bell-circle'))
  expect(requests.to('updateRecentActivityViewed')).toHaveLength(1)
})

test('notifications that come after people have left the page don’t count as viewed', async () => {
  const late = Promise.withResolvers<void>()
  worker.use(
    http.get('*/getRecentActivity', async () => {
      await late.promise
      return HttpResponse.json({ success: 1, total_not_viewed: 1, activity_records: [gift] })
    }),
  )
  await open('recent-activity')
  await open('my-account')
  late.resolve()
  await shows('Marcus')
  expect(requests.to('updateRecentActivityViewed')).toHaveLength(0)
})

test('an empty list says so in place of the former one, and marks nothing as viewed', async () => {
  platformHas(0, gift)
  await open('recent-activity')
  await shows('Marcus')
  await open('my-account')
  requests.sent.length = 0
  platformHas(null)
  await open('recent-activity')
  await shows('No Recent Activity')
  expect(all(row)).toHaveLength(0)
  expect(requests.to('updateRecentActivityViewed')).toHaveLength(0)
})

test.each([
  ['no network', () => simulate.network('none')],
  ['no answer', () => worker.use(http.get('*/getRecentActivity', () => HttpResponse.error()))],
  [
    'a refusal',
    () =>
      worker.use(http.get('*/getRecentActivity', () => HttpResponse.json({ success: 'false' }))),
  ],
])('with %s the page says so and can try again; an earlier list stays', async (_, fail) => {
  fail()
  await open('recent-activity')
  await shows('We are unable to retrieve your information')
  simulate.network('wifi')
  platformHas(0, gift)
  click(`${list} button`)
  await shows('Marcus')

  fail()
  await loadRecentActivity()
  expect(textIn(list)).toContain('Marcus')
})

/** Replacements for the functions of other rooms that notifications call. */
const rooms = {
  openNotifiedChallenge: vi.fn(),
  accessCommunity: vi.fn((section: string) =>
    PL.changePage(section === 'base' ? '#base-community' : '#community-private'),
  ),
  viewEventTopic: vi.fn(),
  viewPrivateMessage: vi.fn(),
  pauseLightBoxVideos: vi.fn(),
}

async function openWithRooms(record: object): Promise<void> {
  Object.assign(PL, rooms)
  platformHas(0, { ...gift, ...record })
  await open('recent-activity')
  PL.community_enabled = true
  PL.showTeam(true)
  await shows('Marcus')
}

const post = { type: 'COMMUNITY', channel_id: 'team-901', message_id: 'm-55' }

test('a tap reports the kind of notification, not its words, and opens the team', async () => {
  await openWithRooms({})
  const track = vi.spyOn(PL, 'gaTrackEvent')
  click(row)
  await opens('general-team')
  expect(track.mock.calls[0]).toEqual(['mobile nav', 'top', 'notification view_team'])
  track.mockRestore()
})

test.each([
  ['a team', {}],
  ['a community', post],
])('a notification about %s does nothing if its section is hidden', async (_, record) => {
  await openWithRooms(record)
  PL.community_enabled = false
  PL.showTeam(false)
  await loadRecentActivity()
  expect(find(`${row} .icon-chevron-right`)).toBeUndefined()
  rooms.accessCommunity.mockClear()
  const changePage = vi.spyOn(PL, 'changePage')
  click(row)
  expect([changePage.mock.calls, rooms.accessCommunity.mock.calls]).toEqual([[], []])
  changePage.mockRestore()
})

test('in school editions a notification about the team opens the school’s page', async () => {
  await openWithRooms({})
  useEdition('zevosk')
  // Sets the link of "Team" in the bottom bar, as the choice of an event does.
  leadToTeam()
  click(row)
  await opens('qmr-team')
  useEdition('halden')
  leadToTeam()
})

test.each([
  [{ type: 'CHALLENGEBADGE', badge_id: '12' }, rooms.openNotifiedChallenge, ['12']],
  [post, rooms.viewEventTopic, ['m-55', 'team-901']],
  [{ ...post, channel_id: 'messaging:7' }, rooms.viewPrivateMessage, ['m-55', 'messaging:7']],
])('a tap on %j opens what it is about', async (record, operation, values) => {
  await openWithRooms(record)
  click(row)
  await vi.waitUntil(() => operation.mock.calls.length > 0)
  expect(operation.mock.calls).toEqual([values])
  operation.mockClear()
})

test('a post opens after the community’s terms, but not after a visit to another page', async () => {
  await openWithRooms(post)
  const tapAndSeeTerms = async () => {
    await open('recent-activity')
    await shows('Marcus')
    rooms.accessCommunity.mockImplementationOnce(() => PL.changePage('#community-terms'))
    click(row)
    await opens('community-terms')
  }
  await tapAndSeeTerms()
  await open('home')
  await open('base-community')
  expect(rooms.viewEventTopic).not.toHaveBeenCalled()

  await tapAndSeeTerms()
  await open('base-community')
  expect(rooms.viewEventTopic).toHaveBeenCalledOnce()
})

test('leaving an open challenge stops its video, and the next visit shows the list', async () => {
  await openWithRooms({})
  rooms.pauseLightBoxVideos.mockClear()
  hide('#recent-activity > *')
  show('#mobile_recent_activity_badge_details')
  await open('my-account')
  expect(rooms.pauseLightBoxVideos).toHaveBeenCalledOnce()
  await open('recent-activity')
  expect(isShown(list)).toBe(true)
  expect(isShown('#mobile_recent_activity_badge_details')).toBe(false)
})
