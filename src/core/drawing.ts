import { html, nothing, render, type TemplateResult } from 'lit-html'
import { holdFocusIn } from './focus'
import { replaceContent } from './rows'

export { html, nothing }

/** What can be drawn: a plain string is always escaped; markup comes from `text`, `cleaned` or `html`. */
export type Content = string | number | TemplateResult | Markup | typeof nothing | Content[]
export type Markup = ReturnType<typeof import('lit-html/directives/unsafe-html.js').unsafeHTML>

/** A CSS selector, an element or several: every match is served, a missing one is skipped. */
export type Target = string | Element | Iterable<Element> | null | undefined

export function all(target: Target): HTMLElement[] {
  if (!target) return []
  if (typeof target === 'string') return [...document.querySelectorAll<HTMLElement>(target)]
  return (target instanceof Element ? [target] : [...target]) as HTMLElement[]
}

export function find<Kind extends HTMLElement = HTMLElement>(selector: string): Kind | undefined {
  return document.querySelector<Kind>(selector) ?? undefined
}

/** The text typed or chosen in a field, without blanks around it. */
export function fieldValue(selector: string): string {
  return find<HTMLInputElement>(selector)?.value.trim() ?? ''
}

/** Fresh nodes replace the old ones, so nothing is stale when another room has touched them. */
export function draw(target: Target, content: Content): void {
  for (const element of all(target)) {
    const giveBack = holdFocusIn([element])
    replaceContent(element, drawn(content))
    giveBack?.()
  }
}

/** Puts a fresh element in the place of one, such as a row of a long list, where `draw` only fills it. */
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

/** The rows of a list that comes from outside: one that can't be drawn is left out alone. */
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

/** What did not arrive leaves a dash where its placeholder was. */
export function drawMissing(card: string): void {
  draw(`${card} .awaited:empty`, '–')
}

/** A colour from outside, for the styles of one element: nothing else can come with it. */
export const colourStyle = (colour = ''): string =>
  CSS.supports('color', colour) ? `--colour: ${colour}` : ''

/** What is written on this colour has to be light. */
export function isDark(colour = ''): boolean {
  const pen = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D
  pen.fillStyle = 'white'
  // What is no colour leaves it white.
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
  // What comes instead shows by the end of the same step.
  if (passOn) queueMicrotask(passOn)
}

export function showIf(shown: boolean, target: Target): void {
  if (shown) show(target)
  else hide(target)
}

export function isShown(target: Target): boolean {
  return all(target).some((element) => !element.classList.contains('hidden'))
}
