import { upperEdge } from './visible'

/** A list names its rows by `data-row`; what can be tapped in them says so by `data-action`. */
export const rowsIn = (list?: ParentNode | null): HTMLElement[] => [
  ...(list?.querySelectorAll<HTMLElement>('[data-row]') ?? []),
]

/** What people read in a list stays where it is, whatever has changed above. */
export function replaceContent(element: Element, fresh: DocumentFragment): void {
  const rows = rowsIn(element)
  // Whoever listens is not interrupted, nor a film, where there is nothing new.
  if (rows.length > 0 && isSame(element, fresh)) return
  const tops = topsInSight(element, rows)
  element.replaceChildren(fresh)
  // Not before: a browser that takes the focus out of a row looks how high the page is by then.
  keepSame(rows, element)
  if (tops.size === 0) return
  const keepPlace = () => returnTo(tops, rowsIn(element))
  keepPlace()
  const place = scrollY
  // What was off the screen has its height only now, unless somebody has gone elsewhere since.
  new ResizeObserver((_, observer) => {
    observer.disconnect()
    if (scrollY === place) keepPlace()
  }).observe(element)
}

const isSame = ({ childNodes }: Node, fresh: Node) =>
  childNodes.length === fresh.childNodes.length &&
  [...childNodes].every((node, at) => node.isEqualNode(fresh.childNodes[at]))

/**
 * Rows that say the same as before stay the same elements: no picture flickers, and the browser knows the
 * height of those that were in sight once.
 */
function keepSame(rows: HTMLElement[], list: Element): void {
  const former = new Map(rows.map((row) => [row.dataset.row, row]))
  for (const row of rowsIn(list)) {
    const same = former.get(row.dataset.row)
    former.delete(row.dataset.row)
    if (same && head(same).isEqualNode(head(row))) row.replaceWith(same)
  }
}

/** All of a row, but of one that opens what shows also while it is closed: so it stays open. */
const head = (row: HTMLElement) => row.querySelector(':scope > summary') ?? row

/** By the name of its row: how far down the screen each begins. */
type Tops = Map<string | undefined, number>

function topsInSight(list: Element, rows: HTMLElement[]): Tops {
  const tops: Tops = new Map()
  // While the beginning of the list is in sight, nothing above can move the rest.
  if (rows.length === 0 || list.getBoundingClientRect().top >= 0) return tops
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
    // One row alone may have another place in the order now: what has moved least tells.
    .sort((one, other) => Math.abs(one) - Math.abs(other))
  if (shifts[0]) scrollBy({ top: shifts[0], behavior: 'instant' })
}
