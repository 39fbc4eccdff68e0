import { rowsIn } from './rows'
import { isVisible } from './visible'

const isThere = (part: Element) =>
  isVisible(part) &&
  getComputedStyle(part).visibility === 'visible' &&
  !part.matches(':disabled') &&
  !part.closest('[inert], dialog:not([open])')

/** The one that lies over the page, and over all other boxes. */
export const boxInFront = () => [...document.querySelectorAll('.modal[open]')].at(-1)

/** Beneath a box nothing takes the focus. */
const isInReach = (part?: Element | null): part is Element =>
  part instanceof Element && isThere(part) && boxInFront()?.contains(part) !== false

/** What may take over from a control. Only a field gives way to a field: no keyboard opens by itself. */
function heirs(control: Element, place?: Element | null): HTMLElement[] {
  const isField = control.matches('input, select, textarea')
  const kind = isField ? control.localName : 'a, button, summary, [tabindex]'
  const all = place ? [place, ...place.querySelectorAll(kind)] : []
  return (all as HTMLElement[]).filter(
    (one) => one.matches(kind) && one.tabIndex >= 0 && isThere(one),
  )
}

/** The one at this place, or the last where there are fewer. */
const near = <One>(all: One[], at: number) => all.slice(0, at + 1).at(-1)

/** The part itself, or what was drawn in its place with the same id. */
const renewed = (part?: Element | null) =>
  part?.isConnected ? part : document.getElementById(part?.id ?? '')

/** The topmost box, or else the page, by the part that is read first. */
const front = () => [...document.querySelectorAll('.page:not(.hidden), .modal__title')].at(-1)

/**
 * Who goes by keyboard or ear stays where they are, whatever is drawn anew or goes: at the same control,
 * in a list at that of the same `data-row`, or at what stands there instead. Call it before the change, and
 * what it answers after that: this gives the focus back, unless they have gone on by themselves.
 */
export function holdFocus(): () => void {
  const control = document.activeElement as HTMLElement
  const heir = control.matches('body, .page') ? front : heirOf(control)
  return () => {
    const now = document.activeElement ?? document.body
    if (now === document.body || !isThere(now)) focusOn(heir() ?? front())
  }
}

function heirOf(control: HTMLElement): () => Element | undefined {
  const row = control.closest<HTMLElement>('[data-row]')
  const list = (row ?? control).parentElement?.closest('[id], .modal')
  const rowAt = row ? rowsIn(list).indexOf(row) : 0
  // Counted among those that do the same, or else among all.
  const isAlike = ({ dataset }: HTMLElement) => dataset.action === control.dataset.action
  const before = heirs(control, row ?? list)
  const at = before.indexOf(control)
  const alikeAt = before.filter(isAlike).indexOf(control)

  return () => {
    const same = renewed(control)
    if (isInReach(same)) return same
    const place = renewed(list)
    if (!isInReach(place)) return follower(control.isConnected ? control : place)
    const rows = rowsIn(place)
    const sameRow = rows.find(({ dataset }) => dataset.row === row?.dataset.row)
    const all = heirs(control, row ? (sameRow ?? near(rows, rowAt)) : place)
    return all.filter(isAlike)[alikeAt] ?? near(all, at) ?? place
  }
}

/** `holdFocus`, for a change of these places alone: nothing if the focus is elsewhere. */
export const holdFocusIn = (places: Element[]): (() => void) | undefined =>
  places.some((place) => place.contains(document.activeElement)) ? holdFocus() : undefined

/** The next control after a part that doesn't show any more. */
function follower(gone: Element | null): Element | undefined {
  if (!gone) return
  const all = heirs(gone, front()?.closest('.page, .modal'))
  const isAfter = (one: Element) =>
    gone.compareDocumentPosition(one) & Node.DOCUMENT_POSITION_FOLLOWING
  return all.find(isAfter) ?? all.at(-1)
}

function focusOn(part: Element | undefined): void {
  if (!(part instanceof HTMLElement)) return
  part.focus({ preventScroll: true })
  if (document.activeElement === part) return
  // Lists and cards take it only when they are told to.
  part.tabIndex = -1
  part.focus({ preventScroll: true })
}
