import { expect, test } from 'vitest'
import { open } from '../../tests/open'
import { find } from '../core/drawing'
import { preventEmoji, removeEmojis } from './emoji'
import { toDocument, toMarkup } from './story-markup'
import { schema } from './story-schema'

test.each([
  ['Hi 😀 🇨🇦!', 'Hi  !'],
  ['I ❤️ 👩🏽‍⚕️ and 👨‍👩‍👧 in 🏴󠁧󠁢󠁳󠁣󠁴󠁿 ☝🏿', 'I   and  in  '],
  // The last © only looks like an emoji because of an invisible character after it, which is removed.
  ['#️⃣ 5⃣ #5 * © ® ™ ©️', '  #5 * © ® ™ ©'],
  ['मैं अपनी दादी के लिए चलती हूँ। 20 €'],
  ['ਮੇਰੀ ਦਾਦੀ, என் பாட்டி, คุณยายของฉัน, සිංහල ශ්‍රී'],
  ['£5 + 3 × 2° = ½ `~|^ \\ <b> è ß œ é'],
  ['one\n\ttwo'],
])('only emoji are removed from %j', async (typed, kept = typed) => {
  expect(removeEmojis(typed)).toBe(kept)
})

test('when an emoji is removed from a plain story, the cursor stays in place', async () => {
  await open('general-pages')
  const field = find<HTMLTextAreaElement>('#edit-team-page-text-general')
  if (!field) throw new Error('The story has no field')
  field.value = 'We 😀walk for care'
  field.setSelectionRange(5, 5)
  preventEmoji('team')
  expect(field.value).toBe('We walk for care')
  expect(field.selectionStart).toBe(3)
})

test.each([
  [
    '<p>Sums like 1+1=2, <b>été</b> and 😀 smiles</p>',
    '<p>Sums like 1+1=2, <b>été</b> and  smiles</p>',
  ],
  ['<pre>one\n  two</pre>'],
  ['<a href="https://a.example/?a=b&amp;c=d" target="_blank">https://a.example/?a=b&amp;c=d</a>'],
  ['<p style="color: red" class="hidden big" id="login">Red <font color="#f00">letters</font></p>'],
  [
    '<p>x</p><table border="1"><tbody><tr><td style="width: 50%" onclick="x()">1</td></tr></tbody></table><p>x</p>',
  ],
  ['<center><img src="https://a.example/x.png" class="left" onerror="x()"></center>'],
  ['<iframe src="https://films.example/1" allowfullscreen=""></iframe><script>x("+😀")</script>'],
  // An element without editable text comes back whole, with its emojis.
  ['<p>Hi</p><form action="/x"><input name="q"><button>Send 😀</button></form><p>After</p>'],
])('the story %s comes back from the editor', (story, expected = story) => {
  // A copy of the document counts as changed everywhere, so that all of it is written anew.
  const changed = schema.nodeFromJSON(toDocument(story).toJSON())
  expect(toMarkup(changed)).toBe(expected)
})
