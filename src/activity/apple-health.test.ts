import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, signedIn, textIn } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { isShown } from '../core/drawing'
import { currentPeriod } from '../core/period'
import { PL, resetEvent, resetSession } from '../core/pl'
import { changeEvent, haveEntriesArrived } from '../core/server/event-change'
import { pause } from '../core/time'
import type { HourlySum, Workout } from '../device/health'
import { offerActivity } from './gate'

const hour = 3_600_000
const now = Date.now()
/** Twenty days ago, in the middle of an hour. */
const begin = Math.floor((now - 20 * 24 * hour) / hour) * hour + hour / 3

const span = (start: number, hours: number) => ({
  startDate: new Date(start).toISOString(),
  endDate: new Date(start + hours * hour).toISOString(),
})
/** The beginnings of all full hours in the 19 days after `begin`. */
const fullHours = Array.from({ length: 19 * 24 }, (_, at) => begin + (2 / 3 + at) * hour)
const steps: HourlySum[] = fullHours.map((start, at) => ({
  ...span(start, 1),
  quantity: at % 5 === 0 ? 0 : 100 + at,
}))
const walk = (start: number): Workout => ({
  ...span(start, 2),
  activity: 'walking',
  distance: 4,
  UUID: 'walk-1',
  metadata: { indoor: '1' },
})
/** One workout a day, and another one that lasts beyond the end of the first week. */
const workouts = [
  ...Array.from({ length: 18 }, (_, day) => walk(begin + day * 24 * hour + 6 * hour)),
  walk(begin + 7 * 24 * hour - hour),
]
const walkedHours = steps.filter(({ quantity }) => quantity > 0)

const requests = recordRequests()
/** The date from which the platform wants data: the end of the last summary that it has saved. */
let wantedFrom: string

const sentHours = () =>
  requests
    .to('saveAppleHealthData')
    .flatMap(({ form }) => Object.entries(form))
    .filter(([name]) => /stepCount.*startDate/.test(name))
    .map(([, start]) => start)
const sentWorkouts = () => requests.to('saveAppleWorkout').map(({ form }) => form)
const starts = (all: { startDate: string }[]) => all.map(({ startDate }) => startDate).sort()

beforeEach(async () => {
  localStorage.clear()
  await open('login')
  signedIn()
  Object.assign(PL, { motion_apple_enabled: true, motion_workouts_only: false })
  appCfg.mobileOS = 'ios'
  wantedFrom = new Date(begin).toISOString()
  simulate.health({ isAvailable: true, isAuthorised: true, hourly: { steps }, workouts })
  requests.sent.length = 0
  worker.use(
    http.get('*/getAppleHealthBeginDate', () => HttpResponse.json({ startDate: wantedFrom })),
    http.post('*/saveAppleWorkout', () => HttpResponse.json({})),
    http.post('*/saveAppleHealthData', async ({ request }) => {
      wantedFrom = new URLSearchParams(await request.text()).get('appleHealthData[endDate]') ?? ''
      return HttpResponse.json({})
    }),
  )
})
afterEach(() => {
  closeModal()
  resetSession()
  simulate.network('wifi')
  simulate.health({ isAuthorised: false, allows: true, hourly: {}, workouts: [] })
  Object.assign(PL, { motion_apple_enabled: false, motion_workouts_only: false })
  appCfg.mobileOS = 'html5'
})

/** Taps "Apple Health" on home, and agrees in the dialog that explains it. */
function linkHealthData(): void {
  click('#home_page_motion_not_authed_container_apple')
  click('.modal__buttons .btn')
}

/** Visits home, and waits until the health data have been sent. */
async function visit(): Promise<void> {
  await offerActivity()
  await vi.waitUntil(() => !PL.appleHealthRunning)
}

test('every hour and workout is sent once, in a summary for each week', async () => {
  await visit()
  expect(requests.to('saveAppleHealthData')).toHaveLength(3)
  // In the end the app loads the new figures.
  expect(requests.sent.at(-1)?.name).toContain('getMotionActivityData')
  expect(sentHours().sort()).toEqual(starts(walkedHours))
  const sent = sentWorkouts().map((form) => form['appleWorkout[startDate]'])
  expect(sent.sort()).toEqual(starts(workouts))
  expect(sentWorkouts()[0]).toMatchObject({
    'appleWorkout[activity]': 'WALKING',
    'appleWorkout[UUID]': 'walk-1',
    'appleWorkout[metadata][indoor]': '1',
    ajax: '1',
  })

  await visit()
  expect(sentHours()).toHaveLength(walkedHours.length)
  expect(sentWorkouts()).toHaveLength(workouts.length)
})

test('data that were cut off by a lost network are sent at a later visit', async () => {
  // The network is lost at the tenth workout, in the second week.
  let sent = 0
  worker.use(
    http.post('*/saveAppleWorkout', () =>
      ++sent === 10 ? HttpResponse.error() : HttpResponse.json({}),
    ),
  )
  await visit()
  expect(requests.to('saveAppleHealthData')).toHaveLength(1)
  expect(textIn('.modal__title')).toBe('Connection Unavailable')

  simulate.network('none')
  await visit()
  simulate.network('wifi')
  await visit()
  expect(sentHours().sort()).toEqual(starts(walkedHours))
})

test('a workout that the platform refuses keeps back nothing else', async () => {
  worker.use(
    http.post('*/saveAppleWorkout', () => HttpResponse.json({ success: false }), { once: true }),
  )
  await visit()
  expect(sentWorkouts()).toHaveLength(workouts.length)
  expect(sentHours().sort()).toEqual(starts(walkedHours))
})

test('where only workouts count, one run sends them all and the next visit none again', async () => {
  PL.motion_workouts_only = true
  await visit()
  await visit()
  expect(requests.to('saveAppleHealthData')).toHaveLength(0)
  expect(sentWorkouts()).toHaveLength(workouts.length)
})

test('if the platform still wants the same data after a summary, a visit doesn’t send them again', async () => {
  worker.use(http.post('*/saveAppleHealthData', () => HttpResponse.json({})))
  await visit()
  expect(requests.to('saveAppleHealthData')).toHaveLength(1)
})

test('nothing is sent before the event begins to count', async () => {
  wantedFrom = new Date(now + 24 * hour).toISOString()
  await visit()
  expect(requests.to('saveAppleHealthData')).toHaveLength(0)
})

test('the phone’s health data count for its next user only once that person has linked them', async () => {
  // Nobody has linked the phone's data yet, so they count for the first person.
  await visit()
  requests.sent.length = 0
  resetSession()
  signedIn({ user_esid: '5' })
  await visit()
  expect(requests.to('userAppleHealthUpdate').at(-1)?.form.authorize).toBe('false')
  expect(requests.to('getAppleHealthBeginDate')).toHaveLength(0)

  linkHealthData()
  await vi.waitUntil(() => requests.to('getAppleHealthBeginDate').length > 0)
  await vi.waitUntil(() => !PL.appleHealthRunning)
  requests.sent.length = 0
  resetSession()
  // The first person returns, and needn't link the data again.
  signedIn()
  await visit()
  expect(requests.to('userAppleHealthUpdate').at(-1)?.form.authorize).toBe('true')
})

test.each([
  ['the platform’s refusal', () => HttpResponse.json({ success: false })],
  ['a lost answer', () => HttpResponse.error()],
])('even after %s, health data belong to the person who allowed access', async (_, answer) => {
  simulate.health({ isAuthorised: false, allows: true })
  await offerActivity()
  worker.use(http.post('*/userAppleHealthUpdate', answer))
  linkHealthData()
  await appears('.modal__message')
  closeModal()
  resetSession()
  signedIn({ user_esid: '5' })
  await visit()
  expect(requests.to('userAppleHealthUpdate').at(-1)?.form.authorize).toBe('false')
  expect(requests.to('getAppleHealthBeginDate')).toHaveLength(0)
})

test('the next event waits until the phone has sent its current data, and gets none of them', async () => {
  const answer = Promise.withResolvers<void>()
  worker.use(
    http.post('*/saveAppleWorkout', async () => {
      await answer.promise
      return HttpResponse.json({})
    }),
  )
  await offerActivity()
  await vi.waitUntil(() => sentWorkouts().length === 1)
  const changing = changeEvent(async () => {
    if (await haveEntriesArrived()) resetEvent()
  })
  const period = currentPeriod()
  await pause(50)
  expect(period.aborted).toBe(false)
  answer.resolve()
  await changing
  await pause(50)
  expect(sentWorkouts()).toHaveLength(1)
})

test.each([
  [{ isAvailable: false }, 'You must be on an iPhone'],
  [{ isAuthorised: false, allows: false }, 'You must give this app authorization'],
  [{ isAuthorised: false, allows: true }, ''],
])('with %o connecting says "%s"', async (health, message) => {
  simulate.health({ ...health, hourly: {}, workouts: [] })
  await offerActivity()
  linkHealthData()
  if (message) {
    await appears('.modal')
    expect(textIn('.modal__message')).toContain(message)
  } else {
    await vi.waitUntil(() => isShown('#motion-activity-data'))
    expect(requests.to('userAppleHealthUpdate').at(-1)?.form.authorize).toBe('true')
  }
})

test('health data that the platform refuses are neither called linked nor sent', async () => {
  const message = 'Not in this event'
  worker.use(
    http.post('*/userAppleHealthUpdate', () => HttpResponse.json({ success: false, message })),
  )
  simulate.health({ isAuthorised: false, allows: true })
  await offerActivity()
  linkHealthData()
  // The message names the service, because people may have left the page with its button.
  await vi.waitUntil(() => textIn('.modal__message') === `Apple Health ${message}`)
  expect(isShown('#home_page_motion_not_authed_div')).toBe(true)
  expect(requests.to('getAppleHealthBeginDate')).toHaveLength(0)
})
