import { find } from '../core/drawing'
import { type Owner, pageNames } from './owners'

/** A digit, # or * that is drawn as a key. */
const keycap = /[#*\d]\uFE0F?\u20E3/u
/** Signs drawn as pictures. The range includes those that the phone's browser doesn't know yet. */
const picture = /\p{Emoji_Presentation}|[\u{1F000}-\u{1FAFF}]/u
/** Signs such as ☎, if they are marked to be drawn as a picture. Digits, ©, ® and ™ only lose the mark. */
const markedSign = /(?![#*\d©®™])\p{Emoji}(?=[\uFE0F\p{Emoji_Modifier}])/u
/** What belongs to the picture before: a skin tone, the region of a flag, or another picture joined to it. */
const addition = /[\uFE0F\p{Emoji_Modifier}\u{E0020}-\u{E007F}]|\u200D\p{Emoji}/u
/** Variation selectors, which say whether the sign before is drawn as a picture. */
const selector = /[\uFE0E\uFE0F]/u
export const emoji = new RegExp(
  `${keycap.source}|(?:${picture.source}|${markedSign.source})(?:${addition.source})*|${selector.source}`,
  'gu',
)

/** Removes emojis, which fundraising back ends can't store. */
export const removeEmojis = (text: string): string => text.replace(emoji, '')

/** Removes emojis from a page's plain story while people type, without moving the cursor. */
export function preventEmoji(owner: Owner): void {
  const field = find<HTMLTextAreaElement>(`#edit-${pageNames[owner]}-text-general`)
  if (!field) return
  const cleaned = removeEmojis(field.value)
  if (cleaned === field.value) return
  const cursor = removeEmojis(field.value.slice(0, field.selectionEnd)).length
  field.value = cleaned
  field.setSelectionRange(cursor, cursor)
}
