/** Milliseconds within which a second tap is taken for one in haste: */
const limits = {
  /** on a button that is still there and looks the same, */
  sameButton: 250,
  /** on whatever the first one has changed, */
  changed: 400,
  /** on what takes the first one back, which says so by `data-undo`, or has just led to another app. */
  undo: 800,
}

type Tap = {
  at: number
  x: number
  y: number
  control: HTMLElement | null
  look: string
}

let former: Tap | undefined
/** What a label, once tapped, taps itself. */
let labelled: EventTarget | null = null

/** When a page turned last, a box opened or closed, or a link led away, and where that put the focus. */
let latest: { at: number; focus: Element | null; isAway: boolean } | undefined

export function noteChange(isAway = false): void {
  latest = { at: performance.now(), focus: document.activeElement, isAway }
}

const hasJustChanged = ({ timeStamp }: Event) =>
  latest !== undefined && timeStamp - latest.at < limits.changed

/**
 * However often somebody taps in haste, one tap is meant: the second must not hit what the first one
 * has changed under the finger. Who means to tap an arrow again, which is still there, takes longer.
 */
export function ignoreSecondTaps(): void {
  document.addEventListener('keydown', ignoreHeldEnter, true)
  document.addEventListener('mousedown', keepFocusFromSecondTap, true)
  document.addEventListener('click', ignoreSecondTap, true)
}

/** A held key presses once: the next press would hit what the first one has brought, such as its undo. */
function ignoreHeldEnter(event: KeyboardEvent): void {
  if (!event.repeat || event.key !== 'Enter') return
  // Where one writes, it begins line after line.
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
  if (event.detail === 0) return
  former = tapOf(event)
  labelled = ownControl(former.control)
}

/** Nor may it open the keyboard, by the focus of a field that the first one has brought. */
function keepFocusFromSecondTap(event: MouseEvent): void {
  if (isUnintended(event)) event.preventDefault()
}

function isUnintended(event: MouseEvent): boolean {
  if (event.detail === 0) return isSecondKey(event)
  // A mouse tells a double click by itself.
  if (event.detail === 1 && (event as PointerEvent).pointerType === 'mouse') return false
  return (event.detail > 1 && hasJustChanged(event)) || isSecond(tapOf(event))
}

/** A key in another place than the one that got the focus is meant, and so is what the app itself presses. */
const isSecondKey = (event: MouseEvent) =>
  event.isTrusted && hasJustChanged(event) && document.activeElement === latest?.focus

function tapOf({ target, timeStamp: at, clientX: x, clientY: y }: MouseEvent): Tap {
  const control = (target as Element).closest<HTMLElement>(controls)
  return { at, x, y, control, look: lookOf(control) }
}

const ownControl = (control: HTMLElement | null) =>
  control instanceof HTMLLabelElement ? control.control : null

const isButton = (control: HTMLElement | null) => control?.matches('a, button') === true

const controls = 'a, button, summary, label, input, select, textarea, [data-action]'

function lookOf(control: HTMLElement | null): string {
  const { open } = (control?.parentElement ?? {}) as HTMLDetailsElement
  const { checked } = (ownControl(control) ?? control ?? {}) as HTMLInputElement
  return `${control?.outerHTML} ${open} ${checked}`
}

function isSecond({ at, x, y, control, look }: Tap): boolean {
  if (!former) return false
  const since = at - former.at
  const distance = Math.hypot(x - former.x, y - former.y)
  const isHasty = since < limits.sameButton && isButton(control)
  if (since < limits.changed && distance < 30 && (isHasty || look !== former.look)) return true
  const hasLedAway = control === former.control && latest?.isAway && latest.at >= former.at
  const takesBack = distance < 80 && control?.matches('[data-undo]')
  return since < limits.undo && Boolean(hasLedAway || takesBack)
}
