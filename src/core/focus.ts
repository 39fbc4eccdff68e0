import { rowsIn } from './rows'
import { isVisible } from './visible'

const isThere = (part: Element) =>
  isVisible(part) &&
  getComputedStyle(part).visibility === 'visible' &&
  !part.matches(':disabled') &&
  !part.closest('[inert], dialog:not([open])')

/** The topmost dialog. */
export const dialogInFront = () => [...document.querySelectorAll('.modal[open]')].at(-1)

/** Whether a part can take the focus: it is visible, and not beneath a dialog. */
const isInReach = (part?: Element | null): part is Element =>
  part instanceof Element && isThere(part) && dialogInFront()?.contains(part) !== false

/** The controls that can take the focus from another one. Fields only replace fields, or the keyboard would open. */
function candidates(control: Element, place?: Element | null): HTMLElement[] {
  const isField = control.matches('input, select, textarea')
  const kind = isField ? control.localName : 'a, button, summary, [tabindex]'
  const all = place ? [place, ...place.querySelectorAll(kind)] : []
  return (all as HTMLElement[]).filter(
    (one) => one.matches(kind) && one.tabIndex >= 0 && isThere(one),
  )
}

/** The element at this index, or the last one of a shorter list. */
const near = <One>(all: One[], at: number) => all.slice(0, at + 1).at(-1)

/** The element itself, or the new one with the same id that has replaced it. */
const renewed = (part?: Element | null) =>
  part?.isConnected ? part : document.getElementById(part?.id ?? '')

/** The title of the topmost dialog, or else the open page. */
const front = () => [...document.querySelectorAll('.page:not(.hidden), .modal__title')].at(-1)

/**
 * Keeps the focus in place for keyboards and screen readers. Call it before something is drawn again or hidden, and
 * the returned function afterwards. If the focus is lost by then, the same control gets it again, or if that is gone,
 * the control in its place.
 */
export function holdFocus(control = document.activeElement as HTMLElement): () => void {
  const findSuccessor = control.matches('body, .page') ? front : successorOf(control)
  return () => {
    const now = document.activeElement ?? document.body
    if (now === document.body || !isThere(now)) focusOn(findSuccessor() ?? front())
  }
}

/** Notes the place of a control. The returned function finds the control, or what is in its place by then. */
function successorOf(control: HTMLElement): () => Element | undefined {
  const row = control.closest<HTMLElement>('[data-row]')
  // An element with an id is found again after it was drawn anew.
  const list = (row ?? control).parentElement?.closest('[id], .modal')
  const rowAt = row ? rowsIn(list).indexOf(row) : 0
  const isAlike = ({ dataset }: HTMLElement) => dataset.action === control.dataset.action
  const before = candidates(control, row ?? list)
  const at = before.indexOf(control)
  const alikeAt = before.filter(isAlike).indexOf(control)

  return () => {
    const same = renewed(control)
    if (isInReach(same)) return same
    const place = renewed(list)
    if (!isInReach(place)) return nextControl(control.isConnected ? control : place)
    const rows = rowsIn(place)
    const sameRow = rows.find(({ dataset }) => dataset.row === row?.dataset.row)
    const all = candidates(control, row ? (sameRow ?? near(rows, rowAt)) : place)
    // The control with the same action comes first, then the one at the same index, then the list itself.
    return all.filter(isAlike)[alikeAt] ?? near(all, at) ?? place
  }
}

/**
 * `holdFocus` for changes within these elements; undefined if the focus is elsewhere, or if they are blocked: then it
 * returns when `block` ends.
 */
export const holdFocusIn = (places: Element[]): (() => void) | undefined =>
  places.some((place) => place.contains(document.activeElement) && !place.closest('[inert]'))
    ? holdFocus()
    : undefined

/** The next control after an element that is hidden or gone. */
function nextControl(gone: Element | null): Element | undefined {
  if (!gone) return
  const all = candidates(gone, front()?.closest('.page, .modal'))
  const isAfter = (one: Element) =>
    gone.compareDocumentPosition(one) & Node.DOCUMENT_POSITION_FOLLOWING
  return all.find(isAfter) ?? all.at(-1)
}

function focusOn(part: Element | undefined): void {
  if (!(part instanceof HTMLElement)) return
  part.focus({ preventScroll: true })
  if (document.activeElement === part) return
  // Elements such as lists and cards need a `tabIndex` to take the focus.
  part.tabIndex = -1
  part.focus({ preventScroll: true })
}
