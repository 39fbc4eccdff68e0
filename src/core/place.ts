import { boxInFront, holdFocus } from './focus'

/** Waits until the box that lies over the page has closed, if there is one. */
function afterBoxes(step: () => void): void {
  const box = boxInFront()
  if (!box) return step()
  box.addEventListener('close', () => afterBoxes(step), { capture: true, once: true })
  // A new address has the browser take the focus out of the box.
  if (!box.contains(document.activeElement))
    box.querySelector<HTMLElement>('.modal__title')?.focus()
}

/** Who comes to a page, or to another view of it, begins at its top. */
export function beginAt(page?: HTMLElement | null): void {
  scrollTo(0, 0)
  afterBoxes(() => page?.focus({ preventScroll: true }))
}

/** Brings the row that has the focus into sight: the list may have another order by now, or more rows. */
function followRow(): void {
  const row = document.activeElement?.closest('[data-row]')
  if (!row) return
  const { top, bottom } = row.getBoundingClientRect()
  if (bottom < 0 || top > innerHeight) row.scrollIntoView({ block: 'center' })
}

/** Gives what leads back later: as far down, and to the control that has led on. */
export function holdPlace(): () => void {
  const y = scrollY
  const giveBackFocus = holdFocus()
  return () => {
    scrollTo(0, y)
    afterBoxes(() => {
      ;(document.activeElement as HTMLElement | null)?.blur()
      giveBackFocus()
      followRow()
    })
  }
}
