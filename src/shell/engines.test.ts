import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { othersWrite } from '../../demo/community'
import { appears, open, opens, painted, shownText, signedIn } from '../../tests/open'
import '../../assets/index.css'
import { closeModal, displayMsg } from '../core/dialogs/dialogs'
import { PL } from '../core/pl'

// What Chromium and WebKit do by themselves differs here: `ENGINE=webkit` runs this in the other one.

const part = (selector: string) => document.querySelector(selector) as HTMLElement

beforeEach(() => open('login'))
afterEach(closeModal)

test('a box is as high as what it holds', () => {
  displayMsg('Saved', 'Notice', 'OK')
  expect(part('.modal').offsetHeight).toBeCloseTo(175, -1)
})

test.each([
  ['keydown', '#submit', 'solid'],
  ['pointerdown', '#submit', 'none'],
  ['pointerdown', '#password', 'solid'],
])('after a %s the ring around %s is %s', (sign, control, ring) => {
  document.dispatchEvent(new Event(sign))
  part(control).focus()
  expect(getComputedStyle(part(control)).outlineStyle).toBe(ring)
})

test('no picture comes through a variable: WebKit would fetch it again at each turn of a page', () => {
  const rules = [...document.styleSheets].flatMap(({ cssRules }) => [...cssRules])
  const named = rules.filter(({ cssText }) => /--[\w-]+: *url\(/.test(cssText))
  expect(named.map(({ cssText }) => cssText)).toEqual([])
})

test('while a recording runs, the start button shows its time alone', async () => {
  await appears('#login')
  const { outerHTML } = part('#get-active .get_active_motion_tracking_start')
  part('#login').innerHTML = `<div>${outerHTML}</div>`
  part('#login .btn').classList.remove('hidden')
  const shown = () =>
    [...part('#login .btn').querySelectorAll('span')].map((one) => one.offsetWidth > 0)
  expect(shown()).toEqual([false, true])
  part('#login .motion_tracking_control_time').textContent = '00:09'
  expect(shown()).toEqual([true, false])
})

test('a reply shows two lines of what somebody writes', () => {
  part('#login').insertAdjacentHTML('beforeend', '<div class="reply"><textarea></textarea></div>')
  const field = part('.reply textarea') as HTMLTextAreaElement
  field.value = 'Where do we meet?\nAt the ferry?'
  expect(field.clientHeight).toBeGreaterThanOrEqual(field.scrollHeight)
  part('.reply').remove()
})

/** Where it begins on the screen, once that has settled. */
async function topOf(element: Element): Promise<number> {
  const { top } = element.getBoundingClientRect()
  await painted()
  return element.getBoundingClientRect().top === top ? top : topOf(element)
}

test.each([
  ['first-of-type', ''],
  ['nth-last-of-type(2)', ''],
  // As on a tablet
  ['nth-last-of-type(2)', 'position: sticky; top: 0; height: 300px; margin-bottom: -300px'],
])(
  'the %s post stays where somebody reads it when others write, also beside what is “%s”',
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
    await vi.waitUntil(() => shownText('#community_messages').includes('Two free seats'))
    expect(await topOf(read)).toBeCloseTo(top, -1)
  },
)

test.each([
  ['something as high goes below it', () => setHeights(1100, 100)],
  ['the page ends earlier', () => setHeights(600)],
  ['it is drawn anew', () => part('.read').replaceChildren(part('.read p').cloneNode(true))],
])(
  'what somebody reads stays where it is when %s, and the page grows above it',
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

test('who comes back to home reads on where they were, though a card comes above', async () => {
  signedIn()
  await open('home')
  const card = () => part('#home_page_recognitions')
  const story = part('#home_stories_card')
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

test('home shows whose it is, in a card as high as what it holds', async () => {
  signedIn()
  await open('home')
  await vi.waitFor(() => {
    expect(shownText('#fundraising-name-welcome')).toBe('Hello Ana!')
    expect(shownText('#my_progress_bar')).toContain('$1,234.50')
  })
  expect(part('#my_progress_bar').offsetHeight).toBeCloseTo(213, -1)
  expect(document.documentElement.scrollWidth).toBe(innerWidth)
})

test('pages turn though WebKit names no more than a hundred within ten seconds', async () => {
  await open('home')
  for (let turn = 0; turn <= 100; turn++) PL.changePage('#my-account')
  await opens('my-account')
  // All tests share its patience: the next ones start with a change of their own.
  await vi.waitFor(() => history.replaceState(history.state, ''))
})
