let latest = ''

const textOf = (element: Element) => element.textContent?.replace(/\s+/g, ' ').trim() ?? ''

export function shown(selector: string): Element | null {
  const element = document.querySelector(selector)
  const state = element?.checkVisibility() ? 'reads' : 'is hidden and reads'
  latest = `${selector} ${element ? `${state} "${textOf(element)}"` : 'is missing'}`
  return element
}

/** What people read there now. */
export function shownText(selector: string): string {
  const element = shown(selector)
  return element ? textOf(element) : ''
}

/** For a test that has waited in vain. */
export const latestShown = (): string => latest
