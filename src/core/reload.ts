import { currentPage } from './pages'
import { later } from './time'

const delay = 20_000

/**
 * Returns a function that calls `reload` 20 seconds after its last call, for lists in which people change several
 * rows in a row. Nothing is reloaded if they have left the page, which loads at the next visit anyway.
 */
export function debounced(reload: () => unknown): () => void {
  let cancel = () => {}
  return () => {
    cancel()
    const page = currentPage()
    cancel = later(delay, () => page === currentPage() && reload())
  }
}
