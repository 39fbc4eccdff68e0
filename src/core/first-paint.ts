let painted: Promise<void> | undefined

/**
 * Resolves after the first page has been painted, so that other work doesn't delay that. In a hidden window, where
 * nothing is painted, it resolves at once.
 */
export function firstPaint(): Promise<void> {
  painted ??= new Promise((resolve) => {
    if (document.hidden) resolve()
    else requestAnimationFrame(() => setTimeout(resolve))
  })
  return painted
}
