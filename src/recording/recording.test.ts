import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import '../../assets/index.css'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, press, signedIn, textIn, type } from '../../tests/open'
import { loadActivityPeriod } from '../activity/period'
import { appCfg } from '../core/config'
import { closeModal, createOLMsg } from '../core/dialogs/dialogs'
import { all, find, html, isShown } from '../core/drawing'
import { useEdition } from '../core/edition/editions'
import { currentPage } from '../core/pages'
import { isFormBegun } from '../core/parts/entry'
import { PL, resetEvent, resetSession } from '../core/pl'
import { haveEntriesArrived } from '../core/server/event-change'
import { signOut } from '../core/sign-out'
import { pause } from '../core/time'
import { position } from '../device/position'
import { type MotionCheckpoint, playCheckpoint } from './checkpoints'
import { chooseLength } from './course-choices'
import { distance } from './distance'
import { msToHM, msToHMS } from './durations'
import { keptProgress } from './saved-progress'
import { triggerTimer } from './start'

type Summary = NonNullable<typeof PL.get_active_activity_data>

const otherEvent = '2702'

/** Starts a recording in a new period. By default it is a ride in miles, which begins without a question. */
async function start(summary: Partial<Summary> = {}, event_esid = '2701'): Promise<void> {
  await open('get-active')
  // If the new period interrupted a running save, that activity would not be sent again at once.
  await PL.savingRecorded
  resetEvent()
  signedIn({ event_esid })
  const known = {
    total_activity: 0,
    total_activity_metric: 'miles',
    activity_type: 'cycle',
    activity_tracking_list: listed,
    ...summary,
  }
  // Each visit of the activity page loads the summary again.
  worker.use(http.get('*/getMotionActivityData', () => HttpResponse.json(known)))
  PL.get_active_activity_data = known as Summary
  triggerTimer()
}

/** Moves the device north, by eleven metres a step. */
function move(times: number): void {
  for (let step = 0; step < times; step++) {
    latitude += 0.0001
    simulate.position({ latitude, longitude: -63 })
  }
}
let latitude = 44

/** Waits until the recording gets positions, which begins a moment after the start. */
const untilLocated = () =>
  vi.waitFor(() => {
    move(1)
    expect(PL.latitude).toBeDefined()
  })

const plainPage = 'motion-tracking-control'

/** The activities that were sent to the platform, and those that it has. */
const saved: URLSearchParams[] = []
const listed: object[] = []

/** The platform's answers to a save. After a "lost answer" it has the activity, after "unanswered" it doesn't. */
const answers = {
  taken: () => HttpResponse.json({ status: 'success' }),
  'lost answer': () => HttpResponse.error(),
  refused: () => HttpResponse.json({ status: 'failed', message: 'The month is closed.' }),
  unanswered: () => HttpResponse.error(),
  // A gateway has given up waiting, so the platform may still save the activity.
  late: () => new HttpResponse(null, { status: 504 }),
  'ended session': () => HttpResponse.json({ expiredToken: true }),
}

/** Sets the platform's answer to each save from now on; it is sent once the promise of `first` has settled. */
function saves(as: keyof typeof answers, first?: () => unknown): void {
  const save = http.post('*/createMotionActivity', async ({ request }) => {
    const record = new URL(request.url).searchParams
    saved.push(record)
    if (as === 'taken' || as === 'lost answer') {
      listed.push({ date: record.get('date'), amount: Number(record.get('amount')) })
    }
    await first?.()
    return answers[as]()
  })
  worker.use(save)
}

beforeEach(async () => {
  saved.length = listed.length = 0
  // Each test begins with the settings below, and not with the demo's.
  worker.use(http.get('*/getMultipleConfig/*', () => HttpResponse.error()))
  await open('my-account')
  simulate.position({ latitude, longitude: -63 })
  Object.assign(PL, {
    motion_custom_map: false,
    motion_map_custom_non_lightbox: false,
    motion_map_custom_marker: false,
    motion_map_custom_length: false,
    // When this is off, only the device's copy of a recording is offered to continue, not the platform's.
    motion_prompt_continue_on_crash: false,
  })
  simulate.locationAccess({ permission: 'granted', isPrecise: true })
  worker.use(http.get('*/getMotionAudio', () => HttpResponse.json([])))
})

afterEach(() => {
  closeModal()
  // Removes running and unsaved recordings, so that the next test begins without them.
  resetEvent()
  localStorage.clear()
  simulate.network('wifi')
  simulate.position()
  simulate.stepAccess('granted')
})

test.each([
  [45_000, '00:01', '00:00:45'],
  [89_900, '00:01', '00:01:29'],
  [90_000, '00:02', '00:01:30'],
  [7_170_000, '02:00', '01:59:30'],
  [360_300_000, '100:05', '100:05:00'],
])('%i ms are saved as %s and shown as %s', (time, short, long) => {
  expect([msToHM(time), msToHMS(time)]).toEqual([short, long])
})

test('one degree on the equator is 69.09 miles, 111.19 km and 60 nautical miles', () => {
  const ways = ([undefined, 'K', 'N'] as const).map((unit) => distance(0, 0, 0, 1, unit))
  expect(ways.map((way) => way.toFixed(2))).toEqual(['69.09', '111.19', '60.00'])
  expect(distance(44, -63, 44, -63)).toBe(0)
})

test('a recording draws its time only once a second', async () => {
  saves('taken')
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] })
  await start()
  await opens(plainPage)
  const place = find(`#${plainPage} .motion_tracking_control_time`) as HTMLElement
  vi.advanceTimersByTime(1000)
  const changes = new MutationObserver(() => {})
  changes.observe(place, { childList: true, characterData: true, subtree: true })
  vi.advanceTimersByTime(10_000)
  expect(place.textContent).toBe('00:00:11')
  // Phones' screen readers would lose their place if each second brought a new text node.
  expect(changes.takeRecords().map(({ type }) => type)).toEqual(Array(10).fill('characterData'))
  vi.useRealTimers()
  await stop()
})

test('the page of a recording fits on the screen', async () => {
  await start()
  await opens(plainPage)
  expect(document.documentElement.scrollHeight).toBe(innerHeight)
})

test('a ride counts its distance except during a pause, and is saved with time and distance', async () => {
  saves('taken')
  await start()
  await opens(plainPage)
  await untilLocated()
  // The first five positions don't count, because they may be inexact.
  move(4)
  expect(textIn('#motion_tracking_control_effort_id')).toBe('0.00')
  move(100)
  const counted = textIn('#motion_tracking_control_effort_id')
  expect(counted).toBe('0.69')

  click(`#${plainPage} .motion_tracking_control_pause_button`)
  move(50)
  expect(textIn('#motion_tracking_control_effort_id')).toBe(counted)
  click(`#${plainPage} .motion_tracking_control_play_button`)
  await untilLocated()
  // The way during the pause doesn't count, while that after it counts from the first step.
  expect(textIn('#motion_tracking_control_effort_id')).toBe('0.70')

  click(`#${plainPage} .motion_tracking_control_stop_button`)
  await appears('.modal')
  press("Yes, I'm Finished")
  await opens('get-active')
  expect(saved).toHaveLength(1)
  // The saved time is at least a minute.
  const record = Object.fromEntries(saved[0])
  expect(record).toMatchObject({ amount: '0.70', duration: '00:01', recorded_activity: 'true' })
})

test('at the end of the session a recording stops watching the position and keeping the screen on', async () => {
  const endWatch = vi.fn()
  const watch = vi.spyOn(position, 'watchInBackground').mockReturnValue(endWatch)
  await start()
  await opens(plainPage)
  expect(endWatch).not.toHaveBeenCalled()
  simulate.handedOver.length = 0
  resetSession()
  expect(endWatch).toHaveBeenCalledOnce()
  await vi.waitFor(() =>
    expect(simulate.handedOver).toContainEqual({ kind: 'keepAwake', isAwake: false }),
  )
  watch.mockRestore()
  signedIn()
})

test('a sign-out during a recording first asks whether the activity is complete', async () => {
  saves('taken')
  await start()
  await opens(plainPage)
  signOut()
  await vi.waitUntil(() => textIn('.modal__title') === 'Complete Activity?')
  press('No, Keep Tracking')
  await pause(50)
  expect([currentPage(), appCfg.isSignedIn, saved.length]).toEqual([plainPage, true, 0])
  signOut()
  await vi.waitUntil(() => textIn('.modal__title') === 'Complete Activity?')
  press("Yes, I'm Finished")
  await opens('login')
  expect(saved).toHaveLength(1)
})

const stop = async () => {
  click(`#${currentPage()} .motion_tracking_control_stop_button`)
  await vi.waitUntil(() => textIn('.modal__title') === 'Complete Activity?')
  press("Yes, I'm Finished")
}

const untilTold = (words: string) => vi.waitUntil(() => textIn('.modal__message').includes(words))

/** Moves on, and returns the distance on the recording's page. */
async function ride(way: number): Promise<string> {
  await opens(plainPage)
  await untilLocated()
  move(way)
  return textIn('#motion_tracking_control_effort_id')
}

/** Does what each visit of home does: sends the finished recordings. */
const visitHome = () => PL.saveRecorded()

/** Begins a new period, as after a restart or for another person. */
async function comeBack(fields: Partial<typeof appCfg> = {}): Promise<void> {
  resetEvent()
  signedIn(fields)
  await open('my-account')
}

const amounts = () => listed.map((one) => (one as { amount: number }).amount.toFixed(2))

test.each(['unanswered', 'lost answer', 'refused'] as const)(
  'a new ride can begin after the save of one was "%s", and both are saved once, even after a restart',
  async (answer) => {
    saves(answer)
    await start()
    const first = await ride(60)
    await stop()
    await untilTold(answer === 'refused' ? 'The month is closed.' : 'has not been saved yet')
    press('OK')
    await opens('get-active')
    triggerTimer()
    await opens(plainPage)
    expect(textIn('#motion_tracking_control_effort_id')).toBe('0.00')
    const second = await ride(100)
    click(`#${plainPage} .motion_tracking_control_pause_button`)

    await PL.savingRecorded
    await comeBack()
    saves('taken')
    await visitHome()
    triggerTimer()
    await vi.waitUntil(() => textIn('.modal__title') === 'Continue Activity')
    press('Continue')
    await opens(plainPage)
    expect(textIn('#motion_tracking_control_effort_id')).toBe(second)
    await stop()
    await opens('get-active')
    if (answer === 'refused') click('.waiting-activity .btn')
    await vi.waitUntil(() => !isShown('.waiting-activity'))
    expect(amounts().sort()).toEqual([first, second])
  },
)

test.each([
  ['books it later', 2],
  ['never books it', 3],
])('a ride is saved once and holds up no other if a slow platform %s', async (books, sent) => {
  vi.useFakeTimers({ toFake: ['Date'] })
  try {
    saves('late')
    await start()
    await ride(60)
    await stop()
    await untilTold('has not been saved yet')
    // A retry only looks for the ride in the platform's list, because the platform may still be saving it.
    press('Retry')
    await vi.waitUntil(() => !find('.modal'))
    await untilTold('has not been saved yet')
    press('OK')
    await opens('get-active')
    expect(saved).toHaveLength(1)

    saves('taken')
    triggerTimer()
    await ride(100)
    await stop()
    await vi.waitUntil(() => saved.length === 2)
    // This is still about the first one.
    await untilTold('has not been saved yet')
    press('OK')
    await opens('get-active')
    await visitHome()
    expect([saved.length, isShown('.waiting-activity')]).toEqual([2, true])
    const late = { date: saved[0].get('date'), amount: Number(saved[0].get('amount')) }
    if (books === 'books it later') listed.push(late)
    // After two minutes the app no longer expects the platform to book it.
    else vi.setSystemTime(Date.now() + 120_000)
    await visitHome()
    expect([saved.length, listed.length]).toEqual([sent, 2])
    expect(isShown('.waiting-activity')).toBe(false)
  } finally {
    vi.useRealTimers()
  }
})

test.each([
  ['got no answer in time', 'late', 120_000],
  ['got no answer before the clock was set back', 'late', -3_600_000],
  ['was refused at first', 'refused', 0],
] as const)('a ride that %s is saved beside an equal second one', async (_, answer, passed) => {
  vi.useFakeTimers({ toFake: ['Date'] })
  try {
    saves(answer)
    await start()
    const there = await ride(60)
    await stop()
    await untilTold(answer === 'refused' ? 'The month is closed.' : 'has not been saved yet')
    press('OK')
    await opens('get-active')

    saves('taken')
    triggerTimer()
    const back = await ride(60)
    await stop()
    await vi.waitUntil(() => !PL.isRecording())
    await PL.savingRecorded
    vi.setSystemTime(Date.now() + passed)
    await visitHome()
    closeModal()
    await opens('get-active')
    if (answer === 'refused') click('.waiting-activity .btn')
    await vi.waitUntil(() => !isShown('.waiting-activity'))
    expect(amounts()).toEqual([there, back])
  } finally {
    vi.useRealTimers()
  }
})

test('a ride is saved once, even if the phone sleeps while an outdated list loads', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  try {
    saves('late')
    await start()
    await ride(60)
    await stop()
    await untilTold('has not been saved yet')
    press('OK')
    await opens('get-active')
    // Waits for the page's own request, which the next visit would otherwise share.
    await PL.savingRecorded

    saves('taken')
    const before = [...listed]
    const sleep = Promise.withResolvers<void>()
    const asked = vi.fn(async () => {
      await sleep.promise
      return HttpResponse.json({ ...PL.get_active_activity_data, activity_tracking_list: before })
    })
    worker.use(http.get('*/getMotionActivityData', asked, { once: true }))
    const visit = visitHome()
    await vi.waitUntil(() => asked.mock.calls.length)
    listed.push({ date: saved[0].get('date'), amount: Number(saved[0].get('amount')) })
    vi.setSystemTime(Date.now() + 600_000)
    sleep.resolve()
    await visit
    await visitHome()
    expect([saved.length, listed.length, isShown('.waiting-activity')]).toEqual([1, 1, false])
  } finally {
    vi.useRealTimers()
  }
})

test.each([
  ['is saved', 'taken', false],
  ['is looked for later if the platform is slow', 'late', true],
] as const)('a ride that is being saved at the end of a session %s', async (_, as, isWaiting) => {
  const answer = Promise.withResolvers<void>()
  saves(as, () => answer.promise)
  await start()
  await ride(60)
  // A paused ride can be stopped, too.
  click(`#${plainPage} .motion_tracking_control_pause_button`)
  await stop()
  await vi.waitUntil(() => saved.length === 1)
  await comeBack()
  answer.resolve()
  await pause(100)
  // The next recording begins without a question whether to continue the finished one.
  triggerTimer()
  await opens(plainPage)
  await visitHome()
  expect([saved.length, isShown('.waiting-activity')]).toEqual([1, isWaiting])
})

/** Stops a ride whose save takes more than 15 seconds; returns the function that releases the answer. */
async function stopForLong(meanwhile = async () => {}): Promise<() => void> {
  const answer = Promise.withResolvers<void>()
  saves('taken', () => answer.promise)
  await start()
  await opens(plainPage)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  try {
    await stop()
    await vi.waitUntil(() => saved.length === 1)
    await meanwhile()
    vi.advanceTimersByTime(15_000)
  } finally {
    vi.useRealTimers()
  }
  return answer.resolve
}

test('the next person gets no message about a ride that is saved slowly', async () => {
  const answer = await stopForLong(() => comeBack({ user_esid: 'somebody else' }))
  await pause(100)
  expect(find('.modal')).toBeUndefined()
  answer()
  await pause(500)
  // Screen readers say nothing about it, either.
  expect(find('#said')?.textContent ?? '').toBe('')
})

test('a slow save has only one notice, however often people retry, and the notice closes after the save', async () => {
  const answer = await stopForLong()
  await untilTold('has not been saved yet')
  press('OK')
  await opens('get-active')
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true })
  try {
    click('.waiting-activity .btn')
    await open('my-account')
    await open('get-active')
    click('.waiting-activity .btn')
    const form = createOLMsg({ title: 'Goal', content: html`<input id="goal" />` })
    await userEvent.type(form.querySelector('input') as HTMLElement, '25')
    vi.advanceTimersByTime(15_000)
    // The notice opens beside the form, because somebody is typing there.
    await vi.waitUntil(() => find('.beside'))
  } finally {
    vi.useRealTimers()
  }
  expect(all('.beside')).toHaveLength(1)
  answer()
  await vi.waitUntil(() => !find('.beside'))
  expect(textIn('.modal__title')).toBe('Goal')
})

test('the activity page opens after the messages about two refused rides', async () => {
  saves('unanswered')
  await start()
  await ride(60)
  await stop()
  await untilTold('has not been saved yet')
  press('OK')
  await opens('get-active')
  await start()
  await ride(100)
  // The unsaved ride is sent again with the new one.
  saves('refused')
  await stop()
  await untilTold('The month is closed.')
  await vi.waitUntil(() => all('.modal').length === 2)
  for (const _ of [1, 2]) {
    press('OK')
    await pause(50)
  }
  await opens('get-active')
})

test('a refused ride says why, and is sent again only when its participant taps the button', async () => {
  saves('refused')
  await start()
  await opens(plainPage)
  await stop()
  await untilTold('The month is closed.')
  for (const _ of [1, 2]) await visitHome()
  expect(saved).toHaveLength(1)
  closeModal()
  await opens('get-active')
  expect(textIn('.waiting-activity')).toContain('The month is closed.')
  saves('taken')
  click('.waiting-activity .btn')
  await vi.waitUntil(() => !isShown('.waiting-activity'))
  expect(saved).toHaveLength(2)
})

test('a sign-out first tells why each ride was refused', async () => {
  saves('unanswered')
  await start()
  await ride(60)
  await stop()
  await untilTold('has not been saved yet')
  press('OK')
  await opens('get-active')
  await start()
  await opens(plainPage)
  saves('refused')
  signOut()
  await vi.waitUntil(() => textIn('.modal__title') === 'Complete Activity?')
  press("Yes, I'm Finished")
  await vi.waitUntil(() => all('.modal').length === 2)
  for (const _ of [1, 2]) {
    await pause(100)
    expect(currentPage()).toBe(plainPage)
    expect(textIn('.modal:last-of-type .modal__message')).toContain('The month is closed.')
    press('OK')
  }
  await opens('login')
})

test('the button that leads back to a paused recording says that it is paused', async () => {
  await start()
  await opens(plainPage)
  click(`#${plainPage} .motion_tracking_control_pause_button`)
  await open('get-active')
  const leadsBack = '#get-active .btn .motion_tracking_control_time'
  expect(textIn(leadsBack)).toMatch(/^Paused: 00:00:0\d$/)
})

test('a change of event waits for a ride that is saved slowly', async () => {
  const answer = Promise.withResolvers<void>()
  saves('taken', () => answer.promise)
  await start()
  await opens(plainPage)
  await stop()
  await vi.waitUntil(() => saved.length === 1)
  // A change of event begins by this wait for all entries.
  const change = vi.fn()
  const changing = haveEntriesArrived().then(change)
  await pause(50)
  expect(change).not.toHaveBeenCalled()
  answer.resolve()
  await changing
  await opens('get-active')
  expect(isShown('.waiting-activity')).toBe(false)
})

/** Fills the phone's storage, until the returned mock is restored. */
const fillPhone = () =>
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError')
  })

test('a ride that the phone can’t store is sent all the same', async () => {
  const refusal = fillPhone()
  saves('taken')
  await start()
  await opens(plainPage)
  await stop()
  await opens('get-active')
  expect(saved).toHaveLength(1)
  refusal.mockRestore()
})

test('people are asked to leave the app open while a ride is neither sent nor stored', async () => {
  const refusal = fillPhone()
  saves('unanswered')
  await start()
  await opens(plainPage)
  await stop()
  await untilTold('leave the app open')
  refusal.mockRestore()
  press('Retry')
  await untilTold('stays on this device')
})

test.each([
  ['with its message open', false],
  ['after its message has closed', true],
])('a ride without an answer is saved when the network is back, %s', async (_, isClosed) => {
  saves('unanswered')
  await start()
  await opens(plainPage)
  await stop()
  await untilTold('stays on this device')
  if (isClosed) {
    press('OK')
    // Closing the message opens the activity page, which sends the ride again.
    await vi.waitUntil(() => saved.length === 2)
  }
  await vi.waitUntil(() => !PL.savingRecorded)
  saves('taken')
  simulate.network('none')
  simulate.network('wifi')
  await vi.waitUntil(() => listed.length === 1)
  await opens('get-active')
  await vi.waitUntil(() => !find('.modal'))
})

test('a ride that an ended session refuses doesn’t stop a sign-out, and is kept for its participant', async () => {
  saves('ended session')
  await start()
  await opens(plainPage)
  await stop()
  await appears('.session-box')
  await opens('get-active')
  // A sign-out begins with this step, and goes on if that returns true.
  expect(await PL.finishRecording()).toBe(true)
  // The activity page may have tried again.
  await PL.savingRecorded
  saved.splice(1)

  saves('taken')
  await comeBack({ user_esid: 'somebody else' })
  await visitHome()
  expect(saved).toHaveLength(1)
  await comeBack()
  for (const _ of [1, 2]) await visitHome()
  // The same ride was sent once more, and not a third time.
  expect(saved.map(String)).toEqual(Array(2).fill(String(saved[0])))
})

test('a ride that is being saved during a change of edition is not saved again', async () => {
  saves('unanswered')
  await start()
  await opens(plainPage)
  await stop()
  await untilTold('stays on this device')
  closeModal()
  saves('taken', () => {
    resetEvent()
    useEdition('zevora')
  })
  await visitHome()
  useEdition('halden')
  signedIn()
  await visitHome()
  expect([saved.length, listed.length]).toEqual([2, 1])
})

test('a ride that waits for a slow list is neither saved in the next event nor lost', async () => {
  saves('unanswered')
  await start()
  await opens(plainPage)
  await stop()
  await untilTold('stays on this device')
  closeModal()
  const asked = Promise.withResolvers<void>()
  worker.use(
    http.get('*/getMotionActivityData', async () => {
      asked.resolve()
      await delay(200)
      return HttpResponse.json({ total_activity: 1 })
    }),
  )
  const saving = visitHome()
  await asked.promise
  resetEvent()
  signedIn({ event_esid: otherEvent })
  await saving
  expect(saved).toHaveLength(1)

  resetEvent()
  signedIn()
  saves('taken')
  await visitHome()
  expect(saved).toHaveLength(2)
})

test('the sound of a checkpoint stops at the end of the event', async () => {
  await start()
  PL.motionAudio = [{ file_type: 'AUDIO', filename: 'c', earned_header: '' } as MotionCheckpoint]
  playCheckpoint(0)
  const silence = vi.spyOn(PL.mp3ForMotion as HTMLAudioElement, 'pause')
  resetEvent()
  expect(silence).toHaveBeenCalled()
})

test('of the checkpoint sounds that a locked iPhone can’t start, the last one plays after the return', async () => {
  const messages = ['0.1', '0.2'].map((milestone) => ({
    milestone,
    auto_play: 1,
    file_type: 'AUDIO',
    filename: `at-${milestone}.mp3`,
  }))
  worker.use(http.get('*/getMotionAudio', () => HttpResponse.json(messages)))
  await start()
  // Chromium lets a page sound once somebody has tapped it. The click needs an element whose text stays the same.
  await userEvent.click(await appears(`#${plainPage} h1`))
  const locked = vi.spyOn(HTMLMediaElement.prototype, 'play').mockReturnValue(new Promise(() => {}))
  await untilLocated()
  move(60)
  expect(locked).toHaveBeenCalledTimes(2)
  locked.mockRestore()
  // Analytics hears of each checkpoint all the same.
  const reported = simulate.reports.filter((report) => Object(report).action === 'recording')
  expect(reported).toMatchObject([{ label: '0.1' }, { label: '0.2' }])
  simulate.resume()
  await vi.waitUntil(() => PL.mp3ForMotion?.played.length)
  expect(PL.mp3ForMotion?.src).toContain('at-0.2.mp3')
})

test('a checkpoint whose sound can’t be loaded shows a message', async () => {
  worker.use(http.get('*/audio_messages/*', () => HttpResponse.error()))
  await start()
  await opens(plainPage)
  PL.motionAudio = [{ file_type: 'AUDIO', filename: 'c', earned_header: '' } as MotionCheckpoint]
  playCheckpoint(0)
  await appears('.connection-box')
})

test('a recording that the device has ended can be continued in its event, until it is saved', async () => {
  saves('taken')
  await start()
  const counted = await ride(60)
  click(`#${plainPage} .motion_tracking_control_pause_button`)
  await start({}, otherEvent)
  await opens(plainPage)
  expect(textIn('#motion_tracking_control_effort_id')).toBe('0.00')

  // A milestone that the platform has stored without a time is ignored.
  PL.motion_prompt_continue_on_crash = true
  const farthest = { milestone_data: { farthest_milestone: '2.5', farthest_duration: 0 } }
  worker.use(http.get('*/getFarthestMilestone', () => HttpResponse.json(farthest)))
  await start()
  await vi.waitUntil(() => textIn('.modal__title') === 'Continue Activity')
  press('Continue')
  await opens(plainPage)
  expect(textIn('#motion_tracking_control_effort_id')).toBe(counted)
  await stop()
  await opens('get-active')
  expect(saved.map((record) => record.get('amount'))).toEqual([counted])
  triggerTimer()
  await opens(plainPage)
})

test('participants are told once that the phone has ended their recording, also by a notification', async () => {
  saves('taken')
  await start()
  await ride(60)
  await comeBack()
  simulate.pause()
  const title = 'Continue Activity'
  simulate.handedOver.length = 0
  await PL.tellInterrupted()
  expect(textIn('.modal__title')).toBe(title)
  const handedOver = [
    // The recording had kept the screen on.
    { kind: 'keepAwake', isAwake: false },
    { kind: 'notification', title },
  ]
  expect(simulate.handedOver).toMatchObject(handedOver)
  simulate.resume()
  closeModal()

  triggerTimer()
  await vi.waitUntil(() => textIn('.modal__title') === title)
  press('Continue')
  await opens(plainPage)
  await stop()
  await opens('get-active')
  await PL.tellInterrupted()
  expect(find('.modal')).toBeUndefined()
})

test('a recording that counts only its time is stored with each position, too', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setInterval'] })
  try {
    await start({ total_activity_metric: 'duration' })
    await opens(plainPage)
    await untilLocated()
    vi.setSystemTime(Date.now() + 600_000)
    move(1)
    expect(keptProgress().time).toBeGreaterThanOrEqual(600_000)
  } finally {
    vi.useRealTimers()
  }
})

test('a clock that is set back during a recording takes none of its time', async () => {
  saves('taken')
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] })
  try {
    await start()
    await opens(plainPage)
    vi.advanceTimersByTime(600_000)
    vi.setSystemTime(Date.now() - 3_600_000)
    vi.advanceTimersByTime(60_000)
    expect(textIn('.gauge .motion_tracking_control_time')).toMatch(/^00:1[01]:/)
    await stop()
    await opens('get-active')
    expect(saved[0].get('duration')).toBe('00:11')
  } finally {
    vi.useRealTimers()
  }
})

test('a position that the phone reports as inexact adds no distance', async () => {
  await start()
  const counted = await ride(60)
  simulate.position({ latitude: latitude + 0.05, longitude: -63, accuracy: 2000 })
  move(1)
  const ridden = Number(textIn('#motion_tracking_control_effort_id')) - Number(counted)
  expect(ridden).toBeLessThan(0.02)
})

test('positions less than a metre apart add no distance, however many there are', async () => {
  await start()
  const counted = await ride(60)
  for (let fix = 0; fix < 1000; fix++) {
    simulate.position({ latitude: latitude + (fix % 2) * 0.000004, longitude: -63 })
  }
  expect(textIn('#motion_tracking_control_effort_id')).toBe(counted)
})

test('a recording that is being saved can’t be resumed', async () => {
  saves('taken')
  await start()
  await opens(plainPage)
  await stop()
  click(`#${plainPage} .motion_tracking_control_play_button`)
  await opens('get-active')
  expect([saved.length, PL.isRecording(), PL.motionPause]).toEqual([1, false, true])
})

test('a very slow save shows a message, which closes after the save', async () => {
  const answer = await stopForLong()
  await untilTold('stays on this device')
  answer()
  await opens('get-active')
  await vi.waitUntil(() => !find('.modal'))
  expect([saved.length, PL.isRecording()]).toEqual([1, false])
})

test('a retry and a visit of home save an activity once, with the day on which it ended', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 4, 15, 23, 58) })
  try {
    saves('unanswered')
    await start()
    await opens(plainPage)
    await stop()
    await untilTold('stays on this device')
    vi.setSystemTime(new Date(2027, 4, 16, 0, 10))
    saved.length = 0
    saves('taken')
    press('Retry')
    await visitHome()
    await opens('get-active')
    expect(saved.map((record) => record.get('date'))).toEqual(['2027-05-15'])
  } finally {
    vi.useRealTimers()
  }
})

// A ride without an exact position can't be counted, so a dialog opens instead of the recording's page.
test.each([
  ['walk', 'granted', true, 'location'],
  ['run', 'granted', false, 'pedometer'],
  ['run', 'denied', false, 'pedometer'],
  ['cycle', 'denied', false, undefined],
  ['cycle', 'off', false, undefined],
  ['cycle', 'granted', false, undefined],
  ['cycle', 'granted', true, 'location'],
] as const)(
  'a %s with position %s (precise: %s) counts by %s',
  async (kind, permission, isPrecise, by) => {
    simulate.locationAccess({ permission, isPrecise })
    await start({ activity_type: kind })
    // Only on foot and with an exact position people are asked whether they use a treadmill.
    if (kind === 'walk') {
      await appears('.modal')
      press('No')
    }
    if (by) await opens(plainPage)
    else await appears('.modal')
    expect(PL.start_tracking_control_page).toBe(by && `#${plainPage}`)
    if (by) expect(PL.tracking_type).toBe(by)
  },
)

test('a denied position is requested once more, and then counts the distance', async () => {
  // On Android people who have closed the question by Back have denied the position, but can be asked again.
  const beforeRequest = { permission: 'denied', isPrecise: false } as const
  const afterRequest = { permission: 'granted', isPrecise: true } as const
  simulate.locationAccess(beforeRequest, afterRequest)
  await start({ activity_type: 'run' })
  await vi.waitUntil(() => textIn('.modal__title') === 'Treadmill Use')
  press('No')
  await opens(plainPage)
  expect(PL.tracking_type).toBe('location')
})

test('a recording of steps first explains what the position is for, and then requests it', async () => {
  simulate.locationAccess({ permission: 'notAsked', isPrecise: false })
  await start({ total_activity_metric: 'steps' })
  await appears('.modal')
  expect(textIn('.modal')).toContain('collects location data')
  expect((await position.access()).permission).toBe('notAsked')
  press('OK')
  await opens(plainPage)
  expect((await position.access()).permission).toBe('granted')
})

test.each([
  ['denied', 'Physical activity'],
  ['missing', 'no step counter'],
] as const)(
  'with steps %s people are told that only their time counts, and can record it',
  async (access, words) => {
    saves('taken')
    simulate.stepAccess(access)
    simulate.locationAccess({ permission: 'denied', isPrecise: false })
    await start({ activity_type: 'walk' })
    await appears('.question')
    expect(textIn('.question')).toContain(words)
    expect(PL.isRecording()).toBe(false)
    press('Record Time Only')
    await opens(plainPage)
    await stop()
    await opens('get-active')
    expect(Object.fromEntries(saved[0])).toMatchObject({ amount: '0.00', duration: '00:01' })
  },
)

test('a notification tells during a ride that the position is lost, and another one that it is back', async () => {
  const told = () =>
    simulate.handedOver.flatMap(({ kind, title }) => (kind === 'notification' ? title : []))
  simulate.handedOver.length = 0
  await start()
  await opens(plainPage)
  await untilLocated()
  simulate.locationAccess({ permission: 'off', isPrecise: false })
  simulate.resume()
  await appears(`#${plainPage} .position-lost .btn`)
  simulate.locationAccess({ permission: 'granted', isPrecise: true })
  simulate.resume()
  await vi.waitUntil(() => !document.querySelector('.position-lost .btn'))
  await vi.waitFor(() =>
    expect(told()).toEqual(['Location services are off', 'Your distance counts again.']),
  )
})

test('in French the amount has a decimal comma', async () => {
  await start()
  await opens(plainPage)
  await untilLocated()
  appCfg.language = 'fr'
  move(60)
  appCfg.language = 'en'
  expect(textIn('#motion_tracking_control_effort_id')).toMatch(/^0,\d\d$/)
  // People who follow the participant get a plain number in every language.
  expect(PL.recordedAmount()).toMatch(/^0\.\d\d$/)
})

test('steps count from the first one, in the metric of the event', async () => {
  await start({ total_activity_metric: 'steps' })
  await opens(plainPage)
  await vi.waitFor(() => {
    simulate.steps(100)
    expect(Number(textIn('#motion_tracking_control_effort_id'))).toBeGreaterThan(0)
  })
})

test('after a crash a recording can continue at the last checkpoint, and only later ones are stored again', async () => {
  PL.motion_prompt_continue_on_crash = true
  const kept: (string | null)[] = []
  const places = [1, 2.5, 2.55, 2.6, 9]
  worker.use(
    http.get('*/getMotionAudio', () =>
      HttpResponse.json(places.map((milestone) => ({ milestone, auto_play: 0, filename: 'c' }))),
    ),
    http.post('*/setFarthestMilestone', ({ request }) => {
      kept.push(new URL(request.url).searchParams.get('milestone'))
      return HttpResponse.json({})
    }),
    http.get('*/getFarthestMilestone', () =>
      HttpResponse.json({
        milestone_data: { farthest_milestone: '2.5', farthest_duration: 600_000 },
      }),
    ),
  )
  await start()
  await vi.waitUntil(() => textIn('.modal__title') === 'Continue Activity')
  press('Continue')
  await opens(plainPage)
  expect(textIn('#motion_tracking_control_effort_id')).toBe('2.50')
  await vi.waitUntil(() => textIn(`#${plainPage} .motion_tracking_control_time`) >= '00:10:00')
  await untilLocated()
  move(6)
  // This position is far ahead, so that it passes two milestones at once.
  latitude += 0.01
  move(1)
  await vi.waitUntil(() => kept.length > 1)
  expect(kept).toEqual(['2.55', '2.6'])
})

test('a saved ride is not offered again when the platform has missed its end', async () => {
  PL.motion_prompt_continue_on_crash = true
  const progress = { farthest_milestone: 0.2, farthest_duration: 600_000 }
  let isKept = false
  worker.use(
    http.get('*/getFarthestMilestone', () =>
      HttpResponse.json(isKept ? { milestone_data: progress } : {}),
    ),
    // At the end of a recording the app sets the milestone back to 0, which fails here.
    http.post('*/setFarthestMilestone', () => HttpResponse.error()),
  )
  saves('taken')
  await start()
  await ride(60)
  isKept = true
  await stop()
  await opens('get-active')
  triggerTimer()
  await opens(plainPage)
  expect(saved).toHaveLength(1)
})

test('a new ride starts from zero while another one waits to be saved', async () => {
  PL.motion_prompt_continue_on_crash = true
  const progress = { farthest_milestone: '2.5', farthest_duration: 600_000 }
  worker.use(
    http.get('*/getFarthestMilestone', () => HttpResponse.json({ milestone_data: progress })),
  )
  saves('unanswered')
  await start()
  await vi.waitUntil(() => textIn('.modal__title') === 'Continue Activity')
  press('Continue')
  await opens(plainPage)
  await stop()
  await vi.waitUntil(() => textIn('.modal__message').includes('stays on this device'))
  press('OK')
  await opens('get-active')
  triggerTimer()
  await opens(plainPage)
  expect(textIn('#motion_tracking_control_effort_id')).toBe('0.00')
})

const courseImage = '.motion_tracking_control_map_image'
const showsOnCourse = (file: string) =>
  vi.waitFor(() => expect(find<HTMLImageElement>(courseImage)?.src).toContain(`/maps/${file}`))

test('a continued course begins at its last stage, whose picture stays while the next one is missing', async () => {
  Object.assign(PL, { motion_custom_map: true, motion_prompt_continue_on_crash: true })
  const data = [0, 0.2, 0.5, 1].map((milestone) => ({ milestone, filename: `at-${milestone}.svg` }))
  const progress = { farthest_milestone: '0.6', farthest_duration: 600_000 }
  const missing = vi.fn(() => HttpResponse.error())
  worker.use(
    http.get('*/getMotionMaps', () => HttpResponse.json({ success: 1, data })),
    http.get('*/getFarthestMilestone', () => HttpResponse.json({ milestone_data: progress })),
    http.get('*/maps/at-1.svg', missing, { once: true }),
  )
  await start()
  await vi.waitUntil(() => textIn('.modal__title') === 'Continue Activity')
  press('Continue')
  await opens('motion-tracking-control-map')
  await showsOnCourse('at-0.5.svg')
  await untilLocated()
  move(70)
  await vi.waitUntil(() => missing.mock.calls.length > 0)
  await pause(50)
  await showsOnCourse('at-0.5.svg')
  // Any answer shows that the network is back, and the missing picture is loaded again.
  await PL.getMotionActivityData()
  await showsOnCourse('at-1.svg')
})

test('the course moves on and unlocks its messages, each milestone kept once', async () => {
  PL.motion_custom_map = true
  PL.motion_prompt_continue_on_crash = true
  const kept: (string | null)[] = []
  worker.use(
    http.get('*/getMotionMaps', () =>
      HttpResponse.json({
        success: 1,
        data: [
          { milestone: 0, filename: 'a.svg' },
          { milestone: '0.2', filename: 'b.svg' },
        ],
      }),
    ),
    http.get('*/getMotionAudio', () =>
      HttpResponse.json([{ milestone: '0.2', auto_play: 0, earned_header: 'Half', filename: 'c' }]),
    ),
    http.get('*/getFarthestMilestone', () => HttpResponse.json({})),
    http.post('*/setFarthestMilestone', ({ request }) => {
      kept.push(new URL(request.url).searchParams.get('milestone'))
      return HttpResponse.json({})
    }),
  )
  await start()
  await opens('motion-tracking-control-map')
  await untilLocated()
  await showsOnCourse('a.svg')
  move(60)
  await showsOnCourse('b.svg')
  expect(isShown('#mobile_tracking_control_map_audio_buttons button')).toBe(true)
  await vi.waitFor(() => expect(kept).toEqual(['0.2']))
})

const onMap = '#motion-tracking-control-map'
// The editions differ in whether the map's heading is visible, and in the controls beside the map.
test.each([
  ['halden', ['h1', '.course-help', '.skip-on-course', '.share-course']],
  ['gestal', ['h1', '.share-progress', '.change-background']],
  ['vogfr', ['.share-course', '.change-theme', '.change-marker']],
  ['kylopsa', ['h1', '.share-course']],
  ['prynulo', ['.share-course']],
])('the map of %s has %j', async (edition, expected) => {
  Object.assign(PL, {
    start_tracking_control_page: onMap,
    motion_map_custom_marker: true,
    motion_map_custom_background: true,
    motion_map_markers: [{ id: 1 }],
    motion_map_backgrounds: [{ name: 'Pier' }],
  })
  useEdition(edition)
  await open(onMap.slice(1))
  const controls = ['.course-help', '.skip-on-course', '.share-course', '.share-progress']
  const switches = ['.change-background', '.change-theme', '.change-marker']
  const shown = ['h1:not(.visually-hidden)', ...controls, ...switches].filter((part) =>
    isShown(`${onMap} ${part}`),
  )
  useEdition('halden')
  resetEvent()
  expect(shown.map((part) => part.replace(/:.*/, ''))).toEqual(expected)
})

test('a recording can be started again after its question was closed with all other dialogs', async () => {
  await start({ activity_type: 'walk' })
  await vi.waitUntil(() => textIn('.modal__title') === 'Treadmill Use')
  closeModal()
  // The app ignores new starts until the one with the closed question has ended.
  await vi.waitFor(() => {
    triggerTimer()
    expect(textIn('.modal__title')).toBe('Treadmill Use')
  })
})

const distancePage = 'motion-tracking-non-lightbox-distance'
const typedField = '#mobile_motion_tracking_non_lightbox_distance_textarea'

/** The length that stands for a field in which participants type their own. */
const typedLength = -1

/** Offers a "heart map": a course with a choice of two icons, and pictures at 0, 50 and 100 percent. */
function offerHeartMap(): void {
  const markers = [7, 8].map((id) => ({ id, name: `Icon ${id}`, non_selected_filename: 'icon' }))
  const data = [0, 50, 100].flatMap((milestone) =>
    markers.map(({ id }) => ({ milestone, marker_id: `${id}`, filename: `${id}-${milestone}` })),
  )
  worker.use(
    http.get('*/getMotionMaps', () =>
      HttpResponse.json({
        success: 1,
        data,
        motion_map_lengths_data: [{ id: 1, name: 'Your distance', length: `${typedLength}` }],
        motion_map_markers_data: markers,
      }),
    ),
  )
  Object.assign(PL, {
    motion_custom_map: true,
    motion_map_custom_non_lightbox: true,
    motion_map_custom_marker: true,
  })
}

test.each([
  ['steps', '10,000', 10_000],
  ['steps', '10\u00a0000', 10_000],
  ['miles', '2,5', 2.5],
  ['miles', 'far', undefined],
  ['miles', '', undefined],
] as const)('of the typed length in %s "%s" means %s', async (metric, typed, length) => {
  offerHeartMap()
  await start({ total_activity_metric: metric })
  await opens(distancePage)
  type(typedField, typed)
  click(`#${distancePage} .btn`)
  if (length === undefined) expect(textIn('.modaltwo')).toContain('Distance value is required.')
  else expect(PL.selectedDistance).toBe(length)
})

test('a heart map is set up page by page, and its icon can be changed on the way', async () => {
  offerHeartMap()
  await start()
  const markersPage = 'motion-tracking-non-lightbox-markers'
  await opens(distancePage)
  type(typedField, '4')
  click(`#${distancePage} .btn`)
  await opens(markersPage)
  click(`#${markersPage} [value="1"]`)
  click(`#${markersPage} [data-action=nonLightboxMotionCancel]`)
  await opens('get-active')
  triggerTimer()
  await opens(distancePage)
  expect([find<HTMLInputElement>(typedField)?.value, isFormBegun()]).toEqual(['', false])
  type(typedField, '5')
  click(`#${distancePage} .btn`)
  await opens(markersPage)
  expect(find<HTMLInputElement>(`#${markersPage} :checked`)?.value).toBe('0')
  simulate.back()
  await opens(distancePage)
  type(typedField, '0.5')
  click(`#${distancePage} .btn`)
  await opens(markersPage)
  // The second icon, 8
  click(`#${markersPage} [value="1"]`)
  click(`#${markersPage} .btn`)
  await opens('motion-tracking-control-map')
  await showsOnCourse('8-0')
  await untilLocated()
  move(60)
  await showsOnCourse('8-50')
  click('.change-marker')
  await appears('[name=motion_map_marker]')
  click('[name=motion_map_marker][value="0"]')
  click('.take')
  await showsOnCourse('7-50')
  simulate.back()
  await opens('get-active')
})

test('of a typed length and one on offer, the last one counts', async () => {
  const lengths = [
    { id: 1, name: 'Pier', length: 3 },
    { id: 2, name: 'Another', length: typedLength },
  ]
  worker.use(
    http.get('*/getMotionMaps', () =>
      HttpResponse.json({
        success: 1,
        data: [{ milestone: 0, filename: 'a' }],
        motion_map_lengths_data: lengths,
      }),
    ),
  )
  Object.assign(PL, { motion_custom_map: true, motion_map_custom_length: true })
  await start()
  await appears('.course-step')
  type('.course-step [inputmode]', '7')
  click('.course-step [type=radio]')
  click('.take')
  await opens('motion-tracking-control-map')
  expect(PL.selectedDistance).toBe(3)
})

test('Enter in the field takes the length', async () => {
  PL.motion_map_custom_amount_label = 'Another distance'
  const isChosen = chooseLength([])
  type('.course-step [inputmode]', '7')
  find('.course-step [inputmode]')?.focus()
  await userEvent.keyboard('{Enter}')
  expect(await isChosen).toBe(true)
  expect(PL.selectedDistance).toBe(7)
})

test('a message tells that a course was refused or didn’t load, and can load the latter again', async () => {
  const message = 'Closed for repairs'
  worker.use(
    http.get('*/getMotionMaps', () => HttpResponse.error(), { once: true }),
    http.get('*/getMotionMaps', () => HttpResponse.json({ success: 0, message })),
  )
  Object.assign(PL, { motion_custom_map: true })
  await start()
  await appears('.connection-box')
  press('Retry')
  await vi.waitUntil(() => textIn('.modal__message') === message)
  expect(PL.isRecording()).toBe(false)
})

test('a slow start doesn’t open its page after people have left', async () => {
  const [request, answer] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()]
  worker.use(
    http.get('*/getMotionAudio', async () => {
      request.resolve()
      await answer.promise
      return HttpResponse.json([])
    }),
  )
  await start()
  await request.promise
  await open('my-account')
  answer.resolve()
  // The next start works at once.
  worker.use(http.get('*/getMotionAudio', () => HttpResponse.json([])))
  await delay(100)
  expect([currentPage(), PL.isRecording()]).toEqual(['my-account', false])
  triggerTimer()
  await opens(plainPage)
})

test('the button that leads back to a recording shows until the recording has ended', async () => {
  saves('taken')
  await start()
  await opens(plainPage)
  simulate.back()
  await opens('get-active')
  // The event's activity period ends, so no other recording could be started.
  worker.use(
    http.get('*/getMotionActivityStartAndEnd', () => HttpResponse.json({ motion_enabled: 0 })),
  )
  await loadActivityPeriod()
  const wayBack = '#get-active [data-action=startTracking]'
  expect(isShown(wayBack)).toBe(true)
  click(wayBack)
  await opens(plainPage)
  await open('my-account')
  simulate.back()
  await opens(plainPage)
  await stop()
  await opens('get-active')
  simulate.back()
  await delay(100)
  expect(currentPage()).not.toBe(plainPage)
})

test('on an unfolded phone the figures stay within their page', async () => {
  await page.viewport(673, 841)
  await start()
  await opens(plainPage)
  const record = find(`#${plainPage}`)
  expect(record?.scrollWidth).toBe(record?.clientWidth)
  await page.viewport(390, 844)
})
