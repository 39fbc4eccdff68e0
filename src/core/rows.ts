/** A list names its rows by `data-row`; what can be tapped in them says so by `data-action`. */
export const rowsIn = (list?: ParentNode | null): HTMLElement[] => [
  ...(list?.querySelectorAll<HTMLElement>('[data-row]') ?? []),
]

/** What people read in a list stays where it is, whatever has changed above. */
export function replaceContent(element: Element, fresh: DocumentFragment): void {
  const rows = rowsIn(element)
  const tops = rows.length > 0 ? topsInSight(element, rows) : undefined
  keepSame(rows, fresh)
  element.replaceChildren(fresh)
  if (tops) returnTo(tops, rowsIn(element))
}

/**
 * Rows that say the same as before stay the same elements: no picture flickers, and the browser knows the
 * height of those that were in sight once.
 */
function keepSame(rows: HTMLElement[], fresh: DocumentFragment): void {
  const former = new Map(rows.map((row) => [row.dataset.row, row]))
  for (const row of rowsIn(fresh)) {
    const same = former.get(row.dataset.row)
    former.delete(row.dataset.row)
    if (same?.isEqualNode(row)) row.replaceWith(same)
  }
}

/** By row, how far down it stands; nothing while the list's beginning is in sight, above which nothing moves. */
function topsInSight(
  list: Element,
  rows: HTMLElement[],
): Map<string | undefined, number> | undefined {
  if (list.getBoundingClientRect().top >= 0) return
  const inSight = rows.filter((row) => {
    const { top, bottom } = row.getBoundingClientRect()
    return bottom > 0 && top < innerHeight
  })
  return new Map(inSight.map((row) => [row.dataset.row, row.getBoundingClientRect().top]))
}

function returnTo(tops: Map<string | undefined, number>, rows: HTMLElement[]): void {
  const shifts = rows
    .filter(({ dataset }) => tops.has(dataset.row))
    .map((row) => row.getBoundingClientRect().top - (tops.get(row.dataset.row) ?? 0))
    // One row alone may have another place in the order now: what has moved least tells.
    .sort((one, other) => Math.abs(one) - Math.abs(other))
  if (shifts[0]) scrollBy({ top: shifts[0], behavior: 'instant' })
}
