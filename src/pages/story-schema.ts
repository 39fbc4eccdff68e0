import {
  DOMParser,
  type Mark,
  type MarkSpec,
  type NodeSpec,
  type Node as ProseMirrorNode,
  Schema,
} from 'prosemirror-model'
import { cleanMarkup, isUnseen } from '../core/texts/outside-markup'

// Stories are also written on the web site, with colours, tables and films. The editor knows only a few kinds of parts;
// each keeps the markup of its element, and is written with it again.

/** What ProseMirror calls a node. `Node` is the browser's. */
export type Part = ProseMirrorNode

/** Parses markup in a template, in which nothing is loaded or run. */
export function parsed(markup: string): DocumentFragment {
  const template = document.createElement('template')
  template.innerHTML = markup
  return template.content
}

/**
 * The text of each opened paragraph, which is written again as it was. A paragraph that people change isn't found here,
 * because ProseMirror makes a new object of it.
 */
export const originals = new WeakMap<Part, Node[]>()

/** The shown elements by their markup, so that a story of many equal ones opens fast */
const shown = new Map<string, HTMLElement>()
/** Returns the element that the editor shows for markup: without ids, classes, scripts and foreign layout. */
function show(markup: string, standIn: 'div' | 'span'): HTMLElement {
  let element = shown.get(markup)
  if (!element) {
    const tag = /^<([\w:-]+)/.exec(markup)?.[1] ?? standIn
    // Parts of a table are only read within one.
    const isOfTable = /^(?:t[dhr]|tbody|thead|tfoot|caption)$/.test(tag)
    const cleaned = parsed(cleanMarkup(isOfTable ? `<table>${markup}</table>` : markup))
    element = cleaned.querySelector<HTMLElement>(CSS.escape(tag)) ?? document.createElement(standIn)
    shown.set(markup, element)
  }
  return document.importNode(element, true)
}

const films = 'iframe, oembed, object, embed, video, audio'
/** Elements without editable text. */
export const withoutText = `${films}, img, hr, picture, svg, math, canvas, map, form, input, button, select, textarea,
  details, dialog, script, noscript, style, link, meta, template`
/** Shows something without editable text as a picture. `general-pages.css` draws a film where `src` is missing. */
function showPicture(markup: string): HTMLElement {
  const content = parsed(markup)
  if (content.querySelector('hr')) return document.createElement('hr')
  for (const unseen of content.querySelectorAll('noscript')) unseen.replaceChildren()
  const photo = content.querySelector('img')
  if (photo) return show(photo.outerHTML, 'span')
  const film = content.querySelector<HTMLElement>(films)
  const names = ['title', 'src', 'url'].map((name) => film?.getAttribute(name))
  return Object.assign(new Image(), {
    alt: film && !isUnseen(film) ? (names.find(Boolean) ?? film.localName) : '',
  })
}

/** Notes the format of text in attributes of its element, because browsers copy elements while people type. */
function labelled({ type, attrs }: Mark, element: HTMLElement): HTMLElement {
  Object.assign(element.dataset, { format: type.name, attrs: JSON.stringify(attrs) })
  return element
}

/**
 * A block. `markup` is that of its element without the text; it is empty if the text has no element of its own. `null`
 * is the usual paragraph: `p`, but in list items and cells only text. `behind` is invisible markup between the block and
 * the next, such as a comment.
 */
const block = (content: string, more: NodeSpec = {}, usual: string | null = null): NodeSpec => ({
  content,
  group: 'block',
  whitespace: 'pre',
  attrs: { markup: { default: usual }, behind: { default: [] } },
  selectable: false,
  toDOM({ attrs }) {
    const dom = show(attrs.markup ?? '<p></p>', 'div')
    // Without an attribute browsers remove a lone `div` when people delete the last letter in it.
    dom.dataset.block = ''
    // At the edge of a link browsers write letters beside it, so a linked block has no address in the editor.
    dom.removeAttribute('href')
    if (!dom.hasChildNodes()) return { dom, contentDOM: dom }
    // The element already has the picture of a figure, so the caption gets one of its own.
    const contentDOM = dom.appendChild(document.createElement('div'))
    return { dom, contentDOM }
  },
  ...more,
})

/** What people can switch on and off. The web site may use styles for it. */
export const styles = {
  bold: { tags: 'b, strong', name: 'font-weight', value: /^(?:bold|[6-9]00)$/ },
  italic: { tags: 'i, em', name: 'font-style', value: /^italic$/ },
  underlined: { tags: 'u', name: 'text-decoration', value: /^underline$/ },
}
const style = ({ tags, name, value }: (typeof styles)['bold']): MarkSpec => ({
  toDOM: () => [tags.split(',')[0]],
  parseDOM: [
    { tag: tags, consuming: false },
    { style: name, getAttrs: (found) => value.test(found) && null },
    // Parts of bold text can be normal or light.
    {
      style: name,
      getAttrs: (found) => /^(?:normal|[1-5]00)$/.test(found) && null,
      clearMark: ({ type }) => styles[type.name as keyof typeof styles]?.name === name,
    },
  ],
})

/** Any other format. `markup` is that of its element. */
const format = (tag: string): MarkSpec => ({
  attrs: { markup: {} },
  excludes: '',
  toDOM: (mark) => labelled(mark, show(mark.attrs.markup, 'span')),
  parseDOM: [{ tag, getAttrs: otherFormat, priority: 10 }],
})

/** Returns the markup of an element without the styles above; `false` if it has no other format. */
function otherFormat(element: HTMLElement): { markup: string } | false {
  const { outerHTML } = element.cloneNode() as Element
  const markup = outerHTML.replace(/^<(?:b|strong|i|em|u)(?=[ >])/, '<span')
  const copy = parsed(markup).firstElementChild as HTMLElement
  for (const { name, value } of Object.values(styles)) {
    if (value.test(copy.style.getPropertyValue(name))) copy.style.removeProperty(name)
  }
  if (!copy.style.length) copy.removeAttribute('style')
  return (copy.localName !== 'span' || copy.attributes.length > 0) && { markup: copy.outerHTML }
}

const markupFrom = (element: HTMLElement) => ({ markup: element.outerHTML })

export const schema = new Schema({
  nodes: {
    /** `before` is invisible markup in front of the first block. */
    doc: { content: 'block+', attrs: { before: { default: '' } } },
    paragraph: block('inline*', {
      definingForContent: true,
      parseDOM: [{ tag: 'p, div, h1, h2, h3, h4, h5, h6' }],
    }),
    list: block('item+', {}, '<ul></ul>'),
    item: block('block+', { group: '', defining: true, parseDOM: [{ tag: 'li' }] }, '<li></li>'),
    cell: block('block+', { isolating: true }),
    /** A table, its rows, or a picture with a caption, whose text is never joined with that around it. */
    frame: block('block+', { isolating: true }),
    /** Any other element around blocks */
    box: block('(block | item)+'),
    /** A line, or anything else without editable text that stands between blocks */
    separator: {
      group: 'block',
      selectable: false,
      attrs: { markup: {}, behind: { default: [] } },
      toDOM: ({ attrs }) => showPicture(attrs.markup),
    },
    /** A picture, film or anything else without editable text */
    picture: {
      group: 'inline',
      inline: true,
      selectable: false,
      attrs: { markup: {} },
      toDOM: ({ attrs }) => showPicture(attrs.markup),
      parseDOM: [
        // Before `styles`, because an `i` or `b` without text is an icon, to which they would add another element
        { tag: `${withoutText}, :empty:not(br)`, getAttrs: markupFrom, priority: 60 },
        // Many editors keep a blank in it.
        {
          tag: 'i[class]:not(:has(*))',
          getAttrs: (dom) => !dom.textContent?.trim() && markupFrom(dom),
          priority: 60,
        },
      ],
    },
    lineBreak: {
      group: 'inline',
      inline: true,
      selectable: false,
      leafText: () => '\n',
      toDOM: () => ['br'],
      parseDOM: [{ tag: 'br' }],
    },
    text: { group: 'inline' },
  },
  // Text is written within the elements of its marks, of which the first is the outermost.
  marks: {
    format: format(':not(a[href] *)'),
    /** `words` are those that the link had when the story was opened. */
    link: {
      attrs: { markup: {}, words: { default: '' } },
      inclusive: false,
      excludes: 'link noLink',
      toDOM: (mark) => labelled(mark, document.createElement('span')),
      parseDOM: [
        {
          tag: 'a[href]:not(:empty)',
          getAttrs: (dom) => ({ ...otherFormat(dom), words: dom.textContent }),
        },
      ],
    },
    /** Text whose link people have removed. An address in it would otherwise be a link again. */
    noLink: {
      inclusive: false,
      excludes: 'link noLink',
      toDOM: (mark) => labelled(mark, document.createElement('span')),
    },
    formatOfLink: format('a[href] *'),
    bold: style(styles.bold),
    italic: style(styles.italic),
    underlined: style(styles.underlined),
  },
})

/** Reads what people type, by the attributes of `labelled`. In stories the same attributes could mean anything. */
export const domParser = new DOMParser(schema, [
  ...Object.keys(schema.marks).map((mark) => ({
    mark,
    tag: `[data-format=${mark}]`,
    getAttrs: ({ dataset }: HTMLElement) => JSON.parse(dataset.attrs ?? ''),
  })),
  // The elements that `decorations` draws for links aren't formats.
  { tag: '[role=link]', skip: true },
  // Phones compose words, and then ProseMirror loses track of the empty pictures that it draws beside others.
  { tag: '.ProseMirror-separator', ignore: true },
  ...DOMParser.fromSchema(schema).rules,
])
