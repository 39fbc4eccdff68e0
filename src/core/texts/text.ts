import { unsafeHTML } from 'lit-html/directives/unsafe-html.js'
import { langCfg, type TextKey } from '../../strings'
import { appCfg } from '../config'
import { all, type Markup, type Target } from '../drawing'
import { fillPlaceholders } from './placeholders'

type Values = Record<string, string | number | undefined>

/** An own text, which may hold markup; the values filled into its tokens are escaped. */
export function text(key: TextKey, values?: Values): Markup {
  return unsafeHTML(filled(key, values))
}

/** An own text without its markup, for attributes and native alerts. */
export function plain(key: TextKey, values?: Values): string {
  return textOf(filled(key, values))
}

/** What a button in somebody's row says to those who hear it alone: "Check In: Ana Bell". */
export const labelFor = (name: string | null | undefined, label: TextKey, values?: Values) =>
  `${plain(label, values)}${colon()} ${name ?? ''}`

/** A label without the signs that lead over to what follows it in a line: "* City:" reads "City". */
export const bare = (label: TextKey): string =>
  plain(label)
    .replace(/^\* |[:\s]*\$?$/g, '')
    .trim()

/** French sets it apart from the word before it. */
export const colon = (): string => (appCfg.language === 'fr' ? '\u00a0:' : ':')

/** What markup says, without its tags; words that a line break parts stay apart. */
export function textOf(markup: string): string {
  if (!/[<&]/.test(markup)) return markup
  const reader = document.createElement('template')
  reader.innerHTML = markup.replace(/<(br|p|div|li)\b/gi, ' $&')
  return reader.content.textContent ?? ''
}

/**
 * Fills the texts that stand in the markup: `langId` names the key, `langBare` that of a label which
 * stands alone, `langLabel` that of the accessible name. What a screen fills itself carries none of
 * them, since this runs again at any time.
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

/** Writes an own text into its places: the login page shows sooner without the drawing of content. */
export function writeText(target: Target, key: TextKey, values?: Values): void {
  for (const element of all(target)) write(element, filled(key, values))
}

/** Most own texts are plain, and stay as they are when the others change. */
function write(element: Element, markup: string): void {
  if (/[<&]/.test(markup)) element.innerHTML = markup
  else if (element.textContent !== markup) element.textContent = markup
}

function filled(key: TextKey, values: Values = {}): string {
  const own = langCfg[appCfg.language][key] ?? ''
  let result = fillPlaceholders(own, escaped)
  for (const [token, given] of Object.entries(values)) {
    const value = String(given ?? '')
    if (appCfg.db_language === 'fr' && vowel.test(value)) {
      result = result.replaceAll(`de ${token}`, `d'${token}`)
    }
    result = result.replaceAll(token, () => escaped(value))
  }
  return result
}

/** Before one French shortens "de": "les insignes d'Ana". */
const vowel = /^[aeiouàâéèêëîïôûü]/i

/** Plain text for a place that takes markup, such as the body of an e-mail. */
export function escaped(value: string): string {
  return value.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`)
}
