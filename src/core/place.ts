import { dialogInFront, holdFocus } from './focus'

/** Runs a step after all open dialogs have closed. */
function afterDialogs(step: () => void): void {
  const box = dialogInFront()
  if (!box) return step()
  // `capture` runs the step before the dialog gives the focus back, which it only does if nothing else has it.
  box.addEventListener('close', () => afterDialogs(step), { capture: true, once: true })
  // A change of the address takes the focus out of the dialog, so the dialog's title gets it.
  if (!box.contains(document.activeElement))
    box.querySelector<HTMLElement>('.modal__title')?.focus()
}

/** Scrolls to the top and focuses a page, or another view within it. */
export function beginAt(page?: HTMLElement | null): void {
  scrollTo(0, 0)
  afterDialogs(() => page?.focus({ preventScroll: true }))
}

/** Scrolls to the focused row, which may have moved within its list. */
function followRow(): void {
  const row = document.activeElement?.closest('[data-row]')
  if (!row) return
  const { top, bottom } = row.getBoundingClientRect()
  if (bottom < 0 || top > innerHeight) row.scrollIntoView({ block: 'center' })
}

/** Returns what restores the current scroll position and focus later. */
export function holdPlace(): () => void {
  const y = scrollY
  // A control of the page gets the focus back. After a tap on a link of the bars the page itself gets it, so that
  // screen readers read its name: `holdFocus` takes `body` for the open page.
  const control = document.activeElement?.closest<HTMLElement>('.page *')
  const giveBackFocus = holdFocus(control ?? document.body)
  return () => {
    scrollTo(0, y)
    afterDialogs(() => {
      // `giveBackFocus` does nothing while another element has the focus.
      ;(document.activeElement as HTMLElement | null)?.blur()
      giveBackFocus()
      followRow()
    })
  }
}
