import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import '../../assets/index.css'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, press, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, fieldValue, find, isShown } from '../core/drawing'
import { PL, resetSession } from '../core/pl'
import { isoDay } from '../core/texts/dates'
import { getMotionLeaderBoards } from './leaderboards'
import { loadActivityPeriod } from './period'

const requests = recordRequests()
const textOf = ({ textContent }: HTMLElement) => textContent?.trim()
const page = '#get-active'
const list = '#mobile_get_active_my_activity_activities_list'
const daysFromNow = (days: number) => isoDay(new Date(Date.now() + days * 86_400_000))

/** The platform's data: the participant's activities, and whether the activity period is open. */
let summary: Record<string, unknown>
let isOpen: boolean

const walk = {
  id: 'a1',
  type: 'Walk',
  date: '2027-05-05',
  time: '01:05',
  amount: 1234.5,
  elevation: 96,
}

beforeEach(async () => {
  isOpen = true
  summary = {
    total_activity: 1234.5,
    total_activity_metric: 'miles',
    // By this text the event also counts how long activities last; with an empty one it doesn't.
    general_workout: 'workout',
    activity_tracking_list: [walk],
    start_date: { date: `${daysFromNow(-3)} 18:00:00` },
    end_date: { date: `${daysFromNow(9)} 23:59:59` },
    motion_challenge_levels: [
      { id: 1, level_name: 'Explorer' },
      { id: 2, level_name: 'Champion' },
    ],
    motion_challenge_level_id: 1,
  }
  worker.use(
    http.get('*/getMotionActivityStartAndEnd', () => HttpResponse.json({ motion_enabled: isOpen })),
    http.get('*/getMotionActivityData', () => HttpResponse.json(summary)),
    http.get('*/garminAuthenticated', () => HttpResponse.json({ authenticated: true })),
  )
  await open('login')
  signedIn()
  Object.assign(PL, {
    motion_garmin_enabled: true,
    motion_manual_activity_enabled: true,
    isOnTeam: true,
  })
  requests.sent.length = 0
})
afterEach(() => {
  simulate.network('wifi')
  closeModal()
  resetSession()
  PL.motion_garmin_enabled = false
  PL.motion_manual_activity_enabled = false
  PL.enable_company = false
})

/** Opens the page, and waits until its activities have loaded. */
async function visit(): Promise<void> {
  await open('get-active')
  await vi.waitUntil(() => isShown('#mobile_get_active_authed_div') && textIn(list))
}

/** Sets the platform's reply to a call; returns a list that gets the values of each request. */
function replyTo(call: string, reply: object = { status: 'success' }): Record<string, string>[] {
  const sent: Record<string, string>[] = []
  worker.use(
    http.post(`*/${call}`, ({ request }) => {
      const { sessionId, hash, ...values } = Object.fromEntries(new URL(request.url).searchParams)
      sent.push(values)
      return HttpResponse.json(reply)
    }),
  )
  return sent
}

test.each([
  [{}, {}, 'Walk 2027-05-05 1 hr 5 min | 1,234.5 mi | 96 ft'],
  [
    { total_activity_metric: 'steps' },
    { time: '' },
    'Walk 2027-05-05 0 min | 1,234.5 steps | 96 ft',
  ],
  [{ general_workout: '' }, { elevation: 0 }, 'Walk 2027-05-05 1,234.5 mi'],
  [{ general_workout: '' }, { elevation: '0' }, 'Walk 2027-05-05 1,234.5 mi'],
  [{ total_activity_metric: 'duration' }, {}, 'Walk 2027-05-05 1 hr 5 min'],
  [
    {},
    { activity_title: '<b>Quay</b>' },
    'Walk 2027-05-05 <b>Quay</b> 1 hr 5 min | 1,234.5 mi | 96 ft',
  ],
])('in an event of %j the activity %j reads "%s"', async (event, entry, expected) => {
  // Without an id the row has no buttons.
  Object.assign(summary, event, { activity_tracking_list: [{ ...walk, ...entry, id: null }] })
  await visit()
  await vi.waitUntil(() => textIn(`${list} li`) === expected)
  // Screen readers don't read the strokes between the figures.
  for (const stroke of all(`${list} [aria-hidden]`)) stroke.remove()
  expect(textIn(`${list} li`)).toBe(expected.replaceAll('| ', ''))
})

/** The row with the button that adds an activity. */
const adding = `${page} :has(> [data-action=addActivity])`

test('only what was logged by hand can be changed, and only during the activity period', async () => {
  // Activities from linked services have no id.
  summary.activity_tracking_list = [walk, { ...walk, id: '' }]
  await visit()
  const controls = () => [all(`${list} button`).length, isShown(adding)]
  // A failed answer doesn't end the activity period.
  worker.use(http.get('*/getMotionActivityStartAndEnd', () => HttpResponse.error(), { once: true }))
  await loadActivityPeriod()
  expect(controls()).toEqual([2, true])
  isOpen = false
  await loadActivityPeriod()
  expect(controls()).toEqual([0, false])
  expect(isShown('.mobile_get_active_outside_range_banner')).toBe(true)
})

const [date, time, amount] = ['date', 'time', 'amount'].map(
  (n) => `#mobile_get_active_activity_${n}`,
)
const save = '.modaltwo .btn'

async function openForm(): Promise<void> {
  click('[data-action=addActivity]')
  await appears(date)
}

test.each([
  ['', '130', '1', 'Activity needs a valid date'],
  [daysFromNow(1), '130', '1', 'tracked to a future date'],
  [daysFromNow(-4), '130', '1', 'tracked between'],
  // "175" becomes 01:75.
  [daysFromNow(0), '175', '1', 'valid time duration'],
  // One problem shows at a time: that of the duration comes before that of a future date.
  [daysFromNow(1), '175', '', 'valid time duration'],
  [daysFromNow(0), '', '1', 'valid time duration'],
  [daysFromNow(0), '0', '', 'valid amount'],
])(
  'an activity on "%s" with the duration "%s" and "%s" miles is not sent',
  async (day, minutes, miles, problem) => {
    await visit()
    await openForm()
    type(date, day)
    type(time, minutes)
    type(amount, miles)
    click(save)
    expect(all('.modaltwo .problem').map(({ textContent }) => textContent)).toEqual([
      expect.stringContaining(problem),
    ])
    expect(requests.to('createMotionActivity')).toHaveLength(0)
  },
)

test('a duration is chosen on wheels that begin at 00:00, or typed if a screen reader runs', async () => {
  await visit()
  await openForm()
  click(time)
  await appears('.wheels')
  for (const [at, wheel] of all('.wheels ol').entries()) {
    expect(wheel.scrollTop).toBe(0)
    const hasTurned = new Promise((turned) => wheel.addEventListener('scroll', turned))
    wheel.children[[1, 25][at]].scrollIntoView({ block: 'center' })
    await hasTurned
  }
  click('.modal:last-of-type .btn')
  expect(fieldValue(time)).toBe('01:25')
  closeModal()
  simulate.screenReader(true)
  await openForm()
  click(time)
  expect(find('.wheels')).toBeUndefined()
  simulate.screenReader(false)
})

test('back leaves the choice of a duration, and not the form around it', async () => {
  await visit()
  await openForm()
  // A real tap moves the focus into the field, which `click` doesn't. Back has to work all the same.
  await userEvent.click(find(time) as HTMLElement)
  await appears('.wheels')
  simulate.back()
  expect([find('.wheels'), isShown(date)]).toEqual([undefined, true])
})

test('an activity can be added as soon as the missing summary has loaded', async () => {
  worker.use(http.get('*/getMotionActivityData', () => HttpResponse.error()))
  await open('get-active')
  await vi.waitUntil(() => isShown('#mobile_get_active_authed_div') && textIn(list))
  click('[data-action=addActivity]')
  await appears('.connection-box')
  worker.use(http.get('*/getMotionActivityData', () => HttpResponse.json(summary)))
  click('.connection-box .btn')
  await appears(date)
})

test('an activity stays in its form until it is saved, is sent once, and then counts everywhere', async () => {
  await visit()
  await openForm()
  // The whole first day of the period is allowed, whatever the time at which it begins.
  type(date, daysFromNow(-3))
  type(time, '0130')
  // A comma that can't group thousands is a decimal mark, because some keypads have no point.
  type(amount, '1,234,5')
  simulate.network('none')
  click(save)
  await appears('.question')
  press('Close')
  simulate.network('wifi')
  // Draws the list again, which must leave the form alone.
  await loadActivityPeriod()
  replyTo('createMotionActivity', { status: 'failed', message: 'Not <b>today</b>' })
  click(save)
  await vi.waitUntil(() => document.body.textContent?.includes('Not today'))
  click('.modaltwo:last-of-type .btn')
  expect([fieldValue(time), fieldValue(amount)]).toEqual(['01:30', '1,234,5'])

  const sent = replyTo('createMotionActivity')
  summary.total_activity = 2469
  click(save)
  click(save)
  await vi.waitUntil(() => textIn('.modaltwo').includes('New activity successfully added.'))
  // The platform gets the date without leading zeros.
  const day = daysFromNow(-3).split('-').map(Number).join('-')
  expect(sent).toEqual([
    { dataAjax: '1', date: day, duration: '01:30', amount: '1234.5', recorded_activity: 'false' },
  ])
  await vi.waitUntil(() => textIn('#mobile_get_active_my_activity_total_number') === '2,469')
  expect(textIn('.home_page_motion_my_activity_amount')).toBe('2,469')
})

test.each([
  ['has been added', true, 'New activity successfully added.'],
  ['may have arrived', false, 'may have arrived'],
])('people are told that an activity without an answer %s', async (_, isKnown, told) => {
  await visit()
  worker.use(
    http.post('*/createMotionActivity', () => {
      const added = { ...walk, date: daysFromNow(0), time: '01:30', amount: 7.7 }
      if (isKnown) summary.activity_tracking_list = [added, walk]
      return HttpResponse.error()
    }),
  )
  await openForm()
  type(date, daysFromNow(0))
  type(time, '130')
  type(amount, '7.7')
  click(save)
  await vi.waitUntil(() => document.body.textContent?.includes(told))
  expect(find(amount) === undefined).toBe(isKnown)
})

test('on a slow network every activity is sent once, and its answer leaves a later form alone', async () => {
  Object.assign(summary, { total_activity_metric: 'steps', general_workout: '' })
  await visit()
  const sent: (string | null)[] = []
  let answer = () => {}
  const answered = new Promise<void>((resolve) => {
    answer = resolve
  })
  worker.use(
    http.post('*/createMotionActivity', async ({ request }) => {
      sent.push(new URL(request.url).searchParams.get('amount'))
      await answered
      return HttpResponse.json({ status: 'success' })
    }),
  )
  // The second "9000" is the same activity, which isn't sent again; the form with "70" stays open.
  for (const steps of ['90000', '9000', '9000', '70']) {
    await openForm()
    type(date, daysFromNow(0))
    type(amount, steps)
    if (steps === '70') break
    click(save)
    click('.modaltwo .modal__close')
    await vi.waitUntil(() => !find('.modaltwo'))
  }
  await vi.waitUntil(() => sent.length === 2)
  answer()
  await vi.waitUntil(() => document.body.textContent?.includes('successfully added'))
  expect([sent, fieldValue(amount)]).toEqual([['90000', '9000'], '70'])
})

test.each([
  ['en', 'miles', '12,345', '12345'],
  ['fr', 'km', '5,125', '5.125'],
  ['fr', 'steps', '12\u202f345', '12345'],
  ['fr', 'steps', '12,345', '12345'],
] as const)('in "%s", %s typed as "%s" count as %s', async (language, metric, typed, sent) => {
  Object.assign(summary, { total_activity_metric: metric, general_workout: '' })
  await visit()
  appCfg.language = language
  const created = replyTo('createMotionActivity')
  await openForm()
  type(date, daysFromNow(0))
  type(amount, typed)
  click(save)
  await vi.waitUntil(() => created.length === 1)
  appCfg.language = 'en'
  expect(created[0]?.amount).toBe(sent)
})

test('an activity is corrected and deleted from the whole list, which follows', async () => {
  summary.activity_tracking_list = Array.from({ length: 5 }, (_, at) => ({ ...walk, id: `a${at}` }))
  await visit()
  expect(all(`${list} li`)).toHaveLength(4)
  click('#mobile_get_active_my_activity_activities_show_all')
  const rows = () => all('#mobile_get_active_all_activities li').length
  expect(rows()).toBe(5)

  const corrected = replyTo('updateMotionActivity')
  click('.modal [data-action=editActivity]')
  expect([fieldValue(date), fieldValue(time), fieldValue(amount)]).toEqual([
    '2027-05-05',
    '01:05',
    '1234.5',
  ])
  type(date, daysFromNow(0))
  click(save)
  await vi.waitUntil(() => corrected.length === 1)
  expect(corrected[0]).toMatchObject({ id: 'a0', amount: '1234.5' })
  await vi.waitUntil(() => textIn('.modaltwo').includes('successfully'))
  click('.modaltwo .btn')

  const deleted = replyTo('deleteMotionActivity')
  click('.modal [data-action=deleteActivity]')
  expect(textIn('.modaltwo .modal__message')).toMatch(/20.., 1 hr 5 min, 1,234.5 mi, 96 ft$/)
  summary.activity_tracking_list = [walk]
  click('.modaltwo .btn')
  await vi.waitUntil(() => rows() === 1)
  expect(deleted).toEqual([{ dataAjax: '1', id: 'a0' }])
})

test('a form that opens while a correction is being sent has the corrected values', async () => {
  await visit()
  worker.use(http.post('*/updateMotionActivity', () => delay('infinite')))
  const edit = `${list} [data-action=editActivity]`
  click(edit)
  type(date, daysFromNow(0))
  type(amount, '7')
  click(save)
  click('.modaltwo .modal__close')
  await vi.waitUntil(() => !find('.modaltwo'))
  click(edit)
  // All values are sent with the next correction, too.
  expect([fieldValue(date), fieldValue(amount)]).toEqual([daysFromNow(0), '7'])
})

test('added, edited and deleted activities show even if the list can’t be reloaded', async () => {
  await visit()
  worker.use(http.get('*/getMotionActivityData', () => HttpResponse.error()))
  for (const call of ['create', 'update', 'delete']) replyTo(`${call}MotionActivity`)
  const shows = async (total: string, entries: number) => {
    await vi.waitUntil(() => textIn('.modaltwo').includes('successfully'))
    click('.modaltwo .btn')
    const shown = textIn('#mobile_get_active_my_activity_total_number')
    expect([shown, all(`${list} li`).length]).toEqual([total, entries])
  }
  await openForm()
  type(date, daysFromNow(0))
  type(time, '0130')
  type(amount, '10')
  click(save)
  await shows('1,244.5', 2)

  click(`${list} [data-row=a1] [data-action=editActivity]`)
  await appears(date)
  type(date, daysFromNow(0))
  type(amount, '4.5')
  click(save)
  await shows('14.5', 2)

  click(`${list} [data-row=a1] [data-action=deleteActivity]`)
  click('.modaltwo .btn')
  await shows('10', 1)
})

test('an activity whose deletion was not answered counts as deleted once the list lacks it', async () => {
  await visit()
  worker.use(
    http.post('*/deleteMotionActivity', () => {
      summary.activity_tracking_list = []
      return HttpResponse.error()
    }),
  )
  click(`${list} [data-action=deleteActivity]`)
  click('.modaltwo .btn')
  await vi.waitUntil(() => textIn('.modaltwo').includes('successfully deleted'))
  expect(all(`${list} [data-row]`)).toEqual([])
})

test('an activity that was deleted elsewhere leaves the list once its correction is refused', async () => {
  await visit()
  worker.use(
    http.post('*/updateMotionActivity', () => {
      summary.activity_tracking_list = []
      return HttpResponse.json({ status: 'failed' })
    }),
  )
  click(`${list} [data-action=editActivity]`)
  type(date, daysFromNow(0))
  click(save)
  await vi.waitUntil(() => all(`${list} [data-row]`).length === 0)
})

test('an activity whose deletion is refused stays, even if its id is a number at first and then a text', async () => {
  summary.activity_tracking_list = [{ ...walk, id: 7 }]
  await visit()
  replyTo('deleteMotionActivity', { status: 'failed' })
  click(`${list} [data-action=deleteActivity]`)
  summary.activity_tracking_list = [{ ...walk, id: '7' }]
  click('.modaltwo .btn')
  await vi.waitUntil(() => all('.modal__title').map(textOf).includes('Error!'))
  expect(all(`${list} [data-row]`)).toHaveLength(1)
})

const member = (user_esid: string, cheer_count: number, current_user_cheered = false) => ({
  first_name: user_esid,
  last_name: '',
  activity: 5,
  badge_details: ['a', 'inactive', 'b', 'c', 'd'].map((image_url) => ({ image_url })),
  user_esid,
  cheer_count,
  current_user_cheered,
})

test('a cheer reaches the teammate who was tapped, even after the team’s order has changed', async () => {
  // The participant, whom `signedIn` signs in; nobody cheers for themselves.
  const self = '4410201'
  let members = [member('ida', 2), member('max', 0), member(self, 3)]
  worker.use(
    http.get('*/getMotionTeam', () =>
      HttpResponse.json({
        total_team_activity: 15,
        total_activity_metric: 'km',
        total_team_members: 3,
        team_member_list: members,
      }),
    ),
  )
  await visit()
  const button = (id: string) => find<HTMLButtonElement>(`[data-row="${id}"] [data-action=cheer]`)
  await vi.waitUntil(() => button('ida'))
  // Of her badges three show, and none that is inactive.
  expect(all('[data-row=ida] img')).toHaveLength(3)
  expect(button(self)?.disabled).toBe(true)

  const sent = replyTo('addUserCheer', {})
  members = [member('max', 0), member('ida', 3, true), member(self, 3)]
  button('ida')?.click()
  button('ida')?.click()
  await vi.waitUntil(() => button('ida')?.ariaPressed === 'true')
  expect(sent).toEqual([{ user_cheered: 'ida' }])
  expect([button('ida')?.textContent, button('max')?.textContent]).toEqual(['3 Cheers', '0 Cheers'])

  worker.use(http.post('*/removeUserCheer', () => HttpResponse.error()))
  button('ida')?.click()
  await appears('.question')
  press('Close')
  // After a lost answer the team is loaded again.
  await vi.waitUntil(() => button('max')?.closest('li')?.matches(':first-child'))
  expect(button('ida')?.ariaPressed).toBe('true')
  const takenBack = replyTo('removeUserCheer', {})
  button('ida')?.click()
  await vi.waitUntil(() => button('ida')?.ariaPressed === 'false')
  expect(takenBack).toEqual([{ user_cheered: 'ida' }])
})

// Ten rows show at once. Teams can open the whole list from ten rows on, participants from eleven.
test.each([
  ['Participant', 'my', 10, false],
  ['Participant', 'my', 11, true],
  ['Team', 'team', 9, false],
  ['Team', 'team', 10, true],
])(
  'a board of %ss (%s) with %i rows offers the whole list: %s',
  async (name, whose, length, isLong) => {
    const rows = Array.from({ length }, (_, at) => ({
      rank: at + 1,
      name: `N${at}`,
      amount: '1,234',
    }))
    const reply = { total_activity_metric: 'km', [`${name.toLowerCase()}_leaderboard_list`]: rows }
    worker.use(http.get(`*/getMotion${name}Leaderboard`, () => HttpResponse.json(reply)))
    await getMotionLeaderBoards()
    for (const place of [
      'mobile_get_active_my_activity_X',
      'home_X_activity',
      'home_kylmar_X_activity',
    ]) {
      const board = all(`#${place.replace('X', whose)}_rankings tbody tr`)
      expect(board).toHaveLength(Math.min(length, 10))
    }
    // The first row has the rank 1, the name "N0" and the amount.
    expect(textIn(`#home_${whose}_activity_rankings tbody tr`)).toBe('1N01,234')
    expect(isShown(`.all_${whose}_activity_rankings`)).toBe(isLong)

    worker.use(
      http.get(`*/getMotion${name}Leaderboard`, () => HttpResponse.json({ success: false })),
    )
    // After a refusal the former list stays.
    await getMotionLeaderBoards()
    click(`.all_${whose}_activity_rankings`)
    expect(all(`#all_${whose}_activity_rankings tbody tr`)).toHaveLength(length)
    expect(isShown(`#all_${whose}_activity_rankings`)).toBe(true)
    expect(all('.modal table:not(.hidden)')).toHaveLength(1)
  },
)

test('a long ranking draws more rows when people scroll near its end', async () => {
  const participant_leaderboard_list = Array.from({ length: 250 }, (_, at) => ({
    rank: at + 1,
    name: `N${at}`,
    amount: 9,
  }))
  worker.use(
    http.get('*/getMotionParticipantLeaderboard', () =>
      HttpResponse.json({ total_activity_metric: 'km', participant_leaderboard_list }),
    ),
  )
  await getMotionLeaderBoards()
  click('.all_my_activity_rankings')
  const rows = () => all('#all_my_activity_rankings tbody tr')
  expect(rows()).toHaveLength(100)
  for (const count of [200, 250]) {
    rows().at(-1)?.scrollIntoView()
    await vi.waitUntil(() => rows().length === count)
  }
  expect(textOf(rows()[249])).toContain('N249')
})

test('the tab of the team appears even if the team loads late or not at all', async () => {
  PL.isOnTeam = false
  worker.use(http.get('*/getMotionTeam', () => HttpResponse.error()))
  await visit()
  const tab = '#mobile_get_active_selection_team_activity'
  expect(isShown(tab)).toBe(false)
  PL.isOnTeam = true
  PL.showActivityGroups()
  expect(isShown(tab)).toBe(true)
  click(tab)
  const retry = '#mobile_get_active_team_activity_segment .empty .btn'
  await appears(retry)
  worker.use(
    http.get('*/getMotionTeam', () =>
      HttpResponse.json({ total_team_activity: 15, team_member_list: [member('ida', 2)] }),
    ),
  )
  click(retry)
  await appears('[data-row=ida] .react')
})

test('the team’s activity shows even if the participant’s own can’t be loaded', async () => {
  worker.use(http.get('*/getMotionActivityData', () => HttpResponse.error()))
  await visit()
  click('#mobile_get_active_selection_team_activity')
  await appears('#mobile_get_active_team_activity_segment [data-row]')
  expect(textIn('#mobile_get_active_my_activity_total_number')).toBe('–')
})

test('the question for a challenge level, if it was closed, returns at the next visit and not before', async () => {
  PL.motion_challenge_levels_enabled = true
  summary.motion_challenge_level_id = null
  const answer = Promise.withResolvers<void>()
  worker.use(
    http.get('*/getMotionActivityData', async ({ request }) => {
      // The first request has `sync_data=false`. The second, which syncs with linked services, is answered later.
      if (!request.url.includes('sync_data')) await answer.promise
      return HttpResponse.json(summary)
    }),
  )
  await open('get-active')
  await appears('#motion_challenge_level')
  simulate.back()
  summary.total_activity = 2000
  answer.resolve()
  await vi.waitUntil(() => textIn('#mobile_get_active_my_activity_total_number') === '2,000')
  expect(find('.modal')).toBeUndefined()
  await open('my-account')
  await open('get-active')
  await appears('#motion_challenge_level')
  PL.motion_challenge_levels_enabled = false
})

test('a level is changed once the platform has taken it', async () => {
  PL.motion_challenge_levels_enabled = true
  await visit()
  const level = () => textIn('#mobile_get_active_challenges_current_level_id')
  await vi.waitUntil(() => level() === 'Current Challenge Level: Explorer')
  click('[data-action=modifyChallengeLevel]')
  await appears('#motion_challenge_level')
  const choice = find<HTMLSelectElement>('#motion_challenge_level')
  expect(choice?.value).toBe('1')
  if (choice) choice.value = '2'
  replyTo('updateMotionChallengeLevel', { status: 'failed', message: 'Too late' })
  click('.modal .btn')
  await vi.waitUntil(() => textIn('.modaltwo').includes('Too late'))
  click('.modaltwo .btn')

  const sent = replyTo('updateMotionChallengeLevel', {})
  summary.motion_challenge_level_id = 2
  click('.modal .btn')
  await vi.waitUntil(() => textIn('.modal').includes('Challenge level updated.'))
  click('.modal .btn')
  await vi.waitUntil(() => level() === 'Current Challenge Level: Champion')
  expect(sent).toEqual([{ dataAjax: '1', id: '2' }])
  PL.motion_challenge_levels_enabled = false
})

test.each([
  // The tab of a company leaves less room for the name. The id 0 stands for no company.
  [0, 'Team Activity'],
  [7, 'Team'],
])('with the company %i the tab of the team reads "%s"', async (id, expected) => {
  Object.assign(PL, { enable_company: true, showCompanyProgress: true })
  PL.responses.getUserInfo = { company: { id } }
  await visit()
  const names = all('#mobile_get_active_selection_team_activity span')
  expect(names.filter((name) => name.checkVisibility()).map(textOf)).toEqual([expected])
})

test.each([
  ['duration', 9923, '165 hr 23 min'],
  ['miles', 9923.4, '9,923.4 Miles'],
])(
  'the total of a company’s team in "%s" shows with its unit',
  async (metric, activity, figure) => {
    const team_list = [{ name: 'Otters', activity, team_captain: 'Ana' }]
    const company = { total_company_activity: activity, total_activity_metric: metric, team_list }
    worker.use(http.get('*/getMotionCompany', () => HttpResponse.json(company)))
    Object.assign(PL, { enable_company: true, showCompanyProgress: true })
    PL.responses.getUserInfo = { company: { id: 7 } }
    await visit()
    const team = '#mobile_get_active_company_activity_team_stats li'
    await vi.waitUntil(() => textIn(team).endsWith(` ${figure}`))
  },
)

test('activities show and can be added even if no service can be linked on this phone', async () => {
  const { motion_strava_enabled, motion_fitbit_enabled, motion_apple_enabled } = PL
  // Apple's health data are only on iPhones, and this is none.
  Object.assign(PL, {
    motion_apple_enabled: true,
    motion_strava_enabled: false,
    motion_fitbit_enabled: false,
    motion_garmin_enabled: false,
  })
  await visit()
  Object.assign(PL, { motion_strava_enabled, motion_fitbit_enabled, motion_apple_enabled })
  expect(isShown(adding)).toBe(true)
  expect(isShown('#mobile_get_active_unknown')).toBe(false)
})

test('the page shows a message if it can’t load which services are linked', async () => {
  simulate.network('none')
  await open('get-active')
  await appears(`${page} .empty`)
  simulate.network('wifi')
  click(`${page} .empty .btn`)
  await vi.waitUntil(() => textIn(list).includes('1,234.5 mi'))
  await vi.waitUntil(() => !isShown('#mobile_get_active_unknown'))
})
