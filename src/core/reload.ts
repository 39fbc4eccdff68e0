import { currentPage } from './pages'
import { later } from './time'

const patience = 20_000

/**
 * Changes in one list mostly follow one another, and each shows in its own row: the whole loads once after
 * the last. Elsewhere people find it with their next visit.
 */
export function afterLast(reload: () => unknown): () => void {
  let count = 0
  return () => {
    const [current, page] = [++count, currentPage()]
    later(patience, () => current === count && page === currentPage() && reload())
  }
}
