import { find } from '../core/drawing'
import { type Owner, pageNames } from './owners'

/** Emoji and pictographs; a key with its frame counts as one. */
const pictographs =
  /[\u{10000}-\u{10FFFF}]|[\u0023-\u0039]\uFE0F?\u20E3|[©®‼⁉™ℹ\u2190-\u21FF⌚⌛⌨⏏\u23E9-\u23F3\u23F8-\u23FAⓂ▪▫▶◀\u25FB-\u25FE\u2600-\u27BF⤴⤵⬅⬆⬇⬛⬜⭐⭕〰〽㊗㊙]/gu
const symbols = /\uFE0E¤|[\\<>¢£¥§«°¶»Ππ„•‰₩€₽℅∆√■□▪○●《》]/g
/** The fundraising back ends that keep plain text can't keep these. */
const letters = /[ÀÂÃÄÅÆĀàâãäåæāÇĆČçćčÈÊËĒĖĘèêëēėęÌÎÏĪĮìîïīįŁłŃńÒÔÖÕØŌŒòôöõøōœŚŠßśšÙÛŪùûūŸÿŹŻŽźżž]/g

/** Cleans the plain story of a page while it is typed. */
export function preventEmoji(owner: Owner): void {
  const field = find<HTMLTextAreaElement>(`#edit-${pageNames[owner]}-text-general`)
  if (!field) return
  const cleaned = field.value.replace(pictographs, '').replace(symbols, '').replace(letters, '')
  // Writing the same text back would move the cursor.
  if (cleaned !== field.value) field.value = cleaned
}

/** Leaves letters, numbers, punctuation and blanks. */
export function removeEmojis(text: string): string {
  return text.replace(/[^\p{L}\p{N}\p{P}\p{Z}^$<>]/gu, '').replaceAll('&zwj;', '')
}

/** The same for what stands between the tags of a story, where sums and addresses stay whole. */
export function withoutEmojis(written: string): string {
  const inOneLine = written.replace(/[\t\r\n]+/g, ' ')
  // Letters with an accent of their own become one character, which stays.
  return inOneLine.normalize('NFC').replace(/[^\x20-\x7E]+/g, removeEmojis)
}
