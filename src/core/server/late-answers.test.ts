import { delay, HttpResponse, http } from 'msw'
import { beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../../demo'
import { open, opens, signedIn } from '../../../tests/open'
import { appCfg } from '../config'
import { closeModal, createOLMbox, displayMsg, isDialogOpen } from '../dialogs/dialogs'
import { find, isShown } from '../drawing'
import type { PageName } from '../page-names'
import { whenNextPageIs, whileOpen } from '../pages'
import { PL } from '../pl'
import { fetchOrTell } from './fetch-or-tell'
import { showLoaderUntil } from './loader'
import { address, fetchReply } from './request'

beforeEach(async () => {
  closeModal()
  await open('home')
  signedIn()
})

const form = () => createOLMbox({ title: 'A form' })
const anotherForm = () => {
  closeModal()
  form()
}
const notice = () => displayMsg('Saved', 'Success', 'Close')
// The app itself opens this dialog, so people who see it haven't gone anywhere.
const lostAnswer = () => createOLMbox({ className: 'connection-box', title: 'Retry?' })

test.each([
  ['nothing', true, () => {}, () => {}],
  ['a notice over a form', true, form, notice],
  ['the end of a form', false, form, closeModal],
  ['another form in place of the first', false, form, anotherForm],
  ['a form over the page', false, () => {}, form],
  ['a question about a lost answer', true, () => {}, lostAnswer],
  ['the end of a question about a lost answer', true, lostAnswer, closeModal],
])(
  'after %s people count as still being in the same place: %s',
  (_, isStillThere, before, meanwhile) => {
    before()
    const isOpen = whileOpen()
    meanwhile()
    expect(isOpen()).toBe(isStillThere)
  },
)

test('the spinner stays with its page, and an old step doesn’t hide that of the next page', async () => {
  const isBusy = () => isShown('.pl-ui-loader[data-page]')
  const ends: (() => void)[] = []
  const step = () => showLoaderUntil(new Promise<void>((resolve) => ends.push(resolve)))
  const first = step()
  PL.changePage('#my-account')
  await opens('my-account')
  expect(isBusy()).toBe(false)
  const second = step()
  ends[0]()
  await first
  expect(isBusy()).toBe(true)
  ends[1]()
  await second
  expect(isBusy()).toBe(false)
})

test('a step that waits for a page survives the terms in between, but not a visit to another page', async () => {
  const arrive = vi.fn()
  const visit = async (...pages: PageName[]) => {
    for (const page of pages) {
      PL.changePage(`#${page}`)
      await opens(page)
    }
  }
  whenNextPageIs('base-messages', arrive)
  await visit('community-terms', 'base-messages')
  expect(arrive).toHaveBeenCalledOnce()
  whenNextPageIs('home', arrive)
  await visit('my-account', 'home')
  expect(arrive).toHaveBeenCalledOnce()
})

test('an ended session is announced once for all requests, and never as a lost connection', async () => {
  worker.use(http.get('*/getThings', () => HttpResponse.json({ expiredToken: true })))
  const ask = (dataType: 'json' | 'html', silent: boolean) =>
    fetchReply(address('getThings'), { dataType, silent })
  await ask('html', false)
  await Promise.all([ask('json', true), ask('json', false)])
  expect(document.querySelectorAll('.modal')).toHaveLength(1)
  expect(find('.modal')?.textContent).toContain('Session Timeout')
  closeModal()
  // On the login page there is no session that could end.
  appCfg.isSignedIn = false
  await ask('json', false)
  expect(isDialogOpen()).toBe(false)
})

test('the late answer to an older question doesn’t bring back the state before that to a newer one', async () => {
  const answers = [Promise.withResolvers<object>(), Promise.withResolvers<object>()]
  const questions = [...answers]
  const answer = async () => HttpResponse.json(await questions.shift()?.promise)
  worker.use(http.get('*/getThings', answer))
  const asked = answers.map(() => fetchReply(address('getThings')))
  answers[1].resolve({ things: 2 })
  const replies = (await Promise.all(asked)).map(({ reply }) => reply)
  expect(replies).toEqual([{ things: 2 }, { things: 2 }])
  answers[0].resolve({ things: 1 })
})

test('people who have gone somewhere else get neither what they had asked for nor a message', async () => {
  const answers = [HttpResponse.json({ url: 'https://x.example' }), HttpResponse.error()]
  worker.use(http.get('*/getThings', () => delay(50).then(() => answers.shift())))
  for (const page of ['my-account', 'home'] as const) {
    const asking = fetchOrTell(address('getThings'))
    PL.changePage(`#${page}`)
    expect(await asking).toBeUndefined()
  }
  expect(isDialogOpen()).toBe(false)
})
