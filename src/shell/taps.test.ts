import { delay } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { simulate } from '../../demo/device/simulate'
import { open, signedIn, textIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { closeModal, createOLMbox } from '../core/dialogs/dialogs'
import { beginPeriod } from '../core/period'
import { PL } from '../core/pl'
import { getLocalStorageObj } from '../core/store'
import { browsers } from '../device/browsers'

const opened = vi.spyOn(browsers, 'openSystem').mockImplementation(() => {})

beforeEach(async () => {
  localStorage.clear()
  await open('my-account')
  signedIn()
})
afterEach(() => {
  closeModal()
  opened.mockClear()
})

/** The mark that people have shared something in the edition "halden". */
const hasShared = () => getLocalStorageObj('clickedOnSendMessagehalden')

function tap(markup: string): void {
  const page = document.querySelector('#my-account') as HTMLElement
  page.insertAdjacentHTML('beforeend', markup)
  ;(page.lastElementChild as HTMLElement).click()
  page.lastElementChild?.remove()
}

test('a marked button opens its link and reports the tap, every time', () => {
  const track = vi.spyOn(PL, 'gaTrackEvent')
  appCfg.event_esid = '77'
  appCfg.urls.mosaic = 'https://charity.example/:event_esid'
  const button = `<button data-action="openNamedLink" data-args='["mosaic"]'
    gaCategory="home" gaAction="click"></button>`
  tap(button)
  tap(button)
  expect(opened.mock.calls).toEqual(Array(2).fill(['https://charity.example/77']))
  expect(track).toHaveBeenCalledWith('home', 'click', undefined)
  track.mockRestore()
})

// Each case taps at another place, since taps close to those before would count as their double tap.
test.each([
  ['a phone that counts taps in `detail`', 2, 800],
  ['a phone that doesn’t', 1, 1000],
])('two quick taps on %s open a link once', (_, second, clientX) => {
  const link = document.createElement('button')
  appCfg.urls.mosaic = 'https://charity.example'
  Object.assign(link.dataset, { action: 'openNamedLink', args: '["mosaic"]' })
  document.querySelector('#my-account')?.append(link)
  for (const detail of [1, second]) {
    link.dispatchEvent(new MouseEvent('click', { detail, clientX, bubbles: true, composed: true }))
  }
  link.remove()
  expect(opened).toHaveBeenCalledOnce()
})

test.each([
  ['row opens', '<details><summary>Ana</summary></details>', 'summary', 'details[open]', 200],
  ['label ticks', '<label>Ana <input type="checkbox"></label>', 'label', ':checked', 400],
])('a double tap on a %s it, and a later tap undoes that', (_, markup, tapped, done, clientX) => {
  const place = document.createElement('div')
  place.innerHTML = markup
  document.querySelector('#my-account')?.append(place)
  const tap = () =>
    place.querySelector(tapped)?.dispatchEvent(
      new MouseEvent('click', {
        detail: 1,
        clientX,
        bubbles: true,
        cancelable: true,
        composed: true,
      }),
    )
  const isDone = () => place.querySelector(done) !== null
  tap()
  tap()
  expect(isDone()).toBe(true)
  const later = vi.spyOn(Event.prototype, 'timeStamp', 'get')
  later.mockReturnValue(performance.now() + 1000)
  tap()
  later.mockRestore()
  expect(isDone()).toBe(false)
  place.remove()
})

test('the second of two quick taps doesn’t focus the field that the first one has opened', () => {
  const place = document.createElement('div')
  place.innerHTML = '<button>Add</button>'
  document.querySelector('#my-account')?.append(place)
  const press = (type: string) =>
    place.firstElementChild?.dispatchEvent(
      new MouseEvent(type, { detail: 1, clientX: 600, bubbles: true, cancelable: true }),
    )
  press('click')
  place.innerHTML = '<input>'
  expect(press('mousedown')).toBe(false)
  const later = vi.spyOn(Event.prototype, 'timeStamp', 'get')
  later.mockReturnValue(performance.now() + 1000)
  expect(press('mousedown')).toBe(true)
  later.mockRestore()
  place.remove()
})

test('an impatient second tap doesn’t answer or close a question that the first one has brought late', () => {
  const page = document.querySelector('#my-account') as HTMLElement
  const time = vi.spyOn(Event.prototype, 'timeStamp', 'get')
  const tapAfter = (milliseconds: number, target: HTMLElement) => {
    time.mockReturnValue(performance.now() + milliseconds)
    target.dispatchEvent(new MouseEvent('click', { detail: 1, clientY: 800, bubbles: true }))
  }
  tapAfter(-1000, page)
  const question = createOLMbox({ title: 'Delete it?' })
  const answer = question.querySelector('button') as HTMLElement
  answer.onclick = vi.fn()
  tapAfter(100, answer)
  expect(answer.onclick).not.toHaveBeenCalled()
  // Beside the question
  tapAfter(100, question)
  expect(question.isConnected).toBe(true)
  tapAfter(1000, answer)
  expect(answer.onclick).toHaveBeenCalledOnce()
  time.mockRestore()
})

test('a tapped button has the focus, even on iPhones, which focus the page around it', () => {
  const page = document.querySelector('#my-account') as HTMLElement
  const button = document.createElement('button')
  page.append(button)
  page.focus()
  button.click()
  expect(document.activeElement).toBe(button)
  button.remove()
})

test('a link opens in a text, but not in an editor', () => {
  const link = '<a href="https://charity.example/">Charity</a>'
  tap(link)
  expect(opened).toHaveBeenCalledOnce()
  tap(link.replace('<a', '<a contenteditable="true"'))
  expect(opened).toHaveBeenCalledOnce()
})

test('a category carries the language of the edition once', async () => {
  appCfg.gaLanguage = 'french '
  PL.gaTrackEvent('home', 'once')
  PL.gaTrackEvent('french map', 'once')
  appCfg.gaLanguage = ''
  const reported = () =>
    (simulate.reports as { category: string; action?: string }[])
      .filter(({ action }) => action === 'once')
      .map(({ category }) => category)
  await vi.waitFor(() => expect(reported()).toEqual(['french home', 'french map']))
})

// The platform is told the channel and what the message is for, such as "sms" and "thank_donors".
test.each([
  ['sms-share donations', 'openSmsLink', 'sms_thank_donors'],
  ['twitter-share', 'openLinkChoices', 'twitter_send_messages'],
  ['emailComposer email_motion_messages', 'openEmailComposer', 'email_motion_messages'],
  ['whatsapp-share', 'openWhatsApp', 'whatsapp_send_messages'],
])('a share button "%s" hands over to %s', async (classes, operation, report) => {
  const sharing = { [operation]: vi.fn(), trackingMessages: vi.fn() }
  Object.assign(PL, sharing)
  tap(`<button class="${classes}"></button>`)
  await vi.waitFor(() => expect(sharing[operation]).toHaveBeenCalledOnce())
  expect(sharing.trackingMessages).toHaveBeenCalledWith(report)
  expect(hasShared()).toBe(1)
})

test('a channel whose app is missing says so, and nothing is shared', async () => {
  const openWhatsApp = vi.fn()
  Object.assign(PL, { openWhatsApp })
  simulate.otherApps(false)
  tap('<button class="whatsapp-share"></button>')
  await vi.waitFor(() => expect(textIn('.modal__message')).toContain('WhatsApp must be installed'))
  simulate.otherApps(true)
  expect(openWhatsApp).not.toHaveBeenCalled()
  expect(hasShared()).toBeUndefined()
})

test('a share that waits for another app ends with its period', async () => {
  const openWhatsApp = vi.fn()
  Object.assign(PL, { openWhatsApp })
  tap('<button class="whatsapp-share"></button>')
  beginPeriod()
  await delay(100)
  expect(openWhatsApp).not.toHaveBeenCalled()
})
