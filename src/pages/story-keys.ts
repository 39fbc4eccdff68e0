import {
  baseKeymap,
  chainCommands,
  deleteSelection,
  joinTextblockBackward,
  joinTextblockForward,
  liftEmptyBlock,
  toggleMark,
} from 'prosemirror-commands'
import { redo, undo } from 'prosemirror-history'
import { InputRule } from 'prosemirror-inputrules'
import type { MarkType, Node as Part, ResolvedPos } from 'prosemirror-model'
import { liftListItem, sinkListItem, wrapInList, wrapRangeInList } from 'prosemirror-schema-list'
import { type Command, type EditorState, TextSelection } from 'prosemirror-state'
import { schema } from './story-kinds'

const { cell, frame, item, list, paragraph } = schema.nodes

/** Returns how deep in the story the innermost element around a place is that passes a test; 0 if none does. */
export function depthOf(place: ResolvedPos, test: (part: Part) => boolean): number {
  let { depth } = place
  while (depth > 0 && !test(place.node(depth))) depth--
  return depth
}
const listDepth = ({ selection }: EditorState) =>
  depthOf(selection.$from, ({ type }) => type === list)
export const isInTable = ({ selection }: EditorState): boolean =>
  depthOf(selection.$from, ({ type }) => type === cell) > 0

type ListTag = 'ul' | 'ol'
export function isInList(state: EditorState, tag?: ListTag): boolean {
  const depth = listDepth(state)
  return depth > 0 && state.selection.$from.node(depth).attrs.markup.startsWith(`<${tag ?? ''}`)
}

/** Turns the selected paragraphs into a list, a list into one of the other kind, or its items into paragraphs. */
export const toggleList =
  (tag: ListTag): Command =>
  (state, dispatch) => {
    const markup = `<${tag}></${tag}>`
    if (!isInList(state)) return wrapInList(list, { markup })(state, dispatch)
    if (isInList(state, tag)) return liftListItem(item)(state, dispatch)
    dispatch?.(
      state.tr.setNodeMarkup(state.selection.$from.before(listDepth(state)), null, { markup }),
    )
    return true
  }

/** Begins a list when people type "* " or "1. " at the beginning of a line. */
const beginList = (typed: RegExp, tag: ListTag) =>
  new InputRule(typed, (state, _, start, end) => {
    const change = state.tr.delete(start, end)
    const line = change.selection.$from.blockRange()
    const isPossible = line && !isInTable(state) && !isInList(state)
    const markup = `<${tag}></${tag}>`
    return isPossible && wrapRangeInList(change, line, list, { markup }) ? change : null
  })
export const listRules = [beginList(/^\* $/, 'ul'), beginList(/^1\. $/, 'ol')]

const addLineBreak: Command = ({ tr }, dispatch) => {
  dispatch?.(tr.replaceSelectionWith(schema.node('lineBreak')).scrollIntoView())
  return true
}

/** Begins a paragraph or item with the same layout and formats. An empty one leaves its list or quote. */
const beginLine: Command = (state, dispatch) => {
  const { selection, storedMarks, tr } = state
  const { $from, $to } = selection
  const outer = $from.node(-1)
  const isAtEnd = $to.parentOffset === $to.parent.content.size
  if ($from.parent.content.size === 0) {
    if (outer.type === item) return liftListItem(item)(state, dispatch)
    if (/^<blockquote/.test(outer.attrs.markup)) return liftEmptyBlock(state, dispatch)
  }
  if (outer.type === frame) {
    if (!isAtEnd) return addLineBreak(state, dispatch)
    // From the end of a caption people go on below its picture.
    const below = $from.after(-1)
    tr.insert(below, paragraph.create())
    tr.setSelection(TextSelection.create(tr.doc, below + 1))
  } else {
    const isHeading = /^<h\d/.test($from.parent.attrs.markup)
    tr.deleteSelection()
    tr.split(
      tr.selection.from,
      outer.type === item ? 2 : 1,
      isAtEnd && isHeading ? [{ type: paragraph }] : [],
    )
    tr.ensureMarks(storedMarks ?? $from.marks())
  }
  dispatch?.(tr.scrollIntoView())
  return true
}

/** What keyboards say that they do. Enter comes this way because not all of them report it as a key. */
export const inputs: Record<string, Command> = {
  insertParagraph: beginLine,
  insertLineBreak: addLineBreak,
}

/** Joins a text with the one before. The first item leaves its list. */
const joinBefore: Command = (state, dispatch, view) => {
  const { $from, empty } = state.selection
  if (!empty || $from.parentOffset > 0) return false
  if ($from.node(-1).type === item) {
    const isFirst = $from.index(-1) === 0 && $from.index(-2) === 0
    return (isFirst ? liftListItem(item) : joinTextblockBackward)(state, dispatch, view)
  }
  // At the edge of a table nothing happens; the browser would join its cells.
  return baseKeymap.Backspace(state, dispatch, view) || true
}
const joinBehind: Command = (state, dispatch, view) => {
  const { $from, empty } = state.selection
  const { size } = $from.parent.content
  if (!empty || $from.parentOffset < size) return false
  const join = size > 0 ? joinTextblockForward : baseKeymap.Delete
  return join(state, dispatch, view) || baseKeymap.Delete(state, dispatch, view) || true
}

/** Half bold text, for example, becomes bold first. */
const toggleStyle = (style: MarkType) => toggleMark(style, null, { removeWhenPresent: false })

export const keys: Record<string, Command> = {
  ...baseKeymap,
  Backspace: chainCommands(deleteSelection, joinBefore),
  Delete: chainCommands(deleteSelection, joinBehind),
  Tab: sinkListItem(item),
  'Shift-Tab': liftListItem(item),
  'Mod-b': toggleStyle(schema.marks.bold),
  'Mod-i': toggleStyle(schema.marks.italic),
  'Mod-u': toggleStyle(schema.marks.underlined),
  'Mod-z': undo,
  'Mod-y': redo,
  'Shift-Mod-z': redo,
}
