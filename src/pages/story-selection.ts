import { type ResolvedPos, Slice } from 'prosemirror-model'
import { Selection, SelectionRange, TextSelection, type Transaction } from 'prosemirror-state'
import { depthOf } from './story-formats'
import { schema } from './story-schema'

const { list } = schema.nodes

/** What is selected within a text or list. If all items are deleted, the list stays, so that people can go on in it. */
class JoinedText extends TextSelection {
  override replace(change: Transaction, content = Slice.empty): void {
    const { $from, $to } = this
    const { doc } = change
    // If all text is deleted, a heading goes, too, because no button turns headings into usual text.
    const isWhole = $from.pos === Selection.atStart(doc).from && $to.pos === Selection.atEnd(doc).to
    if (isWhole && !content.size) return void change.delete(0, doc.content.size)
    const depth = $from.sharedDepth($to.pos)
    // ProseMirror would remove a list whose items are all deleted, and people would type on in the text behind it.
    const isInList = $from.node(depth).type === list
    if (content.size || !isInList) super.replace(change, content)
    else change.delete($from.pos, $to.pos)
  }
}

/** Text of several cells or captions. Its parts are deleted one by one, so that the table stays whole. */
class SeparateTexts extends TextSelection {
  constructor($anchor: ResolvedPos, $head: ResolvedPos) {
    super($anchor, $head)
    const { doc } = $anchor
    const [from, to] = [$anchor.min($head).pos, $anchor.max($head).pos]
    const texts: SelectionRange[] = []
    doc.nodesBetween(from, to, (part, at) => {
      if (!part.isTextblock) return
      const [start, end] = [Math.max(from, at + 1), Math.min(to, at + 1 + part.content.size)]
      texts.push(new SelectionRange(doc.resolve(start), doc.resolve(end)))
    })
    this.ranges = texts
  }

  // ProseMirror's own `from` and `to` are those of the first text, so that only this would be marked in the page.
  override get from(): number {
    return Math.min(this.anchor, this.head)
  }
  override get to(): number {
    return Math.max(this.anchor, this.head)
  }

  /** ProseMirror would leave all selected if the first text has nothing selected in it. */
  override replace(change: Transaction, content = Slice.empty): void {
    super.replace(change, content)
    if (content.size) return
    const { doc, storedMarks } = change
    // `setSelection` alone would forget the format of the deleted text, in which people go on.
    change.setSelection(TextSelection.create(doc, this.from)).setStoredMarks(storedMarks)
  }

  override content(): Slice {
    return new Slice(this.$anchor.doc.slice(this.from, this.to, true).content, 0, 0)
  }
}

/** Returns what people have selected in the page. */
export function selectText(_: unknown, anchor: ResolvedPos, head: ResolvedPos): Selection {
  const { $anchor, $head } = TextSelection.between(anchor, head)
  const [one, other] = [$anchor, $head].map((place) =>
    place.node(depthOf(place, ({ type }) => type.spec.isolating === true)),
  )
  return new (one === other ? JoinedText : SeparateTexts)($anchor, $head)
}
