import { hasJustTurned } from '../core/pages'

/** However often somebody taps in haste, one tap is meant. */
export function ignoreSecondTap(event: MouseEvent): void {
  const isSecond =
    (event.detail > 1 && hasJustTurned(event)) || foldsAgain(event) || meetsOpposite(event)
  if (!isSecond) return
  event.stopImmediatePropagation()
  event.preventDefault()
}

let folded: { row: Element; at: number } | undefined

/** A row that opens and closes would be back where it was. */
function foldsAgain({ target, detail, timeStamp }: MouseEvent): boolean {
  const row = (target as Element).closest('summary')
  const isAgain = detail > 0 && row === folded?.row && timeStamp - folded.at < 400
  folded = row ? { row, at: timeStamp } : undefined
  return isAgain
}

let former: { event: MouseEvent; control?: HTMLElement | null } | undefined

/** Under the finger stands what takes the first tap back, as undo does where there was a button. */
function meetsOpposite(event: MouseEvent): boolean {
  const control = (event.target as Element).closest<HTMLElement>('[data-action]')
  const before = former
  former = { event, control }
  if (!before?.control || !control || event.detail === 0) return false
  const { clientX, clientY, timeStamp } = before.event
  const isOpposite =
    (takesBack(control, before.control) || isInItsPlace(control, before.control)) &&
    event.timeStamp - timeStamp < 800 &&
    Math.hypot(event.clientX - clientX, event.clientY - clientY) < 80
  // A third tap is measured by what the first one has done.
  if (isOpposite) former.control = before.control
  return isOpposite
}

const takesBack = (control: HTMLElement, before: HTMLElement) =>
  !before.isConnected && subject(control) === subject(before) && does(control) !== does(before)

/** As "Expand" is where "Collapse" was. */
const isInItsPlace = (control: HTMLElement, { parentElement, classList }: HTMLElement) =>
  control.parentElement === parentElement && classList.contains('hidden')

const does = ({ dataset }: HTMLElement) => `${dataset.action} ${dataset.args}`
/** The same without its last argument, where that is "yes" or "no". */
const subject = (control: HTMLElement) => does(control).replace(/,(true|false)]$/, '')
