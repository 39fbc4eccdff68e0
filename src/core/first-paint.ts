let painted: Promise<void> | undefined

/**
 * Settles once people see the first page: what it doesn't need waits for this. An app that starts in
 * the background shows nothing yet, and waits for nothing.
 */
export function firstPaint(): Promise<void> {
  painted ??= new Promise((resolve) => {
    if (document.hidden) resolve()
    else requestAnimationFrame(() => setTimeout(resolve))
  })
  return painted
}
