import { find } from './drawing'
import { isVisible, upperEdge } from './visible'

/**
 * What people read stays where it is while something changes above it. Chromium sees to that by itself,
 * WebKit doesn't.
 */
export function keepSteady(): void {
  if (CSS.supports('overflow-anchor: auto')) return
  /** What they read, then what is around it: a card may be drawn anew. */
  let read: { part: Element; top: number }[] = []
  let notedAt = 0
  const note = () => {
    notedAt = scrollY
    // An iPhone's page can be pulled past its ends.
    const isWithin = scrollY > 0 && scrollY <= end()
    const first = isWithin ? firstInSight(find('.page:not(.hidden)')) : undefined
    read = withParents(first).map((part) => ({ part, top: topOf(part) }))
  }
  const follow = () => {
    const held = read.find(({ part }) => isVisible(part))
    const isCutShort = scrollY > 0 && scrollY < notedAt && scrollY >= end()
    // Whatever else has scrolled meanwhile, people or the app, had a reason of its own.
    if (held && (scrollY === notedAt || isCutShort)) {
      scrollBy({ top: topOf(held.part) - held.top, behavior: 'instant' })
    }
    note()
    // It scrolls by whole pixels: what is missing each time would add up.
    const same = read.find(({ part }) => part === held?.part)
    if (held && same && Math.abs(same.top - held.top) < 1) same.top = held.top
  }

  let isAwaited = false
  /** Before anybody sees the change. */
  const followSoon = () => {
    if (isAwaited) return
    isAwaited = true
    requestAnimationFrame(() => {
      isAwaited = false
      follow()
      if (document.getAnimations().some((one) => one instanceof CSSTransition)) followSoon()
    })
  }
  addEventListener('scroll', follow)
  new ResizeObserver(follow).observe(document.body)
  new MutationObserver(followSoon).observe(document.body, {
    attributes: true,
    characterData: true,
    childList: true,
    subtree: true,
  })
}

const end = () => document.documentElement.scrollHeight - innerHeight

const topOf = (part: Element) => part.getBoundingClientRect().top

const withParents = (part?: Element | null): Element[] =>
  part && !part.matches('.page') ? [part, ...withParents(part.parentElement)] : []

/** The innermost part at the upper edge of what the bars leave free. */
function firstInSight(within?: Element): Element | undefined {
  const edge = upperEdge()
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
