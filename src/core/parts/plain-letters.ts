import { all, fieldValue } from '../drawing'
import type { Rule } from './forms'

const more = 'Æ AE, æ ae, Œ OE, œ oe, ß ss, Þ Th, þ th, Ø O, ø o, Đ D, đ d, Ð D, ð d, Ł L, ł l, ı i'
/** Letters that are more than a plain one with an accent. */
const others = new Map(more.split(', ').map((pair) => pair.split(' ') as [string, string]))

export const plainLetters = (typed: string): string =>
  typed
    .normalize('NFD')
    .replace(/([A-Za-z])\p{M}+/gu, '$1')
    .normalize('NFC')
    .replace(/\s/g, ' ')
    .replace(/[^ -~]/g, (letter) => others.get(letter) ?? letter)

/** Changes what is typed in sight of who types it; a word that a keyboard still composes comes first. */
export const rewriting =
  (change: (typed: string) => string) =>
  (event: Event): void => {
    const input = event.target as HTMLInputElement
    const written = change(input.value)
    if ((event as InputEvent).isComposing || written === input.value) return
    const cursor = change(input.value.slice(0, input.selectionStart ?? 0)).length
    input.value = written
    input.setSelectionRange(cursor, cursor)
  }

const rewrite = rewriting(plainLetters)

/** The platform takes only plain letters in these fields. */
export function takePlainLetters(fields: string): void {
  for (const field of all(fields)) {
    field.addEventListener('input', rewrite)
    field.addEventListener('compositionend', rewrite)
  }
}

/** Names what no plain letter stands for. */
export function foreignLetters(field: string): Rule {
  const [letters = ''] = /[^ -~‘’]+/.exec(fieldValue(field)) ?? []
  return {
    field,
    isBroken: letters !== '',
    message: 'letters_not_plain',
    values: { '<letters>': letters },
  }
}
