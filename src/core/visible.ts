/** Whether an element is displayed, so neither it nor a parent is hidden; it may be scrolled off the screen. */
export const isVisible = (part: Element): boolean => part.getClientRects().length > 0

/** The top of the visible area below the bar, for which `assets/base.css` leaves room by `scroll-padding`. */
export const upperEdge = (): number =>
  Number.parseFloat(getComputedStyle(document.documentElement).scrollPaddingTop) || 0
