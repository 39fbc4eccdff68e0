import { unsafeHTML } from 'lit-html/directives/unsafe-html.js'
import { langCfg, type TextKey } from '../../strings'
import { appCfg } from '../config'
import { all, type Markup, type Target } from '../drawing'
import { fillPlaceholders } from './placeholders'

type Values = Record<string, string | number | undefined>

/** A text of the app, with markup; values are escaped and fill its placeholders. */
export function text(key: TextKey, values?: Values): Markup {
  return unsafeHTML(filled(key, values))
}

/** A text of the app without markup, for attributes and the device. */
export function plain(key: TextKey, values?: Values): string {
  return textOf(filled(key, values))
}

/** The accessible name of a button in a person's row: "Check In: Ana Bell". */
export const labelFor = (name: string | null | undefined, label: TextKey, values?: Values) =>
  `${plain(label, values)}${colon()} ${name ?? ''}`

/** A label without its star, colon or dollar sign: "* City:" becomes "City". */
export const bare = (label: TextKey): string =>
  plain(label)
    .replace(/^\* |[:\s]*\$?$/g, '')
    .trim()

/** A colon; in French there is a space before it. The `language` of Spanish editions is "fr", too. */
export const colon = (): string =>
  appCfg.language === 'fr' && appCfg.db_language !== 'es' ? '\u00a0:' : ':'

/** The text of markup, with blanks in place of line breaks. */
export function textOf(markup: string): string {
  if (!/[<&]/.test(markup)) return markup
  const reader = document.createElement('template')
  reader.innerHTML = markup.replace(/<(br|p|div|li)\b/gi, ' $&')
  return reader.content.textContent ?? ''
}

/**
 * Fills in the texts of static markup. `langId` is the key of an element's text, `langBare` that of a label
 * without its colon, and `langLabel` that of its accessible name. This runs again whenever texts change, so
 * elements that code fills must not have these attributes.
 */
export function drawTexts(within: ParentNode = document): void {
  const keyOf = (element: Element, name: string) => element.getAttribute(name) as TextKey
  for (const element of within.querySelectorAll('[langId]')) {
    const key = keyOf(element, 'langId')
    if (element.hasAttribute('placeholder')) element.setAttribute('placeholder', plain(key))
    else write(element, filled(key))
  }
  for (const element of within.querySelectorAll('[langBare]')) {
    write(element, escaped(bare(keyOf(element, 'langBare'))))
  }
  for (const element of within.querySelectorAll('[langLabel]')) {
    element.setAttribute('aria-label', plain(keyOf(element, 'langLabel')))
  }
}

/** Writes a text of the app into elements. */
export function writeText(target: Target, key: TextKey, values?: Values): void {
  for (const element of all(target)) write(element, filled(key, values))
}

/** Writes text or markup; unchanged text isn't written again. */
function write(element: Element, markup: string): void {
  if (/[<&]/.test(markup)) element.innerHTML = markup
  else if (element.textContent !== markup) element.textContent = markup
}

function filled(key: TextKey, values: Values = {}): string {
  const own = langCfg[appCfg.language][key] ?? ''
  // The app fills some placeholders itself, such as ":event_name"; `values` fill the others.
  let result = fillPlaceholders(own, escaped)
  for (const [token, given] of Object.entries(values)) {
    const value = String(given ?? '')
    // `language` is "fr" in Spanish editions, too, because their texts replace the French ones.
    if (appCfg.db_language === 'fr' && vowel.test(value)) {
      result = result.replaceAll(`de ${token}`, `d'${token}`)
    }
    result = result.replaceAll(token, () => escaped(value))
  }
  return result
}

/** French shortens "de" before a vowel: "les insignes d'Ana". */
const vowel = /^[aeiouàâéèêëîïôûü]/i

/** Plain text for a place that takes markup, such as the body of an e-mail. */
export function escaped(value: string): string {
  return value.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`)
}
