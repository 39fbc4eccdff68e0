/** Whether it takes room on the page: neither it nor anything around it is hidden. */
export const isVisible = (part: Element): boolean => part.getClientRects().length > 0
