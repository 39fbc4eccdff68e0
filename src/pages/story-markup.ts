import { cleanMarkup } from '../core/texts/outside-markup'
import { removeEmojis } from './emoji'

// Stories are written elsewhere too, with colours, tables and films. The editor shows a cleaned copy
// in which the class of each element holds what the copy lacks, and gives all of it back.

const mark = 'kept-'

/** The editor would rename or drop other elements than these. */
const editable = new Set(
  `A B I U S EM STRONG SMALL SUB SUP SPAN P DIV H1 H2 H3 H4 H5 H6 UL OL LI DL DT DD BLOCKQUOTE PRE BR
   HR IMG TABLE CAPTION COLGROUP COL THEAD TBODY TFOOT TR TH TD FIGURE FIGCAPTION SECTION ARTICLE
   HEADER FOOTER ASIDE`.split(/\s+/),
)
/** What can't be written in stands there as a picture. */
const closed = `iframe, object, embed, video, audio, picture, svg, math, canvas, map, form, input,
  button, select, textarea, details, dialog, script, noscript, style, link, meta, template`

export function forEditor(story: string): string {
  const { content } = parsed(story)
  const pictures = new Set<Element>()
  for (const element of content.querySelectorAll(closed)) {
    // Those inside another one went with it.
    if (!content.contains(element)) continue
    const picture = document.createElement('img')
    picture.alt = element.getAttribute('title') ?? element.getAttribute('src') ?? ''
    picture.className = keep(element)
    element.replaceWith(picture)
    pictures.add(picture)
  }
  for (const element of content.querySelectorAll('*')) {
    const isEditable = editable.has(element.tagName)
    if (pictures.has(element) || (isEditable && element.attributes.length === 0)) continue
    const kept = keep(element.cloneNode() as Element)
    const shown = isEditable ? element : document.createElement(standIn(element))
    if (shown !== element) {
      shown.append(...element.childNodes)
      element.replaceWith(shown)
    }
    shown.className = kept
  }
  return cleanMarkup(markupOf(content), ['class'])
}

const standIn = ({ tagName }: Element) =>
  ['CENTER', 'MAIN', 'NAV', 'ADDRESS'].includes(tagName) ? 'div' : 'span'

const keep = (element: Element) => mark + encodeURIComponent(element.outerHTML)

/** The story as the platform keeps it, after it was changed. */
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
    // A link may lead elsewhere now.
    const address = shown.getAttribute('href')
    if (address) original.setAttribute('href', address)
    original.append(...shown.childNodes)
    shown.replaceWith(original)
  }
  return markupOf(content)
}

/** What is pasted brings its words, links and pictures, not the looks of another program. */
export function pasted(fragment: DocumentFragment): DocumentFragment {
  const { content } = parsed(cleanMarkup(markupOf(fragment)))
  for (const styled of content.querySelectorAll('[style]')) styled.removeAttribute('style')
  for (const bare of content.querySelectorAll('span')) bare.replaceWith(...bare.childNodes)
  content.normalize()
  return content
}

/** In a template nothing loads or runs. */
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
