import { currentPage } from './pages'
import { later } from './time'

const patience = 20_000

/**
 * Changes in one list mostly follow one another, and each shows in its own row: the whole loads once after
 * the last. Elsewhere people find it with their next visit.
 */
export function afterLast(reload: () => unknown): () => void {
  let giveUp = () => {}
  return () => {
    giveUp()
    const page = currentPage()
    giveUp = later(patience, () => page === currentPage() && reload())
  }
}
