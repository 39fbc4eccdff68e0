import { upperEdge } from './visible'

/** The rows of a list, which are marked by `data-row`. */
export const rowsIn = (list?: ParentNode | null): HTMLElement[] => [
  ...(list?.querySelectorAll<HTMLElement>('[data-row]') ?? []),
]

/** Replaces the content of an element; in lists, the rows that people are reading keep their place on the screen. */
export function replaceContent(element: Element, fresh: DocumentFragment): void {
  const rows = rowsIn(element)
  // An unchanged list stays untouched, so that screen readers and films aren't interrupted.
  if (rows.length > 0 && isSame(element, fresh)) return
  const tops = topsInSight(element, rows)
  element.replaceChildren(fresh)
  // Former rows are put back only now: moved out of the old list, they would shorten the page and make it scroll.
  keepSame(rows, element)
  if (tops.size === 0) return
  const keepPlace = () => returnTo(tops, rowsIn(element))
  keepPlace()
  const place = scrollY
  // Rows off the screen get their real height later, so the place is corrected once more, unless people have
  // scrolled.
  new ResizeObserver((_, observer) => {
    observer.disconnect()
    if (scrollY === place) keepPlace()
  }).observe(element)
}

const isSame = ({ childNodes }: Node, fresh: Node) =>
  childNodes.length === fresh.childNodes.length &&
  [...childNodes].every((node, at) => node.isEqualNode(fresh.childNodes[at]))

/**
 * Puts the former elements back for unchanged rows, so that pictures don't flicker and the browser knows their
 * height.
 */
function keepSame(rows: HTMLElement[], list: Element): void {
  // Rows can share a name, such as the equal gifts of two anonymous donors. They keep their order.
  const former = new Map(rows.map((row) => [row.dataset.row, [] as HTMLElement[]]))
  for (const row of rows) former.get(row.dataset.row)?.push(row)
  for (const row of rowsIn(list)) {
    const same = former.get(row.dataset.row)?.shift()
    if (same && head(same).isEqualNode(head(row))) row.replaceWith(same)
  }
}

/** The part of a row that is compared. One that unfolds draws the rest only then, so its summary counts. */
const head = (row: HTMLElement) => row.querySelector(':scope > summary') ?? row

/** The vertical positions of rows on the screen, by their names. */
type Tops = Map<string | undefined, number>

function topsInSight(list: Element, rows: HTMLElement[]): Tops {
  const tops: Tops = new Map()
  // While the top of the list is visible, there are no hidden rows above that could move the others. Only a chat,
  // whose newest messages are last, gets older ones at its top.
  const isStill = list.getBoundingClientRect().top >= 0 && !list.hasAttribute('data-newest-last')
  if (rows.length === 0 || isStill) return tops
  const edge = upperEdge()
  for (const row of rows) {
    const { top, bottom } = row.getBoundingClientRect()
    if (bottom > edge && top < innerHeight) tops.set(row.dataset.row, top)
  }
  return tops
}

function returnTo(tops: Tops, rows: HTMLElement[]): void {
  const shifts = rows
    .filter(({ dataset }) => tops.has(dataset.row))
    .map((row) => row.getBoundingClientRect().top - (tops.get(row.dataset.row) ?? 0))
    // A single row may have moved within the order, so the smallest shift counts.
    .sort((one, other) => Math.abs(one) - Math.abs(other))
  if (shifts[0]) scrollBy({ top: shifts[0], behavior: 'instant' })
}
