/** The milliseconds within which a second tap is ignored, because it belongs to a double tap. */
const limits = {
  /** For the same, unchanged button. */
  sameButton: 250,
  /** For something that the first tap has changed. */
  changed: 400,
  /** For a control that has just opened another app, or that would take the first tap back (`data-undo`). */
  undo: 800,
}

type Tap = {
  at: number
  x: number
  y: number
  control: HTMLElement | null
  /** The control's markup and state, which show whether the tap has changed it. */
  look: string
}

/** The last tap that wasn't ignored. */
let lastTap: Tap | undefined
/** The control of a tapped label, to which the browser sends another click. */
let labelled: EventTarget | null = null

/** The last change of page or dialog, or opened link (`isAway`), with its time and the focus after it. */
let lastChange: { at: number; focus: Element | null; isAway: boolean } | undefined

export function noteChange({ isAway = false } = {}): void {
  lastChange = { at: performance.now(), focus: document.activeElement, isAway }
}

/** Whether a key or code has caused a click, for which browsers count no taps. */
const isWithoutTap = ({ detail }: MouseEvent) => detail === 0

const hasJustChanged = (at: number) =>
  lastChange !== undefined && at - lastChange.at < limits.changed

/**
 * Ignores the second tap of a double tap, which could hit something new that the first one has brought under the
 * finger.
 */
export function ignoreSecondTaps(): void {
  document.addEventListener('keydown', ignoreHeldEnter, true)
  document.addEventListener('mousedown', keepFocusFromSecondTap, true)
  document.addEventListener('click', ignoreSecondTap, true)
}

/** Ignores the repeated presses of a held Enter key, which could hit a button that the first press has brought. */
function ignoreHeldEnter(event: KeyboardEvent): void {
  if (!event.repeat || event.key !== 'Enter') return
  // In text fields a held Enter key adds lines.
  if (!(event.target as Element).matches('textarea, [contenteditable]')) event.preventDefault()
}

function ignoreSecondTap(event: MouseEvent): void {
  if (event.target === labelled) {
    labelled = null
    return
  }
  if (isUnintended(event)) {
    event.stopImmediatePropagation()
    event.preventDefault()
    return
  }
  if (isWithoutTap(event)) return
  lastTap = tapOf(event)
  labelled = ownControl(lastTap.control)
}

/** Keeps the second tap from focusing a field, which would open the keyboard. */
function keepFocusFromSecondTap(event: MouseEvent): void {
  if (isUnintended(event)) event.preventDefault()
}

function isUnintended(event: MouseEvent): boolean {
  if (isWithoutTap(event)) return isSecondKey(event)
  // For a mouse, `detail` already tells the second click of a double click.
  if (event.detail === 1 && (event as PointerEvent).pointerType === 'mouse') return false
  return (event.detail > 1 && hasJustChanged(event.timeStamp)) || isSecond(tapOf(event))
}

/** Whether a key has pressed the control that has just got the focus by a change. Clicks by code don't count. */
const isSecondKey = (event: MouseEvent) =>
  event.isTrusted && hasJustChanged(event.timeStamp) && document.activeElement === lastChange?.focus

function tapOf({ target, timeStamp: at, clientX: x, clientY: y }: MouseEvent): Tap {
  const control = (target as Element).closest<HTMLElement>(controls)
  return { at, x, y, control, look: lookOf(control) }
}

const ownControl = (control: HTMLElement | null) =>
  control instanceof HTMLLabelElement ? control.control : null

const isButton = (control: HTMLElement | null) => control?.matches('a, button') === true

/** What reacts to a tap. A dialog does, too: a tap beside it hits the dialog itself, and closes it. */
const controls = 'a, button, summary, label, input, select, textarea, [data-action], dialog'

function lookOf(control: HTMLElement | null): string {
  const { open } = (control?.parentElement ?? {}) as HTMLDetailsElement
  const { checked } = (ownControl(control) ?? control ?? {}) as HTMLInputElement
  return `${control?.outerHTML} ${open} ${checked}`
}

function isSecond({ at, x, y, control, look }: Tap): boolean {
  if (!lastTap) return false
  const since = at - lastTap.at
  const distance = Math.hypot(x - lastTap.x, y - lastTap.y)
  const isNear = distance < 30
  if (isNear && isButton(control) && since < limits.sameButton) return true
  // On a busy phone, or after a request, a question appears late, perhaps right under an impatient second tap.
  const isUnread = control?.closest('dialog') && hasJustChanged(at)
  if (isNear && look !== lastTap.look && (since < limits.changed || isUnread)) return true
  const hasLedAway =
    control === lastTap.control && lastChange?.isAway && lastChange.at >= lastTap.at
  // A small button that takes the tap back may lie beside it, so taps in a wider circle are ignored.
  const takesBack = distance < 80 && control?.matches('[data-undo]')
  return since < limits.undo && Boolean(hasLedAway || takesBack)
}
