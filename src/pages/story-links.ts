import type { Mark } from 'prosemirror-model'
import type { EditorState } from 'prosemirror-state'
import { Transform } from 'prosemirror-transform'
import { emoji } from './emoji'
import { originals, type Part, parsed, schema } from './story-schema'

/** An address within a text, without the punctuation behind it */
const pattern =
  /\b(?:(?:https?:\/\/|www\d{0,3}\.|[a-z0-9][a-z0-9.-]{0,252}\.[a-z]{2,}\/)(?:[^\s()<>]|\([^\s()<>]+\))*(?:[^\s?&`!()[\]{};:'".,<>«»“”‘’]|\([^\s()<>]+\))|[\w.%+-]{1,64}@(?:[\w-]+\.)+[a-z]{2,})/gi

/** Whether a text is an address and nothing more. */
export const isAddress = (text: string): boolean => text.match(pattern)?.[0] === text

/** Adds the scheme that a typed address lacks: "https:", or "mailto:" for an e-mail address. */
function withScheme(address: string): string {
  if (/^[a-z]+:/i.test(address)) return address
  return /^[^/]+@/.test(address) ? `mailto:${address}` : `https://${address}`
}

/** Whether a link leads to the address that its words are. */
const leadsTo = (address: string, words: string) =>
  [withScheme(words), `http://${words}`].includes(address)

export type Link = { from: number; to: number; mark: Mark }

const { link, noLink } = schema.marks
export const newLink = link.create({ markup: '<a></a>' })

export const elementOf = ({ attrs }: Mark | Part): Element =>
  parsed(attrs.markup).firstElementChild as Element
export const addressOf = (mark: Mark): string => elementOf(mark).getAttribute('href') ?? ''

/** Returns a link with another address. */
export function withAddress(mark: Mark, address: string): Mark {
  const changed = elementOf(mark)
  changed.setAttribute('href', withScheme(address))
  return link.create({ markup: changed.outerHTML })
}

/**
 * Returns the links of a paragraph: those that it was opened with, and once people change it all its addresses. The
 * one that ends at `cursor` may still be unfinished.
 */
export function linksIn(paragraph: Part, cursor?: number): Link[] {
  let links: Link[] = []
  paragraph.forEach((part, from) => {
    const mark = part.marks.find(({ type }) => type === link || type === noLink)
    const to = from + part.nodeSize
    const before = links.at(-1)
    if (mark && before?.to === from && before.mark.eq(mark)) before.to = to
    else if (mark) links.push({ from, to, mark })
  })
  if (originals.has(paragraph)) return links
  // An address ends at a line break, picture or emoji.
  const text = paragraph
    .textBetween(0, paragraph.content.size, '', '\n')
    .replace(emoji, (found) => ' '.repeat(found.length))
  /** Whether people have changed an address that was a link, which then follows it. A link of several lines stays. */
  const isCorrected = ({ from, to, mark }: Link) => {
    const words = text.slice(from, to).trim()
    const isChanged = words !== mark.attrs.words && !words.includes('\n')
    return isChanged && mark.type === link && leadsTo(addressOf(mark), mark.attrs.words)
  }
  for (const { 0: address, index: from } of text.matchAll(pattern)) {
    const to = from + address.length
    const former = links.filter((one) => one.from < to && one.to > from)
    if (!former.every(isCorrected) || (to === cursor && to === text.length)) continue
    const mark = former[0]?.mark ?? newLink
    links = links.filter((one) => !former.includes(one))
    links.push({ from, to, mark: withAddress(mark, address) })
  }
  return links.filter(({ mark }) => mark.type === link)
}

/** Returns the links of a story, except for an address that people are still typing. */
export function linksOf({ doc, selection }: EditorState): Link[] {
  const links: Link[] = []
  doc.descendants((part, at) => {
    if (!part.isTextblock) return true
    const start = at + 1
    for (const { from, to, mark } of linksIn(part, selection.head - start)) {
      links.push({ from: start + from, to: start + to, mark })
    }
    return false
  })
  return links
}

/** Returns a paragraph in which all addresses are links. */
export function withLinks(paragraph: Part): Part {
  const change = new Transform(paragraph)
  for (const { from, to, mark } of linksIn(paragraph)) change.addMark(from, to, mark)
  return change.doc
}
