import { html, nothing, render, type TemplateResult } from 'lit-html'
import type { unsafeHTML } from 'lit-html/directives/unsafe-html.js'
import { holdFocusIn } from './focus'
import { replaceContent } from './rows'

export { html, nothing }

/** What `draw` takes. Strings are always escaped; markup comes from `text`, `cleaned` or `html`. */
export type Content = string | number | TemplateResult | Markup | typeof nothing | Content[]
export type Markup = ReturnType<typeof unsafeHTML>

/** A CSS selector, an element or several elements. Functions act on every match, and do nothing without one. */
export type Target = string | Element | Iterable<Element> | null | undefined

export function all(target: Target): HTMLElement[] {
  if (!target) return []
  if (typeof target === 'string') return [...document.querySelectorAll<HTMLElement>(target)]
  return (target instanceof Element ? [target] : [...target]) as HTMLElement[]
}

export function find<Kind extends HTMLElement = HTMLElement>(selector: string): Kind | undefined {
  return document.querySelector<Kind>(selector) ?? undefined
}

/** The value of a field, trimmed. */
export function fieldValue(selector: string): string {
  return find<HTMLInputElement>(selector)?.value.trim() ?? ''
}

/**
 * Replaces the content of elements. Unchanged rows of a list keep their nodes. All other nodes are made anew, and
 * not updated in place by lit, because other rooms may have changed them.
 */
export function draw(target: Target, content: Content): void {
  for (const element of all(target)) {
    const giveBack = holdFocusIn([element])
    replaceContent(element, drawn(content))
    giveBack?.()
  }
}

/** Replaces an element itself, such as one row of a long list. */
export function redraw(target: Target, content: Content): void {
  for (const element of all(target)) {
    const giveBack = holdFocusIn([element])
    element.replaceWith(drawn(content))
    giveBack?.()
  }
}

function drawn(content: Content): DocumentFragment {
  const fresh = document.createDocumentFragment()
  render(content, fresh)
  return fresh
}

/** Draws the rows of a list from a server; a row that fails because of odd data is left out. */
export function drawEach<One>(
  list: readonly One[],
  row: (one: One, at: number) => Content,
): Content[] {
  return list.map((one, at) => {
    try {
      return row(one, at)
    } catch (error) {
      reportError(error)
      return nothing
    }
  })
}

/** Draws a dash in place of the figures of a card that couldn't be loaded. */
export function drawDashes(card: string): void {
  draw(`${card} .awaited:empty`, '–')
}

/** A colour from a server as a CSS variable; empty if the value isn't a colour, so that no other styles get in. */
export const colourStyle = (colour = ''): string =>
  CSS.supports('color', colour) ? `--colour: ${colour}` : ''

/** Whether text on this colour has to be light. */
export function isDark(colour = ''): boolean {
  const pen = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D
  pen.fillStyle = 'white'
  // An invalid value is ignored, and the white stays.
  pen.fillStyle = colour
  pen.fillRect(0, 0, 1, 1)
  const [red, green, blue] = pen.getImageData(0, 0, 1, 1).data
  return 0.3 * red + 0.59 * green + 0.11 * blue < 128
}

export function show(target: Target): void {
  for (const element of all(target)) element.classList.remove('hidden')
}

export function hide(target: Target): void {
  const elements = all(target)
  const passOn = holdFocusIn(elements)
  for (const element of elements) element.classList.add('hidden')
  // The focus moves at the end of the current task, when the replacement shows.
  if (passOn) queueMicrotask(passOn)
}

export function showIf(shown: boolean, target: Target): void {
  if (shown) show(target)
  else hide(target)
}

export function isShown(target: Target): boolean {
  return all(target).some((element) => !element.classList.contains('hidden'))
}
