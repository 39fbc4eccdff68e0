import { all, type Content, draw } from '../core/drawing'

/** Draws a card anew; the control that was tapped keeps the focus. */
export function redraw(card: string, content: Content): void {
  const { action, args } = (document.activeElement as HTMLElement | null)?.dataset ?? {}
  draw(card, content)
  all(`${card} [data-action]`)
    .find(({ dataset }) => dataset.action === action && dataset.args === args)
    ?.focus()
}
