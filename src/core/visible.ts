/** Whether an element is displayed, so neither it nor a parent is hidden; it may be scrolled off the screen. */
export const isVisible = (part: Element): boolean => part.getClientRects().length > 0

/** The vertical position on the screen below the top bar, which covers everything above it. */
export const upperEdge = (): number =>
  Number.parseFloat(getComputedStyle(document.documentElement).scrollPaddingTop) || 0
