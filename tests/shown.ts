let latest = ''

const textOf = (element: Element) => element.textContent?.replace(/\s+/g, ' ').trim() ?? ''

/** Returns an element, even if it is hidden, and remembers its text for `latestShown`. */
export function look(selector: string): Element | null {
  const element = document.querySelector(selector)
  const state = element?.checkVisibility() ? 'reads' : 'is hidden and reads'
  latest = `${selector} ${element ? `${state} "${textOf(element)}"` : 'is missing'}`
  return element
}

/** Returns the text of an element without extra spaces, even if it is hidden. */
export function textIn(selector: string): string {
  const element = look(selector)
  return element ? textOf(element) : ''
}

/** Describes the element that was read last, for the error message when a test has waited in vain. */
export const latestShown = (): string => latest
