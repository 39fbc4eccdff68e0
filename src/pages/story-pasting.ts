import { DOMParser, DOMSerializer, Fragment, Slice } from 'prosemirror-model'
import type { EditorProps } from 'prosemirror-view'
import { cleanMarkup } from '../core/texts/outside-markup'
import { isInList } from './story-formats'
import { isAddress, newLink, withAddress } from './story-links'
import { contentOf, markupOf, toMarkup } from './story-markup'
import { type Part, parsed, schema, styles } from './story-schema'

/** The attribute with what was copied, just as it was in the editor. Markup from elsewhere can't know its name. */
const own = `data-copied-${crypto.randomUUID()}`

class Copying extends DOMSerializer {
  override serializeFragment(content: Fragment): DocumentFragment {
    const markup = toMarkup(schema.nodes.doc.create(null, content))
    const copied = parsed(`${markup}<template></template>`)
    copied.lastElementChild?.setAttribute(own, JSON.stringify(content))
    return copied
  }
}

class Pasting extends DOMParser {
  override parseSlice(pasted: Node): Slice {
    const copied = (pasted as Element).querySelector(`[${own}]`)?.getAttribute(own)
    const content = copied ?? JSON.stringify(Fragment.from(contentOf(pasted).content))
    // New parts aren't in `originals`, so that their addresses become links.
    return Slice.maxOpen(Fragment.fromJSON(schema, JSON.parse(content)))
  }
}

const kept = 'href src alt title width height border colspan rowspan'.split(' ')
/** Removes the styles of markup from elsewhere, except for bold and italic text. */
function withoutStyles(markup: string): string {
  const content = parsed(cleanMarkup(markup))
  for (const element of content.querySelectorAll<HTMLElement>('*')) {
    // Google Docs wraps copied text in a `b` element that isn't bold.
    if (element.matches('b') && element.style.fontWeight === 'normal') {
      element.replaceWith(...element.childNodes)
    }
    const { fontWeight, fontStyle } = element.style
    for (const name of element.getAttributeNames()) {
      if (!kept.includes(name)) element.removeAttribute(name)
    }
    if (styles.bold.value.test(fontWeight)) element.style.fontWeight = fontWeight
    if (styles.italic.value.test(fontStyle)) element.style.fontStyle = fontStyle
  }
  // News sites have links around whole paragraphs; here each text gets its own.
  for (const link of content.querySelectorAll('a:has(h1, h2, h3, h4, h5, h6, p, div)')) {
    const parts = [link, ...link.querySelectorAll('*')].flatMap((one) => [...one.childNodes])
    for (const text of parts.filter((part) => part instanceof Text)) {
      const ownLink = link.cloneNode()
      text.replaceWith(ownLink)
      ownLink.appendChild(text)
    }
    link.replaceWith(...link.childNodes)
  }
  for (const picture of content.querySelectorAll('img:not([src])')) picture.remove()
  // Links drawn as icons have lost them with their styles. The end of a line within a link stays.
  for (const link of content.querySelectorAll('a')) {
    if (link.textContent || link.querySelector('img, video, audio')) continue
    link.replaceWith(...link.querySelectorAll('br, hr'))
  }
  return markupOf([...content.childNodes])
}

export const clipboard: EditorProps = {
  clipboardSerializer: new Copying({}, {}),
  clipboardParser: new Pasting(schema, []),
  transformPastedHTML: (markup) => (markup.includes(own) ? markup : withoutStyles(markup)),
  clipboardTextParser(text, place, _, { state }) {
    const { type, attrs } = place.parent
    // As with Enter, a paragraph follows a heading, but the rest of a heading stays one.
    const isWithin = state.selection.$to.pos < place.end()
    const next = /^<h\d/.test(attrs.markup) && !isWithin ? null : attrs
    const lines = text
      .split(/\r\n?|\n/)
      .map((line, at) =>
        type.create(at ? next : attrs, line ? schema.text(line, place.marks()) : null),
      )
    return Slice.maxOpen(Fragment.from(lines))
  },
  /** Outside lists, a pasted list of several items doesn't join the text before and after it. */
  transformPasted({ content, openStart, openEnd }, { state }) {
    const joins = (block: Part | null) =>
      isInList(state) || block?.type !== schema.nodes.list || block.childCount === 1
    const [start, end] = [joins(content.firstChild), joins(content.lastChild)]
    return new Slice(content, start ? openStart : 0, end ? openEnd : 0)
  },
  /** An address that is pasted over words becomes their link; another address is replaced. */
  handlePaste({ state, dispatch }, _, { content }) {
    const { from, to, empty } = state.selection
    const address = content.textBetween(0, content.size, '\n')
    if (empty || !isAddress(address) || isAddress(state.doc.textBetween(from, to))) return false
    dispatch(state.tr.addMark(from, to, withAddress(newLink, address)))
    return true
  },
}
