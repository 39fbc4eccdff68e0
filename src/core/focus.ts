/**
 * Who goes by keyboard stays where they were: at the same place, in a list that of the same `data-row`,
 * or at the control that stands there instead. Gives what puts the focus back.
 */
export function focusWithin(element: HTMLElement): (() => void) | undefined {
  const control = document.activeElement
  if (!control || control === element || !element.contains(control)) return
  const row = control.closest<HTMLElement>('[data-row]')
  const isInRow = row && row !== element && element.contains(row)
  const top = isInRow ? row : element
  const way: number[] = []
  for (let part = control; part !== top && part.parentElement; part = part.parentElement) {
    way.unshift([...part.parentElement.children].indexOf(part))
  }
  const last = way.pop() ?? 0
  // Only a field gives way to a field: no keyboard opens by itself.
  const isField = control.matches('input, select, textarea')
  const alike = isField ? control.localName : 'a, button, summary, [tabindex]'
  return () => {
    const start = isInRow
      ? element.querySelector(`[data-row="${CSS.escape(row.dataset.row ?? '')}"]`)
      : element
    const around = way.reduce<Element | null | undefined>((place, at) => place?.children[at], start)
    const there = around?.children[last]
    const inside = there?.matches(alike) ? there : around?.querySelector(alike)
    // What stood around the control may itself have become one.
    const next = inside ?? (around?.matches(alike) ? around : undefined)
    if (next instanceof HTMLElement) next.focus({ preventScroll: true })
  }
}
