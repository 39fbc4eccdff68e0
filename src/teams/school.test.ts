import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, click, open, opens, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { currentPage } from '../core/pages'
import { PL, resetSession } from '../core/pl'
import { leave } from '../core/sign-out'
import { typedAmount } from '../core/texts/money'
import { pause } from '../core/time'
import type { StudentEntry } from './school-roster'
import { refreshStudents } from './student-list'

const student = (id: number, last_name: string, details: Partial<StudentEntry> = {}) => ({
  offline_user_esid: id,
  first_name: 'Sam',
  last_name,
  ...details,
})
/** The platform's numbers for the state of a gift. */
const [earned, delivered] = [1, 2]
const gift = (prize_id: number, prize_status = earned) => ({
  prize_id,
  prize_status,
  prize_type: 'instant',
  badgename: `Gift ${prize_id}`,
  non_delivered_image_url: '',
  delivered_image_url: '',
})

/** Marks the gifts of the first student as the platform does after `updateGift`. */
function deliver(form: URLSearchParams): void {
  for (const prize of students[0].prizes ?? []) {
    const isDelivered = form.getAll('gift_ids[]').includes(String(prize.prize_id))
    prize.prize_status = isDelivered ? delivered : earned
  }
}

let students: StudentEntry[]
/** The forms that were sent, by endpoint. */
let posted: Record<string, URLSearchParams[]>

beforeEach(async () => {
  await open('login')
  resetSession()
  // In this edition coordinators keep the list of their school's students.
  signedIn({ app_name: 'zevosk' })
  await open('my-account')
  // This person may open the school's page, and the school hands out gifts.
  PL.showTeam(true)
  PL.isInstant = true
  students = [
    student(1, 'Young', { teacher: 'brown', grade_code: '3', total_collected: '25' }),
    student(2, 'adams', { teacher: null, grade_code: 'K', total_collected: 100 }),
    student(3, 'Brook', { teacher: 'Adams', grade_code: null, total_collected: '5' }),
  ]
  posted = {}
  const answer = (endpoint: string, reply: object, act?: (form: URLSearchParams) => void) =>
    http.post(`*/${endpoint}`, async ({ request }) => {
      const form = new URLSearchParams(await request.text())
      act?.(form)
      posted[endpoint] = [...(posted[endpoint] ?? []), form]
      return HttpResponse.json(reply)
    })
  worker.use(
    http.post('*/offlineSearch', async ({ request }) => {
      const wanted = new URLSearchParams(await request.text()).get('last_name') ?? ''
      return HttpResponse.json({
        data: students.filter(({ last_name }) => last_name?.startsWith(wanted)),
      })
    }),
    answer('updateGift', { success: true }, deliver),
    answer('addOfflineDonation', { success: true }),
    answer('addOfflineParticipant', { data: { student_id: 4 } }),
  )
})

afterEach(() => {
  closeModal()
  localStorage.clear()
  // The chosen order of the list outlives a session.
  Object.assign(PL, { lastClickedSortByItem: undefined, lastSortDirection: undefined })
  resetSession()
  Object.assign(appCfg, { app_name: 'halden', db_language: 'en' })
})

const rows = () =>
  all('#team-members-list > li').map((row) => /Sam (\w+)/.exec(row.textContent ?? '')?.[1])

async function openSchool(): Promise<void> {
  await open('qmr-team')
  await appears('#team-members-list > li')
}

async function searchFor(last_name: string): Promise<void> {
  type('#teamSearchTexbox', last_name)
  click('#qmr-team [data-action=searchQMRTeam]')
  await vi.waitUntil(() => rows().length === 1 || find('.modal'))
}

test.each([
  ['lastName', ['adams', 'Brook', 'Young']],
  ['teacherName', ['Brook', 'Young', 'adams']],
  ['grade', ['adams', 'Young', 'Brook']],
  ['amountRaised', ['Brook', 'Young', 'adams']],
])('students sort by %s, and the other way round', async (key, order) => {
  await openSchool()
  expect([rows(), isShown('#school_sort')]).toEqual([['Young', 'adams', 'Brook'], false])
  click('#team-search-sort-show')
  click(`#school_sort [data-args*=${key}]`)
  expect(rows()).toEqual(order)
  click('#team-search-sort-down')
  expect(rows()).toEqual([...order].reverse())
  click('#team-search-sort-hide')
  expect(isShown('#school_sort')).toBe(false)
})

test('students of the same grade keep the order of an earlier sort, even after a new load', async () => {
  for (const one of students) one.grade_code = '3'
  await openSchool()
  click('#school_sort [data-args*=lastName]')
  click('#school_sort [data-args*=grade]')
  expect(rows()).toEqual(['adams', 'Brook', 'Young'])
  await open('my-account')
  students[0].total_collected = '500'
  await openSchool()
  await vi.waitUntil(() => textIn('#team-members-list').includes('$500.00'))
  click('#team-search-sort-down')
  expect(rows()).toEqual(['adams', 'Brook', 'Young'])
})

/** Makes the platform answer, after which the app loads again what has failed to load. */
const getAnyAnswer = () => PL.getFundraisingProgress()

test('totals that are missing after a failed request load at the next visit', async () => {
  worker.use(http.get('*/myFundraising', () => HttpResponse.error(), { once: true }))
  await PL.getFundraisingProgress()
  const raised = () => textIn('#qmr-team .team-raised')
  expect(raised()).toBe('–')
  await openSchool()
  await vi.waitUntil(() => raised().startsWith('$'))
})

test.each(['zevelm', 'zevund'] as const)(
  '%s explains its page with its own film',
  async (edition) => {
    appCfg.app_name = edition
    await open('qmr-team')
    click('#qmr_team_help')
    expect(find<HTMLVideoElement>('.modal video')?.src).toContain(edition)
    expect(textIn('.modal__title')).toBe('Video')
  },
)

const donations = '#addOfflineDonation-page form:not(.hidden)'
const amount = (kind: 'cash' | 'checks') => `${donations} [id$=${kind}]`
const typedCash = () => typedAmount(find<HTMLInputElement>(amount('cash'))?.value ?? '')

/** Opens the form for the student of a row, and enters cash if it is given. */
async function enterDonation(row: number, cash?: string): Promise<void> {
  all('#team-members-list [data-action=enterStudentDonation]')[row].click()
  await opens('addOfflineDonation-page')
  if (cash) type(amount('cash'), cash)
}
async function leaveDonation(): Promise<void> {
  click('#addOfflineDonation-page .btn.ghost')
  await opens('qmr-team')
}

test.each([
  ['addOfflineDonation', 'Sam Young', '$55.00'],
  ['addOfflineParticipant', 'Zoe Zulu', '$20.00'],
])(
  'what %s enters counts once if the school loads again before the answer',
  async (call, name, total) => {
    await openSchool()
    const answer = Promise.withResolvers<void>()
    const zoe = student(4, 'Zulu', { first_name: 'Zoe', total_collected: '20' })
    worker.use(
      http.post(`*/${call}`, async () => {
        if (call === 'addOfflineParticipant') students.push(zoe)
        else students[0].total_collected = '55'
        await refreshStudents()
        // The list that has the entry stays, because the school can't be loaded after the answer.
        worker.use(http.post('*/offlineSearch', () => HttpResponse.error()))
        answer.resolve()
        return HttpResponse.json({ data: { student_id: 4 } })
      }),
    )
    if (call === 'addOfflineParticipant') {
      await open('addOfflineParticipant-page')
      enterZoe()
    } else await enterDonation(0, '30.00')
    click('.page:not(.hidden) form:not(.hidden) .btn')
    await answer.promise
    await opens('qmr-team')
    const found = all('#team-members-list > li').map(({ textContent }) => textContent ?? '')
    expect(found.filter((row) => row.includes(name))).toEqual([expect.stringContaining(total)])
  },
)

test('a list that is missing neither counts as empty nor keeps people from writing to the school', async () => {
  worker.use(http.post('*/offlineSearch', () => HttpResponse.error()))
  await open('qmr-team')
  await appears('#team-members-list button')
  click('#school_sort [data-args*=lastName]')
  expect([textIn('#school_student_count'), isShown('#team-members-list button')]).toEqual([
    '',
    true,
  ])
  const composer = vi.spyOn(PL, 'openTeamEmailComposer').mockResolvedValue(undefined)
  click('[data-action=contactSchool]')
  await appears('.connection-box')
  closeModal()
  worker.use(
    http.post('*/offlineSearch', () =>
      HttpResponse.json({ data: students, coordinator_email: 'kim@example.org' }),
    ),
  )
  click('[data-action=contactSchool]')
  await vi.waitUntil(() => composer.mock.calls.length > 0)
  expect(composer.mock.calls[0][0]).toMatchObject({ to: ['kim@example.org'] })
  composer.mockRestore()
})

test('"Show All" loads a list that was missing', async () => {
  worker.use(http.post('*/offlineSearch', () => HttpResponse.error(), { once: true }))
  await open('qmr-team')
  await appears('#team-members-list button')
  await searchFor('Brook')
  click('#showAllTextButton')
  await vi.waitUntil(() => rows().length === 3)
  expect(isShown('#showAllTextButton')).toBe(false)
})

test('a donation is credited to the student whose row was tapped, once', async () => {
  await openSchool()
  await searchFor('Brook')
  await enterDonation(0)
  // A donation can't be nothing, and its cents need two digits.
  for (const typed of ['0', '10.5']) {
    type(amount('cash'), typed)
    click(`${donations} .btn`)
    await appears('#addOfflineDonation-page .problem')
    closeModal()
  }
  type(amount('cash'), '1,020.50')
  click(`${donations} .btn`)
  click(`${donations} .btn`)
  await opens('qmr-team')
  expect(textIn('.modal')).toBe('Success You have successfully added an offline donation. Close')
  expect(posted.addOfflineDonation.map((form) => Object.fromEntries(form))).toEqual([
    { student_id: '3', check_amount: '0', cash_amount: '1020.5' },
  ])
})

test('after a donation the focus is back at its student, even in a longer list', async () => {
  await openSchool()
  await searchFor('Brook')
  const button = find('[data-action=enterStudentDonation]')
  button?.focus()
  button?.click()
  await opens('addOfflineDonation-page')
  type('#offline_donation_3_cash', '10')
  click('[data-action=saveStudentDonation]')
  await opens('qmr-team')
  expect(rows()).toHaveLength(3)
  closeModal()
  const { dataset } = document.activeElement as HTMLElement
  expect([dataset.action, dataset.args]).toEqual(['enterStudentDonation', '[3]'])
})

test('donations that the end of a session has interrupted are kept for their coordinator, each at its student', async () => {
  await openSchool()
  let sent = 0
  const answer = () => HttpResponse.json({ success: true })
  const hangOnce = () => (++sent > 1 ? answer() : new Promise<Response>(() => {}))
  worker.use(http.post('*/addOfflineDonation', hangOnce))
  await enterDonation(0, '20')
  click(`${donations} .btn`)
  await vi.waitUntil(() => sent === 1)
  await leaveDonation()
  await enterDonation(1, '30')
  resetSession()
  signedIn({ app_name: 'zevosk' })
  await openSchool()
  for (const [row, typed] of [[2, undefined] as const, [1, '30.00'] as const]) {
    await enterDonation(row)
    expect(typedCash()).toBe(typed)
    await leaveDonation()
  }
  await enterDonation(0)
  expect(typedCash()).toBe('20.00')
  // This donation may have arrived, so people read that before it is sent again.
  click(`${donations} .btn`)
  await vi.waitUntil(() => textIn('.modal__message').includes('may have arrived'))
  closeModal()
  expect(sent).toBe(1)
  click(`${donations} .btn`)
  await opens('qmr-team')
  expect(sent).toBe(2)
})

test('the next donation can be entered while one is sent, and a refused one is kept at its student', async () => {
  await openSchool()
  const late = Promise.withResolvers<void>()
  const given: string[] = []
  worker.use(
    http.post('*/addOfflineDonation', async ({ request }) => {
      given.push(new URLSearchParams(await request.text()).get('student_id') ?? '')
      if (given.length > 1) return HttpResponse.json({ success: true })
      await late.promise
      return HttpResponse.json({ success: false })
    }),
  )
  await enterDonation(0, '20')
  click(`${donations} .btn`)
  await vi.waitUntil(() => given.length === 1)
  await leaveDonation()
  await enterDonation(1, '30')
  click(`${donations} .btn`)
  await opens('qmr-team')
  expect(given).toEqual(['1', '2'])
  closeModal()
  await enterDonation(2, '44')
  late.resolve()
  await appears('.modal')
  expect(textIn('.modal__message')).toMatch(/^Sam Young, \$20.00 We have encountered an error/)
  closeModal()
  expect([currentPage(), typedCash()]).toEqual(['addOfflineDonation-page', '44.00'])
  await leaveDonation()
  await enterDonation(0)
  expect(typedCash()).toBe('20.00')
})

test('a donation without an answer can be sent again, even if the total has grown by as much', async () => {
  await openSchool()
  worker.use(http.post('*/addOfflineDonation', () => HttpResponse.error(), { once: true }))
  await enterDonation(0, '20')
  click(`${donations} .btn`)
  // The $20 by which the total grows may be a donation that somebody else has entered.
  students[0].total_collected = '45'
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('may have arrived')
  closeModal()
  click(`${donations} .btn`)
  await opens('qmr-team')
  expect(posted.addOfflineDonation).toHaveLength(1)
})

test('after a donation without an answer the list shows the latest totals, and stays as people left it', async () => {
  await openSchool()
  const lost = Promise.withResolvers<void>()
  worker.use(http.post('*/addOfflineDonation', () => lost.promise.then(HttpResponse.error)))
  await enterDonation(0, '20')
  click(`${donations} .btn`)
  students[0].total_collected = '61'
  await leaveDonation()
  await vi.waitUntil(() => textIn('#team-members-list').includes('$61.00'))
  click('#team-search-sort-show')
  students[0].total_collected = '81'
  lost.resolve()
  await appears('.modal')
  await vi.waitUntil(() => textIn('#team-members-list').includes('$81.00'))
  click('.modal .btn')
  expect(isShown('#school_sort')).toBe(true)
})

test('gifts handed out quickly all count, and the last one can be taken back', async () => {
  students[0].prizes = [
    gift(7),
    gift(8),
    gift(6, delivered),
    { ...gift(9), prize_type: 'standard' },
  ]
  await openSchool()
  const tap = async (gifts: number[]) => {
    posted.updateGift = []
    const tiles = all('#team-members-list [data-action=toggleGift]')
    for (const at of gifts) tiles[at].click()
    await vi.waitUntil(() => posted.updateGift.length === gifts.length)
    await vi.waitUntil(() => !isShown('.pl-ui-loader'))
    return posted.updateGift.map((form) => form.getAll('gift_ids[]').join())
  }
  // Each request has the ids of all gifts handed out, in the order of their tiles, and a new one at the end.
  // Gift 9 comes by post, without a button.
  expect(await tap([0, 1])).toEqual(['6,7', '7,6,8'])
  expect(await tap([0])).toEqual(['8,6'])
  expect(await tap([1, 2])).toEqual(['6', ''])
})

test.each(['deliverAllGifts', 'toggleGift'])(
  'a second tap on %s takes no gift back',
  async (action) => {
    students[0].prizes = [gift(7), gift(8)]
    await openSchool()
    const tap = (name: string) =>
      find(`#team-members-list [data-action=${name}]`)?.dispatchEvent(
        new MouseEvent('click', { bubbles: true, detail: 1, clientX: 100, clientY: 300 }),
      )
    tap(action)
    // Later than usual double taps: a tap that would take a gift back is ignored for longer.
    await pause(500)
    tap('toggleGift')
    await pause(100)
    expect(find('#team-members-list [data-action=toggleGift]')?.ariaPressed).toBe('true')
    expect(posted.updateGift).toHaveLength(1)
  },
)

test('a gift that others have handed out stays delivered, even if the student can’t be loaded at first', async () => {
  students[0].prizes = [gift(7), gift(8)]
  await openSchool()
  students[0].prizes = [gift(7, delivered), gift(8)]
  worker.use(http.post('*/offlineSearch', () => HttpResponse.error(), { once: true }))
  all('#team-members-list [data-action=toggleGift]')[1].click()
  await appears('.connection-box')
  // "Retry"
  click('.connection-box .btn')
  await vi.waitUntil(() => posted.updateGift?.length === 1)
  expect(posted.updateGift[0].getAll('gift_ids[]')).toEqual(['7', '8'])
  await vi.waitUntil(() => textIn('#team-members-list').includes('Gift 7 Delivered'))
})

test('gifts that don’t show yet are not handed out, nor those of a student whose name has changed', async () => {
  students[0].prizes = [gift(7), gift(8)]
  await openSchool()
  students[0].prizes = [gift(7), gift(8), gift(9)]
  click('#team-members-list [data-action=deliverAllGifts]')
  await vi.waitUntil(() => posted.updateGift?.length === 1)
  expect(posted.updateGift[0].getAll('gift_ids[]')).toEqual(['7', '8'])
  await vi.waitUntil(() => textIn('#team-members-list').includes('Gift 9 Undelivered'))
  // The app looks for the student by the former last name, and tells that this has failed.
  students[0].last_name = 'Winter'
  all('#team-members-list [data-action=toggleGift]')[2].click()
  await appears('.connection-box')
  expect(posted.updateGift).toHaveLength(1)
})

test('after a lost answer the gifts show as the platform has them, as soon as there is a network', async () => {
  students[0].prizes = [gift(7)]
  await openSchool()
  let isGone = true
  worker.use(http.post('*', () => (isGone ? HttpResponse.error() : undefined)))
  click('#team-members-list [data-action=toggleGift]')
  await appears('.connection-box')
  // "Close"
  click('.connection-box .btn:last-child')
  await pause(100)
  isGone = false
  students[0].prizes = [gift(7, delivered)]
  await getAnyAnswer()
  await vi.waitUntil(() => textIn('#team-members-list').includes('Gift 7 Delivered'))
})

test('a failed search for students is not repeated on other pages', async () => {
  await openSchool()
  const search = vi.fn(() => HttpResponse.error())
  worker.use(http.post('*/offlineSearch', search))
  PL.renewSchool()
  await vi.waitUntil(() => search.mock.calls.length > 0)
  await open('my-account')
  // The page that was left may still have sent a search.
  await pause(500)
  search.mockClear()
  await getAnyAnswer()
  await pause(100)
  expect(search).not.toHaveBeenCalled()
})

test('after several failed searches for students the next answer leads to a single new one', async () => {
  const { sent, to, allAnswered } = recordRequests()
  await openSchool()
  await allAnswered()
  worker.use(http.all('*/mobiles/*', () => HttpResponse.error()))
  for (let tries = 0; tries < 3; tries++) {
    PL.renewSchool()
    await allAnswered()
  }
  worker.resetHandlers()
  sent.length = 0
  await getAnyAnswer()
  await allAnswered()
  expect(to('offlineSearch')).toHaveLength(1)
})

test('a sign-out waits until all tapped gifts are handed out', async () => {
  students[0].prizes = [gift(7), gift(8)]
  await openSchool()
  for (const tile of all('#team-members-list [data-action=toggleGift]')) tile.click()
  const go = vi.fn()
  await leave(go)
  expect(go).toHaveBeenCalled()
  expect(posted.updateGift.map((form) => form.getAll('gift_ids[]'))).toEqual([['7'], ['7', '8']])
})

test('a new load updates the rows of the list, and keeps their order', async () => {
  await openSchool()
  click('#school_sort [data-args*=amountRaised]')
  await open('my-account')
  students[0].total_collected = '500'
  students[1].total_collected = '3'
  students.unshift(student(4, 'Zulu', { total_collected: 1 }))
  const answer = Promise.withResolvers<void>()
  worker.use(http.post('*/offlineSearch', () => answer.promise))
  await openSchool()
  expect(rows()).toEqual(['Brook', 'Young', 'adams'])
  answer.resolve()
  await vi.waitUntil(() => textIn('#team-members-list').includes('$500.00'))
  expect(rows()).toEqual(['Brook', 'Young', 'adams', 'Zulu'])
})

test('each gift changes its own row, and the school loads once after the last', async () => {
  students[0].prizes = [gift(7), gift(8)]
  await openSchool()
  click('#school_sort [data-args*=amountRaised]')
  let loads = 0
  // Counts only the requests for the whole school, which have no name.
  const count = async ({ request }: { request: Request }) => {
    if (!(await request.clone().text())) loads++
  }
  worker.use(http.post('*/offlineSearch', count))
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const tile = (at: number) => all('#team-members-list [data-action=toggleGift]')[at]
  // All students load again 20 seconds after the last gift.
  for (const at of [0, 1]) {
    tile(at).click()
    await vi.waitUntil(() => tile(at).ariaPressed === 'true')
    vi.advanceTimersByTime(19_000)
  }
  expect(loads).toBe(0)
  students[2].total_collected = '500'
  vi.advanceTimersByTime(1000)
  vi.useRealTimers()
  // The rows keep their order, although the list is sorted by amount.
  await vi.waitUntil(() => textIn('#team-members-list').includes('$500.00'))
  expect([loads, rows()]).toEqual([1, ['Brook', 'Young', 'adams']])
})

test('a refused hand-over shows a message, and an accepted one counts although the school can’t be loaded', async () => {
  students[0].prizes = [gift(7), gift(8)]
  await openSchool()
  const tap = (at: number) => all('#team-members-list [data-action=toggleGift]')[at].click()
  worker.use(
    http.post('*/updateGift', () => HttpResponse.json({ success: false }), { once: true }),
    http.post('*/offlineSearch', async ({ request }) => {
      const isWhole = !(await request.clone().text()).includes('last_name')
      return isWhole ? HttpResponse.error() : undefined
    }),
  )
  tap(0)
  await appears('.modal')
  expect(textIn('.modal__message')).toContain('error updating the badge delivery')
  closeModal()
  tap(0)
  tap(1)
  await vi.waitUntil(() => posted.updateGift?.length === 2)
  expect(posted.updateGift.map((form) => form.getAll('gift_ids[]'))).toEqual([['7'], ['7', '8']])
})

test('an older list doesn’t undo a delivered gift, and a gift that was taken back says so', async () => {
  students[0].prizes = [gift(7)]
  await openSchool()
  await open('my-account')
  const late = Promise.withResolvers<void>()
  let isAnswered = false
  worker.use(
    http.post(
      '*/offlineSearch',
      async () => {
        const data = structuredClone(students)
        await late.promise
        isAnswered = true
        return HttpResponse.json({ data })
      },
      { once: true },
    ),
  )
  await openSchool()
  const tile = () => find('#team-members-list [data-action=toggleGift]')
  tile()?.click()
  await vi.waitUntil(() => tile()?.ariaPressed === 'true')
  late.resolve()
  await vi.waitUntil(() => isAnswered)
  await pause(100)
  expect([tile()?.ariaPressed, tile()?.textContent]).toEqual([
    'true',
    expect.stringContaining('Delivered'),
  ])
  tile()?.click()
  await vi.waitUntil(() => tile()?.textContent?.includes('Taken back'))
})

test('a gift that is handed out during a search stays delivered, even when the next one is handed out', async () => {
  students[0].prizes = [gift(7), gift(8)]
  await openSchool()
  const late = Promise.withResolvers<void>()
  worker.use(
    http.post(
      '*/offlineSearch',
      async () => {
        const data = structuredClone([students[0]])
        await late.promise
        return HttpResponse.json({ data })
      },
      { once: true },
    ),
  )
  const tile = (at: number) => all('#team-members-list [data-action=toggleGift]')[at]
  type('#teamSearchTexbox', 'Young')
  click('#qmr-team [data-action=searchQMRTeam]')
  tile(0).click()
  await vi.waitUntil(() => tile(0).ariaPressed === 'true')
  late.resolve()
  await vi.waitUntil(() => rows().length === 1)
  tile(1).click()
  await vi.waitUntil(() => posted.updateGift.length === 2)
  expect(posted.updateGift[1].getAll('gift_ids[]')).toEqual(['7', '8'])
})

test('delivered gifts stay so, even if a search returns their ids as text', async () => {
  students[0].prizes = [gift(7), gift(8, delivered)]
  await openSchool()
  const asText = students[0].prizes.map((one) => ({ ...one, prize_id: String(one.prize_id) }))
  const data = [{ ...students[0], prizes: asText }]
  worker.use(http.post('*/offlineSearch', () => HttpResponse.json({ data }), { once: true }))
  await searchFor('Young')
  const tap = async (gift: number) => {
    const count = posted.updateGift?.length ?? 0
    all('#team-members-list [data-action=toggleGift]')[gift].click()
    await vi.waitUntil(() => posted.updateGift?.length > count)
    return posted.updateGift[count].getAll('gift_ids[]')
  }
  expect(await tap(0)).toEqual(['8', '7'])
  await vi.waitUntil(() => textIn('#team-members-list').includes('Gift 7 Delivered'))
  click('#showAllTextButton')
  expect(await tap(0)).toEqual(['8'])
})

test('the buttons for undelivered gifts and for all students replace each other', async () => {
  await openSchool()
  click('#manageInstantGifts')
  await vi.waitUntil(() => isShown('#showAllGifts'))
  // `searchTeam` has the students of a search; without one the list shows all.
  expect([isShown('#manageInstantGifts'), PL.searchTeam !== undefined]).toEqual([false, true])
  expect(isShown('#showAllTextButton')).toBe(false)
  click('#showAllGifts')
  expect([isShown('#manageInstantGifts'), PL.searchTeam !== undefined]).toEqual([true, false])
})

test('a search without results keeps the list, and "Show All" ends one with results', async () => {
  await openSchool()
  await searchFor('Nobody')
  expect(textIn('.modal__message')).toBe('Your search criteria yielded no results.')
  closeModal()
  expect([rows().length, PL.lastSearchCriteria]).toEqual([3, undefined])
  await searchFor('Brook')
  click('#showAllTextButton')
  expect(rows()).toHaveLength(3)
})

test('a search whose page people have left changes neither the page nor the list', async () => {
  await openSchool()
  await open('teamSearch-page')
  const late = Promise.withResolvers<void>()
  let isAnswered = false
  worker.use(
    http.post('*/offlineSearch', async () => {
      await late.promise
      isAnswered = true
      return HttpResponse.json({ data: [students[0]] })
    }),
  )
  click('#teamSearch-page .btn')
  await open('addOfflineParticipant-page')
  late.resolve()
  await vi.waitUntil(() => isAnswered && !isShown('.pl-ui-loader'))
  expect([currentPage(), PL.searchTeam]).toEqual(['addOfflineParticipant-page', undefined])
})

// Amounts go out as they were typed, but with Latin digits, and a point in place of the French decimal comma.
test.each([
  ['en', '100', '100'],
  ['en', '1,000', '1,000'],
  ['fr', '10,5', '10.5'],
  ['en', '٥٠', '50'],
])(
  'in %s students are found by the amount %s, which goes out as %s',
  async (language, typed, sent) => {
    appCfg.db_language = language
    await openSchool()
    await open('teamSearch-page')
    const amounts: (string | null)[] = []
    worker.use(
      http.post('*/offlineSearch', async ({ request }) => {
        amounts.push(new URLSearchParams(await request.text()).get('amount'))
        return HttpResponse.json({ data: [students[0]] })
      }),
    )
    type('#team_amount', typed)
    Object.assign(find('#team_amountFilter') ?? {}, { value: '>' })
    click('#teamSearch-page .btn')
    await opens('qmr-team')
    expect(amounts[0]).toBe(sent)
  },
)

/** Enters a new student, who has brought $20 and has no T-shirt size. */
function enterZoe(): void {
  const texts = { first_name: 'Zoe', last_name: 'Zulu', teacher: 'Ms. W', checks_total: '20' }
  for (const [name, value] of Object.entries(texts)) type(`#offline_${name}`, value)
  Object.assign(find('#offline_grade') ?? {}, { value: '3' })
}

test('a new student who is on the list counts as added, though the answer got lost', async () => {
  await openSchool()
  await open('addOfflineParticipant-page')
  enterZoe()
  type('#offline_checks_total', '10.10')
  type('#offline_cash_total', '20.20')
  worker.use(
    http.post('*/addOfflineParticipant', () => {
      const entered = { first_name: 'Zoe', teacher: 'Ms. W', grade_code: '3' }
      students.push(student(4, 'Zulu', { ...entered, total_collected: '5.00' }))
      return HttpResponse.error()
    }),
  )
  click('#addParticipants .btn')
  await appears('.modal')
  // The student on the list has another amount, so somebody else may have added them.
  expect(textIn('.modal__message')).toContain('may have arrived')
  closeModal()
  students[3].total_collected = '30.30'
  click('#addParticipants .btn')
  await opens('qmr-team')
  expect(textIn('.modal__title')).toBe('Success')
})

test('a new student is sent again if the amount has changed since a first try without an answer', async () => {
  await openSchool()
  await open('addOfflineParticipant-page')
  enterZoe()
  // The student arrives, but neither the answer nor the list that would tell so.
  const lose = () => {
    const entered = { first_name: 'Zoe', teacher: 'Ms. W', grade_code: '3' }
    students.push(student(4, 'Zulu', { ...entered, total_collected: '20.00' }))
    worker.use(http.post('*/offlineSearch', () => HttpResponse.error(), { once: true }))
    return HttpResponse.error()
  }
  worker.use(http.post('*/addOfflineParticipant', lose, { once: true }))
  click('#addParticipants .btn')
  await appears('.modal')
  closeModal()
  type('#offline_checks_total', '45')
  click('#addParticipants .btn')
  await opens('qmr-team')
  expect(posted.addOfflineParticipant.map((form) => form.get('checks_total'))).toEqual(['45'])
})

// Students who bring $50 get a T-shirt. Its missing size is told before an amount with too many decimals.
test.each([
  [{ checks: '', cash: '' }, 'The total offline checks field is required.'],
  [{ checks: '60', cash: '' }, 'The T-shirt size is required.'],
  [{ checks: '25', cash: '25.00' }, 'The T-shirt size is required.'],
  [{ checks: '60.505', cash: '$0.00' }, 'The T-shirt size is required.'],
  [{ checks: '10.505', cash: '0' }, 'Numbers only in the total offline checks field, please.'],
])('a student who brings %j is not added: %s', async (brought, message) => {
  await openSchool()
  await open('addOfflineParticipant-page')
  enterZoe()
  for (const [kind, typed] of Object.entries(brought)) type(`#offline_${kind}_total`, typed)
  click('#addParticipants .btn')
  expect(textIn('.modal')).toBe(`Error! ${message} Close`)
  click('.modal__buttons .btn')
  expect(document.activeElement?.ariaInvalid).toBe('true')
})

test('a known student is refused, and a new one shows although the school can’t be loaded', async () => {
  await openSchool()
  await open('addOfflineParticipant-page')
  enterZoe()
  const failures = {
    'may have arrived': () => HttpResponse.error(),
    duplicate: () => HttpResponse.json({ bn_message: 'Student already exists' }),
  }
  for (const [message, reply] of Object.entries(failures)) {
    worker.use(http.post('*/addOfflineParticipant', reply, { once: true }))
    click('#addParticipants .btn')
    await appears('.modal')
    expect(textIn('.modal__message')).toContain(message)
    closeModal()
  }
  const steps = ['addOfflineParticipant', 'offlineSearch', 'zevGetOfflineStudentPrizeStatus']
  const asked: string[] = []
  worker.events.on('request:start', ({ request }) => {
    asked.push(...steps.filter((step) => request.url.includes(step)))
  })
  worker.use(http.post('*/offlineSearch', () => HttpResponse.error()))
  click('#addParticipants .btn')
  await opens('qmr-team')
  expect(textIn('#team-members-list')).toContain('Zoe Zulu')
  expect(posted.addOfflineParticipant).toHaveLength(1)
  // The platform works out the student's prizes after a request for all students; then the list loads again.
  await vi.waitFor(() => expect(asked.slice(0, 4)).toEqual([...steps, 'offlineSearch']))
})
