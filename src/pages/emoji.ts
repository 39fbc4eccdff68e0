import { find } from '../core/drawing'
import { type Owner, pageNames } from './owners'

/**
 * Keys in a frame, then pictures with their skin tones, flags and what they are joined with. Signs such
 * as ☎ count where they are to be drawn as a picture; digits, ©, ® and ™ never do.
 */
const emoji =
  /[#*\d]\uFE0F?\u20E3|(?:\p{Emoji_Presentation}|[\u{1F000}-\u{1FAFF}]|(?![#*\d©®™])\p{Emoji}(?=[\uFE0F\p{Emoji_Modifier}]))(?:[\uFE0F\p{Emoji_Modifier}\u{E0020}-\u{E007F}]|\u200D\p{Emoji})*|[\uFE0E\uFE0F]/gu

/** Fundraising back ends can't keep them; all else that people write stays. */
export const removeEmojis = (text: string): string => text.replace(emoji, '')

/** Cleans the plain story of a page while it is typed; the cursor stays where the person writes. */
export function preventEmoji(owner: Owner): void {
  const field = find<HTMLTextAreaElement>(`#edit-${pageNames[owner]}-text-general`)
  if (!field) return
  const cleaned = removeEmojis(field.value)
  if (cleaned === field.value) return
  const cursor = removeEmojis(field.value.slice(0, field.selectionEnd)).length
  field.value = cleaned
  field.setSelectionRange(cursor, cursor)
}
