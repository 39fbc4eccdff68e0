/*
 * Runs the app against simulated answers to check how a participant's link is shown, changed and
 * loaded again. Each test starts from a fresh session, opens the home page and waits for the
 * link's `href`, which `keepLink` sets once an address has arrived. Until then `editPageLink`
 * opens no dialog. Tests that need other answers register them with `worker.use` before the
 * request that should get them.
 */
import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, hears, open, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { closeModal, displayMsg, isDialogOpen } from '../core/dialogs/dialogs'
import { fieldValue, find } from '../core/drawing'
import { PL, resetSession } from '../core/pl'

const requests = recordRequests()
const anchor = '#home-view-my-page-url'
const field = '#mobile_personal_page_edit'
const save = '#modal_button_id0'
/** The button "Close" of the dialog about a missing answer. */
const close = '.question .btn:last-child'

beforeEach(async () => {
  await open('login')
  resetSession()
  signedIn()
  // Emptied last, so that requests from opening the login page don't count in a test.
  requests.sent.length = 0
})
// Some tests end without a network or with a dialog open, which must not reach the next one.
afterEach(() => {
  simulate.network('wifi')
  closeModal()
})

/**
 * Returns right after the click on the save button, while a request may still be running, so
 * callers wait for the outcome themselves.
 */
async function edit(typed: string): Promise<void> {
  await open('home')
  await appears(`${anchor}[href]`)
  click('#home-personal-page-edit')
  type(field, typed)
  click(save)
}

// The first link has "ana" at 8 and at 20; `fixedStart` cuts at the last one, so the host stays
// whole. An empty part is found at the very end, so the whole link is fixed.
test.each([
  ['https://ana.example/ana', 'ana', 'https://ana.example/'],
  ['https://walk.example/page?id=7', '', 'https://walk.example/page?id=7'],
])('of the link %s the part "%s" can be changed', async (url, end, start) => {
  worker.use(http.get('*/getShortcut', () => HttpResponse.json({ data: { url, text: end } })))
  await open('home')
  await appears(`${anchor}[href]`)
  click('#home-personal-page-edit')
  expect(textIn(`${field}_url_start`)).toBe(start)
  expect(fieldValue(field)).toBe(end)
  // The cursor is at the end.
  expect(find<HTMLInputElement>(field)?.selectionStart).toBe(end.length)
})

// `saveLink` wants one or more ASCII letters, digits, underscores or hyphens, so the empty text,
// the blank, the full stop and the "é" each fail.
test.each(['', 'ana torres', 'ana.torres', 'zoé'])('"%s" is not sent', async (typed) => {
  await edit(typed)
  expect(textIn('.modaltwo .modal__message')).toContain('Only letters, numbers')
  expect(requests.to('updateShortcut')).toHaveLength(0)
})

test('a refused change keeps what was typed; an accepted one closes the dialog', async () => {
  // The demo refuses this address.
  await edit('taken')
  await appears('.modaltwo')
  expect(textIn('.modaltwo .modal__message')).toBe('Somebody else has this address.')
  click('.modaltwo .btn')
  expect(fieldValue(field)).toBe('taken')
  expect(document.activeElement).toBe(find(field))
  // A refused change never reaches `keepLink`, so the page still has the former link.
  expect(textIn(anchor)).toBe('https://walk.charity.example/ana-torres')

  await appears(`${save}:not([aria-busy])`)
  type(field, 'Ana_T-2027')
  click(save)
  await vi.waitUntil(() => !isDialogOpen())
  // The platform expects `ajax` with each change.
  expect(requests.to('updateShortcut').at(-1)?.form).toEqual({ text: 'Ana_T-2027', ajax: '1' })
  // Link and last part are taken from the platform's reply, not from the field.
  expect(textIn(anchor)).toBe('https://walk.charity.example/Ana_T-2027')
  expect(PL.personalPageSubText).toBe('Ana_T-2027')
  await hears('Your page has been updated!')
})

test.each([
  ['the network is missing', () => simulate.network('none')],
  [
    'the request fails',
    () => worker.use(http.post('*/updateShortcut', () => HttpResponse.error())),
  ],
])('when %s, the participant is told and keeps what they typed', async (_, fail) => {
  await open('home')
  // The dialog only opens once the link has loaded, so the failure comes after that.
  await appears(`${anchor}[href]`)
  fail()
  await edit('ana-walks')
  await appears('.question')
  expect(textIn('.question')).toContain('Connection Unavailable')
  click(close)
  expect(fieldValue(field)).toBe('ana-walks')
})

test('after a lost answer the link is the one that the platform has', async () => {
  const now = { url: 'https://walk.charity.example/ana-new', text: 'ana-new' }
  await open('home')
  await appears(`${anchor}[href]`)
  // The change fails but the lookup has the new link, as if the platform had saved it and only its
  // answer got lost.
  worker.use(
    http.post('*/updateShortcut', () => HttpResponse.error()),
    http.get('*/getShortcut', () => HttpResponse.json({ data: now })),
  )
  await edit('ana-new')
  await appears('.question')
  click(close)
  await vi.waitUntil(() => PL.personalPageLink === now.url)
})

test('messages contain the link, so they load again if it was changed elsewhere', async () => {
  await open('home')
  await appears(`${anchor}[href]`)
  const email = { name: '', subject: '', message: '' }
  PL.feeds = { ask: { email } }
  // The same link comes again, so `loadLink` sees no difference and doesn't renew the texts.
  await PL.loadPersonalPageUrl()
  expect(PL.feeds.ask.email?.isOutdated).toBeUndefined()
  const now = { url: 'https://walk.charity.example/ana-new', text: 'ana-new' }
  worker.use(http.get('*/getShortcut', () => HttpResponse.json({ data: now })))
  await PL.loadPersonalPageUrl()
  expect(PL.feeds.ask.email?.isOutdated).toBe(true)
})

test('a change that is accepted after its dialog has closed closes no other dialog', async () => {
  await edit('ana-later')
  closeModal()
  displayMsg('Something else', 'Notice', 'OK')
  // The link is drawn after `saveTyped` has finished, so by now the late answer has had its effect
  // on dialogs.
  await vi.waitUntil(() => textIn(anchor).endsWith('ana-later'))
  expect(textIn('.modal .modal__message')).toBe('Something else')
})
