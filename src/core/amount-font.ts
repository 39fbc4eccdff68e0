import { all } from './drawing'

/** Makes a figure as large as its place allows: at most its own size, and narrower than `width`. */
export function adjustAmountFont(figure: string, width: number): void {
  const figures = all(figure)
  for (let size = 100; size >= 0; size--) {
    for (const one of figures) {
      one.style.display = 'inline-block'
      one.style.fontSize = `${size}%`
    }
    if (!figures[0] || figures[0].getBoundingClientRect().width < width) return
  }
}
