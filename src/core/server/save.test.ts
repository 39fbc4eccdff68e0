import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../../demo'
import { appears, click, open, shownText, signedIn } from '../../../tests/open'
import { boxContent, closeBox, closeModal, createOLMsg } from '../dialogs/dialogs'
import { find } from '../drawing'
import { discardForm } from '../parts/forms'
import { beginPeriod } from '../period'
import { finishEvent } from '../sign-out'
import { changeAlone, isEventInDoubt } from './event-change'
import { finishEntries } from './leaving'
import { address, fetchReply } from './request'
import { type Entry, inTurn, save, tellOf, toPlatform } from './save'

const sent: string[] = []

/** The platform takes each gift after a while; what it says of them stands in `replies`, in turn. */
function takesGifts(...replies: (() => Response)[]): void {
  worker.use(
    http.post('*/addGift', async ({ request }) => {
      sent.push(await request.text())
      await delay(30)
      return (replies.shift() ?? (() => HttpResponse.json({ success: true })))()
    }),
  )
}

const gift = (amount = '25', more: Partial<Entry> = {}) =>
  save({
    name: `Ana Bell, $${amount}.00`,
    from: '#username',
    send: toPlatform(address('addGift'), { data: { amount } }),
    ...more,
  })
const lost = () => HttpResponse.error()
const box = () => shownText('.modal:last-child .modal__message')

beforeEach(async () => {
  closeModal()
  await open('login')
  signedIn()
  sent.length = 0
})
afterEach(closeModal)

test('only its own form rests, and keeps what was typed when it is refused', async () => {
  takesGifts(() => HttpResponse.json({ success: false, message: 'No such donor' }))
  const field = find<HTMLInputElement>('#username') as HTMLInputElement
  field.value = 'Ana'
  field.focus()
  const saving = gift()
  expect([field.inert, find('#password')?.inert]).toEqual([true, false])
  expect((await saving).isTaken).toBe(false)
  expect([field.inert, field.value]).toEqual([false, 'Ana'])
  expect(box()).toBe('No such donor')
})

test('who closes the word about a missing answer is back at the field where they were', async () => {
  takesGifts(lost)
  const field = find('#username')
  field?.focus()
  const saving = gift()
  await appears('.question')
  expect(document.activeElement).not.toBe(field)
  click('.question .btn:last-child')
  await saving
  expect(document.activeElement).toBe(field)
})

test.each([
  ['is there', true, { sent: 1, isTaken: true, says: '' }],
  ['can’t be found by anybody', undefined, { sent: 1, isTaken: false, says: 'may have arrived' }],
  ['is surely missing', false, { sent: 2, isTaken: true, says: '' }],
])(
  'without an answer, what %s is sent no more often than it should',
  async (_, found, expected) => {
    takesGifts(lost)
    const saving = gift('25', { hasArrived: async () => found })
    if (found === false) {
      await appears('.question')
      click('.question .btn')
    }
    expect((await saving).isTaken).toBe(expected.isTaken)
    expect(sent).toHaveLength(expected.sent)
    expect(box()).toContain(expected.says)
  },
)

test('the same once more is not sent when the first has arrived after all', async () => {
  takesGifts(lost)
  let isThere: true | undefined
  const hasArrived = async () => isThere
  await gift('25', { hasArrived })
  isThere = true
  expect((await gift('25', { hasArrived })).isTaken).toBe(true)
  await gift('30', { hasArrived: async () => undefined })
  expect(sent).toEqual(['amount=25', 'amount=30'])
})

test('the next entry in a box is another one, however alike', async () => {
  takesGifts(lost)
  let isThere: true | undefined
  for (const times of [1, 2]) {
    createOLMsg({ title: 'Gift', content: '25' })
    await gift('25', { from: boxContent(), hasArrived: async () => isThere })
    expect(sent).toHaveLength(times)
    closeModal()
    isThere = true
  }
})

test('a web page in the place of an answer is none', async () => {
  const page = () => new HttpResponse('<!DOCTYPE html><title>Blocked</title>')
  takesGifts(page, page)
  expect((await gift('25', { hasArrived: async () => undefined })).outcome).toBe('unanswered')
  expect(box()).toContain('may have arrived')
})

test.each([
  ['waits in its form is looked for', 1, '#loginForm', () => {}],
  ['was given up is another entry in the next form', 2, '#loginForm', () => discardForm('login')],
  ['stands in no form is another entry, such as a second check', 2, undefined, () => {}],
])('what got no answer and %s', async (_, times, from, leave) => {
  takesGifts(lost)
  let isThere: true | undefined
  const enter = () => gift('25', { from, hasArrived: async () => isThere })
  await enter()
  isThere = true
  leave()
  expect((await enter()).isTaken).toBe(true)
  expect(sent).toHaveLength(times)
})

test('of quick changes to one thing the last one holds, and none reaches the next event', async () => {
  takesGifts()
  const choose = (amount: string) => {
    const call = toPlatform(address('addGift'), { data: { amount } })
    return save({ name: amount, send: inTurn('goal', call) })
  }
  const first = choose('10')
  await vi.waitUntil(() => sent.length === 1)
  const choices = await Promise.all([first, choose('20'), choose('30')])
  expect(choices.map(({ isTaken }) => isTaken)).toEqual([true, false, true])
  expect(sent).toEqual(['amount=10', 'amount=30'])

  const last = choose('40')
  await vi.waitUntil(() => sent.length === 3)
  const waiting = choose('50')
  beginPeriod()
  await Promise.all([last, waiting])
  await delay(60)
  expect(sent).toHaveLength(3)
})

test('a box closes without a word that has come to lie over it', () => {
  createOLMsg({ title: 'Goal', content: '500' })
  const goal = boxContent()
  tellOf('Ana Bell, $25.00', 'No such donor')
  closeBox(goal)
  closeBox(goal)
  expect(find('.form-box')).toBeUndefined()
  expect(box()).toContain('Ana Bell')
})

test('nobody leaves before they have heard how it went', async () => {
  takesGifts(undefined as never, () => HttpResponse.json({ success: false }))
  gift()
  expect(await finishEntries()).toBe(true)
  gift()
  expect(await finishEntries()).toBe(false)
  expect(box()).toContain("can't be done")
})

test('a word about an entry names it as long as it could be about another', async () => {
  const refused = () => HttpResponse.json({ success: false, message: 'No such donor' })
  takesGifts(refused, refused)
  const first = gift()
  await Promise.all([first, gift('30', { from: '#password' })])
  const words = [...document.querySelectorAll('.modal__message')].map((one) => one.textContent)
  expect(words).toEqual(['Ana Bell, $25.00 No such donor', 'No such donor'])
})

test('what is entered while somebody waits to leave is waited for, too', async () => {
  const slow = Promise.withResolvers<void>()
  worker.use(
    http.post('*/addGift', async ({ request }) => {
      if ((await request.text()) === 'amount=30') await slow.promise
      return HttpResponse.json({ success: true })
    }),
  )
  const first = gift()
  const leaving = finishEntries()
  gift('30', { from: '#password' })
  await first
  setTimeout(slow.resolve, 100)
  expect(await leaving).toBe(true)
  expect(find('#password')?.inert).toBe(false)
})

test.each([
  [
    'the answer ends the question whether to leave',
    () => HttpResponse.json({ success: true }),
    true,
  ],
  ['who is asked whether to try again is asked nothing else', lost, false],
])('when it takes long, %s', async (_, reply, leaves) => {
  const isLost = reply === lost
  const answer = Promise.withResolvers<Response>()
  worker.use(http.post('*/addGift', () => answer.promise))
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  gift()
  const leaving = finishEntries()
  if (isLost) answer.resolve(reply())
  await vi.waitUntil(() => !isLost || find('.question'))
  vi.advanceTimersByTime(5000)
  vi.useRealTimers()
  await appears('.question')
  answer.resolve(reply())
  expect(await leaving).toBe(leaves)
  expect(document.querySelectorAll('.question')).toHaveLength(leaves ? 0 : 1)
})

test('who signs out is asked once whether to leave what is on its way', async () => {
  const answer = Promise.withResolvers<Response>()
  worker.use(http.post('*/addGift', () => answer.promise))
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const saving = gift()
  const leaving = finishEvent()
  vi.advanceTimersByTime(5000)
  vi.useRealTimers()
  await appears('.question .btn')
  click('.question .btn')
  expect(await leaving).toBe(true)
  answer.resolve(HttpResponse.json({ success: true }))
  // Else its answer could come while the next test has stopped the clock.
  await saving
})

test.each([
  ['Wait', true],
  ['Stay', false],
])('the next event waits for what is sent in the background: "%s"', async (choice, opens) => {
  const walk = Promise.withResolvers<Response>()
  const order: string[] = []
  worker.use(
    http.post('*/addWalk', () => walk.promise.finally(() => order.push('walk'))),
    http.post('*/toNext', () => {
      order.push('next')
      return HttpResponse.json({ success: true })
    }),
  )
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  fetchReply(address('addWalk'), { type: 'POST', silent: true })
  expect(await finishEntries()).toBe(true)
  const leaving = finishEntries('Leo’s run')
  vi.advanceTimersByTime(5000)
  vi.useRealTimers()
  await appears('.question')
  expect(box()).toContain('Leo’s run opens as soon as that is done.')
  const buttons = [...document.querySelectorAll<HTMLElement>('.question .btn')]
  buttons.find(({ textContent }) => textContent?.includes(choice))?.click()
  const changing = changeAlone(toPlatform(address('toNext'), { changesEvent: true }))
  walk.resolve(HttpResponse.json({ success: true }))
  expect(await leaving).toBe(opens)
  await changing
  expect(order).toEqual(['walk', 'next'])
})

test('who signs in next waits for nothing that the former person has sent', async () => {
  const walk = Promise.withResolvers<Response>()
  worker.use(
    http.post('*/addWalk', () => walk.promise),
    http.post('*/toEvent', () => HttpResponse.json({ success: true })),
  )
  const walking = fetchReply(address('addWalk'), { type: 'POST', silent: true })
  beginPeriod()
  signedIn({ sessionId: 'session-2' })
  expect(await finishEntries('Leo’s run')).toBe(true)
  const toEvent = toPlatform(address('toEvent'), { changesEvent: true })
  expect((await changeAlone(toEvent)).outcome).toBe('taken')
  walk.resolve(HttpResponse.json({ success: true }))
  await walking
})

test('who signs in next is not asked about what the former person has sent', async () => {
  const walk = Promise.withResolvers<Response>()
  const isAsked = Promise.withResolvers<void>()
  worker.use(
    http.post('*/addWalk', () => {
      isAsked.resolve()
      return walk.promise
    }),
  )
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const walking = fetchReply(address('addWalk'), { type: 'POST', silent: true })
  const leaving = finishEntries('Leo’s run')
  beginPeriod()
  signedIn({ sessionId: 'session-2' })
  vi.advanceTimersByTime(5000)
  vi.useRealTimers()
  expect(await leaving).toBe(false)
  expect(find('.question')).toBeUndefined()
  await isAsked.promise
  walk.resolve(HttpResponse.json({ success: true }))
  await walking
})

test('a change of event that still waits when its session ends moves nobody', async () => {
  const walk = Promise.withResolvers<Response>()
  worker.use(http.post('*/addWalk', () => walk.promise))
  const walking = fetchReply(address('addWalk'), { type: 'POST', silent: true })
  const toEvent = vi.fn(async () => ({ outcome: 'taken' }) as const)
  const changing = changeAlone(toEvent)
  beginPeriod()
  signedIn({ sessionId: 'session-2' })
  expect(isEventInDoubt()).toBe(false)
  walk.resolve(HttpResponse.json({ success: true }))
  await walking
  expect((await changing).outcome).toBe('dropped')
  expect(toEvent).not.toHaveBeenCalled()
})

test('whoever leaves all the same is told nothing, nor is the next person', async () => {
  takesGifts(lost)
  const hasArrived = vi.fn(async () => undefined)
  const saving = gift('25', { hasArrived })
  beginPeriod()
  expect((await saving).isTaken).toBe(false)
  await delay(60)
  expect(hasArrived).not.toHaveBeenCalled()
  expect(find('.modal')).toBeUndefined()
  expect(find('#username')?.inert).toBe(false)
})

test('while the platform may be at another event, nothing is sent before it is back', async () => {
  const order: string[] = []
  const hasLeft = Promise.withResolvers<void>()
  worker.use(
    http.all('*/halden/:call', async ({ params }) => {
      order.push(String(params.call))
      if (params.call === 'toNext') return lost()
      if (params.call === 'away') await hasLeft.promise
      return HttpResponse.json({ success: params.call !== 'refused' })
    }),
  )
  const change = (call: string) => toPlatform(address(call), { changesEvent: true })
  const changing = changeAlone(change('toNext'), change('back'))
  const reading = fetchReply(address('things'))
  await changing
  expect((await reading).outcome).toBe('success')
  expect(order).toEqual(['toNext', 'back', 'things'])

  // A refusal doesn't tell where the lost change has led.
  order.length = 0
  await changeAlone(change('toNext'), change('back'))
  await changeAlone(change('refused'), change('back'))
  await fetchReply(address('things'))
  expect(order).toEqual(['toNext', 'refused', 'back', 'things'])

  order.length = 0
  changeAlone(change('away'))
  const walk = fetchReply(address('walk'), { type: 'POST', belongsToDevice: true })
  await vi.waitUntil(() => order.length > 0)
  beginPeriod()
  hasLeft.resolve()
  expect((await walk).outcome).toBe('dropped')
  await delay(60)
  expect(order).toEqual(['away'])
})
