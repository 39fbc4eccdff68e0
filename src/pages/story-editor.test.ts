import { beforeAll, expect, test, vi } from 'vitest'
import { cdp, server, userEvent } from 'vitest/browser'
import '../../assets/index.css'
import './general-pages.css'
import { appears, click, open } from '../../tests/open'
import { displayMsg } from '../core/dialogs/dialogs'
import { find } from '../core/drawing'
import { richEditor, type StoryEditor } from './story-editor'

let editor: StoryEditor
const area = () => find('#story') as HTMLElement

beforeAll(async () => {
  // Starts the app, which loads the texts and marks missing pictures.
  await open('login')
  document.body.innerHTML = `<div style="height: 200px"></div>
    <div class="editor"><div id="tools"></div><div id="story" class="prose"></div></div>`
  editor = richEditor(area(), find('#tools') as HTMLElement)
  // In the first 200 ms with the focus, ProseMirror takes a cursor at the very beginning for a slip of the browser.
  editor.focus()
  await new Promise((done) => setTimeout(done, 250))
})

/** The editor notices what happens in the page a moment later. */
const noticed = () => new Promise((done) => setTimeout(done, 30))
/** Opens a story with the cursor at the end of an element. */
async function edit(story: string, place: string): Promise<void> {
  editor.open(story)
  editor.focus()
  await cursorIn(place)
}
async function cursorIn(place: string): Promise<void> {
  getSelection()?.selectAllChildren(area().querySelector(place) as Element)
  getSelection()?.collapseToEnd()
  await noticed()
}
/** Types letter by letter. */
async function type(text: string): Promise<void> {
  for (const letter of text) {
    document.execCommand('insertText', false, letter)
    await noticed()
  }
}
const written = () => editor.read().replaceAll('&nbsp;', ' ')

test('typed addresses become links, even if people go on with them after a blank', async () => {
  await edit('<p>Visit</p>', 'p')
  await type(' www.tide.example/ana ')
  document.execCommand('delete')
  await noticed()
  await type('-bell. Thanks')
  expect(written()).toBe(
    '<p>Visit <a href="https://www.tide.example/ana-bell">www.tide.example/ana-bell</a>. Thanks</p>',
  )
})

test.each(['<br>Us', '🎉Us'])('a link is made of an address without %s behind it', async (more) => {
  await edit(`<p>https://a.example/x${more}</p>`, 'p')
  await type(' A')
  const link = '<a href="https://a.example/x">https://a.example/x</a>'
  expect(written()).toBe(`<p>${link}${more.replace('🎉', '')} A</p>`)
})

test('a changed story has no emojis, not even in paragraphs that stay as they were', async () => {
  await edit('<p>Hi 😀</p><p>Bye</p>', 'p:last-of-type')
  await type('!')
  expect(written()).toBe('<p>Hi </p><p>Bye!</p>')
})

test('words that people type right behind a link don’t change where it leads', async () => {
  const link = '<a href="https://tide.example/x">https://tide.example/x</a>'
  await edit(`<p>See ${link}</p>`, 'p')
  await type('now')
  expect(written()).toBe(`<p>See ${link}now</p>`)
})

test('the words of a removed link stay when people type on', async () => {
  await edit('<p>See <a href="https://tide.example">our page</a></p>', '[role=link]')
  await appears('#tools input')
  click('#tools [aria-label="Remove link"]')
  await type('s')
  expect(written()).toBe('<p>See our pages</p>')
})

test('a typed address counts if people tap a button of the editor next', async () => {
  await edit('<p>See <a href="https://tide.example">our page</a></p>', '[role=link]')
  ;((await appears('#tools input')) as HTMLInputElement).select()
  await type('walk.example')
  click('#tools [aria-label=Bold]')
  expect(written()).toContain('<a href="https://walk.example">our page')
})

test.each([
  '<iframe src="https://films.example/1" title="Our walk"></iframe>',
  '<oembed url="https://films.example/2"></oembed>',
  '<video controls=""><source src="https://films.example/3"></video>',
])('the film %s shows, and can be cut out and pasted', async (film) => {
  await edit(`<p>${film}</p><p>One</p>`, 'p')
  getSelection()?.selectAllChildren(area().firstElementChild as Element)
  await noticed()
  const clipboardData = new DataTransfer()
  for (const action of ['cut', 'paste']) {
    area().dispatchEvent(new ClipboardEvent(action, { clipboardData, cancelable: true }))
    await cursorIn('p:last-of-type')
  }
  await vi.waitUntil(() => area().querySelector('p:last-of-type img'))
  expect(area().querySelector('img')?.offsetWidth).toBe(160)
  expect(written()).toBe(`<p><br></p><p>One${film}</p>`)
})

test.each([
  '<iframe src="https://count.example" width="1" height="1"></iframe>',
  '<noscript><img src="https://count.example/1.gif" alt="Count"></noscript>',
])('what counts visitors neither shows nor loads, and stays: %s', async (hidden) => {
  const story = `<p>Us${hidden}</p>`
  await edit(story, 'p')
  expect(area().querySelector('img')?.outerHTML).toContain('<img alt=""')
  await type('!')
  expect(written()).toBe(`<p>Us${hidden}!</p>`)
})

// The browser's command for typing works where keys don't.
test.skipIf(server.browser === 'webkit')('people can type where they tap on a film', async () => {
  await edit(
    '<p>A</p><p>B</p><p><iframe src="https://films.example/1" title="Our walk"></iframe></p>',
    'p',
  )
  await userEvent.click(area().lastElementChild as Element, { position: { x: 3, y: 10 } })
  await userEvent.keyboard('Us')
  expect(area().textContent).toBe('ABUs')
})

test('people type on where they were after a tap on a dialog’s button', async () => {
  await edit('<p>One</p><p>Two</p>', 'p:last-of-type')
  displayMsg('Saved', 'Notice', 'OK')
  // A tap moves the selection.
  getSelection()?.selectAllChildren(find('.modal .btn') as Element)
  click('.modal .btn')
  await noticed()
  expect(getSelection()?.anchorNode?.textContent).toBe('Two')
})

test('a picture within the story comes back', async () => {
  const picture = `<img src="data:image/png;base64,${btoa('x'.repeat(300))}" alt="">`
  await edit(`<p>Me ${picture}</p>`, 'p')
  await type('us')
  expect(written()).toBe(`<p>Me ${picture}us</p>`)
})

test.each([
  '<p><img src="data:image/png;base64,AAAAA" alt=""></p>',
  '<p><span style="color: red"">A</span></p>',
])('the damaged markup %s doesn’t keep a story from opening', async (story) => {
  await edit(story, 'p')
  expect(written()).toBe(story)
})

test('a changed word leaves the colours of others, and bold text can be made plain', async () => {
  await edit('<p>One</p><p><span style="color: red; font-weight: bold">Two</span></p>', 'p')
  await type('s')
  expect(written()).toBe('<p>Ones</p><p><span style="color: red; font-weight: bold">Two</span></p>')
  getSelection()?.selectAllChildren(area().querySelector('span') as Element)
  await noticed()
  click('#tools [aria-label=Bold]')
  expect(written()).toBe('<p>Ones</p><p><span style="color: red;">Two</span></p>')
})

test('an untouched story stays as it was, even if a picture can’t be loaded', async () => {
  const story = 'Me<br><img src="data:image/png;base64,AAAA" alt="">'
  await edit(story, 'div')
  await vi.waitUntil(() => area().querySelector('.missing'))
  // People would delete the empty place of a picture that they don't see.
  expect(area().querySelector('.missing')?.checkVisibility()).toBe(true)
  expect(written()).toBe(story)
  // The next opening tries to load it again.
  editor.open(story)
  expect(area().querySelector('.missing')).toBeNull()
})

test('a corrected address leads where it says', async () => {
  const link = (address: string) => `<a href="${address}" target="_blank">${address}</a>`
  await edit(`<p>See ${link('https://tide.example/anna')}</p>`, '[role=link]')
  for (const _ of 'na') document.execCommand('delete')
  await noticed()
  await type('a now')
  expect(written()).toBe(`<p>See ${link('https://tide.example/ana')} now</p>`)
})

const table = (...cells: string[]) =>
  `<table><tbody><tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr></tbody></table>`
test('Backspace, lists and pasted lines leave a table whole', async () => {
  await edit(`<p>One</p>${table('A', 'B')}`, 'td:last-child p')
  getSelection()?.collapseToStart()
  await type('1. ')
  for (const _ of '1. And more') {
    const backspace = { key: 'Backspace', keyCode: 8, cancelable: true }
    if (area().dispatchEvent(new KeyboardEvent('keydown', backspace))) {
      document.execCommand('delete')
    }
    await noticed()
  }
  const clipboardData = new DataTransfer()
  clipboardData.setData('text/plain', 'C\nD')
  area().dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true }))
  expect(written()).toBe(`<p>One</p>${table('A', 'C<br>D')}`)
})

test.each([
  '<p>Us<br><img src="https://a.example/x.png"></p><b style="color: red"><p>One</p></b><!-- end -->',
  'One<br><br>Two<hr><ul>\n<li>A<ul><li>B</li></ul></li></ul>',
  `${table('A', '')}<figure><img src="https://a.example/x.png"><figcaption>Us</figcaption></figure>`,
])('a new word leaves the rest of the story %s', async (story) => {
  await edit(`${story}<p id="last">A</p>`, '.ProseMirror > p:last-child')
  await type(' word')
  expect(written()).toBe(`${story}<p id="last">A word</p>`)
})

test.each([
  '<p>See <a href="https://a.example/x">https://a.example/<wbr>x<br></a>us</p>',
  '<p>See <a href="https://a.example"><span style="font-weight: 400"><b>us</b></span></a></p>',
  '<p>See <a href="https://a.example">us <b>all</b></a> H<sub>2</sub>O<br><br></p>',
  '<p>See <a href="https://a.example" class="icon"></a><a href="//x"><i class="icon"></i></a> <i class="icon"> </i> us</p>',
  '<pre>one\n  two</pre>',
  '<pre>one\n  two\n</pre>',
  '<p><span data-format="link">See</span> us</p>',
])('a new letter leaves the formats of its paragraph %s', async (story) => {
  await edit(story, '.ProseMirror > *')
  getSelection()?.collapse(area().firstElementChild, 0)
  await noticed()
  await type('A')
  expect(written()).toBe(story.replace(/>(?=[^<])/, '>A'))
})

test.each([
  [
    '<a href="https://news.example"><h3>News</h3><p>Read on</p></a>',
    '<h3><a href="https://news.example">News</a></h3><p><a href="https://news.example">Read on</a></p>',
  ],
  [
    '<p class="x" style="color: red"><a href="//a.example"><img><i></i></a><img src="https://a.example/x.png" alt="" width="60"></p>',
    '<p><img src="https://a.example/x.png" alt="" width="60"></p>',
  ],
  ['<p>A<a href="//a.example"><br></a>B</p>', '<p>A<br>B</p>'],
])('pasted markup %s arrives as %s', async (markup, expected) => {
  await edit('', 'p')
  const clipboardData = new DataTransfer()
  clipboardData.setData('text/html', markup)
  area().dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true }))
  expect(written()).toBe(expected)
})

/** Types as phones do, which don't name keys: ← is Backspace, ↵ Enter; ⇤ goes to the beginning, ⇔ selects. */
async function press(keys: string, place: string): Promise<void> {
  const inputs: Record<string, string> = { '←': 'deleteContentBackward', '↵': 'insertParagraph' }
  for (const key of keys) {
    const event = new InputEvent('beforeinput', { inputType: inputs[key], cancelable: true })
    if (key === '⇤') getSelection()?.collapse(area().querySelector(place), 0)
    else if (key === '⇔') getSelection()?.selectAllChildren(area().querySelector(place) as Element)
    else if (!inputs[key]) await type(key)
    else {
      // The browser deletes what the editor leaves to it.
      if (area().dispatchEvent(event)) document.execCommand('delete')
      await noticed()
    }
  }
}
const film = '<iframe src="https://films.example/1"></iframe>'
const broken = (end: string) => `<a href="https://a.example/x">https://a.example/<wbr>${end}</a>`
const light = (text: string) => `<span style="font-weight: 300">${text}</span>`
const figure = (caption: string) => `<figure>${film}<figcaption>${caption}</figcaption></figure>`
test.each([
  [`<p>A</p><p>${film}</p>`, 'p + p', '⇤←', `<p>A${film}</p>`],
  ['<p>A</p><h2>B</h2>', 'h2', '⇤←', '<p>AB</p>'],
  [figure('A'), 'figcaption', '←←B', figure('B')],
  ['<p>A</p>', 'p', '⇤↵', '<p><br></p><p>A</p>'],
  ['<p>A</p><!-- end -->', 'p', '↵ ↵B', '<p>A</p><p> <br></p><p>B</p><!-- end -->'],
  ['<blockquote>A</blockquote>', 'blockquote', '↵↵B', '<blockquote>A</blockquote><p>B</p>'],
  ['<ul><li>A</li><li>B</li></ul><p>C</p>', 'ul', '⇔←D', '<ul><li>D</li></ul><p>C</p>'],
  [broken('x'), '[role=link]:last-child', '⇤A', broken('Ax')],
  ['<div id="x"><p>A</p><p>B</p></div>', 'p + p', '←C', '<div id="x"><p>A</p><p>C</p></div>'],
  ['<a href="//x" style="font-weight: 700">A</a>B', 'div', 'C', '<a href="//x"><b>A</b></a>BC'],
  [`<b>A${light('B')}</b>`, 'div', 'C', `<b>A</b>${light('BC')}`],
  ['<a href="//a.example"><p>A</p></a>', 'p', '⇤B', '<a href="//a.example"><p>BA</p></a>'],
  ['<ul><ul><li>A</li></ul></ul>', 'ul ul li', '↵↵B', '<ul><ul><li>A</li></ul><li>B</li></ul>'],
])('in %s at %s the keys %s lead to %s', async (story, place, keys, expected) => {
  await edit(story, place)
  await press(keys, place)
  expect(written()).toBe(expected)
})

test.each([
  [`<p>One</p><p>Two${film}</p>`, `<p>OAndwo${film}</p>`],
  [table('One', 'Two'), table('OAnd', 'wo')],
])('a dictated word replaces what is selected in %s', async (story, expected) => {
  await edit(story, 'p')
  const texts = [...area().querySelectorAll('p')].filter((text) => text.textContent)
  const [first, last] = texts.map((text) => text.firstChild as Text)
  getSelection()?.setBaseAndExtent(first, 1, last, 1)
  await noticed()
  expect(getSelection()?.focusNode).toBe(last)
  const word = { inputType: 'insertText', data: 'And', cancelable: true }
  if (area().dispatchEvent(new InputEvent('beforeinput', word))) {
    document.execCommand('insertText', false, 'And')
  }
  await noticed()
  expect(written()).toBe(expected)
})

test('nothing stays selected after a deletion that begins at the end of a cell', async () => {
  await edit(table('One', 'Two'), 'p')
  const [first, last] = [...area().querySelectorAll('td p')].map((text) => text.firstChild as Text)
  getSelection()?.setBaseAndExtent(first, 3, last, 1)
  await noticed()
  await press('←', 'td')
  expect([written(), getSelection()?.isCollapsed]).toEqual([table('One', 'wo'), true])
})

test('cells that people make bold, and delete again after undoing it, stay apart', async () => {
  await edit(table('One', 'Two'), 'p')
  getSelection()?.selectAllChildren(area().querySelector('table') as Element)
  await noticed()
  click('#tools [aria-label=Bold]')
  await press('←', 'td')
  // Undoes the deletion: one of the two is the system's own key.
  for (const key of [{ ctrlKey: true }, { metaKey: true }]) {
    area().dispatchEvent(new KeyboardEvent('keydown', { key: 'z', ...key }))
  }
  await press('←', 'td')
  expect(written()).toBe(table('<br>', '<br>'))
})

test('what people write anew in emptied cells is bold if that was', async () => {
  await edit(table('<b>One</b>', '<b>Two</b>'), 'p')
  getSelection()?.selectAllChildren(area().querySelector('table') as Element)
  await noticed()
  await press('←A', 'td')
  expect(written()).toBe(table('<b>A</b>', '<br>'))
})

test('a phone hears of Enter as a key, for the next capital letter', async () => {
  await edit('<p>One</p>', 'p')
  const enter = new KeyboardEvent('keydown', { key: 'Enter', keyCode: 13, cancelable: true })
  expect(area().dispatchEvent(enter)).toBe(true)
})

// Only Chromium's driver composes words.
test.skipIf(server.browser === 'webkit')('a phone composes behind a linked icon', async () => {
  const story = (words: string) => `<p><a href="//x"><i class="icon"></i>${words}</a></p>`
  await edit(story('Us'), 'p')
  getSelection()?.collapse(area().querySelector('[role=link]:last-child'), 0)
  await noticed()
  for (const text of ['A', 'An', 'And ']) {
    const end = text.length
    await cdp().send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end })
    await noticed()
  }
  await cdp().send('Input.insertText', { text: 'And ' })
  await noticed()
  expect(written()).toBe(story('And Us'))
})

test('a figure whose picture is missing stays as it is drawn', async () => {
  await edit(
    '<figure><img src="data:image/png,x"><figcaption>One</figcaption></figure>',
    'figcaption',
  )
  const figure = area().querySelector('figure')
  await vi.waitFor(() => expect(figure?.querySelector('.missing')).not.toBeNull())
  await noticed()
  expect(area().querySelector('figure')).toBe(figure)
})

test('lines in place of a word that is being composed are left to the browser', async () => {
  await edit('<p>One</p>', 'p')
  area().dispatchEvent(new InputEvent('beforeinput', { data: 'Two\nThree' }))
  expect(written()).toBe('<p>One</p>')
})

test('what is cut out comes back with its blanks, and as text with its lines', async () => {
  const story = '<p>One <b>two<br>three </b>four</p>'
  await edit(story, 'p')
  getSelection()?.selectAllChildren(area().querySelector('b') as Element)
  await noticed()
  const clipboardData = new DataTransfer()
  for (const action of ['cut', 'paste']) {
    area().dispatchEvent(new ClipboardEvent(action, { clipboardData, cancelable: true }))
  }
  expect(written()).toBe(story)
  expect(clipboardData.getData('text/plain')).toBe('two\nthree ')
})

test.each([
  ['', 'One\n\nTwo', '<p>One</p><p><br></p><p>Two</p>'],
  [
    '<p>https://a.example/1</p>',
    'b.example/2',
    '<p><a href="https://b.example/2">b.example/2</a></p>',
  ],
])('in a selected story %s the pasted text %s leads to %s', async (story, text, expected) => {
  await edit(story, 'p')
  getSelection()?.selectAllChildren(area().firstElementChild as Element)
  await noticed()
  const clipboardData = new DataTransfer()
  clipboardData.setData('text/plain', text)
  area().dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true }))
  expect(written()).toBe(expected)
})

test('people write a deleted story anew without its heading', async () => {
  await edit('<h2>One</h2><p>Two</p>', 'p')
  document.execCommand('selectAll')
  await noticed()
  await press('←A', 'p')
  expect(written()).toBe('<p>A</p>')
})

test.each([
  [
    '<div><div id="x"><p>A</p><p>B</p></div></div>',
    '<div><div id="x"><ul><li>A</li></ul><p>B</p></div></div>',
  ],
  ['<ul><li>A</li>B</ul>', '<p>A</p><ul>B</ul>'],
  ['<ol><li>A</li></ol><!-- end -->', '<ul><li>A</li></ul><!-- end -->'],
])('for the first text of %s the button for lists leads to %s', async (story, expected) => {
  await edit(story, 'p')
  click('#tools [aria-label="Bulleted list"]')
  expect(written()).toBe(expected)
})

test('a selected story becomes a list, and text again', async () => {
  await edit('<p>One</p><p>Two</p>', 'p')
  const selectAll = { key: 'a', keyCode: 65, ctrlKey: true, cancelable: true }
  if (area().dispatchEvent(new KeyboardEvent('keydown', selectAll))) {
    document.execCommand('selectAll')
  }
  await noticed()
  click('#tools [aria-label="Bulleted list"]')
  expect(written()).toBe('<ul><li>One</li><li>Two</li></ul>')
  click('#tools [aria-label="Bulleted list"]')
  expect(written()).toBe('<p>One</p><p>Two</p>')
})

test.each([
  ['One<br>Two<br>Three', 'One<ul><li>Two</li><li>A</li></ul>Three'],
  [
    '<div>Zero<br>One<br>Two<br>Three<br>Four</div><!-- end -->',
    '<div>Zero<br>One</div><ul><li><div>Two</div></li><li><div>A</div></li></ul><div>Three<br>Four</div><!-- end -->',
  ],
])('of the lines in %s only the one with the cursor begins a list', async (story, expected) => {
  await edit(story, 'div')
  const lines = [...(area().firstElementChild?.childNodes ?? [])]
  getSelection()?.collapse(lines.find((line) => line.textContent === 'Two') as Text, 3)
  await noticed()
  click('#tools [aria-label="Bulleted list"]')
  await press('↵A', 'li')
  expect(written()).toBe(expected)
})

test('no list begins in a caption, and none of the lines above takes it in', async () => {
  const makeList = () => click('#tools [aria-label="Bulleted list"]')
  await edit(`One<br>Two${figure('A')}`, 'figcaption')
  makeList()
  expect(written()).toBe(`One<br>Two${figure('A')}`)
  const ends = ['div', 'figcaption'].map((part) => area().querySelector(part)?.lastChild as Text)
  getSelection()?.setBaseAndExtent(ends[0], 0, ends[1], 1)
  await noticed()
  makeList()
  expect(written()).toBe(`One<ul><li>Two</li></ul>${figure('A')}`)
})
