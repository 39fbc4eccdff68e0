import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { simulate } from '../../../demo/device/simulate'
import { click, open, signedIn, textIn } from '../../../tests/open'
import '../../../assets/index.css'
import { all, html } from '../drawing'
import { beginPeriod } from '../period'
import { showFailure } from '../server/connection'
import { tellExpiredSession } from '../server/expired-session'
import { ask } from './ask'
import {
  closeDialog,
  closeModal,
  createOLMbox,
  createOLMboxDetailsPopUps,
  createOLMboxTwo,
  createOLMsg,
  displayMsg,
} from './dialogs'
import { writtenLine } from './written-line'

const dialogCount = () => document.querySelectorAll('.modal').length

beforeEach(() => open('login'))
afterEach(closeModal)

/** Taps beside a dialog: a click by code has the position 0, 0, which is outside. */
const tapBeside = (dialog = '.modal') => click(dialog)

/** Presses something outside the fields: from then on people don't count as writing, so dialogs open as usual. */
const stopWriting = () => click('#login .main__logo')

/** Returns whether the keyboard reaches the page below the dialogs. */
function reachesPage(): boolean {
  const field = document.querySelector<HTMLElement>('#username')
  const before = document.activeElement as HTMLElement
  field?.focus()
  const isReached = document.activeElement === field
  before.focus()
  return isReached
}

test('a dialog keeps keyboard and screen reader from the page, and returns the focus to the field in use', () => {
  const field = document.querySelector('#password') as HTMLElement
  field.focus()
  createOLMbox({ title: '', message: 'Saved' })
  expect(textIn('.modal__title')).toBe('Notice')
  expect(document.activeElement?.className).toBe('modal__close')
  expect(reachesPage()).toBe(false)
  click('.modal__close')
  expect(dialogCount()).toBe(0)
  expect(document.activeElement).toBe(field)
  expect(reachesPage()).toBe(true)
})

test('after a tap on a dialog’s button people can type on', async () => {
  const field = document.querySelector('#username') as HTMLInputElement
  await userEvent.fill(field, 'An')
  stopWriting()
  displayMsg('Saved', 'Notice', 'OK')
  await userEvent.click(document.querySelector('.modal .btn') as HTMLElement)
  // Only works with a cursor, which the press of a key would bring back by itself.
  document.execCommand('insertText', false, 'a')
  expect(field.value).toBe('Ana')
})

test('people who reach a date by keyboard can finish it after a dialog', async () => {
  stopWriting()
  createOLMsg({ title: 'Activity', content: html`<input id="date" type="date" />` })
  const field = document.querySelector('#date') as HTMLInputElement
  field.focus()
  await userEvent.keyboard('11')
  displayMsg('Saved', 'Notice', 'OK')
  click('.modal .btn')
  await userEvent.keyboard('112026')
  expect(field.value).toBe('2026-11-11')
})

test('a dialog stays and keeps the focus when the app itself opens another page', async () => {
  await open('my-account')
  createOLMbox({ title: 'Wifi Connection', message: 'Connect to Wifi' })
  await open('base-messages')
  expect(document.activeElement?.closest('.modal')).not.toBeNull()
})

test('a dialog without a title keeps its message clear of the close button', () => {
  // A space, because an empty title becomes "Notice".
  createOLMbox({ title: ' ', message: 'Are you sure you want to block Priya Nair?' })
  const edges = (part: string) => document.querySelector(part)?.getBoundingClientRect() as DOMRect
  expect(edges('.modal__message').top).toBeGreaterThanOrEqual(edges('.modal__close').bottom)
})

test('a long list doesn’t cover the second line of its title', () => {
  const message = html`<p style="height: 2000px"></p>`
  createOLMboxDetailsPopUps({ title: 'Activity of all teams '.repeat(3), message })
  const title = document.querySelector('.modal__title') as HTMLElement
  expect(title.scrollHeight).toBe(title.clientHeight)
})

test('after a dialog whose opener is gone, the focus moves to the control that follows', () => {
  const opener = document.querySelector('[data-action=showOrHidePassword]') as HTMLElement
  opener.focus()
  createOLMbox({ title: '', message: 'Saved' })
  opener.classList.add('hidden')
  click('.modal__close')
  opener.classList.remove('hidden')
  expect(document.activeElement?.id).toBe('forgot-password-link')
})

test('a form that closes below its message returns the focus when the message has closed', () => {
  const field = document.querySelector('#password') as HTMLElement
  field.focus()
  const form = createOLMsg({ title: 'Goal', content: html`<input id="goal" />` })
  document.querySelector<HTMLElement>('#goal')?.focus()
  displayMsg('Saved', 'Notice', 'OK')
  closeDialog(form)
  expect(textIn('.modal__title')).toBe('Notice')
  click('.modal .btn')
  expect(document.activeElement).toBe(field)
})

// A message that opens while people write is a notice with the class `beside`, not a dialog over the page.
test('a notice takes neither the focus nor the keys while people write', async () => {
  const goOn = vi.fn()
  const write = async (field: string) => {
    const input = document.querySelector(field) as HTMLInputElement
    await userEvent.type(input, 'An')
    displayMsg('Your address is saved', 'Success', 'OK', goOn)
    await userEvent.keyboard('a')
    expect([input.value, document.activeElement]).toEqual(['Ana', input])
    return input
  }
  await write('#username')
  expect(textIn('.beside')).toContain('Your address is saved')
  click('.beside .btn')
  expect([textIn('.beside'), goOn.mock.calls.length]).toEqual(['', 1])

  createOLMsg({ title: 'Goal', content: html`<input id="goal" />` })
  await write('#goal')
  // The notice stays after the dialog with the field has closed.
  closeModal()
  expect(textIn('.beside')).toContain('Your address is saved')
  click('.beside .btn')
})

test.each(['top', 'bottom'])('a notice doesn’t cover a field at the %s', async (side) => {
  await userEvent.fill(document.querySelector('#username') as HTMLElement, 'An')
  displayMsg('Your address is saved', 'Success', 'OK')
  // The focus moves to the next field.
  const field = document.querySelector('#password') as HTMLInputElement
  Object.assign(field.style, { position: 'fixed', [side]: '60px' })
  field.focus()
  const { top, bottom } = (document.querySelector('.beside') as Element).getBoundingClientRect()
  const written = field.getBoundingClientRect()
  field.removeAttribute('style')
  click('.beside .btn')
  expect(top > written.bottom || bottom < written.top).toBe(true)
})

test('on a low screen above a keyboard a long notice doesn’t cover the line in use', async () => {
  await page.viewport(740, 180)
  const field = document.querySelector('#username') as HTMLInputElement
  await userEvent.fill(field, 'An')
  field.scrollIntoView({ block: 'center' })
  displayMsg('The start has moved to the harbour gate. '.repeat(9), 'Notice', 'OK')
  const { x, y, height } = field.getBoundingClientRect()
  const seen = document.elementFromPoint(x + 20, y + height / 2)
  click('.beside .btn')
  await page.viewport(390, 844)
  expect(seen).toBe(field)
})

test.each(['textarea', 'div'])(
  'in a long %s a notice doesn’t cover the line in use',
  async (kind) => {
    const field = document.createElement(kind)
    field.contentEditable = 'true'
    field.style.cssText = 'position: fixed; inset: 20px 0 auto; height: 740px; overflow: auto'
    document.querySelector('#login')?.append(field)
    const isSeenAt = (y: number) => field.contains(document.elementFromPoint(200, y))
    const seenParts = () => ({ top: isSeenAt(50), bottom: isSeenAt(740) })
    await userEvent.fill(field, 'A line\n'.repeat(60))
    displayMsg('The start has moved', 'Notice', 'OK')
    const writingAtEnd = seenParts()
    await userEvent.keyboard('{Control>}{Home}{/Control}a')
    const writingAtTop = seenParts()
    field.remove()
    click('.beside .btn')
    expect(writingAtEnd).toEqual({ top: false, bottom: true })
    expect(writingAtTop).toEqual({ top: true, bottom: false })
  },
)

test('a new line counts as the line in use before it has a letter', () => {
  const field = document.createElement('div')
  field.contentEditable = 'true'
  field.style.cssText = 'position: fixed; top: 0'
  field.innerHTML = '<p>Walk with me</p><p><br></p>'
  document.body.append(field)
  const line = field.lastElementChild as HTMLElement
  getSelection()?.collapse(line, 0)
  expect(writtenLine(field)).toBe(line.getBoundingClientRect().bottom)
  field.remove()
})

test('a notice uncovers the field when the keyboard or a rotation makes the screen too low for both', async () => {
  const field = document.querySelector('#username') as HTMLInputElement
  await userEvent.fill(field, 'An')
  field.style.cssText = 'position: fixed; top: 280px'
  displayMsg('The start has moved to the harbour gate. '.repeat(9), 'Notice', 'OK')
  await page.viewport(390, 400)
  const { x, y, height } = field.getBoundingClientRect()
  const seen = () => document.elementFromPoint(x + 20, y + height / 2)
  await vi.waitFor(() => expect(seen()).toBe(field))
  field.removeAttribute('style')
  click('.beside .btn')
  await page.viewport(390, 844)
})

test.each([
  ['a missing answer', () => showFailure(() => {})],
  ['an ended session', () => tellExpiredSession({ expiredToken: true })],
  ['a dialog of any kind', () => createOLMbox({ buttons: [{ text: 'OK' }] })],
])('%s takes no key from the field in which people write', async (_, tell) => {
  signedIn()
  const field = document.querySelector('#username') as HTMLInputElement
  await userEvent.fill(field, 'An')
  tell()
  await userEvent.keyboard('a')
  expect([field.value, dialogCount()]).toEqual(['Ana', 0])
  click('.beside .btn:last-child')
  expect(document.querySelector('.beside')).toBeNull()
})

test('a notice takes no key from the next field either', async () => {
  await userEvent.type(document.querySelector('#username') as HTMLElement, 'An')
  await userEvent.keyboard('{Tab}')
  const next = document.activeElement as HTMLInputElement
  next.value = ''
  displayMsg('Your address is saved', 'Success', 'OK')
  await userEvent.keyboard('a')
  expect([next.value, dialogCount()]).toEqual(['a', 0])
  click('.beside .btn')
})

test('the message about an ended session shows once, and moves to the top if another dialog covers it', () => {
  signedIn()
  const tell = () => tellExpiredSession({ expiredToken: true })
  const titles = () => all('.modal__title').map(({ textContent }) => textContent)
  tell()
  createOLMbox({ title: 'Photo' })
  tell()
  tell()
  expect(titles()).toEqual(['Photo', 'Session Timeout'])
})

test.each([
  ['repeats the request', 'login', 1],
  ['does nothing if people have opened another page', 'my-account', 0],
])('"Retry" %s', async (_, nextPage, times) => {
  const retry = vi.fn()
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  showFailure(retry)
  click('.modal .btn')
  await open(nextPage)
  // "Retry" waits that long before it repeats the request.
  vi.advanceTimersByTime(1500)
  vi.useRealTimers()
  expect(retry).toHaveBeenCalledTimes(times)
})

test('a dialog with "Retry" closes even if the app itself opens another page', async () => {
  showFailure(() => {})
  await open('my-account')
  expect(dialogCount()).toBe(0)
})

test('a notice opens as a dialog over a slider, since people don’t type there', async () => {
  createOLMbox({ title: 'Photo', message: html`<input id="zoom" type="range" />` })
  await userEvent.fill(document.querySelector('#zoom') as HTMLElement, '20')
  displayMsg('The start has moved', 'Notice', 'OK')
  expect([dialogCount(), document.querySelector('.beside')]).toEqual([2, null])
})

test('markup in a message shows as text', () => {
  createOLMbox({ title: 'A', message: '<img src=x onerror=alert(1)><b>b</b>' })
  expect(document.querySelector('.modal img, .modal b')).toBeNull()
  expect(textIn('.modal__message')).toContain('<b>b</b>')
})

test('a dialog over a form closes alone, and the form keeps its input', () => {
  createOLMsg({ title: 'Goal', content: html`<input id="goal" value="25" />` })
  document.querySelector<HTMLInputElement>('#goal')?.focus()
  createOLMboxTwo({
    title: 'Too low',
    message: 'Enter more',
    buttons: [{ text: 'OK' }],
  })
  expect(dialogCount()).toBe(2)
  click('.modaltwo .btn')
  expect(dialogCount()).toBe(1)
  expect(document.querySelector<HTMLInputElement>('#goal')?.value).toBe('25')
  expect(document.activeElement?.id).toBe('goal')
  expect(reachesPage()).toBe(false)
})

test.each([
  ['a notice', () => displayMsg('Saved', 'Notice', 'OK')],
  ['a missing network', () => showFailure()],
  ['a question', () => ask({ title: 'Leave?', message: '', answers: [['ok_text', true]] })],
  ['a dialog of any kind', () => createOLMbox({ buttons: [{ text: 'OK' }] })],
])('%s closes alone, however it is closed', async (_, tell) => {
  createOLMsg({ title: 'Goal', content: html`<input id="goal" value="25" />` })
  const ways = [
    () => click('.modal:last-child .btn'),
    () => click('.modal:last-child .modal__close'),
    () => tapBeside('.modal:last-child'),
    () => userEvent.keyboard('{Escape}'),
    simulate.back,
  ]
  for (const leave of ways) {
    tell()
    expect(dialogCount()).toBe(2)
    await leave()
    expect([dialogCount(), textIn('.modal__title')]).toEqual([1, 'Goal'])
  }
})

test('the back button and Escape first close the notices that came while people write, the latest first', async () => {
  createOLMsg({ title: 'Goal', content: html`<input id="goal" />`, positionTop: true })
  await userEvent.type(document.querySelector('#goal') as HTMLElement, '25')
  for (const message of ['First', 'Second']) displayMsg(message, 'Notice', 'OK')
  simulate.back()
  expect([dialogCount(), textIn('.beside .modal__message')]).toEqual([1, 'First'])
  await userEvent.keyboard('{Escape}')
  expect([dialogCount(), document.querySelector('.beside')]).toEqual([1, null])
  simulate.back()
  expect(dialogCount()).toBe(0)
})

test('a notice moves into the dialog that opens over it, and closes before that', async () => {
  await userEvent.type(document.querySelector('#username') as HTMLElement, 'An')
  displayMsg('Your address is saved', 'Success', 'OK')
  stopWriting()
  const form = createOLMsg({ title: 'Goal', content: html`<input id="goal" />` })
  expect(form.contains(document.querySelector('.beside'))).toBe(true)
  tapBeside('.form-box')
  expect([dialogCount(), document.querySelector('.beside')]).toEqual([1, null])
  tapBeside('.form-box')
  expect(dialogCount()).toBe(0)
})

test('a notice within a dialog returns the focus to it, and the dialog returns the focus to the field below', async () => {
  const field = document.querySelector('#username') as HTMLElement
  await userEvent.type(field, 'An')
  displayMsg('Your address is saved', 'Success', 'OK')
  stopWriting()
  createOLMsg({ title: 'Goal', content: html`<input id="goal" />` })
  const ok = document.querySelector('.beside .btn') as HTMLElement
  ok.focus()
  ok.click()
  expect(document.activeElement?.closest('.modal')).not.toBeNull()
  closeModal()
  // The Tab key still reaches the field.
  expect([document.activeElement, field.tabIndex]).toEqual([field, 0])
})

test('a notice covers neither the fields nor the buttons of the dialog in which people write', async () => {
  createOLMsg({
    title: 'Goal',
    content: html`<input id="goal" />`,
    positionTop: true,
    buttons: [{ text: 'OK' }, { text: 'Cancel' }],
  })
  await userEvent.type(document.querySelector('#goal') as HTMLElement, '25')
  displayMsg('The start has moved to the harbour gate.', 'Notice', 'OK')
  for (const part of document.querySelectorAll(
    '#goal, .modal > :not(.beside) .btn, .modal > button',
  )) {
    const { x, y, width, height } = part.getBoundingClientRect()
    expect(document.elementFromPoint(x + width / 2, y + height / 2)).toBe(part)
  }
  click('.beside .btn')
})

test('a dialog stays open if a selection of its text ends outside', () => {
  const dialog = createOLMsg({ title: 'Goal', content: html`<input id="goal" value="25" />` })
  const { x, y } = dialog.getBoundingClientRect()
  const within = { clientX: x + 20, clientY: y + 20, bubbles: true }
  dialog.querySelector('input')?.dispatchEvent(new PointerEvent('pointerdown', within))
  tapBeside()
  expect(dialogCount()).toBe(1)
  dialog.dispatchEvent(new PointerEvent('pointerdown', { clientX: 1, clientY: 1 }))
  tapBeside()
  expect(dialogCount()).toBe(0)
})

test.each(['.btn', '.modal__close', 'the page behind'])(
  'a notice closed by %s runs its next step once',
  (way) => {
    let steps = 0
    displayMsg('Registered', 'Success', 'OK', () => steps++)
    if (way.startsWith('.')) click(`.modal ${way}`)
    else tapBeside()
    expect([dialogCount(), steps]).toEqual([0, 1])
  },
)

test('all dialogs close at the end of their period', () => {
  createOLMbox({ message: 'Your team has raised $5,000.' })
  createOLMboxTwo({ message: 'Ana Bell, $25.00' })
  beginPeriod()
  expect(document.querySelector('.modal')).toBeNull()
})

test('a newer dialog is on top, whatever its layer', () => {
  for (const create of [createOLMboxTwo, createOLMbox, createOLMboxTwo]) {
    create({ title: `Box ${dialogCount()}` })
    const top = document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest('.modal')
    expect(top?.querySelector('.modal__title')?.textContent).toBe(`Box ${dialogCount() - 1}`)
  }
})

test('a second form replaces the first, whose fields have the same ids', () => {
  createOLMbox({ title: 'Below' })
  createOLMsg({ title: 'Goal', content: html`<input id="goal" />` })
  createOLMsg({ title: 'Goal', content: html`<input id="goal" />` })
  expect(document.querySelectorAll('#goal')).toHaveLength(1)
  expect(dialogCount()).toBe(2)
})

test('only the close button in the corner runs `close`', () => {
  const close = vi.fn()
  createOLMbox({ title: 'A', close })
  tapBeside()
  expect(close).not.toHaveBeenCalled()
  createOLMbox({ title: 'A', close })
  click('.modal__close')
  expect(close).toHaveBeenCalledOnce()
})

test('a quick double tap does not close the dialog that it opens', async () => {
  const opener = document.querySelector('#login .main__logo') as HTMLElement
  opener.addEventListener('click', () => createOLMbox({ title: 'A' }), { once: true })
  await userEvent.dblClick(opener)
  expect(dialogCount()).toBe(1)
})

test('a quick double tap chooses nothing in the dialog that it opens', () => {
  const onclick = vi.fn()
  createOLMbox({ title: 'A', buttons: [{ text: 'Post', onclick }] })
  const button = document.querySelector('.modal__buttons button')
  const tap = (detail: number) =>
    new PointerEvent('click', { detail, bubbles: true, pointerType: 'mouse' })
  button?.dispatchEvent(tap(2))
  expect(onclick).not.toHaveBeenCalled()
  button?.dispatchEvent(tap(1))
  expect(onclick).toHaveBeenCalledOnce()
})

test('the second of two quick Enter keys does not close the dialog that the first one opens', async () => {
  // With this time of opening, the key counts as a quick one, however slowly the test sends it.
  const clock = vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 60_000)
  createOLMbox({ title: 'Too low' })
  clock.mockRestore()
  await userEvent.keyboard('{Enter}')
  expect(dialogCount()).toBe(1)
})

test('the second tap on a button that closes a dialog does not follow a link below', () => {
  createOLMbox({ title: 'A', buttons: [{ text: 'OK' }] })
  click('.modal__buttons button')
  const link = Object.assign(document.createElement('a'), { href: '#home' })
  document.body.append(link)
  link.dispatchEvent(new MouseEvent('click', { detail: 2, bubbles: true, cancelable: true }))
  link.remove()
  expect(location.hash).toBe('#login')
})
