import {
  baseKeymap,
  chainCommands,
  deleteSelection,
  joinTextblockBackward,
  joinTextblockForward,
  liftEmptyBlock,
  splitBlockAs,
  toggleMark,
} from 'prosemirror-commands'
import { redo, undo } from 'prosemirror-history'
import { InputRule } from 'prosemirror-inputrules'
import type { NodeType, Node as Part, ResolvedPos, Slice } from 'prosemirror-model'
import {
  liftListItem,
  sinkListItem,
  splitListItemKeepMarks,
  wrapInList,
  wrapRangeInList,
} from 'prosemirror-schema-list'
import {
  type Command,
  type EditorState,
  type Selection,
  SelectionRange,
  TextSelection,
} from 'prosemirror-state'
import { schema } from './story-kinds'

const { cell, item, list } = schema.nodes
type ListTag = 'ul' | 'ol'
const markupOf = (tag: ListTag) => ({ markup: `<${tag}></${tag}>` })

/** Returns the place of the innermost element of a kind around the cursor. */
function around({ selection: { $from } }: EditorState, kind: NodeType): number | undefined {
  for (let depth = $from.depth; depth > 0; depth--) {
    if ($from.node(depth).type === kind) return $from.before(depth)
  }
  return undefined
}

/** Text of several cells or captions. Its parts are deleted one by one, so that the table stays whole. */
class SeparateTexts extends TextSelection {
  constructor($anchor: ResolvedPos, $head: ResolvedPos) {
    super($anchor, $head)
    const { doc } = $anchor
    const { from, to } = this
    const texts: SelectionRange[] = []
    doc.nodesBetween(from, to, (part, at) => {
      if (!part.isTextblock) return
      const [start, end] = [Math.max(from, at + 1), Math.min(to, at + 1 + part.content.size)]
      texts.push(new SelectionRange(doc.resolve(start), doc.resolve(end)))
    })
    this.ranges = texts
  }

  override content(): Slice {
    const { $anchor, $head } = this
    return $anchor.doc.slice($anchor.min($head).pos, $anchor.max($head).pos, true)
  }
}

/** Returns what people have selected in the page; nothing if ProseMirror is to find out. */
export function selectText(_: unknown, anchor: ResolvedPos, head: ResolvedPos): Selection | null {
  const { $anchor, $head } = TextSelection.between(anchor, head)
  return frameAround($anchor) === frameAround($head) ? null : new SeparateTexts($anchor, $head)
}
function frameAround(place: ResolvedPos): Part | undefined {
  for (let depth = place.depth; depth > 0; depth--) {
    if (place.node(depth).type.spec.isolating) return place.node(depth)
  }
  return undefined
}
export const isInTable = (state: EditorState): boolean => around(state, cell) !== undefined

export function isInList(state: EditorState, tag?: ListTag): boolean {
  const place = around(state, list)
  return place !== undefined && state.doc.nodeAt(place)?.attrs.markup.startsWith(`<${tag ?? ''}`)
}

export const toggleList =
  (tag: ListTag): Command =>
  (state, dispatch) => {
    if (isInList(state, tag)) return liftListItem(item)(state, dispatch)
    const place = around(state, list)
    if (place === undefined) return wrapInList(list, markupOf(tag))(state, dispatch)
    dispatch?.(state.tr.setNodeMarkup(place, null, markupOf(tag)))
    return true
  }

/** Begins a list when people type "* " or "1. " at the beginning of a line. */
const beginList = (typed: RegExp, tag: ListTag) =>
  new InputRule(typed, (state, _, start, end) => {
    const change = state.tr.delete(start, end)
    const line = change.selection.$from.blockRange()
    const isPossible = line && !isInTable(state) && !isInList(state)
    return isPossible && wrapRangeInList(change, line, list, markupOf(tag)) ? change : null
  })
export const listRules = [beginList(/^\* $/, 'ul'), beginList(/^1\. $/, 'ol')]

const leaveList: Command = (state, dispatch) => {
  const { $from } = state.selection
  return $from.node(-1)?.type === item && liftListItem(item)(state, dispatch)
}
const isAtStart: Command = ({ selection: { $from, empty } }) => empty && $from.parentOffset === 0
const isAtEnd: Command = ({ selection: { $to, empty } }) =>
  empty && $to.parentOffset === $to.parent.content.size
const both =
  (condition: Command, command: Command): Command =>
  (state, dispatch) =>
    condition(state) && command(state, dispatch)

const isInFirstItem: Command = (state) =>
  isAtStart(state) && state.selection.$from.index(-1) === 0 && state.selection.$from.index(-2) === 0
const isInItem: Command = ({ selection }) => selection.$from.node(-1)?.type === item
const isEmpty: Command = ({ selection: { $from } }) => $from.parent.content.size === 0

const leaveQuote: Command = (state, dispatch) =>
  /^<blockquote/.test(state.selection.$from.node(-1).attrs.markup) &&
  liftEmptyBlock(state, dispatch)

/** Goes on below a picture from the end of its caption. */
const leaveCaption: Command = ({ selection: { $from }, tr }, dispatch) => {
  if ($from.node(-1).type !== schema.nodes.frame) return false
  const below = $from.after(-1)
  tr.insert(below, schema.node('paragraph'))
  dispatch?.(tr.setSelection(TextSelection.create(tr.doc, below + 1)).scrollIntoView())
  return true
}

/** Begins a line with the same layout and formats. */
const splitText: Command = (state, dispatch) => {
  const marks = state.storedMarks ?? state.selection.$from.marks()
  const split = splitBlockAs(({ type, attrs }, isAtEnd) => {
    const isHeading = /^<h\d/.test(attrs.markup)
    return { type, attrs: isAtEnd && isHeading ? undefined : attrs }
  })
  return split(state, dispatch && ((change) => dispatch(change.ensureMarks(marks))))
}

export const addLineBreak: Command = ({ tr }, dispatch) => {
  dispatch?.(tr.replaceSelectionWith(schema.node('lineBreak')).scrollIntoView())
  return true
}

export const keys: Record<string, Command> = {
  ...baseKeymap,
  Enter: chainCommands(
    splitListItemKeepMarks(item),
    both(isEmpty, chainCommands(leaveList, leaveQuote)),
    both(isAtEnd, leaveCaption),
    splitText,
  ),
  // At the edge of a table nothing happens; the browser would join its cells.
  Backspace: chainCommands(
    deleteSelection,
    both(isInFirstItem, leaveList),
    both(isInItem, joinTextblockBackward),
    baseKeymap.Backspace,
    isAtStart,
  ),
  Delete: chainCommands(
    deleteSelection,
    both(isEmpty, baseKeymap.Delete),
    joinTextblockForward,
    baseKeymap.Delete,
    isAtEnd,
  ),
  Tab: sinkListItem(item),
  'Shift-Tab': liftListItem(item),
  'Mod-b': toggleMark(schema.marks.bold),
  'Mod-i': toggleMark(schema.marks.italic),
  'Mod-u': toggleMark(schema.marks.underlined),
  'Mod-z': undo,
  'Mod-y': redo,
  'Shift-Mod-z': redo,
}
