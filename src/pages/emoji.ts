import { find } from '../core/drawing'
import { type Owner, pageNames } from './owners'

/**
 * Matches keycaps, and pictures with skin tones, flags and joined parts. Signs such as ☎ only match if they are
 * marked to be drawn as a picture; digits, ©, ® and ™ never match.
 */
const emoji =
  /[#*\d]\uFE0F?\u20E3|(?:\p{Emoji_Presentation}|[\u{1F000}-\u{1FAFF}]|(?![#*\d©®™])\p{Emoji}(?=[\uFE0F\p{Emoji_Modifier}]))(?:[\uFE0F\p{Emoji_Modifier}\u{E0020}-\u{E007F}]|\u200D\p{Emoji})*|[\uFE0E\uFE0F]/gu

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
