import { find } from './drawing'
import { isVisible, upperEdge } from './visible'

/**
 * Keeps the visible text in place while something above it changes. Only WebKit needs this: it lacks
 * `overflow-anchor`.
 */
export function keepTextInPlace(): void {
  if (CSS.supports('overflow-anchor: auto')) return
  /** The first visible element, and its parents, by which the position is kept if the element is drawn anew. */
  let noted: { part: Element; top: number }[] = []
  let notedAt = 0
  const note = () => {
    notedAt = scrollY
    // Nothing is noted at the top, as with `overflow-anchor`, nor past the ends, to which an iPhone can scroll.
    const isWithin = scrollY > 0 && scrollY <= end()
    const first = isWithin ? firstInSight(find('.page:not(.hidden)')) : undefined
    noted = withParents(first).map((part) => ({ part, top: topOf(part) }))
  }
  const follow = () => {
    const held = noted.find(({ part }) => isVisible(part))
    // The content has become so short that the browser had to scroll up.
    const isCutShort = scrollY > 0 && scrollY < notedAt && scrollY >= end()
    // Corrects only changes of the content, not the scrolling of people or of the app.
    if (held && (scrollY === notedAt || isCutShort)) {
      scrollBy({ top: topOf(held.part) - held.top, behavior: 'instant' })
    }
    note()
    // `scrollBy` rounds to whole pixels; keeping the former position avoids that the errors add up.
    const same = noted.find(({ part }) => part === held?.part)
    if (held && same && Math.abs(same.top - held.top) < 1) same.top = held.top
  }

  let isAwaited = false
  /** Corrects the position in the next frame, before the change is painted. */
  const followSoon = () => {
    if (isAwaited) return
    isAwaited = true
    requestAnimationFrame(() => {
      isAwaited = false
      follow()
      // A transition can move the text in each of its frames.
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

/** The innermost element at the upper edge of the visible area below the bar. */
function firstInSight(within?: Element): Element | undefined {
  const edge = upperEdge()
  for (const part of within?.children ?? []) {
    const { display, position } = getComputedStyle(part)
    // A `sticky` element doesn't move with the content.
    if (position === 'sticky') continue
    const { top, bottom } = part.getBoundingClientRect()
    const isCut = bottom > edge && (top < edge || bottom > innerHeight)
    // The text of an editor doesn't count, because it also moves when the editor itself scrolls.
    if (isCut && part.matches('[contenteditable]')) return part
    const inner = isCut || display === 'contents' ? firstInSight(part) : undefined
    if (inner) return inner
    if (bottom > edge) return part
  }
}
