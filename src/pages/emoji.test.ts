import { expect, test } from 'vitest'
import { open, type } from '../../tests/open'
import { find } from '../core/drawing'
import { preventEmoji, removeEmojis } from './emoji'
import { forEditor, fromEditor } from './story-markup'

test.each([
  ['a+b=c', 'abc'],
  ['<p>Été</p>', '<p>Été</p>'],
  ['one\ntwo', 'onetwo'],
  ['e\u0301', 'e'],
  ['&zwj;a&zwj; &amp;', 'a &amp;'],
  ['$5 ^ €5 £5 😀', '$5 ^ 5 5 '],
])('of the plain text %j this is kept: %j', (text, kept) => {
  expect(removeEmojis(text)).toBe(kept)
})

test.each([
  ['Hi 😀 🇨🇦!', 'Hi  !'],
  ['\u2764\uFE0F', '\uFE0F'],
  ['#\uFE0F\u20E3 5\u20E3 #5', '  #5'],
  ['<a> \\ [b]', 'a  [b]'],
  ['é è ë ß œ ü ñ', 'é     ü ñ'],
  ['¤ \uFE0E¤', '¤ '],
])('while %j is typed in a plain story, this stays: %j', async (typed, kept) => {
  await open('general-pages')
  const field = '#edit-team-page-text-general'
  type(field, typed)
  preventEmoji('team')
  expect(find<HTMLTextAreaElement>(field)?.value).toBe(kept)
})

test.each([
  [
    '<p>Sums like 1+1=2, <b>été</b> and 😀 smiles</p>',
    '<p>Sums like 1+1=2, <b>été</b> and  smiles</p>',
  ],
  ['<p>one\ntwo</p>', '<p>one two</p>'],
  ['<pre>one\n  two</pre>', '<pre>one<br>  two</pre>'],
  ['<p>e\u0301te\u0301</p>', '<p>été</p>'],
  ['<a href="https://a.example/?a=b&amp;c=d" target="_blank">https://a.example/?a=b&amp;c=d</a>'],
  ['<p style="color: red" class="hidden big" id="login">Red <font color="#f00">letters</font></p>'],
  ['<table border="1"><tbody><tr><td style="width: 50%" onclick="x()">1</td></tr></tbody></table>'],
  ['<center><img src="https://a.example/x.png" class="left" onerror="x()"></center>'],
  ['<iframe src="https://films.example/1" allowfullscreen=""></iframe><script>x("+😀")</script>'],
  ['<form action="/x"><input name="q"><button>Send 😀</button></form><p>After</p>'],
])('the story %s comes back from the editor', (story, expected = story) => {
  const shown = forEditor(story)
  expect(shown).not.toMatch(/ (?:style|id|on\w+|target)=|<(?:script|iframe|form|input)/)
  expect(fromEditor(shown)).toBe(expected)
})
