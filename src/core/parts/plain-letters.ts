import { all, fieldValue } from '../drawing'
import type { Rule } from './forms'

const more = 'Æ AE, æ ae, Œ OE, œ oe, ß ss, Þ Th, þ th, Ø O, ø o, Đ D, đ d, Ð D, ð d, Ł L, ł l, ı i'
/** Letters that don't become plain by removing an accent, with their replacements. */
const others = new Map(more.split(', ').map((pair) => pair.split(' ') as [string, string]))

/** Replaces special letters by plain ones. `[^ -~]` matches all but printable ASCII. */
export const plainLetters = (typed: string): string =>
  typed
    .normalize('NFD')
    .replace(/([A-Za-z])\p{M}+/gu, '$1')
    .normalize('NFC')
    .replace(/\s/g, ' ')
    .replace(/[^ -~]/g, (letter) => others.get(letter) ?? letter)

/** Returns a listener that rewrites a field while people type, except during the composition of a word. */
export const rewriting =
  (change: (typed: string) => string) =>
  (event: Event): void => {
    const input = event.target as HTMLInputElement
    const typed = input.value
    const written = change(typed)
    if ((event as InputEvent).isComposing || written === typed) return
    const end = input.selectionEnd ?? 0
    const cursor = change(typed.slice(0, end)).length
    let start = 0
    while (written[start] === typed[start]) start++
    // Types the new letters, because an iPhone sends no `change` for those that a script has set. That isn't possible
    // without the focus, as when the phone fills in several fields, nor beyond `maxlength`.
    input.setSelectionRange(start, end)
    if (input === document.activeElement) {
      document.execCommand('insertText', false, written.slice(start, cursor))
    }
    if (input.value !== written) input.value = written
    input.setSelectionRange(cursor, cursor)
  }

const rewrite = rewriting(plainLetters)

/** Replaces special letters while people type, for fields in which the platform only accepts plain ones. */
export function takePlainLetters(fields: string): void {
  for (const field of all(fields)) {
    field.addEventListener('input', rewrite)
    field.addEventListener('compositionend', rewrite)
  }
}

/**
 * A rule that is broken by letters without a plain replacement, and names them. Curly apostrophes are allowed,
 * because they are sent as straight ones.
 */
export function foreignLetters(field: string): Rule {
  const [letters = ''] = /[^ -~‘’]+/.exec(fieldValue(field)) ?? []
  return {
    field,
    isBroken: letters !== '',
    message: 'letters_not_plain',
    values: { '<letters>': letters },
  }
}
