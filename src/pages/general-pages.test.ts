import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cdp, page } from 'vitest/browser'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import {
  appears,
  click,
  open,
  opens,
  painted,
  press,
  signedIn,
  textIn,
  type,
} from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal, createOLMsg } from '../core/dialogs/dialogs'
import { all, fieldValue, find, html, isShown } from '../core/drawing'
import { awaitEdition, loadEdition } from '../core/edition/load'
import { isUnfinished } from '../core/pages'
import { PL, resetEvent, resetSession } from '../core/pl'
import { drawTexts } from '../core/texts/text'
import { pause } from '../core/time'

const requests = recordRequests()
const editor = '#edit-my-page-text-general-wysiwyg'
const view = '#view-my-page-text'

function withBackEnd(config: string): void {
  PL.api_classname = { hasConfig: 1, config }
}

beforeEach(async () => {
  await open('login')
  await awaitEdition()
  resetSession()
  signedIn({ team_captain: true })
  withBackEnd('ConvioClass')
  requests.sent.length = 0
})
afterEach(() => {
  simulate.network('wifi')
  closeModal()
})

/** Whether neither an element nor one around it is hidden; `isShown` only looks at the element itself. */
const isVisible = (selector: string) => find(selector)?.closest('.hidden') === null
/** Returns the requests that save a story; those that load it have the same name. */
const saved = () => requests.to('updateMyPageHtml').filter(({ form }) => 'content' in form)

/**
 * Opens the editor, and moves the cursor to the end of the story. It is Ana's from the demo, which has a link and
 * names her team, the Tide Walkers.
 */
async function edit(): Promise<void> {
  await open('general-pages')
  click('#mobile_personal_edit_my_story')
  await vi.waitUntil(() => isVisible(editor))
  getSelection()?.selectAllChildren(find(editor) as HTMLElement)
  getSelection()?.collapseToEnd()
}
async function write(text: string): Promise<void> {
  document.execCommand('insertText', false, text)
  // The editor notices it a moment later.
  await pause(30)
}

test('a story is saved with its formatting, and an unchanged one as it was', async () => {
  await edit()
  click('#save-my-page-btn')
  await appears('.modal')
  const [{ form: untouched }] = saved()
  expect(untouched.content).toContain('<a href="https://tidewalkers.example/story?from=page&amp;')
  expect(PL.responses.personal).toMatchObject({ data: { content_text: untouched.content } })

  closeModal()
  await edit()
  await write(' Un été ')
  click('[aria-label=Bold]')
  await write('à vélo')
  click('#save-my-page-btn')
  await vi.waitUntil(() => saved().length === 2)
  await vi.waitUntil(() => isVisible(view))
  expect(find(view)?.innerHTML).toMatch(/Un été(?: |&nbsp;)<b>à vélo<\/b>/)
  resetEvent()
  await open('home')
  await open('general-pages')
  await vi.waitUntil(() => textIn(view).endsWith('Un été à vélo'))
})

test('a story keeps its hidden texts when people change it', async () => {
  const hidden = '<p style="display:none">Preview of the e-mail</p>'
  const content = `${hidden}<p>Hello</p>`
  worker.use(
    http.get('*/updateMyPageHtml', () => HttpResponse.json({ data: { content } })),
    http.post('*/updateMyPageHtml', () => HttpResponse.json({ success: true })),
  )
  await edit()
  await write('!')
  click('#save-my-page-btn')
  await vi.waitUntil(() => isVisible(view))
  expect(saved()[0].form.content).toBe(`${hidden}<p>Hello!</p>`)
})

test('an Android keyboard can put in several lines, and its addresses become links', async () => {
  // The page shows `content`; the editor takes `content_text`, or `content` without that.
  const content = '<p>Hello.</p>'
  worker.use(http.get('*/updateMyPageHtml', () => HttpResponse.json({ data: { content } })))
  await edit()
  const put = async (...texts: string[]) => {
    for (const text of texts) await cdp().send('Input.insertText', { text })
  }
  await put(' ', 'Visit', ' ', 'www.tide', '.example/gi', ' ', 'or', ' ')
  await put('us:\nPier 4\nhttps://tide.example/b', ' ', 'Thank', ' ', 'you')
  expect(PL.page_text_editor?.read().replaceAll('&nbsp;', ' ')).toBe(
    '<p>Hello. Visit <a href="https://www.tide.example/gi">www.tide.example/gi</a> or us:</p>' +
      '<p>Pier 4</p><p><a href="https://tide.example/b">https://tide.example/b</a> Thank you</p>',
  )
  click('#cancel-my-page-btn')
})

test('late settings decide in which editor a story opens, and what the page offers', async () => {
  await open('my-account')
  const late = Promise.withResolvers<void>()
  const settings = { configs: { api_classname: { hasConfig: 1, config: 'ConvioClass' } } }
  worker.use(
    http.get('*/getMultipleConfig/*', async () => {
      await late.promise
      return HttpResponse.json(settings)
    }),
  )
  PL.api_classname = undefined
  loadEdition()
  for (const page of ['home', 'general-pages']) {
    // `open` would wait for the settings.
    location.hash = page
    await opens(page)
  }
  click('#mobile_personal_edit_my_story')
  await pause(300)
  late.resolve()
  await vi.waitUntil(() => isShown('#edit-my-page-content'))
  expect(isShown(editor)).toBe(true)
  expect(isShown('#edit-my-page-text-general')).toBe(false)
  expect(textIn(editor)).toContain('Tide Walkers')
  click('#cancel-my-page-btn')
  // With this back end people can change their page's address.
  await vi.waitUntil(() => isShown('#personalPageURLSubSection'))
})

test('a table stays whole: no list can be made of its cells', async () => {
  const content = '<table><tbody><tr><td>Ana</td><td>Leo</td></tr></tbody></table><p>Us</p>'
  worker.use(
    http.get('*/updateMyPageHtml', () =>
      HttpResponse.json({ data: { content, content_text: content } }),
    ),
  )
  await edit()
  const list = find<HTMLButtonElement>('[aria-label="Bulleted list"]')
  for (const [place, isRefused] of [
    ['td', true],
    ['> p', false],
  ] as const) {
    getSelection()?.selectAllChildren(find(`${editor} ${place}`) as HTMLElement)
    await vi.waitUntil(() => list?.disabled === isRefused)
  }
})

test.each([
  ['refused', () => worker.use(http.post('*/updateMyPageHtml', () => HttpResponse.json({})))],
  ['lost', () => worker.use(http.post('*/updateMyPageHtml', () => HttpResponse.error()))],
  ['impossible', () => simulate.network('none')],
])(
  'the text is still in the editor if saving is %s, even after a visit to another page',
  async (_, fail) => {
    await edit()
    await write('New words')
    fail()
    click('#save-my-page-btn')
    await appears('.modal')
    closeModal()
    await open('home')
    await open('general-pages')
    expect(isVisible(editor)).toBe(true)
    expect(textIn(editor)).toContain('New words')
  },
)

test.each([
  ['was refused as', true],
  ['was half written when', false],
])('a story that %s the session ended is kept for its writer alone', async (_, isSent) => {
  await edit()
  await write('New words')
  worker.use(http.post('*/updateMyPageHtml', () => HttpResponse.json({ expiredToken: 1 })))
  if (isSent) {
    click('#save-my-page-btn')
    await appears('.session-box')
  }
  // The writer is Ana, whom `signedIn` signs in by default.
  const [leo, ana] = ['4410202', '4410201']
  for (const user_esid of [leo, ana]) {
    resetSession()
    signedIn({ user_esid })
    await open('home')
    await edit()
    expect(textIn(editor).includes('New words')).toBe(user_esid === ana)
  }
  click('#cancel-my-page-btn')
})

test('an unchanged plain story is no draft, even if its field has altered the line breaks', async () => {
  withBackEnd('RallyboundClass')
  const story = (content: string) =>
    worker.use(http.get('*/updateMyPage', () => HttpResponse.json({ data: { content } })))
  const read = async () => {
    await open('general-pages')
    await vi.waitUntil(() => PL.responses.personal)
    click('#mobile_personal_edit_my_story')
    await vi.waitUntil(() => fieldValue('#edit-my-page-text-general'))
    return fieldValue('#edit-my-page-text-general')
  }
  // The field turns "\r\n" into "\n", and the editor leaves out emojis.
  story('Walk 👟\r\nwith me')
  await read()
  resetSession()
  signedIn()
  withBackEnd('RallyboundClass')
  story('Newer')
  await open('home')
  expect(await read()).toBe('Newer')
  click('#cancel-my-page-btn')
})

test('after a lost answer the editor opens with the story that has arrived, not the former one', async () => {
  await edit()
  await write('New words')
  const content_text = '<p>New words</p>'
  worker.use(
    http.post('*/updateMyPageHtml', () => HttpResponse.error()),
    http.get('*/updateMyPageHtml', async () => {
      await delay(300)
      return HttpResponse.json({ data: { content_text } })
    }),
  )
  click('#save-my-page-btn')
  await appears('.question')
  press('Close')
  await vi.waitUntil(() => !find(editor)?.closest('[inert]'))
  click('#cancel-my-page-btn')
  await edit()
  expect(textIn(editor)).toBe('New words')
  click('#cancel-my-page-btn')
})

test('the editor opens with the latest story, even if it was changed elsewhere', async () => {
  await open('general-pages')
  await vi.waitUntil(() => PL.responses.personal)
  const content_text = '<p>From the web site</p>'
  worker.use(http.get('*/updateMyPageHtml', () => HttpResponse.json({ data: { content_text } })))
  await edit()
  expect(textIn(editor)).toBe('From the web site')
  // The story is changed elsewhere once more, before anything is typed here.
  const data = { content_text: '<p>And once more</p>' }
  worker.use(http.get('*/updateMyPageHtml', () => HttpResponse.json({ data })))
  simulate.resume()
  await vi.waitUntil(() => textIn(editor) === 'And once more')
  // Formatting counts as a change, too.
  getSelection()?.selectAllChildren(find(editor) as HTMLElement)
  await pause(30)
  click('#edit-my-page-text-toolbar button')
  await vi.waitUntil(isUnfinished)
  click('#cancel-my-page-btn')
})

test('the editor doesn’t open if the latest story is refused', async () => {
  await open('general-pages')
  await vi.waitUntil(() => PL.responses.personal)
  worker.use(http.get('*/updateMyPageHtml', () => HttpResponse.json({ success: false })))
  click('#mobile_personal_edit_my_story')
  await appears('.modal')
  expect(isVisible(editor)).toBe(false)
})

test('a story can’t be edited before it has loaded, nor can that of another event', async () => {
  await open('general-pages')
  await vi.waitUntil(() => PL.responses.personal)
  await open('home')
  resetEvent()
  worker.use(http.get('*/updateMyPageHtml', () => HttpResponse.error()))
  await open('general-pages')
  click('#mobile_personal_edit_my_story')
  await appears('.modal')
  expect(isVisible(editor)).toBe(false)
  expect(isVisible(`${view} .btn`)).toBe(true)
})

test('the edit button shows only one message after the end of the session', async () => {
  worker.use(http.get('*/updateMyPageHtml', () => HttpResponse.json({ expiredToken: true })))
  await open('general-pages')
  await appears('.session-box')
  closeModal()
  click('#mobile_personal_edit_my_story')
  await appears('.session-box')
  await vi.waitUntil(() => !find('#mobile_personal_edit_my_story')?.ariaBusy)
  expect(all('.modal')).toHaveLength(1)
})

test('a story stays visible when the texts of the pages are drawn again', async () => {
  await open('general-pages')
  await vi.waitUntil(() => PL.responses.personal)
  drawTexts()
  expect(textIn(view)).toContain('Tide Walkers')
})

test('a reply from before a save does not bring the old story back', async () => {
  await edit()
  await write('Newest')
  const late = Promise.withResolvers<void>()
  const answer = async () => {
    await late.promise
    return HttpResponse.json({ data: { content: 'Old', content_text: 'Old' } })
  }
  worker.use(http.get('*/updateMyPageHtml', answer, { once: true }))
  const loading = PL.getPersonalPage()
  click('#save-my-page-btn')
  await vi.waitUntil(() => textIn('.modal__title') === 'Success')
  late.resolve()
  await loading
  expect(textIn(view)).toContain('Newest')
})

// `header` has the page's photo and amounts, `link` changes its address, `rich` is the editor with formatting.
test.each([
  ['ConvioClass', { header: true, link: true, team: true, teamLink: true, rich: true }],
  ['DonorDriveClass', { header: true, link: false, team: true, teamLink: false, rich: true }],
  ['RaisinClass', { header: true, link: false, team: true, teamLink: false, rich: true }],
  ['ArtezClass', { header: false, link: false, team: true, teamLink: false, rich: false }],
  ['RallyboundClass', { header: true, link: true, team: false, teamLink: false, rich: false }],
])('%s decides what a captain finds', async (config, expected) => {
  withBackEnd(config)
  await open('home')
  await vi.waitUntil(() => PL.responses.getUserInfo)
  await open('general-pages')
  await vi.waitUntil(() => textIn(view) !== 'Loading...')
  const found = {
    header: isVisible('#personal_section'),
    link: isVisible('#personal-page-edit'),
    team: isVisible('#mobile_general_pages_selection_team'),
    teamLink: false,
    rich: isShown('#edit-my-page-content .editor'),
  }
  if (found.team) click('#mobile_general_pages_selection_team')
  found.teamLink = found.team && isVisible('#team-page-edit')
  expect(found).toEqual(expected)
  // The others load the team's page without formatting, or not at all.
  expect(requests.to('updateTeamPageHtml').length > 0).toBe(
    ['ConvioClass', 'DonorDriveClass', 'RaisinClass'].includes(config),
  )
})

test.each([
  ['personal', 'updateMyPage', '#view-my-page-content'],
  ['team', 'updateTeamPage', '#view-team-page-content'],
])('without a %s story Artez leaves no empty card', async (owner, call, card) => {
  withBackEnd('ArtezClass')
  let content = ''
  worker.use(http.get(`*/${call}`, () => HttpResponse.json({ data: { content } })))
  await open('general-pages')
  click(`#mobile_general_pages_selection_${owner}`)
  await vi.waitUntil(() => !find(card)?.checkVisibility())
  content = 'Written on the web site'
  await open('home')
  await open('general-pages')
  click(`#mobile_general_pages_selection_${owner}`)
  await vi.waitUntil(() => find(card)?.checkVisibility())
})

test('a captain edits the team’s story, and home leads there once', async () => {
  PL.routeTeamPage = true
  await open('general-pages')
  await vi.waitUntil(() => textIn('#view-team-page-text').includes('Tide Walkers'))
  click('#mobile_team_edit_my_story')
  await vi.waitUntil(() => isVisible('#edit-team-page-text-general-wysiwyg'))
  await write('We')
  click('#save-team-page-btn')
  await appears('.modal')
  expect(textIn('.modal__title')).toBe('Success')
  closeModal()
  await open('home')
  await open('general-pages')
  expect(isVisible('#general_pages_personal_segment')).toBe(true)
})

test('a retry of the team’s story also loads the missing link', async () => {
  // The page has to wait for the participant's record, which says that they are captain.
  appCfg.team_captain = false
  const once = { once: true }
  worker.use(
    http.get('*/updateTeamPageHtml', () => HttpResponse.error(), once),
    http.get('*/getTeamShortcut', () => HttpResponse.error(), once),
    http.get('*/getUserInfo', async () => void (await delay(300)), once),
  )
  await open('general-pages')
  await appears('#view-team-page-text .btn')
  expect(PL.teamPageLink).toBeUndefined()
  click('#view-team-page-text .btn')
  await vi.waitUntil(() => PL.teamPageLink && PL.teamInfo)
})

/** Saves a team name as from the dialog of the team's page. */
async function rename(name: string): Promise<void> {
  if (!find('#mobile_team_name_edit')) {
    createOLMsg({ title: 'Name', content: html`<input id="mobile_team_name_edit" />` })
  }
  type('#mobile_team_name_edit', name)
  await PL.updateTeamName()
}

test('a new team name stays when the older record of the team loads after it', async () => {
  const late = Promise.withResolvers<void>()
  const asked = vi.fn()
  const answer = async () => {
    asked()
    await late.promise
    return HttpResponse.json({ data: { team_name: 'Old Name' } })
  }
  worker.use(http.get('*/updateTeamPageHtml', answer, { once: true }))
  await open('general-pages')
  await vi.waitUntil(() => asked.mock.calls.length > 0)
  await rename('High Tide')
  late.resolve()
  // The app notices that this record is older than the name, and loads it once more.
  await vi.waitUntil(() => PL.teamInfo)
  expect(textIn('.personal_team_name')).toBe('High Tide')
})

test('a new name of the team shows everywhere, and one that is taken stays in its field', async () => {
  await open('general-pages')
  await vi.waitUntil(() => PL.teamInfo)
  await rename('Équipe')
  expect(textIn('.modaltwo .modal__message')).toContain('Only ASCII')
  click('.modaltwo .btn')
  // The demo refuses this name.
  await rename('Taken')
  expect(textIn('.modaltwo .modal__message')).toBe('The team name is already taken.')
  click('.modaltwo .btn')
  expect(fieldValue('#mobile_team_name_edit')).toBe('Taken')
  // Names may have the apostrophe that phones type, although it isn't ASCII.
  await rename('Ana’s Friends')
  expect(all('.modal')).toHaveLength(0)
  expect(textIn('.personal_team_name')).toBe('Ana’s Friends')
  expect(PL.teamInfo?.team_name).toBe('Ana’s Friends')
  expect(requests.to('updateTeamName')).toHaveLength(2)
  // A new name must not count as the loaded page of the team, whose editor would then open without the story.
  resetEvent()
  await rename('Tide Walkers')
  expect(PL.teamInfo).toBeUndefined()
})

test('a link can be copied while the page is still loading it', async () => {
  // Both handlers only delay the demo's replies.
  worker.use(
    http.get('*/updateMyPageHtml', async () => void (await delay(100))),
    http.get('*/getShortcut', async () => void (await delay(300))),
  )
  await open('general-pages')
  click('#personal-page-copy-link')
  await appears('.modal')
  expect(textIn('.modal__title')).toBe('Copy Page Link')
})

/** Lets people have a story that scrolls within its field. The styles stay, so the tests with them come last. */
async function loadLongStory(): Promise<void> {
  await import('../../assets/index.css')
  const content = '<p>One</p>'.repeat(99)
  worker.use(http.get('*/updateMyPage*', () => HttpResponse.json({ data: { content } })))
}

test.each(['ConvioClass', 'RallyboundClass'])(
  'with %s behind the event a long story always opens at its beginning',
  async (config) => {
    withBackEnd(config)
    await loadLongStory()
    await open('general-pages')
    for (const _ of ['first', 'second']) {
      click('#mobile_personal_edit_my_story')
      const field = await vi.waitUntil(() => document.activeElement?.closest('.prose, textarea'))
      await painted()
      expect(field.scrollTop).toBeLessThan(20)
      field.scrollTop = 300
      click('#cancel-my-page-btn')
    }
  },
)

test.each([
  ['first', 375, 407],
  ['last', 320, 315],
  ['first', 844, 180],
])(
  'the cursor in the %s line shows above a keyboard that leaves %i x %i px',
  async (line, ...size) => {
    await loadLongStory()
    await edit()
    const place = find(`${editor} > :${line}-child`) as HTMLElement
    place.scrollIntoView({ block: 'nearest' })
    getSelection()?.collapse(place.firstChild, 1)
    await pause(30)
    simulate.keyboard(true)
    await page.viewport(...size)
    await painted()
    const { left, top, height } = place.getBoundingClientRect()
    expect(document.elementFromPoint(left, top + height / 2)).toBe(place)
    simulate.keyboard(false)
    await page.viewport(390, 844)
    click('#cancel-my-page-btn')
  },
)
