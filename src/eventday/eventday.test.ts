import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, open, opens, press, signedIn, textIn, type } from '../../tests/open'
import { goToEvent } from '../account/event-activation'
import type { EventChoice } from '../account/state'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { PL, resetEvent } from '../core/pl'
import { signOut } from '../core/sign-out'
import { setLocalStorageObj } from '../core/store'
import { isoDay } from '../core/texts/dates'
import { files } from '../device/files'
import { maps } from '../device/map'
import { type Position, position } from '../device/position'
import type { VolunteerParticipant } from './offline-list'
import { showSelfCheckin, toggleSelfCheckin } from './self-check-in'
import { syncParticipants } from './sync'

// `signedIn` sets the event 2701 and the participant 4410201.

/** A participant in the volunteers' list; `modified` is "1" while a change waits to be sent. */
const runner = (user_esid: string, fields: Partial<VolunteerParticipant> = {}) => ({
  name: `Runner ${user_esid}`,
  team_name: 'Crew',
  user_esid,
  event_esid: '2701',
  checked_in: '0',
  modified: '0' as const,
  ...fields,
})
const stored = async (): Promise<VolunteerParticipant[]> =>
  JSON.parse((await files.read('halden_2701_volunteer.txt')) ?? '[]')

// Some platforms say 1 for true.
const platformHas = (...data: object[]) =>
  worker.use(
    http.get('*/getAdminCheckinParticipants', () => HttpResponse.json({ success: 1, data })),
  )
const sent: string[] = []
const platformTakes = (reply: () => Response) =>
  worker.use(
    http.post('*/updateAdminCheckinParticipant', ({ request }) => {
      const asked = new URL(request.url).searchParams
      sent.push(['user', 'checkin', 'checkin_type'].map((name) => asked.get(name)).join())
      return reply()
    }),
  )

function becomeVolunteer(): void {
  signedIn()
  PL.volunteer_checkin_status = { volunteer_user: true }
  // The device has stored the platform's last answer, too.
  setLocalStorageObj('volunteer_2701_4410201', PL.volunteer_checkin_status)
}

/** Makes the platform say that the participant is a volunteer, whose card is due today. */
const confirmVolunteer = () =>
  worker.use(
    http.get('*/displayVolunteerCheckin', () =>
      HttpResponse.json({
        status: 'success',
        volunteer_user: 1,
        volunteer_checkin_event_day_display: 1,
      }),
    ),
  )

beforeEach(async () => {
  sent.length = 0
  worker.use(
    // The tests themselves switch on what they need, such as `selfcheckin_enabled`, and not the demo's settings.
    http.get('*/getMultipleConfig/*', () => HttpResponse.error()),
    http.get('*/displayVolunteerCheckin', () =>
      HttpResponse.json({ status: 'success', volunteer_user: 1 }),
    ),
  )
  await open('my-account')
  resetEvent()
  becomeVolunteer()
})
afterEach(() => {
  vi.useRealTimers()
  closeModal()
  simulate.network('wifi')
  // `resetEvent` keeps this setting.
  PL.selfcheckin_enabled = false
})

test('the offline list is that of the current event', async () => {
  await files.write('halden_2701_volunteer.txt', '[{"name":"Ana"}]')
  await files.write('halden_2702_volunteer.txt', '[{"name":"Leo"}]')
  await PL.readFile()
  expect(PL.admin_checkin_participants).toEqual([{ name: 'Ana' }])
  resetEvent()
  signedIn({ event_esid: '2702' })
  await PL.readFile()
  expect(PL.admin_checkin_participants).toEqual([{ name: 'Leo' }])
})

test('a check-in without a network survives a restart, and is sent when there is a network', async () => {
  PL.admin_checkin_participants = [runner('1'), runner('2', { checked_in: '1' })]
  simulate.network('none')
  await open('admin-checkin')
  click('[data-row="1"] .btn')
  // Undoes the check-in of runner 2.
  click('[data-row="2"] .icon-button')
  expect(textIn('[data-row="1"]')).toContain('Checked In')
  await vi.waitFor(async () =>
    expect((await stored()).map((one) => one.modified)).toEqual(['1', '1']),
  )

  // The app restarts with another volunteer.
  resetEvent()
  signedIn({ user_esid: '9' })
  simulate.network('wifi')
  await PL.readFile()
  platformTakes(() => HttpResponse.json({ success: 1 }))
  platformHas(runner('1', { checked_in: '1' }), runner('2'))
  expect(await syncParticipants()).toBe(true)
  expect(sent).toEqual(['1,true,VOLUNTEER', '2,false,VOLUNTEER'])
  expect((await stored()).map((one) => one.modified)).toEqual(['0', '0'])
})

test('a check-in survives an app that ends before the whole list is stored', async () => {
  PL.admin_checkin_participants = [runner('1'), runner('2')]
  await open('admin-checkin')
  click('[data-row="1"] .btn')
  await vi.waitUntil(async () => (await stored())[0]?.modified === '1')
  // The list is cut off, but unsent check-ins are in a file of their own, too.
  await files.write('halden_2701_volunteer.txt', '[{"name":"Run')
  resetEvent()
  signedIn()
  await PL.readFile()
  expect(PL.admin_checkin_participants).toMatchObject([{ user_esid: '1', checked_in: '1' }])
})

test.each([
  ['refused', () => HttpResponse.json({ success: false })],
  ['unanswered', () => HttpResponse.error()],
])('a check-in that is %s is kept over the platform’s list, and sent again', async (_, reply) => {
  PL.admin_checkin_participants = [runner('1', { checked_in: '1', modified: '1' })]
  platformTakes(reply)
  platformHas(runner('1', { name: 'Renamed' }), runner('3'))
  await syncParticipants()
  const [first] = PL.admin_checkin_participants ?? []
  expect(first).toMatchObject({ name: 'Renamed', checked_in: '1', modified: '1' })
  await syncParticipants()
  expect(sent).toHaveLength(2)
})

test('a check-in that a full device can’t store is sent at once, or people are warned that it may be lost', async () => {
  const refusal = vi.spyOn(files, 'write').mockResolvedValue(false)
  PL.admin_checkin_participants = [runner('1'), runner('2'), runner('3')]
  platformTakes(() => HttpResponse.json({ success: true }))
  await open('admin-checkin')
  click('[data-row="1"] .btn')
  await vi.waitFor(() => expect(sent).toEqual(['1,true,VOLUNTEER']))
  simulate.network('none')
  click('[data-row="2"] .btn')
  await vi.waitUntil(() => textIn('.modal__message').includes('leave the app open'))
  closeModal()
  // One warning is enough.
  click('[data-row="3"] .btn')
  await delay(50)
  expect(find('.modal')).toBeUndefined()

  const leaving = signOut()
  await appears('.question')
  expect(textIn('.question')).toContain("this device can't store them")
  closeModal()
  await leaving
  refusal.mockRestore()
})

test('a device without room for the list does not count as ready', async () => {
  const reported = vi.fn()
  worker.use(http.get('*/volunteerSetSync', reported))
  platformHas(runner('1'))
  await open('volunteer-event-day-options')
  const refusal = vi.spyOn(files, 'write').mockResolvedValue(false)
  click('#volunteer_event_day_resync_device')
  await appears('.modal')
  expect(textIn('.modal')).toContain('no room')
  expect(reported).not.toHaveBeenCalled()
  closeModal()
  refusal.mockRestore()
  click('#volunteer_event_day_resync_device')
  await vi.waitUntil(() => textIn('.modal').includes('Ready'))
  await vi.waitUntil(() => reported.mock.calls.length === 1)
})

test('a check-in that is undone while it is being sent is sent again in its latest state', async () => {
  PL.admin_checkin_participants = [runner('1')]
  platformHas(runner('1', { checked_in: '1' }))
  await open('admin-checkin')
  click('[data-row="1"] .btn')
  platformTakes(() => {
    click('[data-row="1"] .icon-button')
    return HttpResponse.json({ success: true })
  })
  await syncParticipants()
  expect(textIn('[data-row="1"]')).toContain('Check In')
  platformTakes(() => HttpResponse.json({ success: true }))
  await syncParticipants()
  expect(sent).toEqual(['1,true,VOLUNTEER', '1,false,VOLUNTEER'])
})

test('a sync that is interrupted by a change of event doesn’t affect the next event’s check-ins', async () => {
  const waiting = [runner('5', { event_esid: '2702', checked_in: '1', modified: '1' })]
  await files.write('halden_2702_volunteer.txt', JSON.stringify(waiting))
  PL.admin_checkin_participants = [runner('1', { checked_in: '1', modified: '1' })]
  platformHas(runner('5', { event_esid: '2702' }))
  platformTakes(() => {
    resetEvent()
    signedIn({ event_esid: '2702' })
    return HttpResponse.json({ success: true })
  })
  expect(await syncParticipants()).toBe(false)
  await PL.readFile()
  expect(PL.admin_checkin_participants).toEqual(waiting)
})

test('a list that arrives after a change of event doesn’t replace the next event’s check-ins', async () => {
  const waiting = [runner('5', { event_esid: '2702', checked_in: '1', modified: '1' })]
  await files.write('halden_2702_volunteer.txt', JSON.stringify(waiting))
  PL.admin_checkin_participants = [runner('1', { checked_in: '1', modified: '1' })]
  platformTakes(() => HttpResponse.json({ success: true }))
  worker.use(
    http.get('*/getAdminCheckinParticipants', () => {
      resetEvent()
      signedIn({ event_esid: '2702' })
      return HttpResponse.json({ success: true, data: [] })
    }),
  )
  expect(await syncParticipants()).toBe(false)
  await PL.readFile()
  expect(PL.admin_checkin_participants).toEqual(waiting)
})

test('check-ins are sent as soon as the platform confirms the volunteer, whose card stays without a network', async () => {
  confirmVolunteer()
  platformTakes(() => HttpResponse.json({ success: true }))
  platformHas(runner('1'))
  await open('home')
  for (const session of [1, 2]) {
    resetEvent()
    signedIn()
    PL.admin_checkin_participants = [runner('1', { checked_in: '1', modified: '1' })]
    await PL.displayVolunteerCheckinLogic()
    await vi.waitFor(() => expect(sent).toHaveLength(session))
  }
  simulate.network('none')
  await PL.displayVolunteerCheckinLogic()
  expect(isShown('#volunteer_on_event_day_background')).toBe(true)
})

test('a volunteer finds the card at once, even on a slow network, and no greeting in its place', async () => {
  confirmVolunteer()
  await open('home')
  await vi.waitUntil(() => isShown('#volunteer_on_event_day_background'))
  worker.use(http.get('*/displayVolunteerCheckin', () => delay('infinite')))
  resetEvent()
  signedIn()
  await open('my-account')
  PL.determineHomePageTopCard()
  await open('home')
  expect(isShown('#volunteer_on_event_day_background')).toBe(true)
  PL.show_event_day = true
  PL.determineHomePageTopCard()
  expect(isShown('#home_page_event_day_card')).toBe(false)
})

test('a volunteer whose app starts anew without a network goes on with the list on the device', async () => {
  confirmVolunteer()
  await open('home')
  await vi.waitUntil(() => isShown('#volunteer_on_event_day_background'))
  await files.write('halden_2701_volunteer.txt', JSON.stringify([runner('1')]))

  resetEvent()
  signedIn()
  simulate.network('none')
  await open('my-account')
  await open('home')
  await vi.waitUntil(() => isShown('#volunteer_on_event_day_background'))
  click('#volunteer_on_event_day_background .btn')
  await opens('volunteer-event-day-options')
  await appears('#volunteer_event_day_find_participant:not([disabled])')
  click('#volunteer_event_day_find_participant')
  await opens('admin-checkin')
  expect(textIn('#admin-checkin tbody')).toContain('Runner 1')
})

test('a second tap beside the first does not undo the check-in; one on the next runner counts', async () => {
  PL.admin_checkin_participants = [runner('1'), runner('2')]
  await open('admin-checkin')
  const tap = (user: string, clientX: number, clientY: number) =>
    find(`[data-row="${user}"] [data-action]`)?.dispatchEvent(
      new MouseEvent('click', { bubbles: true, detail: 1, clientX, clientY }),
    )
  tap('1', 300, 400)
  tap('1', 340, 400)
  expect(textIn('[data-row="1"]')).toContain('Checked In')
  // A third tap doesn't undo it, either.
  tap('1', 340, 400)
  tap('2', 340, 450)
  for (const user of ['1', '2']) {
    expect(textIn(`[data-row="${user}"]`)).toContain('Checked In')
  }
})

test('a checked-in participant stays in the same row, even in a list by status that a sync updates', async () => {
  const crew = ['1', '2', '3'].map((id) => runner(id))
  PL.admin_checkin_participants = crew
  await open('admin-checkin')
  click('#admin-checkin th:last-child button')
  click('#admin-checkin tbody tr .btn')
  const rows = () => all('#admin-checkin tbody tr').map(({ dataset }) => dataset.row)
  expect(rows()).toEqual(['1', '2', '3'])
  platformTakes(() => HttpResponse.json({ success: true }))
  platformHas(runner('0'), runner('1', { checked_in: '1' }), runner('2'), runner('3'))
  await syncParticipants()
  expect(rows()).toEqual(['1', '2', '3', '0'])
  click('#admin-checkin th:last-child button')
  click('#admin-checkin th:last-child button')
  expect(rows()).toEqual(['0', '2', '3', '1'])
})

test('holding Enter checks a participant in, and doesn’t undo it', async () => {
  PL.admin_checkin_participants = [runner('1')]
  await open('admin-checkin')
  find('[data-row="1"] .btn')?.focus()
  await userEvent.keyboard('{Enter>4/}')
  expect(textIn('[data-row="1"]')).toContain('Checked In')
})

const leave = {
  'signs out': signOut,
  'goes over to another event': () => {
    const event = { name: 'Lighthouse Run' } as EventChoice['event']
    return goToEvent({ event_esid: '2702', user_esid: '4410201', person: '', event })
  },
}

test.each(Object.entries(leave))('check-ins go out before a volunteer %s', async (_, leaves) => {
  PL.admin_checkin_participants = [runner('1', { checked_in: '1', modified: '1' }), runner('2')]
  let eventAtCheckin: string | undefined
  platformTakes(() => {
    eventAtCheckin = appCfg.event_esid
    return HttpResponse.json({ success: true })
  })
  await leaves()
  expect([sent, eventAtCheckin]).toEqual([['1,true,VOLUNTEER'], '2701'])
})

/** Signs out while check-ins wait, and answers the question about them. */
async function leaveCheckins(answer = 'Leave'): Promise<void> {
  const leaving = signOut()
  await appears('.question')
  press(answer)
  await leaving
}

test('people can stop a sign-out until the waiting check-ins are sent', async () => {
  PL.admin_checkin_participants = [runner('1', { checked_in: '1', modified: '1' })]
  simulate.network('none')
  await leaveCheckins('Stay')
  expect(appCfg.isSignedIn).toBe(true)
  simulate.network('wifi')
  platformTakes(() => HttpResponse.json({ success: true }))
  await signOut()
  expect([sent, appCfg.isSignedIn]).toEqual([['1,true,VOLUNTEER'], false])
})

test('a sign-out asks only volunteers about check-ins that wait on the device', async () => {
  PL.admin_checkin_participants = [runner('1', { checked_in: '1', modified: '1' })]
  PL.volunteer_checkin_status = {}
  simulate.network('none')
  await signOut()
  expect(appCfg.isSignedIn).toBe(false)
})

test('a check-in that is taken back just before the sign-out doesn’t arrive after that', async () => {
  PL.admin_checkin_participants = [runner('1')]
  await open('admin-checkin')
  click('[data-row="1"] .btn')
  const answered: string[] = []
  worker.use(
    http.post('*/updateAdminCheckinParticipant', async ({ request }) => {
      const checkin = new URL(request.url).searchParams.get('checkin') ?? ''
      if (checkin === 'true') await delay(300)
      answered.push(checkin)
      return HttpResponse.json({ success: true })
    }),
  )
  syncParticipants()
  await delay(50)
  click('[data-row="1"] .icon-button')
  await signOut()
  expect(answered).toEqual(['true', 'false'])
})

test('a sync that is interrupted by a sign-out doesn’t report the device as ready', async () => {
  const reported = vi.fn()
  worker.use(http.get('*/volunteerSetSync', reported))
  PL.admin_checkin_participants = [runner('1')]
  platformHas(runner('1'))
  await open('volunteer-event-day-options')
  const write = vi.spyOn(files, 'write').mockImplementation(async () => {
    write.mockRestore()
    await signOut()
    return true
  })
  click('#volunteer_event_day_resync_device')
  await opens('login')
  await delay(400)
  expect([find('.modal'), reported.mock.calls]).toEqual([undefined, []])
})

test('a sign-out removes all names from the device, and keeps only unsent check-ins', async () => {
  await files.write('halden_2702_volunteer.txt', '[{"name":"Leo"}]')
  PL.admin_checkin_participants = [runner('1'), runner('2')]
  await open('admin-checkin')
  click('[data-row="1"] .btn')
  simulate.network('none')
  await leaveCheckins()
  becomeVolunteer()
  await PL.readFile()
  expect(await files.names()).toEqual(['unsent_halden_2701_volunteer.txt'])
  expect(await files.read('unsent_halden_2701_volunteer.txt')).not.toContain('Runner')
  expect(PL.admin_checkin_participants).toMatchObject([{ user_esid: '1', checked_in: '1' }])

  // The search is disabled until the list is loaded again.
  await open('volunteer-event-day-options')
  expect(find<HTMLButtonElement>('#volunteer_event_day_find_participant')?.disabled).toBe(true)
  simulate.network('wifi')
  platformTakes(() => HttpResponse.json({ success: true }))
  platformHas(runner('1', { checked_in: '1' }))
  await syncParticipants()
  expect(sent).toEqual(['1,true,VOLUNTEER'])
})

test('a volunteer’s list loads the check-ins of other volunteers by itself', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const helps = { status: 'success', volunteer_user: 1, volunteer_sync_frequency_minutes: 2 }
  worker.use(http.get('*/displayVolunteerCheckin', () => HttpResponse.json(helps)))
  PL.admin_checkin_participants = [runner('1')]
  await PL.displayVolunteerCheckinLogic()
  for (const checked_in of ['1', '0']) {
    platformHas(runner('1', { checked_in }))
    await vi.waitFor(() => {
      vi.advanceTimersByTime(60_000)
      expect(PL.admin_checkin_participants).toMatchObject([{ checked_in }])
    })
  }
})

test('"Last sync" shows the time of the sync that was just made', async () => {
  let last = 'Yesterday'
  worker.use(
    http.get('*/volunteerSetSync', async () => {
      await new Promise((resolve) => setTimeout(resolve, 100))
      last = 'Today'
      return HttpResponse.json({ status: 'success', volunteer_checkin_pre_event_last_sync: last })
    }),
    http.get('*/displayVolunteerCheckin', () => {
      const volunteer_checkin_pre_event_last_sync = last
      return HttpResponse.json({
        status: 'success',
        volunteer_checkin_pre_event_display: 1,
        volunteer_checkin_pre_event_last_sync,
      })
    }),
  )
  platformHas(runner('1'))
  await open('home')
  await vi.waitUntil(() => textIn('.volunteer_last_sync') === 'Yesterday')
  // This function is called right after the time of the last sync has been drawn.
  const asked = vi.spyOn(PL, 'determineHomePageTopCard')
  click('.volunteer_before_body .btn')
  await vi.waitUntil(() => asked.mock.calls.length > 0)
  expect(textIn('.volunteer_last_sync')).toBe('Today')
  asked.mockRestore()
})

test('a second "Re-sync" while the list loads shows only one message', async () => {
  PL.admin_checkin_participants = [runner('1')]
  const answer = Promise.withResolvers<void>()
  worker.use(
    http.get('*/getAdminCheckinParticipants', async () => {
      await answer.promise
      return HttpResponse.json({ success: true, data: [runner('1')] })
    }),
  )
  await open('home')
  PL.show_volunteer_on_event_day = true
  PL.determineHomePageTopCard()
  // This button opens the page and begins the first sync.
  click('#volunteer_on_event_day_background .btn')
  await opens('volunteer-event-day-options')
  click('#volunteer_event_day_resync_device')
  answer.resolve()
  await appears('.modal')
  await vi.waitUntil(() => !find('#volunteer_event_day_resync_device')?.ariaBusy)
  expect(all('.modal')).toHaveLength(1)
})

test('a slow "Re-sync" shows no message on the page for check-ins, which can be left without a network', async () => {
  PL.admin_checkin_participants = [runner('1')]
  await open('home')
  await open('volunteer-event-day-options')
  const answer = Promise.withResolvers<void>()
  worker.use(
    http.get('*/getAdminCheckinParticipants', async () => {
      await answer.promise
      return HttpResponse.json({ success: true, data: [runner('1'), runner('2')] })
    }),
  )
  click('#volunteer_event_day_resync_device')
  click('#volunteer_event_day_find_participant')
  await opens('admin-checkin')
  answer.resolve()
  await vi.waitUntil(() => all('#admin-checkin tbody tr').length === 2)
  await vi.waitUntil(() => !find('#volunteer_event_day_resync_device')?.ariaBusy)
  expect(find('.modal')).toBeUndefined()

  simulate.network('none')
  simulate.back()
  await opens('volunteer-event-day-options')
})

test('a volunteer hears of a "Re-sync" that failed, even behind a message', async () => {
  await open('volunteer-event-day-options')
  const answer = Promise.withResolvers<void>()
  worker.use(
    http.get('*/getAdminCheckinParticipants', () => answer.promise.then(HttpResponse.error)),
  )
  click('#volunteer_event_day_resync_device')
  simulate.push('Rain from noon')
  await appears('.modal')
  answer.resolve()
  await appears('.connection-box')
})

test.each(['before', 'during'])(
  'a participant who registered %s a sync can be checked in by code',
  async (when) => {
    PL.admin_checkin_participants = [runner('1')]
    platformHas(runner('1'), runner('2'))
    if (when === 'during') {
      const answer = async () => {
        await delay(300)
        return HttpResponse.json({ success: true, data: [runner('1')] })
      }
      worker.use(http.get('*/getAdminCheckinParticipants', answer, { once: true }))
      syncParticipants()
    }
    platformTakes(() => HttpResponse.json({ success: true }))
    await open('volunteer-event-day-options')
    simulate.scan('SCI_halden_2701_2')
    click('#volunteer_event_day_scan_qr_code')
    await vi.waitUntil(() => textIn('.modal__title') === 'Participant Checked In')
    press('Stop Scanning')
  },
)

test('the list has somebody whom a volunteer registers during a sync', async () => {
  platformHas(runner('1'), runner('2'))
  const asked = Promise.withResolvers<void>()
  const answer = async () => {
    asked.resolve()
    await delay(100)
    return HttpResponse.json({ success: true, data: [runner('1')] })
  }
  worker.use(http.get('*/getAdminCheckinParticipants', answer, { once: true }))
  syncParticipants()
  await asked.promise
  // The registration calls this.
  await PL.syncParticipants()
  expect(PL.admin_checkin_participants).toHaveLength(2)
})

test('a participant without a name doesn’t disable the search for the others', async () => {
  PL.admin_checkin_participants = [runner('1'), runner('2', { name: undefined })]
  await open('volunteer-event-day-options')
  expect(find<HTMLButtonElement>('#volunteer_event_day_find_participant')?.disabled).toBe(false)
})

test('a refused list doesn’t replace the one on the device', async () => {
  PL.admin_checkin_participants = [runner('1')]
  worker.use(http.get('*/getAdminCheckinParticipants', () => HttpResponse.json({ success: false })))
  expect(await syncParticipants()).toBe(false)
  expect(PL.admin_checkin_participants).toHaveLength(1)
})

test('ten thousand are searched by name or team, sorted, and shown ten at a time', async () => {
  PL.admin_checkin_participants = Array.from({ length: 10_000 }, (_, at) =>
    runner(String(at), { name: at === 7 ? 'Zoë O’Neil' : `Runner ${at}`, team_name: null }),
  )
  await open('admin-checkin')
  expect(textIn('#admin_checkin_results_text')).toBe('Displaying 10 of 10000 Results')
  click('#admin_checking_show_more')
  expect(all('#admin-checkin tbody tr')).toHaveLength(20)
  click('#admin-checkin th button')
  click('#admin-checkin th button')
  expect(textIn('#admin-checkin tbody td')).toBe('Zoë O’Neil')
  const field = expect.element(find('#admin_checkin_search_field') as HTMLElement)
  await field.toHaveAccessibleName("Search by Person's Name or Team Name")
  type('#admin_checkin_search_field', "o'neil")
  click('#admin-checkin .search button')
  expect(textIn('#admin_checkin_results_text')).toBe('Displaying 1 of 1 Results')
})

test.each([
  ['https://scan.example/SCI_halden_2701_1', true],
  // Only the first four parts count.
  ['SCI_halden_2701_1_more', true],
  ['SCI_halden_2702_1', false],
  ['SCI_zevora_2701_1', false],
  ['SCI_halden_2701_', false],
  ['SCI_halden_2701_404', false],
])('the code %s checks a participant in: %s', async (code, isValid) => {
  PL.admin_checkin_participants = [runner('1')]
  platformHas(runner('1'))
  await open('volunteer-event-day-options')
  simulate.scan(code)
  click('#volunteer_event_day_scan_qr_code')
  const title = isValid ? 'Participant Checked In' : 'Invalid Barcode'
  await vi.waitUntil(() => textIn('.modal__title') === title)
  const [record] = PL.admin_checkin_participants ?? []
  expect([record.checked_in, record.checkin_type]).toEqual(
    isValid ? ['1', 'VOLUNTEERQR'] : ['0', undefined],
  )
  press('Stop Scanning')
})

test('without a network the code of an unknown participant isn’t called invalid', async () => {
  PL.admin_checkin_participants = [runner('1')]
  await open('volunteer-event-day-options')
  simulate.network('none')
  simulate.scan('SCI_halden_2701_2')
  click('#volunteer_event_day_scan_qr_code')
  await vi.waitUntil(() => textIn('.modal__title') === 'Not on This Device Yet')
  press('Stop Scanning')
})

test('the self check-in shows near the start, with one notification, and is hidden elsewhere', async () => {
  await open('home')
  Object.assign(PL, {
    selfcheckin_latitude: 44,
    selfcheckin_longitude: -63,
    selfcheckin_radius: '1',
  })
  PL.all_checkin_registrations = [
    { user_esid: '1', event_esid: '2701', name: 'Ana', checked_in: '0', type: 'self' },
    // Ana's child, whom she has registered
    { user_esid: '2', event_esid: '2701', name: 'Mia', checked_in: '0', type: 'parent' },
  ]
  const notices = () => simulate.handedOver.filter(({ kind }) => kind === 'notification')
  const before = notices().length
  toggleSelfCheckin(44.001, -63)
  expect(isShown('#self_checkin_background')).toBe(true)
  toggleSelfCheckin(44.002, -63)
  toggleSelfCheckin(45, -63)
  expect(isShown('#self_checkin_background')).toBe(false)
  toggleSelfCheckin(44.001, -63)
  await vi.waitFor(() => expect(notices()).toHaveLength(before + 1))

  showSelfCheckin()
  const checkedIn: (string | null)[] = []
  worker.use(
    http.post('*/updateSelfCheckinChild', ({ request }) => {
      checkedIn.push(new URL(request.url).searchParams.get('user'))
      return HttpResponse.json({ success: true })
    }),
  )
  const mia = () => textIn('.self-check-in tbody tr:last-child')
  expect(mia()).toContain('Not Checked In')
  click('.self-check-in tbody tr:last-child .btn')
  await vi.waitUntil(() => mia() === 'Mia Checked In')
  expect(checkedIn).toEqual(['2'])
})

const detailsOfToday = (checkin_time: string) => {
  const event_date = `${isoDay(new Date())} 10:00:00`
  const person = { user_esid: '1', event_esid: '2701', first_name: 'Ana' }
  return { latitude: 44, longitude: -63, event_date, checkin_time, ...person }
}
/** Makes the platform say that the event is today, at the position 44, -63. */
const beginToday = (checkin_time = '') =>
  worker.use(
    http.get('*/getSelfCheckinDetails', () =>
      HttpResponse.json({ success: 1, data: detailsOfToday(checkin_time) }),
    ),
  )

test('a check-in whose answer got lost shows what the platform has', async () => {
  beginToday()
  await open('home')
  PL.all_checkin_registrations = [
    { user_esid: '1', event_esid: '2701', name: 'Ana Bell', checked_in: '0', type: 'self' },
  ]
  showSelfCheckin()
  worker.use(
    http.post('*/updateSelfCheckinMobile', () => {
      beginToday('2027-05-15 09:00:00')
      return HttpResponse.error()
    }),
  )
  click('.self-check-in .btn')
  await appears('.question')
  press('Close')
  await vi.waitUntil(() => find('.self-check-in .confirmed'))
})

test('the answer to an earlier request doesn’t undo a check-in', async () => {
  PL.selfcheckin_enabled = true
  beginToday()
  await open('home')
  await vi.waitUntil(() => PL.all_checkin_registrations.length > 0)
  const late = Promise.withResolvers<void>()
  let isAnswered = false
  worker.use(
    http.get('*/getSelfCheckinDetails', async () => {
      await late.promise
      isAnswered = true
      return HttpResponse.json({ success: true, data: detailsOfToday('') })
    }),
    http.post('*/updateSelfCheckinMobile', () => HttpResponse.json({ success: true })),
  )
  await open('my-account')
  await open('home')
  showSelfCheckin()
  click('.self-check-in .btn')
  await vi.waitUntil(() => find('.self-check-in .confirmed'))
  late.resolve()
  await vi.waitUntil(() => isAnswered)
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(PL.all_checkin_registrations).toMatchObject([{ name: 'Ana', checked_in: '1' }])
})

test('the card of the latest badge stays visible while the badges and the self check-in load', async () => {
  PL.selfcheckin_enabled = true
  await open('home')
  const isAnswered = vi.fn()
  worker.use(
    http.get('*/fulfilledBadges', () => delay('infinite')),
    http.get('*/getSelfCheckinDetails', () => {
      setTimeout(isAnswered, 100)
      return HttpResponse.json({ success: false })
    }),
  )
  // "What's next" shows the latest badge and the next one.
  PL.show_whats_next = true
  PL.determineHomePageTopCard()
  PL.renewHome()
  await vi.waitUntil(() => isAnswered.mock.calls.length > 0)
  expect(isShown('#whats_next_background')).toBe(true)
})

test('a folded self check-in stays folded when home loads its latest data', async () => {
  beginToday()
  simulate.locationAccess({ permission: 'granted', isPrecise: true })
  const watch = vi.spyOn(position, 'watchInBackground').mockImplementation((_, follow) => {
    follow({ latitude: 44, longitude: -63 } as Position)
    return () => {}
  })
  Object.assign(PL, { selfcheckin_enabled: true, selfcheckin_radius: '1' })
  await open('my-account')
  await open('home')
  await vi.waitUntil(() => isShown('#self_checkin_background'))
  click('#mobile_home_self_checkin_collapse')
  const watched = watch.mock.calls.length
  PL.renewHome()
  await vi.waitUntil(() => watch.mock.calls.length > watched)
  expect([isShown('#self_checkin_background'), isShown('.self_checkin_body')]).toEqual([
    true,
    false,
  ])
  watch.mockRestore()
})

test('with an approximate location the self check-in stays hidden, and people read why', async () => {
  beginToday()
  simulate.locationAccess({ permission: 'granted', isPrecise: false })
  const watch = vi.spyOn(position, 'watchInBackground').mockReturnValue(() => {})
  Object.assign(PL, { selfcheckin_enabled: true, selfcheckin_radius: '1' })
  await open('my-account')
  await open('home')
  await vi.waitUntil(() => textIn('.modal__message').includes('precise location'))
  const [, follow] = watch.mock.lastCall ?? []
  follow?.({ latitude: 45, longitude: -63, accuracy: 8 })
  follow?.({ latitude: 44, longitude: -63, accuracy: 2000 })
  expect(isShown('#self_checkin_background')).toBe(false)
  follow?.({ latitude: 44, longitude: -63, accuracy: 8 })
  expect(isShown('#self_checkin_background')).toBe(true)
  watch.mockRestore()
})

test('the position is watched for the self check-in until the end of the session', async () => {
  beginToday()
  simulate.locationAccess({ permission: 'granted', isPrecise: true })
  const endWatch = vi.fn()
  const watch = vi.spyOn(position, 'watchInBackground').mockReturnValue(endWatch)
  PL.selfcheckin_enabled = true
  await open('home')
  await vi.waitUntil(() => watch.mock.calls.length > 0)
  expect(endWatch).not.toHaveBeenCalled()
  resetEvent()
  expect(endWatch).toHaveBeenCalledTimes(1)
  watch.mockRestore()
})

/** Follows a participant from the login page, without signing in. In the demo Ana has the code "run". */
async function follow(code: string): Promise<void> {
  PL.google_maps_api_key = 'demo'
  await open('login')
  // `open` counts people as signed in.
  appCfg.isSignedIn = false
  type('#participant_tracking_card_code', code)
  click('#participant_tracking_card_button')
}

test.each([
  ['', 'Please enter a code.'],
  ['NO', 'Please enter a valid code.'],
])('a spectator with the code "%s" reads: %s', async (code, message) => {
  await follow(code)
  await vi.waitUntil(() => textIn('.modal__message') === message)
})

test('a spectator follows a participant on the map, at the second try, and leaves it again', async () => {
  vi.spyOn(maps, 'open').mockRejectedValueOnce(new Error('The script could not load.'))
  await follow('run')
  await opens('participant-tracking-map')
  await appears('#participant-tracking-map .map button')
  click('#participant-tracking-map .map button')
  await appears('#participant-tracking-map image')
  expect(textIn('#participant-tracking-map h1')).toBe("Ana's Harbour Route")
  click('#participant-tracking-map .btn.ghost')
  await opens('login')
})

test.each([{}, { map_locations: [] }])(
  'a participant without a metric or a course (%j) shows on the map all the same',
  async (course) => {
    const event = { event_name: 'Walk', event_date: 'May 15, 2027', ...course }
    const data = { ...event, current_latitude: '44.6', current_longitude: '-63.5' }
    worker.use(
      http.post('*/trackParticipant', () =>
        HttpResponse.json({ success: true, status: 'success', data }),
      ),
    )
    await follow('run')
    await appears('#participant-tracking-map image')
    // In the demo's map a single place is at 0, and the pin is 120 wide, with its tip in the middle.
    expect(find('#participant-tracking-map image')?.getAttribute('x')).toBe('-60')
    expect(textIn('#participant-tracking-map')).not.toContain('undefined')
  },
)

test('a recording posts its position and time after 3 s and each minute, but not once it has paused', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
  const posted: Request[] = []
  worker.events.on('request:start', ({ request }) => {
    if (request.url.includes('trackParticipantSendData')) posted.push(request.clone())
  })
  PL.motionTimeTracked = 3_723_000
  // In spite of its name this function begins to post.
  PL.trackParticipantGetData()
  PL.stopTracking()
  vi.advanceTimersByTime(120_000)
  PL.trackParticipantGetData()
  vi.advanceTimersByTime(63_000)
  PL.stopTracking()
  vi.advanceTimersByTime(120_000)
  vi.useRealTimers()
  await vi.waitUntil(() => posted.length >= 2)
  expect(posted).toHaveLength(2)
  expect(new URLSearchParams(await posted[0].text()).get('time')).toBe('01:02:03')
})
