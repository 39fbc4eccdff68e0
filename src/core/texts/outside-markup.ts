import DOMPurify from 'dompurify'
import { unsafeHTML } from 'lit-html/directives/unsafe-html.js'
import { keepSpacesUnbroken } from '../../strings'
import type { Markup } from '../drawing'

/** Cleans markup from servers, such as stories, so that it can't run code, press anything or imitate the app. */
export function cleaned(outsideMarkup: string | undefined): Markup {
  // French punctuation stays on the line of its word. English has no spaces there, so nothing changes.
  return unsafeHTML(keepSpacesUnbroken(cleanMarkup(outsideMarkup ?? '')))
}

const links = /^(?:(?:https?|mailto|tel|sms):|\/\/)/i
/** Pictures within the markup */
const pictures = /^data:image\//i

/** The allowed tags. There are no buttons and fields; only links and films react to taps. */
const storyTags =
  `a abbr article aside b big blockquote br caption center cite code col colgroup dd del
  dfn div dl dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins kbd li mark ol p
  picture pre q s section small source span strike strong sub sup table tbody td tfoot th thead time tr
  tt u ul video audio wbr`.split(/\s+/)
const addresses = ['href', 'src', 'poster']
/** The allowed attributes. `id` and `class` are missing, so that the markup can't refer to the app's elements. */
const layout =
  `align alt bgcolor border cellpadding cellspacing color colspan controls dir face height
  lang rowspan size start style title type valign width`.split(/\s+/)

/** The allowed styles, which format or hide text and centre pictures; none can move an element out of the story. */
const storyStyles: Record<string, RegExp> = {
  'text-align': /./,
  'font-weight': /./,
  'font-style': /./,
  'text-decoration-line': /./,
  display: /^(?:block|none)$/,
  'margin-left': /^auto$/,
  'margin-right': /^auto$/,
}

const storyCleaner = DOMPurify(window)
storyCleaner.addHook('uponSanitizeAttribute', (element, attribute) => {
  if (attribute.attrName !== 'style') return
  const { style } = element as HTMLElement
  attribute.attrValue = Object.entries(storyStyles)
    .map(([name, allowed]) => [name, style.getPropertyValue(name), allowed] as const)
    .filter(([, value, allowed]) => allowed.test(value))
    .map(([name, value]) => `${name}: ${value}`)
    .join('; ')
  attribute.keepAttr = attribute.attrValue !== ''
})

/** Whether a frame shows nothing, like those that count the visitors of a web page. */
export const isUnseen = (frame: HTMLElement): boolean =>
  frame.matches('[width="0"], [width="1"]') ||
  frame.style.display === 'none' ||
  frame.style.visibility === 'hidden'

/** Embedded films run code of their own, so a link stands in the place of each. */
storyCleaner.addHook('beforeSanitizeElements', (element) => {
  if (!(element instanceof HTMLElement && element.matches('iframe, embed, oembed'))) return
  const film = element.getAttribute('src') ?? element.getAttribute('url') ?? ''
  if (!links.test(film) || isUnseen(element)) return
  const link = document.createElement('a')
  link.href = film
  link.textContent = element.getAttribute('title') || film
  element.after(link, ' ')
})

/** Cleans markup for stories and texts. */
export function cleanMarkup(outsideMarkup: string): string {
  return storyCleaner.sanitize(outsideMarkup, {
    ALLOWED_TAGS: storyTags,
    ALLOWED_ATTR: [...addresses, ...layout],
    ALLOW_ARIA_ATTR: false,
    ALLOW_DATA_ATTR: false,
    // Otherwise the content of a `noscript` with which the markup begins would count as text.
    FORCE_BODY: true,
    ALLOWED_URI_REGEXP: new RegExp(`${links.source}|${pictures.source}`, 'i'),
    // Without this the values of these attributes would have to match the pattern for addresses.
    ADD_URI_SAFE_ATTR: layout,
  })
}

/** Cleans an SVG picture, which keeps its classes, since the styles give them the edition's colours. */
export function cleanPicture(svg: string): DocumentFragment {
  return DOMPurify.sanitize(svg, {
    USE_PROFILES: { svg: true, svgFilters: true },
    FORBID_TAGS: ['style', 'a'],
    ALLOW_DATA_ATTR: false,
    RETURN_DOM_FRAGMENT: true,
  }) as DocumentFragment
}
