let painted: Promise<void> | undefined

/** Resolves after the first page has been painted, so that other work doesn't delay it; in the background at once. */
export function firstPaint(): Promise<void> {
  painted ??= new Promise((resolve) => {
    if (document.hidden) resolve()
    else requestAnimationFrame(() => setTimeout(resolve))
  })
  return painted
}
