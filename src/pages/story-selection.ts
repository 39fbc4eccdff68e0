import { type ResolvedPos, Slice } from 'prosemirror-model'
import { type Selection, SelectionRange, TextSelection } from 'prosemirror-state'
import { depthOf } from './story-keys'

/** Text of several cells or captions. Its parts are deleted one by one, so that the table stays whole. */
class SeparateTexts extends TextSelection {
  private whole: [number, number] = [this.from, this.to]

  constructor($anchor: ResolvedPos, $head: ResolvedPos) {
    super($anchor, $head)
    const { doc } = $anchor
    const [from, to] = this.whole
    const texts: SelectionRange[] = []
    doc.nodesBetween(from, to, (part, at) => {
      if (!part.isTextblock) return
      const [start, end] = [Math.max(from, at + 1), Math.min(to, at + 1 + part.content.size)]
      texts.push(new SelectionRange(doc.resolve(start), doc.resolve(end)))
    })
    this.ranges = texts
  }

  override content(): Slice {
    return new Slice(this.$anchor.doc.slice(...this.whole, true).content, 0, 0)
  }
}

/** Returns what people have selected in the page; `null` leaves that to ProseMirror. */
export function selectText(_: unknown, anchor: ResolvedPos, head: ResolvedPos): Selection | null {
  const { $anchor, $head } = TextSelection.between(anchor, head)
  const [one, other] = [$anchor, $head].map((place) =>
    place.node(depthOf(place, ({ type }) => type.spec.isolating === true)),
  )
  return one === other ? null : new SeparateTexts($anchor, $head)
}
