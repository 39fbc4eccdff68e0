/*
 * Exercises `save` and `toPlatform` against a mocked platform whose answer is a success, a
 * refusal, late or lost. `gift` starts a save from a field of the login page, and `takesGifts`
 * notes the body of each request in `sent`, which tells an entry that was sent again from one that
 * was only looked for. Because `save` remembers the last entry of a form, marks and dialogs are
 * cleared between tests. Several tests await a save only later, since it stays pending until they
 * have answered a question or let the answer go.
 */
import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../../demo'
import { appears, open, press, signedIn, textIn } from '../../../tests/open'
import { closeDialog, closeModal, contentOf, createOLMsg } from '../dialogs/dialogs'
import { all, find } from '../drawing'
import { discardForm, emptyForm } from '../parts/entry'
import { beginPeriod } from '../period'
import { address } from './request'
import { type Entry, inTurn, save, tellAbout, toPlatform } from './save'

const sent: string[] = []

/** Answers each gift after a moment, with the given replies in turn and then with a success. */
function takesGifts(...replies: (() => Response)[]): void {
  worker.use(
    http.post('*/addGift', async ({ request }) => {
      // The body is noted before the delay, so `sent` already counts a request that still has no
      // answer.
      sent.push(await request.text())
      await delay(30)
      return (replies.shift() ?? (() => HttpResponse.json({ success: true })))()
    }),
  )
}

/** Saves a gift. A field of the login page stands for its form. */
const gift = (amount = '25', more: Partial<Entry> = {}) =>
  save({
    name: `Ana Bell, $${amount}.00`,
    from: '#username',
    send: toPlatform(address('addGift'), { data: { amount } }),
    ...more,
  })
/**
 * Makes the request fail as a network error, which `toPlatform` turns into "unanswered" rather
 * than "refused".
 */
const lost = () => HttpResponse.error()
const dialogText = () => textIn('.modal:last-child .modal__message')

beforeEach(async () => {
  closeModal()
  await open('login')
  signedIn()
  // Emptied in place, because the handlers and the tests share this one array.
  sent.length = 0
})
afterEach(() => {
  closeModal()
  // `sentBefore` ignores the remembered entry of a form that lacks this mark. Without the removal,
  // a lost gift of one test could pass for an earlier attempt in the next.
  for (const { dataset } of all('[data-entry]')) delete dataset.entry
})

test('a save blocks only its own form, which keeps its input after a refusal', async () => {
  takesGifts(() => HttpResponse.json({ success: false, message: 'No such donor' }))
  const field = find<HTMLInputElement>('#username') as HTMLInputElement
  field.value = 'Ana'
  field.focus()
  // Not awaited yet: `save` blocks the form before its first `await`, so the next line can already
  // see the field inert while the request is under way.
  const saving = gift()
  expect([field.inert, find('#password')?.inert]).toEqual([true, false])
  expect((await saving).isTaken).toBe(false)
  expect([field.inert, field.value]).toEqual([false, 'Ana'])
  expect(dialogText()).toBe('No such donor')
})

test('a save that takes long is announced to screen readers', async () => {
  const answer = Promise.withResolvers<Response>()
  worker.use(http.post('*/addGift', () => answer.promise))
  const dialog = createOLMsg({ title: 'Gift', content: '' })
  // Only `setTimeout` is faked, so the test decides how much time passes: nothing is said after
  // one second, but the announcement is there after three.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const saving = gift()
  await vi.advanceTimersByTimeAsync(1000)
  expect(find('#said')?.textContent ?? '').toBe('')
  await vi.advanceTimersByTimeAsync(2000)
  vi.useRealTimers()
  expect(find('#said')?.textContent).toBe('Loading...')
  // Screen readers read only what is within the dialog.
  expect(dialog.contains(find('#said') ?? null)).toBe(true)
  answer.resolve(HttpResponse.json({ success: true }))
  await saving
  expect(find('#said')?.textContent).toBe('')
})

test('the dialog about a missing answer returns the focus to the field', async () => {
  takesGifts(lost)
  const field = find('#username')
  field?.focus()
  const saving = gift()
  await appears('.question')
  expect(document.activeElement).not.toBe(field)
  // "Close" answers the question of `askToRepeat` with false. Until then `saving` can't settle, so
  // it is awaited only afterwards.
  press('Close')
  await saving
  expect(document.activeElement).toBe(field)
})

test('a lost entry is named in the dialog if people have gone on to another page', async () => {
  takesGifts(lost)
  // The form of another page stands for one that people have left.
  const saving = gift('25', { from: '#general-cash-donation form', hasArrived: async () => false })
  // The form isn't on view here, so `isOnlyOne` fails and the name is put before the message. As
  // `hasArrived` has returned false, the text says "not saved" instead of "perhaps saved", and
  // nothing is said about input that stays in the form.
  await appears('.question')
  expect(dialogText()).toMatch(/^Ana Bell, \$25.00 This is not saved yet.*try again.$/)
  press('Close')
  await saving
})

// The middle value is what `hasArrived` returns. True ends the matter after one request, undefined
// makes `deliver` tell people to look, and false opens the question whether to retry.
test.each([
  ['has arrived', true, { sent: 1, isTaken: true, says: '' }],
  ['can’t be looked for', undefined, { sent: 1, isTaken: false, says: 'may have arrived' }],
  ['is surely missing', false, { sent: 2, isTaken: true, says: '' }],
])(
  'after a missing answer, an entry that %s is sent no more often than it should',
  async (_, found, expected) => {
    takesGifts(lost)
    const saving = gift('25', { hasArrived: async () => found })
    if (found === false) {
      await appears('.question')
      // The only prepared reply is used up by now, so the second request gets the default success.
      press('Retry')
    }
    expect((await saving).isTaken).toBe(expected.isTaken)
    expect(sent).toHaveLength(expected.sent)
    expect(dialogText()).toContain(expected.says)
  },
)

test('an entry that isn’t found may still arrive if only a gateway has given up waiting', async () => {
  takesGifts(() => new HttpResponse(null, { status: 504 }))
  // A look that returns false would normally lead to the question whether to retry, and this
  // `await` would never end. Only `isLate` makes `deliver` tell people to look instead.
  const { outcome } = await gift('25', { hasArrived: async () => false })
  expect(outcome).toBe('unanswered')
  expect(dialogText()).toContain('may have arrived')
})

test('a repeated entry is not sent if the first one has arrived after all', async () => {
  takesGifts(lost)
  let isThere: true | undefined
  // Reads the variable at each call, so the function that `save` has kept from the first attempt
  // sees the later change, too.
  const hasArrived = async () => isThere
  await gift('25', { hasArrived })
  isThere = true
  expect((await gift('25', { hasArrived })).isTaken).toBe(true)
  // Another amount is another entry.
  await gift('30', { hasArrived: async () => undefined })
  expect(sent).toEqual(['amount=25', 'amount=30'])
})

test('an entry that is found at the platform counts as the reply, even at the second try', async () => {
  takesGifts(lost)
  let there: { success: true; code: string } | undefined
  const enter = () => gift('25', { hasArrived: async () => there })
  await enter()
  there = { success: true, code: '7' }
  // `found` passes a record on as the reply, whereas a plain true would give an answer without
  // one.
  expect((await enter()).reply).toEqual(there)
})

test('the next entry in a dialog is another one, even with the same values', async () => {
  takesGifts(lost)
  let isThere: true | undefined
  for (const times of [1, 2]) {
    // Each round has a new dialog and thus a new element. Earlier entries are kept by element, so
    // the second gift has no earlier attempt, although its name is the same.
    const from = contentOf(createOLMsg({ title: 'Gift', content: '25' }))
    await gift('25', { from, hasArrived: async () => isThere })
    expect(sent).toHaveLength(times)
    closeModal()
    // From now on the platform has the first gift, but the second must be sent all the same.
    isThere = true
  }
})

test('a saved gift is not taken for the next one, even with the same values', async () => {
  takesGifts()
  // If this were asked before the second gift, its true would count that gift as taken and `sent`
  // would stay at 1.
  const hasArrived = async () => true as const
  for (const times of [1, 2]) {
    await gift('25', { hasArrived })
    expect(sent).toHaveLength(times)
    // The next gift is sent without asking `hasArrived`, even if its form is marked as not taken (`kept`).
    find('#username')?.setAttribute('data-entry', 'kept')
  }
})

test.each([
  ['', true],
  ['OK', true],
  ['{"status":"failed"}', false],
  ['{"success":"false"}', false],
  ['{"success":0}', false],
])(
  'the answer "%s" to a simple request counts as a success unless it refuses',
  async (body, isTaken) => {
    // Some servers call all their answers JSON.
    const headers = { 'Content-Type': 'application/json' }
    worker.use(http.get('*/deletePost', () => new HttpResponse(body, { headers })))
    // The given type replaces the default POST. Without an `isTaken` of its own, the call leaves
    // it to `isRefused` to judge the reply, so an empty body passes.
    const send = toPlatform(address('deletePost'), { type: 'GET' })
    expect((await save({ name: 'A post', send })).isTaken).toBe(isTaken)
  },
)

test('a web page in place of an answer counts as no answer', async () => {
  takesGifts(() => new HttpResponse('<!DOCTYPE html><title>Blocked</title>'))
  expect((await gift('25', { hasArrived: async () => undefined })).outcome).toBe('unanswered')
  expect(dialogText()).toContain('may have arrived')
})

// The number is how many requests two equal entries cause. The second is always taken, either
// because it is found or because it is sent, so only the number tells which of the two happened.
test.each([
  ['the same entry of a form is looked for, and not sent again', 1, '#loginForm', () => {}],
  ['the next entry is a new one if people cancel', 2, '#loginForm', () => discardForm('login')],
  ['the next entry is a new one at another visit', 2, '#loginForm', () => emptyForm('login')],
  ['the next entry without a form is a new one, such as a second check', 2, undefined, () => {}],
])('after a missing answer %s', async (_, times, from, leave) => {
  takesGifts(lost)
  let isThere: true | undefined
  const enter = () => gift('25', { from, hasArrived: async () => isThere })
  await enter()
  isThere = true
  leave()
  expect((await enter()).isTaken).toBe(true)
  expect(sent).toHaveLength(times)
})

test('the last of several quick changes counts, and none reaches the next event', async () => {
  takesGifts()
  const choose = (amount: string) => {
    const call = toPlatform(address('addGift'), { data: { amount } })
    return save({ name: amount, send: inTurn('goal', call) })
  }
  const first = choose('10')
  // The first change must be on its way before the others come; otherwise they would replace it
  // while it waits for its turn. So 10 is sent and its answer counts, 20 is replaced by 30 while
  // waiting and is dropped, and 30 is sent.
  await vi.waitUntil(() => sent.length === 1)
  const choices = await Promise.all([first, choose('20'), choose('30')])
  expect(choices.map(({ isTaken }) => isTaken)).toEqual([true, false, true])
  expect(sent).toEqual(['amount=10', 'amount=30'])

  const last = choose('40')
  await vi.waitUntil(() => sent.length === 3)
  const waiting = choose('50')
  beginPeriod()
  await Promise.all([last, waiting])
  // An answer takes 30 ms, so by now the one to 40 has come and the turn of 50 has passed. The
  // count stays at 3 because `inTurn` sends nothing once its period is over.
  await delay(60)
  expect(sent).toHaveLength(3)
})

test('a message about an entry whose dialog has closed names the entry, as another form may be open', async () => {
  takesGifts(() => HttpResponse.json({ success: false, message: 'No such donor' }))
  const goal = createOLMsg({ title: 'Goal', content: '500' })
  const saving = gift('500', { from: contentOf(goal) })
  // Takes the place of the entry out of the document before the refusal comes, so `isOnlyOne` no
  // longer finds it on view.
  closeDialog(goal)
  await saving
  expect(dialogText()).toBe('Ana Bell, $500.00 No such donor')
})

test('a dialog closes without the message that covers it', () => {
  const goal = createOLMsg({ title: 'Goal', content: '500' })
  tellAbout('Ana Bell, $25.00', 'No such donor')
  // The dialog to close lies beneath the message, so exactly this one must go, not whichever was
  // opened last.
  closeDialog(goal)
  // Closing it once more leaves the message open, too.
  closeDialog(goal)
  expect(goal.isConnected).toBe(false)
  expect(dialogText()).toContain('Ana Bell')
})

test('a message about an entry names the entry while another one is being sent', async () => {
  const refused = () => HttpResponse.json({ success: false, message: 'No such donor' })
  takesGifts(refused, refused)
  const first = gift()
  // Two separate fields, so neither save blocks or remembers the entry of the other. At the first
  // refusal the gift of $30 is still in `underWay`, which is why that message carries a name.
  await Promise.all([first, gift('30', { from: '#password' })])
  const words = [...document.querySelectorAll('.modal__message')].map((one) => one.textContent)
  // By the second refusal no other entry is being sent, so that message needs no name.
  expect(words).toEqual(['Ana Bell, $25.00 No such donor', 'No such donor'])
})

test('a lost entry is not reported after the end of its period', async () => {
  takesGifts(lost)
  const hasArrived = vi.fn(async () => undefined)
  const saving = gift('25', { hasArrived })
  // Ends the period while the request is open. `deliver` then returns "dropped" before it gets to
  // the look.
  beginPeriod()
  expect((await saving).isTaken).toBe(false)
  // Outlasts the 30 ms of the reply, so a look or a dialog that came late would still be noticed
  // below.
  await delay(60)
  expect(hasArrived).not.toHaveBeenCalled()
  expect(find('.modal')).toBeUndefined()
  expect(find('#username')?.inert).toBe(false)
})
