import { find } from './drawing'
import { isVisible } from './visible'

/**
 * What people read stays where it is while something grows above it. Chromium sees to that by itself,
 * WebKit doesn't.
 */
export function keepSteady(): void {
  if (CSS.supports('overflow-anchor: auto')) return
  let read: Element | undefined
  let top = 0
  let notedAt = 0
  const note = () => {
    notedAt = scrollY
    read = scrollY > 0 ? firstInSight(find('.page:not(.hidden)')) : undefined
    top = read?.getBoundingClientRect().top ?? 0
  }
  const follow = () => {
    // Whatever has scrolled meanwhile, people or the app, had a reason of its own.
    if (scrollY === notedAt && read && isVisible(read)) {
      scrollBy({ top: read.getBoundingClientRect().top - top, behavior: 'instant' })
    }
    note()
  }
  // After the app's own step there may be more to follow already.
  addEventListener('scroll', () => scrollY === notedAt || note())
  new ResizeObserver(follow).observe(document.body)
}

/** The innermost part at the upper edge of what the bars leave free. */
function firstInSight(within?: Element): Element | undefined {
  const edge = Number.parseFloat(getComputedStyle(document.documentElement).scrollPaddingTop) || 0
  for (const part of within?.children ?? []) {
    const { display, position } = getComputedStyle(part)
    // It stays by itself, and tells nothing of what lies beside it.
    if (position === 'sticky') continue
    const { top, bottom } = part.getBoundingClientRect()
    const isCut = bottom > edge && (top < edge || bottom > innerHeight)
    const inner = isCut || display === 'contents' ? firstInSight(part) : undefined
    if (inner) return inner
    if (bottom > edge) return part
  }
}
