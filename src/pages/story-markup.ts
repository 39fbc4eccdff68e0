import { cleanMarkup } from '../core/texts/outside-markup'
import { removeEmojis } from './emoji'

// Stories are also written on the web site, with colours, tables and films. The editor shows a simplified copy,
// in which the class of an element names its original markup. `fromEditor` restores that.

/** The original markup of all elements that have been simplified. A class ends with the place in this list. */
const originals: string[] = []
/** People may still paste what they copied before the app's last start, which had a list of its own. */
const mark = `kept-${Date.now()}-`

/** The elements that the editor keeps; it would rename or drop all others. */
const editable = new Set(
  `A B I U S EM STRONG SMALL SUB SUP SPAN P DIV H1 H2 H3 H4 H5 H6 UL OL LI DL DT DD BLOCKQUOTE PRE BR
   HR IMG TABLE CAPTION COLGROUP COL THEAD TBODY TFOOT TR TH TD FIGURE FIGCAPTION SECTION ARTICLE
   HEADER FOOTER ASIDE`.split(/\s+/),
)
const films = 'iframe, oembed, object, embed, video, audio'
/** Elements without editable text, which the editor shows as pictures. */
const closed = `${films}, picture, svg, math, canvas, map, form, input, button, select, textarea, details,
  dialog, script, noscript, style, link, meta, template`

/** Returns the simplified copy of a story. */
export function forEditor(story: string): string {
  const { content } = parsed(story)
  const spans = 'span[style]:not(:has(p, div, li))'
  content.querySelectorAll<HTMLElement>(spans).forEach(replaceStyles)
  const pictures = new Set<Element>()
  for (const element of content.querySelectorAll(closed)) {
    // Elements within a replaced one are already gone.
    if (!content.contains(element)) continue
    const kept = classFor(element)
    const photo = element.querySelector<HTMLImageElement>('picture > img')
    const picture = photo ?? Object.assign(new Image(), { alt: '' })
    if (element.matches(films)) {
      // The styles show a picture with this text, but without an address, as a film.
      const names = ['title', 'src', 'url'].map((name) => element.getAttribute(name))
      picture.alt = names.find(Boolean) ?? element.localName
    }
    picture.className = kept
    element.replaceWith(picture)
    pictures.add(picture)
  }
  for (const element of content.querySelectorAll('*')) {
    const isEditable = editable.has(element.tagName)
    if (pictures.has(element) || (isEditable && element.attributes.length === 0)) continue
    const kept = classFor(element.cloneNode() as Element)
    const shown = isEditable ? element : document.createElement(standIn(element))
    if (shown !== element) {
      shown.append(...element.childNodes)
      element.replaceWith(shown)
    }
    shown.className = kept
  }
  const within = 'img[src^="data:"][src*=";base64,"]'
  content.querySelectorAll<HTMLImageElement>(within).forEach(shortenAddress)
  // Keeps the classes, which name the original markup.
  return cleanMarkup(markupOf(content), ['class'])
}

/** Gives a picture that lies within a story a short address, since Squire copies the story at each word. */
function shortenAddress(picture: HTMLImageElement): void {
  const [type, data] = picture.src.slice('data:'.length).split(';base64,')
  try {
    const bytes = Uint8Array.from(atob(decodeURIComponent(data)), (letter) => letter.charCodeAt(0))
    picture.src = URL.createObjectURL(new Blob([bytes], { type }))
  } catch {
    // Damaged data stay as they are.
  }
}

/**
 * Makes bold, italic and underlined styles elements, which people can switch off. Squire would do the same, but lose
 * the classes.
 */
function replaceStyles(span: HTMLElement): void {
  for (const [style, value, tag] of formats) {
    if (!value.test(span.style.getPropertyValue(style))) continue
    span.style.removeProperty(style)
    if (!span.style.length) span.removeAttribute('style')
    const format = document.createElement(tag)
    format.append(...span.childNodes)
    span.append(format)
  }
}
const formats = [
  ['font-weight', /^(?:bold|700)$/, 'b'],
  ['font-style', /^italic$/, 'i'],
  ['text-decoration', /^underline$/, 'u'],
] as const

const standIn = ({ tagName }: Element) =>
  ['CENTER', 'MAIN', 'NAV', 'ADDRESS'].includes(tagName) ? 'div' : 'span'

function classFor({ outerHTML }: Element): string {
  if (!originals.includes(outerHTML)) originals.push(outerHTML)
  return mark + originals.indexOf(outerHTML)
}

/** Restores the original markup in an edited story, and removes emojis, which back ends can't store. */
export function fromEditor(edited: string): string {
  const { content } = parsed(edited)
  const texts = document.createTreeWalker(content, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const text = texts.currentNode as Text
    text.data = removeEmojis(text.data)
  }
  for (const shown of content.querySelectorAll(`[class^='${mark}']`)) {
    const place = Number(shown.className.slice(mark.length))
    const original = parsed(originals[place]).content.firstElementChild
    if (!original) continue
    // People may have changed the address of a link.
    const address = shown.getAttribute('href')
    if (address) original.setAttribute('href', address)
    original.append(...shown.childNodes)
    shown.replaceWith(original)
  }
  return markupOf(content)
}

/**
 * Removes the styles of pasted markup; text, links and pictures stay. What people have cut out of a story here stays
 * as it was, which its classes tell.
 */
export function removeStyles(fragment: DocumentFragment): DocumentFragment {
  const { content } = parsed(cleanMarkup(markupOf(fragment), ['class']))
  for (const foreign of content.querySelectorAll(`:not([class^='${mark}'])`)) {
    foreign.removeAttribute('class')
    foreign.removeAttribute('style')
    // Films and pictures that were copied before the app's last start can't be shown any more.
    if (foreign.matches('span, img:not([src]), img[src^="blob:"]')) {
      foreign.replaceWith(...foreign.childNodes)
    }
  }
  content.normalize()
  return content
}

/** Adds the scheme that a typed address lacks: "https:", or "mailto:" for an e-mail address. */
export function withScheme(address: string): string {
  if (/^[a-z]+:/i.test(address)) return address
  return /^[^/]+@/.test(address) ? `mailto:${address}` : `https://${address}`
}

/** Parses markup in a template, in which nothing is loaded or run. */
function parsed(markup: string): HTMLTemplateElement {
  const template = document.createElement('template')
  template.innerHTML = markup
  return template
}

function markupOf(content: DocumentFragment): string {
  const holder = document.createElement('template')
  holder.content.append(content.cloneNode(true))
  return holder.innerHTML
}
