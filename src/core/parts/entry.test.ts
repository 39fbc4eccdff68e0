import { HttpResponse, http } from 'msw'
import { afterEach, expect, test } from 'vitest'
import { worker } from '../../../demo'
import { appears, click, open, opens, signedIn, type } from '../../../tests/open'
import { closeModal } from '../dialogs/dialogs'
import { fieldValue, find } from '../drawing'
import { resetSession } from '../pl'

const page = 'general-cash-donation'
const field = (name: string) => `#mobile_general_cash_donation_${name}_textarea`
const save = `#${page} [data-action=submitCashGift]`

afterEach(closeModal)

/** Opens the form as a certain person; returns the first name in it. */
async function visit(user_esid = 'ana'): Promise<string> {
  await open('home')
  signedIn({ user_esid })
  await open(page)
  return fieldValue(field('first_name'))
}

function write(): void {
  for (const name of ['first_name', 'last_name']) type(field(name), 'Mia')
  type(field('amount'), '25')
}

test('a visit begins with an empty form, unless the last entry was not taken; Cancel empties that, too', async () => {
  await visit()
  write()
  expect(await visit()).toBe('')
  write()
  worker.use(http.post('*/addCashGift', () => HttpResponse.json({ success: false })))
  click(save)
  await appears('.modal')
  closeModal()
  expect(await visit()).toBe('Mia')
  click(`#${page} [data-action=leaveCashGift]`)
  await opens('base-fundraise')
  expect(await visit()).toBe('')
})

test.each([
  ['half written', () => {}],
  ['being sent', () => click(save)],
])('a form that is %s when the session ends returns for its writer', async (_, beforeTheEnd) => {
  worker.use(http.post('*/addCashGift', () => new Promise<Response>(() => {})))
  await visit('ana')
  write()
  beforeTheEnd()
  resetSession()
  closeModal()
  expect(await visit('leo')).toBe('')
  expect(await visit('ana')).toBe('Mia')
  expect(find(`#${page} form`)?.inert).toBe(false)
  // Empties the form for the next test.
  click(`#${page} [data-action=leaveCashGift]`)
  await opens('base-fundraise')
})
