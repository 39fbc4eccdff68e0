import { toggleMark } from 'prosemirror-commands'
import { InputRule } from 'prosemirror-inputrules'
import type { MarkType, ResolvedPos } from 'prosemirror-model'
import { liftListItem } from 'prosemirror-schema-list'
import { type Command, type EditorState, TextSelection, type Transaction } from 'prosemirror-state'
import { findWrapping } from 'prosemirror-transform'
import { type Part, schema } from './story-schema'

const { item, lineBreak, list } = schema.nodes

/** A style of text, such as bold, or a kind of list. */
export type Format = MarkType | 'ul' | 'ol'

/** Returns how deep in the story the innermost element around a place is that passes a test; 0 if none does. */
export function depthOf(place: ResolvedPos, test: (part: Part) => boolean): number {
  let { depth } = place
  while (depth > 0 && !test(place.node(depth))) depth--
  return depth
}
const listDepth = ({ selection }: EditorState) =>
  // A list with text beside its items is a box.
  depthOf(selection.$from, ({ attrs }) => /^<[uo]l/.test(attrs.markup))
export const isInList = (state: EditorState): boolean => listDepth(state) > 0
/** Whether people write in a table or caption, where no list can begin. */
export const isInFrame = ({ selection }: EditorState): boolean =>
  depthOf(selection.$from, ({ type }) => type.spec.isolating === true) > 0

/** Whether all selected text has a format, or what people type next. */
export function hasFormat(state: EditorState, format: Format): boolean {
  const { selection, storedMarks, doc } = state
  const { from, to, empty, $from } = selection
  if (typeof format === 'string') {
    return isInList(state) && $from.node(listDepth(state)).attrs.markup.startsWith(`<${format}`)
  }
  if (empty) return format.isInSet(storedMarks ?? $from.marks()) !== undefined
  let isWhole = true
  doc.nodesBetween(from, to, (part) => {
    isWhole &&= !part.isText || format.isInSet(part.marks) !== undefined
  })
  return isWhole
}

export const toggleFormat =
  (format: Format): Command =>
  (state, dispatch) => {
    // Half bold text, for example, becomes bold first.
    if (typeof format !== 'string') {
      return toggleMark(format, null, { removeWhenPresent: false })(state, dispatch)
    }
    const attrs = { markup: `<${format}></${format}>` }
    if (!isInList(state)) {
      const change = makeList(state.tr, attrs)
      if (change) dispatch?.(change.scrollIntoView())
      return change !== null
    }
    if (hasFormat(state, format)) return liftListItem(item)(state, dispatch)
    const place = state.selection.$from.before(listDepth(state))
    dispatch?.(state.tr.setNodeAttribute(place, 'markup', attrs.markup))
    return true
  }

/** Makes a list of the selected paragraphs. In a story of mere lines the selected lines first become paragraphs. */
function makeList(change: Transaction, attrs: { markup: string }): Transaction | null {
  // If a selection ends in a table or caption, `$to` is the end of its first text, and only that becomes a list.
  const { $from, $to } = change.selection
  change.setSelection(TextSelection.create(change.doc, $from.pos, $to.pos))
  const breaks: number[] = []
  change.doc.nodesBetween($from.start(), $to.end(), (part, at, text) => {
    if (part.type === lineBreak && /^(?:<div|$)/.test(text?.attrs.markup)) breaks.push(at)
  })
  // All other lines keep their breaks, because there is a gap between paragraphs.
  const first = breaks.findLast((at) => at < $from.pos) ?? $from.pos
  const last = breaks.find((at) => at >= $to.pos) ?? $to.pos
  for (const at of breaks.reverse()) {
    if (at >= first && at <= last) change.split(at + 1).delete(at, at + 1)
  }
  const range = change.selection.$from.blockRange(change.selection.$to)
  const wrapping = range && findWrapping(range, list, attrs)
  if (!wrapping) return null
  change.wrap(range, wrapping)
  // Each paragraph gets an item of its own. ProseMirror's `wrapRangeInList` takes elements around them for a list.
  let end = range.end + wrapping.length
  for (let at = range.endIndex - 1; at > range.startIndex; at--) {
    end -= range.parent.child(at).nodeSize
    change.split(end)
  }
  return change
}

/** Begins a list when people type "* " or "1. " at the beginning of a line. */
const beginList = (typed: RegExp, tag: 'ul' | 'ol') =>
  new InputRule(typed, (state, _, start, end) => {
    if (isInFrame(state) || isInList(state)) return null
    return makeList(state.tr.delete(start, end), { markup: `<${tag}></${tag}>` })
  })
export const listRules = [beginList(/^\* $/, 'ul'), beginList(/^1\. $/, 'ol')]
