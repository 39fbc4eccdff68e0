import { DOMParser, DOMSerializer, Fragment } from 'prosemirror-model'
import { removeEmojis } from './emoji'
import { elementOf, withLinks } from './story-links'
import { originals, type Part, parsed, schema, withoutText } from './story-schema'

const { cell, frame, item, lineBreak, list, separator } = schema.nodes

/** An empty paragraph above a first and below a last table or picture. It is only saved if people write in it. */
const beside = schema.node('paragraph')

const blocks = `p, div, h1, h2, h3, h4, h5, h6, ul, ol, li, dl, dt, dd, blockquote, pre, hr, form, table, caption, thead,
  tbody, tfoot, tr, td, th, figure, figcaption, section, article, header, footer, aside, main, nav, address, center`
const isBlock = (node: Node): node is Element =>
  node instanceof Element &&
  (node.matches(blocks) || (!node.matches(withoutText) && node.querySelector(blocks) !== null))

/** The types of elements with blocks in them; any other is a box. */
const typesByTags = Object.entries({
  'ul, ol': list,
  'ul > li, ol > li': item,
  'td, th': cell,
  'figure, table, thead, tbody, tfoot, tr': frame,
})
const typeOf = (node: Node) =>
  node instanceof Element ? typesByTags.find(([tags]) => node.matches(tags))?.[1] : undefined

/** The markup of a usual paragraph in a part of this type */
const usualIn = (type?: Part['type']) => (type === item || type === cell ? '' : '<p></p>')

const isEmpty = (node: Node) => !/[^ \t\n\r\f]/.test(node.textContent ?? '')
/** Whether a node is no block of its own, but kept with the one before or around it, as the picture of a figure is. */
const isAttached = (node: Node) =>
  node instanceof Element
    ? node.matches('script, style, link, meta, template, colgroup') ||
      (node.matches('figure > *') && isEmpty(node))
    : node instanceof Comment || isEmpty(node)

/** Reads a story. */
export function toDocument(story: string): Part {
  const { before, content } = contentOf(parsed(story))
  return schema.node('doc', { before }, withRoom(content))
}

/** Whether people can't write right above or below a block without a paragraph there. */
const needsRoom = (block?: Part) => block?.type === frame || block?.type === separator
const withRoom = (content: Part[]): Part[] => [
  ...(needsRoom(content[0]) ? [beside] : []),
  ...content,
  ...(!content.length || needsRoom(content.at(-1)) ? [beside] : []),
]

/** Reads the blocks of an element, and the invisible markup before them. Text between blocks becomes one, too. */
export function contentOf(parent: Node): { before: string; content: Part[] } {
  const before: Node[] = []
  const groups: Node[][] = []
  let last = before
  for (const node of parent.childNodes) {
    const isInText = last !== before && !isBlock(last[0])
    if (!isAttached(node) && (isBlock(node) || !isInText)) {
      last = []
      groups.push(last)
    }
    last.push(node)
  }
  const usual = usualIn(typeOf(parent))
  const content = groups.map(([first, ...others]) =>
    isBlock(first)
      ? readBlock(first, [markupOf(others)], usual)
      : readText([first, ...others], { markup: '' }, usual),
  )
  return { before: markupOf(before), content }
}

function readBlock(element: Element, behind: string[], usual: string): Part {
  if (element.matches(withoutText) || (element.matches('figure') && isEmpty(element))) {
    return separator.create({ markup: element.outerHTML, behind })
  }
  const type = typeOf(element)
  const wrapper = element.cloneNode() as Element
  if (!type && ![...element.childNodes].some(isBlock)) {
    return readText([...element.childNodes], { markup: wrapper.outerHTML, behind }, usual)
  }
  const { before, content } = contentOf(element)
  wrapper.innerHTML = before
  if (!content.length) content.push(readText([], { markup: '' }, usualIn(type)))
  const attrs = { markup: wrapper.outerHTML, behind }
  // A list directly within another gets an item around it, without an element.
  const inItem = (part: Part) => (part.type === list ? item.create({ markup: '' }, part) : part)
  const parts = type === list ? content.map(inItem) : content
  return type?.validContent(Fragment.from(parts))
    ? type.create(attrs, parts)
    : schema.nodes.box.create(attrs, withRoom(content))
}

/** Whether line breaks and several blanks in the markup of a text show. */
const showsBlanks = (markup: string | null): boolean =>
  /^<pre|white-space: ?(?:pre|break)/.test(markup ?? '')

const parser = DOMParser.fromSchema(schema)
function readText(nodes: Node[], attrs: Part['attrs'], usual: string): Part {
  const text = parsed('')
  text.append(...copies(nodes))
  const markup = attrs.markup === usual ? null : attrs.markup
  const read = parser.parse(text, {
    topNode: schema.node('paragraph', { ...attrs, markup }),
    preserveWhitespace: showsBlanks(markup) && 'full',
  })
  // A last line break doesn't show.
  const hasLineBreak = read.lastChild?.type === lineBreak
  const paragraph = hasLineBreak ? read.cut(0, read.content.size - 1) : read
  // Back ends can't store emojis.
  if (removeEmojis(read.textContent) === read.textContent) originals.set(paragraph, nodes)
  return paragraph
}

/** Writes a story. */
export function toMarkup(story: Part): string {
  // The parts of a split block share `behind`, which is written after the last.
  const lastParts = new Map<string[], Part>()
  story.descendants((part) => void lastParts.set(part.attrs.behind, part))
  return story.attrs.before + markupOf(write(story, lastParts))
}

/** Writes the blocks of an element. */
function write(parent: Part, lastParts: Map<string[], Part>): Node[] {
  const markupFor = (block: Part) => block.attrs.markup ?? usualIn(parent.type)
  return parent.children.flatMap((block, at) => {
    if (block === beside) return []
    const written = parsed(markupFor(block))
    const element = written.firstElementChild ?? written
    element.append(...(block.isTextblock ? writeText(block) : write(block, lastParts)))
    // A line break ends a line without an element of its own. An empty paragraph, a last line break and a last line of
    // blanks only show with another one behind them. `\r` stands for line breaks, as `pre` has `\n` in its text.
    const next = parent.maybeChild(at + 1)
    const isLine = element === written && next?.isTextblock && !markupFor(next)
    const text = block.textBetween(0, block.content.size, '', ({ type }) =>
      type === lineBreak ? '\r' : '-',
    )
    const needsBreak = isLine || (!originals.has(block) && /(?:^|\r) *$/.test(text))
    if (block.isTextblock && needsBreak) element.append(document.createElement('br'))
    const { behind } = block.attrs
    if (lastParts.get(behind) === block) written.append(parsed(behind.join('')))
    return [...written.childNodes]
  })
}

function writeText(paragraph: Part): Node[] {
  const original = originals.get(paragraph)
  if (original) return copies(original)
  // Of several blanks browsers usually show only non-breaking ones.
  const areShown = showsBlanks(paragraph.attrs.markup)
  const parts = withLinks(paragraph).children.flatMap((part) => {
    if (!part.text) return part
    const text = removeEmojis(areShown ? part.text : part.text.replace(/ (?= )/g, '\u00A0'))
    return text ? schema.text(text, part.marks) : []
  })
  const into = parsed('')
  writer.serializeFragment(Fragment.from(parts), { document: into.ownerDocument }, into)
  return [...into.childNodes]
}

const { nodes, marks } = DOMSerializer.fromSchema(schema)
const writer = new DOMSerializer(
  { ...nodes, picture: elementOf },
  {
    bold: marks.bold,
    italic: marks.italic,
    underlined: marks.underlined,
    format: elementOf,
    link: elementOf,
    formatOfLink: elementOf,
  },
)

const copy = (node: Node) => node.cloneNode(true)
const copies = (nodes: Node[]) => nodes.map(copy)
export function markupOf(nodes: Node[]): string {
  const template = document.createElement('template')
  template.content.append(...copies(nodes))
  return template.innerHTML
}
