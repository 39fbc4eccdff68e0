import { cleanMarkup } from '../core/texts/outside-markup'
import { removeEmojis } from './emoji'

// Stories are also written on the web site, with colours, tables and films. The editor shows a simplified copy,
// in which the class of an element holds its original markup. `fromEditor` restores that.

const mark = 'kept-'

/** The elements that the editor keeps; it would rename or drop all others. */
const editable = new Set(
  `A B I U S EM STRONG SMALL SUB SUP SPAN P DIV H1 H2 H3 H4 H5 H6 UL OL LI DL DT DD BLOCKQUOTE PRE BR
   HR IMG TABLE CAPTION COLGROUP COL THEAD TBODY TFOOT TR TH TD FIGURE FIGCAPTION SECTION ARTICLE
   HEADER FOOTER ASIDE`.split(/\s+/),
)
/** Elements without editable text, which the editor shows as pictures. */
const closed = `iframe, object, embed, video, audio, picture, svg, math, canvas, map, form, input,
  button, select, textarea, details, dialog, script, noscript, style, link, meta, template`

/** Returns the simplified copy of a story. */
export function forEditor(story: string): string {
  const { content } = parsed(story)
  const pictures = new Set<Element>()
  for (const element of content.querySelectorAll(closed)) {
    // Elements within a replaced one are already gone.
    if (!content.contains(element)) continue
    const picture = document.createElement('img')
    picture.alt = element.getAttribute('title') ?? element.getAttribute('src') ?? ''
    picture.className = classHolding(element)
    element.replaceWith(picture)
    pictures.add(picture)
  }
  for (const element of content.querySelectorAll('*')) {
    const isEditable = editable.has(element.tagName)
    if (pictures.has(element) || (isEditable && element.attributes.length === 0)) continue
    const kept = classHolding(element.cloneNode() as Element)
    const shown = isEditable ? element : document.createElement(standIn(element))
    if (shown !== element) {
      shown.append(...element.childNodes)
      element.replaceWith(shown)
    }
    shown.className = kept
  }
  // Keeps the classes, which hold the original markup.
  return cleanMarkup(markupOf(content), ['class'])
}

const standIn = ({ tagName }: Element) =>
  ['CENTER', 'MAIN', 'NAV', 'ADDRESS'].includes(tagName) ? 'div' : 'span'

const classHolding = (element: Element) => mark + encodeURIComponent(element.outerHTML)

/** Restores the original markup in an edited story, and removes emojis, which back ends can't store. */
export function fromEditor(edited: string): string {
  const { content } = parsed(edited)
  const texts = document.createTreeWalker(content, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const text = texts.currentNode as Text
    text.data = removeEmojis(text.data)
  }
  for (const shown of content.querySelectorAll(`[class^='${mark}']`)) {
    const original = parsed(decodeURIComponent(shown.className.slice(mark.length))).content
      .firstElementChild
    if (!original) continue
    // People may have changed the address of a link.
    const address = shown.getAttribute('href')
    if (address) original.setAttribute('href', address)
    original.append(...shown.childNodes)
    shown.replaceWith(original)
  }
  return markupOf(content)
}

/** Removes the styles of pasted markup; text, links and pictures stay. */
export function removeStyles(fragment: DocumentFragment): DocumentFragment {
  const { content } = parsed(cleanMarkup(markupOf(fragment)))
  for (const styled of content.querySelectorAll('[style]')) styled.removeAttribute('style')
  for (const bare of content.querySelectorAll('span')) bare.replaceWith(...bare.childNodes)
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
