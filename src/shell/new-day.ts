import { currentPage, reopenPage } from '../core/pages'
import { on } from '../device/events'

/** An app that was left open overnight shows the new day when it comes back into sight. */
export function watchForNewDay(): void {
  let day = new Date().toDateString()
  on('resume', () => {
    const today = new Date().toDateString()
    if (today !== day && currentPage() === 'home') reopenPage()
    day = today
  })
}
