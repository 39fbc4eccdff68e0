import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { othersWrite } from '../../demo/community'
import { appears, open, opens, painted, signedIn, textIn } from '../../tests/open'
import '../../assets/index.css'
import { closeModal, displayMsg } from '../core/dialogs/dialogs'
import { takePlainLetters } from '../core/parts/plain-letters'
import { PL } from '../core/pl'

// Chromium and WebKit differ in what these tests check. `ENGINE=webkit` runs them in WebKit.

const part = (selector: string) => document.querySelector(selector) as HTMLElement

beforeEach(() => open('login'))
afterEach(closeModal)

test('a dialog is as high as its content', () => {
  displayMsg('Saved', 'Notice', 'OK')
  // The height of a title, a line of text and a button
  expect(part('.modal').offsetHeight).toBeCloseTo(175, -1)
})

test.each([
  ['keydown', '#submit', 'solid'],
  ['pointerdown', '#submit', 'none'],
  ['pointerdown', '#password', 'solid'],
])('after a %s the focus ring of %s is %s', (sign, control, ring) => {
  document.dispatchEvent(new Event(sign))
  part(control).focus()
  expect(getComputedStyle(part(control)).outlineStyle).toBe(ring)
})

test.each([
  ['keydown', true],
  ['pointerdown', false],
])('after a %s the focused “Skip the list” shows and moves the list: %s', async (sign, isMoved) => {
  await open('general-team')
  const top = part('#teamWrapper').offsetTop
  document.dispatchEvent(new Event(sign))
  part('#general-team [data-action=skipList]').focus()
  expect(part('#teamWrapper').offsetTop > top).toBe(isMoved)
})

test('no CSS variable contains a picture, because WebKit would load it again at each change of page', () => {
  const rules = [...document.styleSheets].flatMap(({ cssRules }) => [...cssRules])
  const named = rules.filter(({ cssText }) => /--[\w-]+: *url\(/.test(cssText))
  expect(named.map(({ cssText }) => cssText)).toEqual([])
})

test('while a recording runs, the start button shows its time alone', async () => {
  await appears('#login')
  // The visible login page gets a copy, since hidden elements have no width.
  const { outerHTML } = part('#get-active .get_active_motion_tracking_start')
  part('#login').innerHTML = `<div>${outerHTML}</div>`
  part('#login .btn').classList.remove('hidden')
  // The button has two texts: the time and "Start Tracking".
  const shown = () =>
    [...part('#login .btn').querySelectorAll('span')].map((one) => one.offsetWidth > 0)
  expect(shown()).toEqual([false, true])
  part('#login .motion_tracking_control_time').textContent = '00:09'
  expect(shown()).toEqual([true, false])
})

test.each([
  ['René', 'Rene'],
  ['Renée', 'Renee'],
  ['Ana', 'Ana'],
])('a field in which people type “%s” tells once that it has changed', (typed, written) => {
  part('#login').insertAdjacentHTML('beforeend', '<input id="name">')
  const field = part('#name') as HTMLInputElement
  takePlainLetters('#name')
  field.onchange = vi.fn()
  field.focus()
  // Engines take this for typing.
  for (const letter of typed) document.execCommand('insertText', false, letter)
  field.blur()
  expect(field.value).toBe(written)
  expect(field.onchange).toHaveBeenCalledOnce()
  field.remove()
})

// For `:has`, WebKit overlooks that an element is no longer `:empty`.
test.each([
  ['a picture moves the label of a reply', 'reply', 'thumbs', 'marginLeft', '8px'],
  ['an address shows the button that edits it', 'editable', 'my-url', 'visibility', 'visible'],
] as const)('%s', (_, form, place, property, value) => {
  const markup = `<p class="${form}"><label></label><span id="${place}" class="${place}"></span></p>`
  part('#login').insertAdjacentHTML('beforeend', markup)
  const styled = () => getComputedStyle(part(`.${form} label`))[property]
  expect(styled()).not.toBe(value)
  part(`#${place}`).append(document.createElement('span'))
  expect(styled()).toBe(value)
  part(`.${form}`).remove()
})

test('the field for a reply has two lines', () => {
  part('#login').insertAdjacentHTML('beforeend', '<div class="reply"><textarea></textarea></div>')
  const field = part('.reply textarea') as HTMLTextAreaElement
  field.value = 'Where do we meet?\nAt the ferry?'
  expect(field.clientHeight).toBeGreaterThanOrEqual(field.scrollHeight)
  part('.reply').remove()
})

/** Returns the top of an element on the screen, after it has stopped moving. */
async function topOf(element: Element): Promise<number> {
  const { top } = element.getBoundingClientRect()
  await painted()
  return element.getBoundingClientRect().top === top ? top : topOf(element)
}

test.each([
  ['first-of-type', ''],
  ['nth-last-of-type(2)', ''],
  // As on a tablet, where the column beside the posts is sticky
  ['nth-last-of-type(2)', 'position: sticky; top: 0; height: 300px; margin-bottom: -300px'],
])(
  'the %s post stays in place when others write, even beside an element with the style “%s”',
  async (which, beside) => {
    await open('home')
    signedIn()
    PL.community_enabled = true
    PL.accessCommunity('base')
    await appears(`#community_messages article:${which}`)
    part('#base-community .aside > :first-child').style.cssText = beside
    const read = part(`#community_messages article:${which}`)
    read.scrollIntoView()
    const top = await topOf(read)
    othersWrite.post('Two free seats')
    await vi.waitUntil(() => textIn('#community_messages').includes('Two free seats'))
    expect(await topOf(read)).toBeCloseTo(top, -1)
  },
)

test.each([
  ['the page grows above and shrinks below', () => setHeights(1100, 100)],
  ['the page shrinks above', () => setHeights(600)],
  ['the text is redrawn', () => part('.read').replaceChildren(part('.read p').cloneNode(true))],
])(
  'the visible text stays in place when %s, and then when the page grows above',
  async (_, change) => {
    part('#login').innerHTML =
      '<p class="above"></p><div class="read"><p></p></div><p class="below"></p>'
    part('.read p').style.height = '1000px'
    setHeights(1000, 200)
    part('.read').scrollIntoView({ block: 'end' })
    const top = await topOf(part('.read'))
    change()
    expect(await topOf(part('.read'))).toBeCloseTo(top, -1)
    setHeights(1200)
    expect(await topOf(part('.read'))).toBeCloseTo(top, -1)
  },
)

function setHeights(above: number, below = part('.below').offsetHeight): void {
  part('.above').style.height = `${above}px`
  part('.below').style.height = `${below}px`
}

test('the page holds still while the text of an editor scrolls', async () => {
  part('#login').innerHTML = `<div contenteditable style="height: 300px; overflow: auto">
      <p style="height: 1000px">A long story</p>
    </div><p style="height: 3000px"></p>`
  const editor = part('#login [contenteditable]')
  // The upper edge of the screen cuts the text.
  scrollTo(0, scrollY + editor.getBoundingClientRect().top + 50)
  await topOf(editor)
  const place = scrollY
  editor.scrollTop = 300
  // Any change of the page lets the app correct the place.
  editor.classList.toggle('changed')
  await topOf(editor)
  expect(scrollY).toBe(place)
})

test('home keeps the place where people read, even if a card above it becomes higher', async () => {
  signedIn()
  await open('home')
  const card = () => part('#home_page_recognitions')
  const story = part('#home_stories_card')
  // A place has the class `coming` until its card has loaded.
  await vi.waitUntil(
    () => story.offsetHeight > 0 && !part('[data-card=recognitions]').matches('.coming'),
  )
  story.scrollIntoView()
  const top = await topOf(story)
  const recognitions = [{ image_url: '', title: 'New' }]
  worker.use(http.get('*/getRecognitions', () => HttpResponse.json({ recognitions })))
  const height = card().offsetHeight
  PL.renewHome()
  await vi.waitUntil(() => card().offsetHeight > height)
  expect(await topOf(story)).toBeCloseTo(top, -1)
})

test('home shows the participant’s name and amount, in a card as high as its content', async () => {
  signedIn()
  await open('home')
  // Ana's amount is in `demo/events.ts`.
  await vi.waitFor(() => {
    expect(textIn('#fundraising-name-welcome')).toBe('Hello Ana!')
    expect(textIn('#my_progress_bar')).toContain('$1,234.50')
  })
  // The height of the card with these figures
  expect(part('#my_progress_bar').offsetHeight).toBeCloseTo(213, -1)
  expect(document.documentElement.scrollWidth).toBe(innerWidth)
})

test('pages change even after the hundred changes of address that WebKit allows within ten seconds', async () => {
  await open('home')
  // Each call writes the address, even for the same page. WebKit refuses the last one with an error.
  for (let turn = 0; turn <= 100; turn++) PL.changePage('#my-account')
  await opens('my-account')
  // Waits until WebKit allows changes of the history again, which the next tests need.
  await vi.waitFor(() => history.replaceState(history.state, ''))
})
