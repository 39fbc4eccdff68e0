import {
  baseKeymap,
  joinTextblockBackward,
  joinTextblockForward,
  liftEmptyBlock,
  setBlockType,
} from 'prosemirror-commands'
import { redo, undo } from 'prosemirror-history'
import { liftListItem, sinkListItem } from 'prosemirror-schema-list'
import { type Command, TextSelection } from 'prosemirror-state'
import { toggleFormat } from './story-formats'
import { type Part, schema } from './story-schema'

const { frame, item, paragraph } = schema.nodes

const addLineBreak: Command = ({ tr }, dispatch) => {
  dispatch?.(tr.replaceSelectionWith(schema.node('lineBreak')).scrollIntoView())
  return true
}

const isQuote = ({ attrs }: Part) => /^<blockquote/.test(attrs.markup)

/** Begins a paragraph or item with the same layout and formats. An empty one leaves its list or quote. */
const beginLine: Command = (state, dispatch) => {
  const { selection, storedMarks } = state
  const marks = storedMarks ?? selection.$from.marks()
  const tr = state.tr.deleteSelection()
  const { $from } = tr.selection
  const outer = $from.node(-1)
  const isAtEnd = $from.parentOffset === $from.parent.content.size
  if (selection.empty && $from.parent.content.size === 0) {
    if (outer.type === item) return liftListItem(item)(state, dispatch)
    if (isQuote(outer)) return liftEmptyBlock(state, dispatch)
    if (isQuote($from.parent)) return setBlockType(paragraph)(state, dispatch)
  }
  if (outer.type === frame) {
    if (!isAtEnd) return addLineBreak(state, dispatch)
    // From the end of a caption people go on below its picture.
    const below = $from.after(-1)
    tr.insert(below, paragraph.create())
    tr.setSelection(TextSelection.create(tr.doc, below + 1))
  } else {
    const isHeading = /^<h\d/.test($from.parent.attrs.markup)
    const next = isAtEnd && isHeading ? { type: paragraph } : null
    const types = outer.type === item ? [null, next] : [next]
    tr.split($from.pos, types.length, types)
    tr.ensureMarks(marks)
  }
  dispatch?.(tr.scrollIntoView())
  return true
}

/** Deletes what is selected, or joins a text with the one before. The first item leaves its list. */
const joinBefore: Command = (state, dispatch, view) => {
  const { $from, empty } = state.selection
  if (empty && $from.parentOffset > 0) return false
  if (empty && $from.node(-1).type === item) {
    const isFirst = $from.index(-1) === 0 && $from.index(-2) === 0
    return (isFirst ? liftListItem(item) : joinTextblockBackward)(state, dispatch, view)
  }
  // At the edge of a table nothing happens; the browser would join its cells.
  return baseKeymap.Backspace(state, dispatch, view) || true
}
/** Deletes what is selected, or joins a text with the one behind. An empty one goes, and the next keeps its layout. */
const joinBehind: Command = (state, dispatch, view) => {
  const { $from, empty } = state.selection
  const { size } = $from.parent.content
  if (empty && $from.parentOffset < size) return false
  const isJoined = size > 0 && joinTextblockForward(state, dispatch, view)
  return isJoined || baseKeymap.Delete(state, dispatch, view) || true
}

/** What keys do, by the types of `beforeinput`, because not all keyboards report them as keys. */
export const inputs: Record<string, Command> = {
  insertParagraph: beginLine,
  insertLineBreak: addLineBreak,
  deleteContentBackward: joinBefore,
  deleteContentForward: joinBehind,
  deleteWordBackward: joinBefore,
  deleteWordForward: joinBehind,
}

export const keys: Record<string, Command> = {
  ...baseKeymap,
  Backspace: joinBefore,
  Delete: joinBehind,
  // `beforeinput` doesn't tell of this key.
  'Ctrl-Enter': beginLine,
  // ProseMirror would select the story itself instead of its text.
  'Mod-a': () => false,
  Tab: sinkListItem(item),
  'Shift-Tab': liftListItem(item),
  'Mod-b': toggleFormat(schema.marks.bold),
  'Mod-i': toggleFormat(schema.marks.italic),
  'Mod-u': toggleFormat(schema.marks.underlined),
  'Mod-z': undo,
  'Mod-y': redo,
  'Shift-Mod-z': redo,
}
