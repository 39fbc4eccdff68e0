import { unsafeHTML } from 'lit-html/directives/unsafe-html.js'
import { langCfg, type TextKey } from '../strings'
import { appCfg } from './config'
import { all, draw, type Markup } from './drawing'
import { fillPlaceholders } from './placeholders'

type Values = Record<string, string | number | undefined>

/** An own text, which may hold markup; the values filled into its tokens are escaped. */
export function text(key: TextKey, values?: Values): Markup {
  return unsafeHTML(filled(key, values, escaped))
}

/** The same text for places that take no markup: attributes, native alerts. */
export function plain(key: TextKey, values?: Values): string {
  return textOf(filled(key, values, escaped))
}

/** A label without the signs that lead over to what follows it in a line: "* City:" reads "City". */
export const bare = (label: TextKey): string =>
  plain(label)
    .replace(/^\* |[:\s]*\$?$/g, '')
    .trim()

/** What markup says, without its tags; words that a line break parts stay apart. */
export function textOf(markup: string): string {
  const reader = document.createElement('template')
  reader.innerHTML = markup.replace(/<(br|p|div|li)\b/gi, ' $&')
  return reader.content.textContent ?? ''
}

/**
 * Fills the texts that stand in the markup: `langId` names the key, `langBare` that of a label which
 * stands alone, `langLabel` that of the accessible name. What a screen fills itself carries none of
 * them, since this runs again at any time.
 */
export function drawTexts(): void {
  for (const element of all('[langId]')) {
    const key = element.getAttribute('langId') as TextKey
    if (element.hasAttribute('placeholder')) element.setAttribute('placeholder', plain(key))
    else draw(element, text(key))
  }
  for (const element of all('[langBare]')) {
    draw(element, bare(element.getAttribute('langBare') as TextKey))
  }
  for (const element of all('[langLabel]')) {
    element.setAttribute('aria-label', plain(element.getAttribute('langLabel') as TextKey))
  }
}

function filled(key: TextKey, values: Values = {}, prepare: (value: string) => string): string {
  const own = langCfg[appCfg.language][key] ?? langCfg.en[key] ?? ''
  let result = fillPlaceholders(own, prepare)
  for (const [token, value] of Object.entries(values)) {
    result = result.replaceAll(token, () => prepare(String(value ?? '')))
  }
  return result
}

/** Plain text for a place that takes markup, such as the body of an e-mail. */
export function escaped(value: string): string {
  return value.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`)
}
