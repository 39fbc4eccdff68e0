let latest = ''

/** What people read there now. */
export function shownText(selector: string): string {
  const shown = document.querySelector(selector)?.textContent?.replace(/\s+/g, ' ').trim()
  latest = `${selector} ${shown === undefined ? 'is missing' : `reads "${shown}"`}`
  return shown ?? ''
}

/** For a test that has waited in vain. */
export const latestShown = (): string => latest
