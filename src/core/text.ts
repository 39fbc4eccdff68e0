import DOMPurify from 'dompurify'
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

/** Markup from servers: stories, notices, people's pages. Nothing in it can act or pose as the app. */
export function cleaned(outsideMarkup: string | undefined): Markup {
  return unsafeHTML(cleanMarkup(outsideMarkup ?? ''))
}

const links = /^(?:(?:https?|mailto|tel|sms):|\/\/)/i
const pictures = /^data:image\//i

/** What a story is made of. Nothing of it can be pressed or filled in, but links and films. */
const storyTags =
  `a abbr article aside b big blockquote br caption center cite code col colgroup dd del
  dfn div dl dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins kbd li mark ol p
  picture pre q s section small source span strike strong sub sup table tbody td tfoot th thead time tr
  tt u ul video audio wbr`.split(/\s+/)
const addresses = ['href', 'src', 'poster']
/** None of them names an element, so that nothing can refer to one of the app's. */
const layout =
  `align alt bgcolor border cellpadding cellspacing color colspan controls dir face height
  lang rowspan size start style title type valign width`.split(/\s+/)

/** Of the styles only what sets a text: none can take a thing out of its place in the story. */
const storyStyles: Record<string, RegExp> = {
  'text-align': /./,
  'font-weight': /./,
  'font-style': /./,
  'text-decoration-line': /./,
  display: /^block$/,
  'margin-left': /^auto$/,
  'margin-right': /^auto$/,
}

const cleaner = DOMPurify(window)
cleaner.addHook('uponSanitizeAttribute', (element, attribute) => {
  if (attribute.attrName !== 'style') return
  const { style } = element as HTMLElement
  attribute.attrValue = Object.entries(storyStyles)
    .map(([name, allowed]) => [name, style.getPropertyValue(name), allowed] as const)
    .filter(([, value, allowed]) => allowed.test(value))
    .map(([name, value]) => `${name}: ${value}`)
    .join('; ')
  attribute.keepAttr = attribute.attrValue !== ''
})

export function cleanMarkup(outsideMarkup: string, kept: string[] = []): string {
  return cleaner.sanitize(outsideMarkup, {
    ALLOWED_TAGS: storyTags,
    ALLOWED_ATTR: [...addresses, ...layout, ...kept],
    ALLOW_ARIA_ATTR: false,
    ALLOW_DATA_ATTR: false,
    ALLOWED_URI_REGEXP: new RegExp(`${links.source}|${pictures.source}`, 'i'),
    // What sizes and aligns would else have to read like an address too.
    ADD_URI_SAFE_ATTR: layout,
  })
}

/** Pictures in SVG keep their classes, which take the edition's colours. */
export function cleanPicture(svg: string): DocumentFragment {
  return DOMPurify.sanitize(svg, {
    USE_PROFILES: { svg: true, svgFilters: true },
    FORBID_TAGS: ['style', 'a'],
    ALLOW_DATA_ATTR: false,
    RETURN_DOM_FRAGMENT: true,
  }) as DocumentFragment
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
