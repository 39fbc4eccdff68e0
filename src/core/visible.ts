/** Whether it takes room on the page: neither it nor anything around it is hidden. */
export const isVisible = (part: Element): boolean => part.getClientRects().length > 0

/** What lies above it is under the bars. */
export const upperEdge = (): number =>
  Number.parseFloat(getComputedStyle(document.documentElement).scrollPaddingTop) || 0
