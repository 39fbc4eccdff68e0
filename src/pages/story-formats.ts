import { toggleMark } from 'prosemirror-commands'
import { InputRule } from 'prosemirror-inputrules'
import type { MarkType, ResolvedPos } from 'prosemirror-model'
import { liftListItem, wrapInList, wrapRangeInList } from 'prosemirror-schema-list'
import type { Command, EditorState } from 'prosemirror-state'
import { type Part, schema } from './story-schema'

const { cell, item, list } = schema.nodes

/** A style of text, such as bold, or a kind of list. */
export type Format = MarkType | 'ul' | 'ol'

/** Returns how deep in the story the innermost element around a place is that passes a test; 0 if none does. */
export function depthOf(place: ResolvedPos, test: (part: Part) => boolean): number {
  let { depth } = place
  while (depth > 0 && !test(place.node(depth))) depth--
  return depth
}
const listDepth = ({ selection }: EditorState) =>
  depthOf(selection.$from, ({ type }) => type === list)
export const isInList = (state: EditorState): boolean => listDepth(state) > 0
export const isInTable = ({ selection }: EditorState): boolean =>
  depthOf(selection.$from, ({ type }) => type === cell) > 0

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
    if (!isInList(state)) return wrapInList(list, attrs)(state, dispatch)
    if (hasFormat(state, format)) return liftListItem(item)(state, dispatch)
    const place = state.selection.$from.before(listDepth(state))
    dispatch?.(state.tr.setNodeMarkup(place, null, attrs))
    return true
  }

/** Begins a list when people type "* " or "1. " at the beginning of a line. */
const beginList = (typed: RegExp, tag: 'ul' | 'ol') =>
  new InputRule(typed, (state, _, start, end) => {
    const change = state.tr.delete(start, end)
    const line = change.selection.$from.blockRange()
    if (!line || isInTable(state) || isInList(state)) return null
    return wrapRangeInList(change, line, list, { markup: `<${tag}></${tag}>` }) ? change : null
  })
export const listRules = [beginList(/^\* $/, 'ul'), beginList(/^1\. $/, 'ol')]
