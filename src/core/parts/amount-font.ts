import { all } from '../drawing'

/** Makes a figure as large as its place allows: at most its own size, and narrower than `width`. */
export function adjustAmountFont(figure: string, width: number): void {
  const figures = all(figure)
  // Where the place is missing, so is its width.
  if (!figures[0] || Number.isNaN(width)) return
  for (let size = 100; size >= 0; size--) {
    for (const { style } of figures) {
      style.display = 'inline-block'
      style.fontSize = `${size}%`
    }
    if (figures[0].getBoundingClientRect().width < width) return
  }
}
